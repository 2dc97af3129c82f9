/*
 * Paints one frame of the cinema's film on the screen pane. Show asks the cinema how far the film
 * has run, gets an act and the share of it that is over, and hands on to that act's method. An act
 * paints from back to front, and Show then lays the black of the cut on top. Movement with a
 * beginning and an end follows the share, while movement that repeats follows Seconds, the prop's
 * own clock.
 */
namespace Marivos.Content;

/// <summary>Who plays in a film, and where.</summary>
/// <param name="Toy">What the monster juggles, once it has turned out to be friendly.</param>
public sealed record FilmCast(Picture Hero, Picture Friend, Picture Monster, Picture Toy, Picture Drifter, Colour Sky, Colour Ground);

/// <summary>The pictures that all films share.</summary>
public sealed record FilmSets(Picture Reel, Picture Star, Picture Sun, Picture Bolt, Picture Crown, Picture Heart, Picture Disc);

/// <summary>What the cinema shows: a traveller meets a monster, which only wants to play. Each showing has the next cast.</summary>
public sealed class Film(Cinema cinema, Pane screen, FilmSets sets, FilmCast[] casts) : Prop(4)
{
    private const float Horizon = 0.42f;

    /// <summary>As a share of an act: it fades from black and to black.</summary>
    private const float Cut = 0.05f;

    private static readonly Colour Black = Colour.Of(0x120E24);
    private static readonly Colour Haze = Colour.Of(0xE4F6FF);

    /// <summary>
    /// Looked up again at each use, so the cast changes as soon as Showings does: with three casts,
    /// showing 4 gets index 1. An empty array would divide by zero.
    /// </summary>
    private FilmCast Cast => casts[cinema.Showings % casts.Length];

    protected override void Show(Frame frame)
    {
        (FilmAct act, float share) = Cinema.ActAt(cinema.FilmShare);
        switch (act)
        {
            case FilmAct.Titles:
                Titles(frame, share);
                break;
            case FilmAct.Journey:
                Journey(frame, share);
                break;
            case FilmAct.Danger:
                Danger(frame, share);
                break;
            case FilmAct.Joke:
                Joke(frame);
                break;
            default:
                HappyEnd(frame, share);
                break;
        }
        // The value is 1 at both ends of an act and 0 once a twentieth of it is over. By mid-act
        // it has run on down to -9, so Fade is handed numbers below 0.
        Colour fade = Black.Fade(1 - MathF.Min(share, 1 - share) / Cut);
        Fill(frame, screen, 0, screen.Size.Y, fade, fade);
    }

