/*
 * Draws notes that rise in an endless stream and flowers that are thrown once and stay. Both work
 * out their pictures from Seconds alone, so nothing has to be created, stored or removed as notes
 * come and go.
 */
namespace Marivos.Content;

/// <summary>Coloured notes that dance upwards from its place, to the left and to the right by turns.</summary>
public sealed class RisingNotes(Picture single, Picture pair) : Prop(2)
{
    private const float Life = 2.8f;

    private static readonly Colour[] Inks =
    [
        Colour.Of(0xFFE066),
        Colour.Of(0x8FE8F6),
        Colour.Of(0xFFFFFF),
        Colour.Of(0xB6F08A),
        Colour.Of(0xFFB3DA),
    ];

    public int Count { get; init; } = 5;

    protected override void Show(Frame frame)
    {
        for (int i = 0; i < Count; i++)
        {
            // Counts the lives of this note, with a start delayed by its share of Life: 0.56
            // seconds apart for five notes. Below 0 it hasn't yet appeared.
            float lives = Seconds / Life - i / (float)Count;
            if (lives < 0)
                continue;
            float age = lives % 1;
            // Numbers the notes through all lives, so looks change from one life to the next: with
            // five notes, i = 1 in its third life is number 11, on the left in ink 1.
            int number = (int)lives * Count + i;
            float side = (number % 2 == 0 ? 1 : -1) * (0.45f + 0.15f * (number % 3));
            float sway = MathF.Sin(age * 9 + number);
            var place = new Vector2(side * (0.5f + 0.7f * Ease.OutQuad(age)) + sway * 0.05f, age * 0.85f);
            float size = 0.15f * Ease.OutBack(MathF.Min(1, age * 5));
            Put(frame, number % 3 == 0 ? pair : single, place, size, Inks[number % Inks.Length].Fade((1 - age) * 3), sway * 0.25f);
        }
    }
}

/// <summary>Flowers fly from the rows to the stage, one after the other, and stay where they fall.</summary>
public sealed class ThrownFlowers(Picture flower, (Vector2 From, Vector2 To)[] flights) : Prop(10)
{
    private const float Apart = 0.45f;
    private const float FlightSeconds = 1.1f;
    private const float Arch = 0.9f;

    protected override void Show(Frame frame)
    {
        for (int i = 0; i < flights.Length && i * Apart < Seconds; i++)
        {
            float flown = MathF.Min(1, (Seconds - i * Apart) / FlightSeconds);
            // The factor 4 makes the peak equal to Arch, as flown * (1 - flown) is 0.25 at half
            // way.
            Vector2 place = Vector2.Lerp(flights[i].From, flights[i].To, flown) + new Vector2(0, Arch * 4 * flown * (1 - flown));
            Put(frame, flower, place, 0.13f * MathF.Min(1, flown * 6), Colour.White, -flown * (7 + i % 3));
        }
    }
}
