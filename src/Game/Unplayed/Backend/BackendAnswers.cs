using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivos.Backend;

/// <summary>The envelope of every answer in JSON. Its code is the backend's own, and may differ from that of HTTP.</summary>
public sealed record ResponseResult<T>(T? Result, [property: JsonRequired] int Code, string? Message = "")
{
    [JsonConstructor]
    public ResponseResult()
        : this(default, 0) { }

    public bool Success => Code is >= 200 and < 300;

    public override string ToString() => $"Result: {Result}, Code: {Code}, Message: {Message}";
}

/// <summary>An answer whose payload is read only when somebody asks for it.</summary>
public sealed class ServiceResult<T>(JsonElement result, int code, string message)
{
    private readonly Lazy<T?> _value = new(() => BackendJson.Read<T>(result.GetRawText()));

    public int Code => code;
    public string Message => message;
    public T? Value => _value.Value;

    public T? GetValue() => BackendJson.Read<T>(result.GetRawText());
}

/// <summary>Unlike the reader of the saved game, this one minds no capitals and forgives no fault.</summary>
public static class BackendJson
{
    private static readonly JsonSerializerOptions Settings = new()
    {
        PropertyNameCaseInsensitive = true,
        RespectNullableAnnotations = true,
    };

    public static T? Read<T>(string json) => json == "" ? default : JsonSerializer.Deserialize<T>(json, Settings);
}

/// <summary>No answer, an answer that says no, or one that can't be read.</summary>
/// <param name="code">That of HTTP; 0 without an answer.</param>
public sealed class NetworkException(long code, string message, string response, Exception? inner = null)
    : Exception($"Origin: {message}, Response: {response}.", inner)
{
    public long ResponseCode => code;
    public string ResponseMessage { get; } = response;

    public T? CovertResponse<T>() => BackendJson.Read<T>(ResponseMessage);
}

/// <summary>The request could not even be made.</summary>
public class RequestStateException(string message, Exception? inner = null) : Exception(message, inner);

public sealed class NotLoginException(Exception? inner = null) : RequestStateException("User not login.", inner);

public sealed class NullTokenException(Exception? inner = null) : RequestStateException("Require user id token failed.", inner);