    private void Titles(Frame frame, float share)
    {
        const int Stars = 10;
        Vector2 middle = new(0, screen.Size.Y / 2);
        Fill(frame, screen, 0, screen.Size.Y, Colour.Of(0x7A3FA8), Colour.Of(0x2F3068));
        for (int i = 0; i < Stars; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Stars + Seconds);
            Act(frame, sets.Star, middle + new Vector2(cos * 1.4f, sin * 0.62f) * Ease.OutCubic(share), 0.15f);
        }
        Act(frame, sets.Reel, middle, 0.5f, -Seconds * 3);
    }

    private void Journey(Frame frame, float share)
    {
        Sky(frame, Haze, Cast.Sky);
        Act(frame, sets.Sun, new(1.3f, 1.28f), 0.28f, Seconds * 0.5f);
        Drifters(frame, Colour.White);
        // For half of the turn the friend leaps from x 0.4 to 1.4. For the other half it goes back
        // low down, mostly behind the waves, which is why they are painted after it.
        float leap = Seconds * 2.2f % MathF.Tau;
        Act(frame, Cast.Friend, new(0.9f - MathF.Cos(leap) * 0.5f, 0.2f + MathF.Sin(leap) * 0.75f), 0.3f, MathF.Cos(leap) * 0.5f);
        Hero(frame, float.Lerp(-1.35f, -0.4f, share), 2, 0.1f);
        Waves(frame, Cast.Ground, 0.5f);
    }

    private void Danger(Frame frame, float share)
    {
        bool flash = Seconds % 2.3f < 0.3f;
        Sky(frame, Colour.Of(flash ? 0xC9B8F0 : 0xB0486A), Colour.Of(0x2A1F52));
        Drifters(frame, Colour.Of(0x6A6090));
        if (flash)
            Act(frame, sets.Bolt, new(-0.3f, 1.15f), 0.45f);
        // The monster is up after a quarter of the act. At first its top is at -0.6 + 0.82 = 0.22,
        // below the waves' level of 0.32, so it seems to come out of them.
        float risen = Ease.OutBack(MathF.Min(1, share * 4));
        Act(frame, Cast.Monster, new(0.75f + MathF.Sin(Seconds * 14) * 0.02f, float.Lerp(-0.6f, 0.86f, risen)), 0.82f);
        Hero(frame, float.Lerp(-0.5f, -1.3f, share), 7, 0.3f);
        Waves(frame, Cast.Ground.Shade(0.55f), 1.3f);
    }

    private void Joke(Frame frame)
    {
        const int Toys = 4;
        Sky(frame, Colour.Of(0xFFF1B8), Cast.Sky);
        float beat = MathF.Sin(Seconds * 6);
        Vector2 clown = new(0.55f, 0.66f + MathF.Abs(beat) * 0.08f);
        Act(frame, Cast.Monster, clown, 0.46f, beat * 0.2f);
        // A lean of beat * 0.2 carries a head 0.5 above the middle sideways by about beat * 0.1,
        // to the left when beat is positive. The crown shifts by as much to stay on it.
        Act(frame, sets.Crown, clown + new Vector2(-beat * 0.1f, 0.5f), 0.17f, beat * 0.4f);
        for (int i = 0; i < Toys; i++)
        {
            float angle = Seconds * 2.6f + i * MathF.Tau / Toys;
            Act(frame, Cast.Toy, new(clown.X + MathF.Cos(angle) * 0.85f, 0.92f + MathF.Sin(angle) * 0.52f), 0.19f, angle);
        }
        Hero(frame, -1.15f, 8, 0.16f);
        Waves(frame, Cast.Ground, 0.5f);
    }

    private void HappyEnd(Frame frame, float share)
    {
        const int Hearts = 5;
        Sky(frame, Colour.Of(0xFFD27A), Colour.Of(0xE8689C));
        Lay(frame, screen, sets.Disc, new(0, float.Lerp(0.8f, 0.45f, share)), new(0.62f), Colour.Of(0xFFF3B0));
        float apart = float.Lerp(1.2f, 0.4f, Ease.OutCubic(share));
        Act(frame, Cast.Monster, new(apart, 0.68f), 0.42f, 0.15f);
        Hero(frame, -apart, 2, 0.08f);
        for (int i = 0; i < Hearts; i++)
        {
            // Without the cast, i / Hearts would be a whole division and give 0, and the hearts
            // would set off together instead of half a second apart.
            float age = (Seconds * 0.4f + i / (float)Hearts) % 1;
            Act(frame, sets.Heart, new(MathF.Sin(i * 2.4f) * age * 1.5f, 0.9f + age * 0.9f), 0.06f + age * 0.2f);
        }
        Waves(frame, Cast.Ground.Times(Colour.Of(0xFFC8D8)), 0.3f);
    }

    private void Sky(Frame frame, Colour below, Colour above) => Fill(frame, screen, 0, screen.Size.Y, below, above);

    private void Hero(Frame frame, float x, float pace, float rocking) =>
        Act(frame, Cast.Hero, new(x, 0.76f + MathF.Cos(Seconds * pace) * 0.05f), 0.44f, MathF.Sin(Seconds * pace) * rocking);

    private void Drifters(Frame frame, Colour tint)
    {
        const int Count = 3;
        float way = screen.Size.X + 1;
        for (int i = 0; i < Count; i++)
        {
            // The way reaches half a cell past both edges of the screen, more than the radius of
            // 0.26, so a drifter jumps back to the right only while Lay finds nothing of it to
            // draw.
            float x = way / 2 - (Seconds * 0.35f + i * way / Count) % way;
            Lay(frame, screen, Cast.Drifter, new(x, 1.4f - i * 0.12f), new(0.26f), tint);
        }
    }

    /// <summary>Two rows of humps that pass at different speeds.</summary>
    private void Waves(Frame frame, Colour colour, float speed)
    {
        const float Hump = 0.5f;
        for (int row = 0; row < 2; row++)
        {
            Colour shade = colour.Shade(1 - row * 0.18f);
            float level = Horizon - 0.1f - row * 0.18f;
            // The remainder is taken of the whole product: a row slides left by less than one
            // hump, then springs back by exactly one, which doesn't show because the humps are
            // alike. The extra hump at the end keeps the right edge covered meanwhile.
            for (float x = -screen.Size.X / 2 - Seconds * speed * (1 + row) % Hump; x < screen.Size.X / 2 + Hump; x += Hump)
                Lay(frame, screen, sets.Disc, new(x, level), new(Hump * 0.62f, 0.13f), shade);
            Fill(frame, screen, 0, level, shade, shade);
        }
    }

    private void Act(Frame frame, Picture actor, Vector2 place, float radius, float tilt = 0) =>
        Lay(frame, screen, actor, place, new(radius), Colour.White, tilt);
}
