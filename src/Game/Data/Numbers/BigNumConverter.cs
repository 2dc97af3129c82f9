/*
 * Turns an amount of coins into a JSON object of two numbers and back. Write stores both members
 * as they stand, and Read gathers them in any order, then hands them to BigNum.Restore together.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivos;

/// <summary>Reads both members before it makes the amount: set one by one, a mantissa of 1000 would lose its unit.</summary>
public sealed class BigNumConverter : JsonConverter<BigNum>
{
    public override BigNum Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("An amount is an object of TempValue and Unit");
        // A member that is absent stays zero, so an object without TempValue reads as no coins.
        double mantissa = 0;
        int unit = 0;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            bool isMantissa = reader.ValueTextEquals(nameof(BigNum.TempValue));
            bool isUnit = reader.ValueTextEquals(nameof(BigNum.Unit));
            reader.Read();
            if (isMantissa)
                mantissa = reader.GetDouble();
            else if (isUnit)
                unit = reader.GetInt32();
            else
                reader.Skip();
        }
        // Digits such as 1e999 can read as infinity, which BigNum would turn into zero; the
        // exception keeps that from passing as an amount.
        return double.IsFinite(mantissa) ? BigNum.Restore(mantissa, unit) : throw new JsonException("An amount is finite");
    }

    public override void Write(Utf8JsonWriter writer, BigNum value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteNumber(nameof(BigNum.TempValue), value.TempValue);
        writer.WriteNumber(nameof(BigNum.Unit), value.Unit);
        writer.WriteEndObject();
    }
}
