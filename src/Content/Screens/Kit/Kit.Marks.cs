/*
 * Makes small signs for the corners of other things, and the bars, arcs and rings that show a
 * share of something, where 1 is full. Dots, badges and rows of stars find their size from their
 * content and are handed to Put with a point. Seals, chests, bars, arcs and rings get a group of
 * fixed size, are filled through In and become their typed view through Become. Ring is built from
 * two arcs, and Stars and Rank both take their row from StarRow. The views are returned, so a
 * caller can ask for one empty or hidden and fill it later.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// Small signs on the corners of other things, and bars.
public sealed partial class Kit
{
    private static readonly Tone DotTone = new(0xFF7A66, 0xF4554A, 0xE8312F, 0xE8312F);

    /// <summary>Something waits here: a number of things, or "!". Without a text it is hidden for now.</summary>
    public Dot Dot(float cx, float cy, string? text = "!")
    {
        var body = new Plate
        {
            Painter = Skins.Badge(3),
            Tone = DotTone,
            Fills = true,
        };
        // Null and an empty text differ: null puts "!" into the label but leaves the dot inactive,
        // ready to be switched on, while "" gives an active dot with nothing on it.
        Label label = Letters(text ?? "!", Measures.Dot * 0.72f, White, null);
        // Least and Most have the same height, so only the width grows with the text: a short one
        // gives a round dot, a longer one a pill of at most 100. IgnoresLayout keeps a row that
        // holds the dot from making room for it.
        return Put(
            new Dot
            {
                Body = body,
                Label = label,
                Children = [body, label],
                Active = text != null,
                IgnoresLayout = true,
                Padding = new Padding(9, 0),
                Least = new(Measures.Dot),
                Most = new(100, Measures.Dot),
            },
            cx,
            cy
        );
    }

    /// <summary>A short coloured label such as "New" or "x2".</summary>
    public Badge Badge(float cx, float cy, string caption, Tone tone, float size = 26, Align align = Align.Center, float maxWidth = 400)
    {
        var body = new Plate { Painter = Skins.Badge(2.5f), Fills = true };
        // The label may be as wide as the badge at its widest, less the padding of 0.55 * size on
        // both sides, hence 1.1. At size 26 that is 400 - 28.6 = 371.4. Change padding and factor
        // together.
        Label label = Letters(caption, size, White, null, maxWidth: maxWidth - size * 1.1f);
        // The pivot follows align, so cx is the edge or middle that stays in place when the
        // caption's length changes. The least width equals the height, 39 at size 26, so a very
        // short caption still gets a full round shape.
        return Put(
            new Badge
            {
                Body = body,
                Label = label,
                Tone = tone,
                Children = [body, label],
                Pivot = new(Share(align), 0.5f),
                Padding = new Padding(size * 0.55f, 0),
                Least = new(size * 1.5f),
                Most = new(maxWidth, size * 1.5f),
            },
            cx,
            cy
        );
    }

    /// <summary>A round sign on the corner of a picture.</summary>
    public Framed Sign(float cx, float cy, float size, string glyph, Tone tone) =>
        Frame(Rect.Disc(cx, cy, size / 2), Skins.Badge(3.5f), tone, k => k.Glyph(glyph, cx, cy, size * 0.6f, White));

    /// <summary>Done, taken or in use.</summary>
    public Plate Tick(float cx, float cy, float size = 48) =>
        Plate(Rect.Disc(cx, cy, size / 2), Skins.Tick)
            .With(tick => In(tick).Glyph("check", cx, cy + 1, size * 0.62f, Green.Body, Green.Contour));

    /// <summary>A toothed seal for discounts and bonuses.</summary>
    public Tag Seal(float cx, float cy, float radius, string text, Tone tone, string? small = null)
    {
        Box group = Group(Rect.Disc(cx, cy, radius));
        Kit k = In(group);
        // The indexer gives back the rectangle with which the group was placed.
        Plate body = k.Plate(this[group], Skins.Seal, tone);
        float y = cy - (small == null ? 0 : radius * 0.13f);
        float little = MathF.Max(Measures.LeastText, radius * 0.3f);
        Label label = k.Write(text, cx, y, radius * 0.62f, White, Align.Center, contour: tone.Contour, maxWidth: radius * 1.42f);
        if (small != null)
            k.Write(small, cx, cy + radius * 0.38f, little, White, Align.Center, contour: tone.Contour, maxWidth: radius * 1.3f);
        return Become(
            group,
            new Tag
            {
                Body = body,
                Label = label,
                Rotation = 9,
            }
        );
    }

    /// <summary>Stars won out of all; the rest stay hollow.</summary>
    public Stars Stars(float cx, float cy, int lit, int all, float size) => Put(StarRow(lit, all, size, size * 0.02f, true), cx, cy);

    /// <summary>How rare somebody or something is: up to five lit stars that overlap a little.</summary>
    public Stars Rank(float cx, float cy, int stars, float size) => Put(StarRow(stars, 5, size * 0.92f, size * -0.1f, false), cx, cy);

    /// <summary>
    /// Glow and picture are made the same way for each state. The state is assigned last, when both
    /// parts are already in the view, so keep that order.
    /// </summary>
    public Chest Chest(float cx, float cy, float size, ChestState state, string kind = "chest")
    {
        Box group = Group(Rect.Disc(cx, cy, size / 2));
        Kit k = In(group);
        return Become(
            group,
            new Chest
            {
                Glow = k.Glow(cx, cy, size * 0.92f, Hex(0xFFC020)).Breathes(),
                Icon = k.Icon(kind, cx, cy, size),
                Kind = kind,
                State = state,
            }
        );
    }

    /// <summary>A bar that is filled in part; on paper it is a wooden groove, over the scene a dark one.</summary>
    public Bar Bar(Rect r, float part, Tone tone, string caption = "", bool paper = true)
    {
        Box group = Group(r);
        Kit k = In(group);
        k.At(Side.All).Plate(r, Skins.Groove(paper));
        // The caption follows the height of the bar, 22.2 for a bar of 30, but stops shrinking at
        // Measures.LeastText.
        float size = MathF.Max(Measures.LeastText, r.Height * 0.74f);
        // The fill is laid over the whole groove with its pivot on the left edge, so a change of
        // width leaves that edge where it is. Part is assigned after Fill and Label, when both are
        // there to be used.
        return Become(
            group,
            new Bar
            {
                Fill = k.At(Side.Left)
                    .Put(
                        new Plate
                        {
                            Painter = Skins.BarFill,
                            Tone = tone,
                            Pivot = new(0, 0.5f),
                        },
                        r
                    ),
                Label = k.Write(
                    caption,
                    r.MidX,
                    r.MidY + 1,
                    size,
                    White,
                    Align.Center,
                    contour: paper ? Ink : Night,
                    maxWidth: r.Width - 16
                ),
                Part = part,
            }
        );
    }

    /// <summary>A ring from one share of a turn to another, clockwise from twelve o'clock, filled in part.</summary>
    public Arc Arc(float cx, float cy, float radius, float width, Colour color, float part = 1, float from = 0, float to = 1)
    {
        // The radius runs to the middle of the line, so the group needs half the width more, and 1
        // for the edge: radius 38 and width 8 give 43.
        Box group = Group(Rect.Disc(cx, cy, radius + width / 2 + 1));
        Kit k = In(group);
        Skin skin = Skins.Ring(radius, width);
        // Both round caps are laid at twelve o'clock, the start of a turn. The rotation of -360 *
        // from then carries the start to its place: 0.25 turns by -90, a quarter clockwise, to
        // three o'clock.
        Rect end = Rect.Disc(cx, cy - radius, width / 2);
        // Only the difference of from and to counts, so to may exceed 1 for an arc that passes
        // twelve o'clock, as 0.6175 to 1.3825 gives a sweep of 0.765. From with a capital is the
        // kit's own member, not the parameter.
        return Become(
            group,
            new Arc
            {
                Ring = k.Fill(
                    new Image
                    {
                        Picture = From.Pictures.Add(skin.Name, skin),
                        KeepsSize = true,
                        FillKind = FillKind.Radial,
                    }
                ),
                Start = k.Round(end, width / 2, color),
                End = k.Round(end, width / 2, color),
                Reading = Reading.LeftToRight,
                Rotation = -360 * from,
                Sweep = to - from,
                Colour = color,
                Part = part,
            }
        );
    }

    /// <summary>A glass disc whose ring empties while something runs.</summary>
    public Ring Ring(float cx, float cy, float radius, float left, string text, Tone tone)
    {
        float width = radius * 0.23f;
        // Keeps the line inside the glass. At radius 100 the width is 23 and the track 81.6, so
        // the outer edge lies at 81.6 + 11.5 = 93.1.
        float track = radius - width * 0.8f;
        Box group = Group(Rect.Disc(cx, cy, radius));
        Kit k = In(group);
        k.Glass(this[group], radius, 0.9f);
        k.Arc(cx, cy, track, width, Hex(0x04162A, 0.55f));
        return Become(
            group,
            new Ring
            {
                Arc = k.Arc(cx, cy, track, width, tone.Body, left),
                Label = k.Write(text, cx, cy, radius * 0.86f, White, Align.Center, contour: Night, maxWidth: radius * 1.1f),
            }
        );
    }

    /// <summary>Where a list stands; it can be dragged.</summary>
    public ScrollMark ScrollMark(Rect track, ScrollRect list)
    {
        // Half the shorter side rounds the ends fully, whether the track stands or lies. The
        // groove is 2 larger all round and its radius grows by the same 2, so its rim stays even
        // around the knob.
        float radius = MathF.Min(track.Width, track.Height) / 2;
        Box group = Group(track);
        In(group).At(Side.All).Round(track.Inset(-2), radius + 2, Hex(0xC9B48E, 0.5f));
        return Become(
            group,
            new ScrollMark
            {
                List = list,
                Knob = In(group).Round(track, radius, White, Hex(0xFFE9C2)),
                TapMargin = 16,
            }
        );
    }

    /// <summary>
    /// Makes a row that has no place yet; the caller puts it. There are as many icons as all says,
    /// none for zero, while a negative number makes Range throw. A negative spacing lets neighbours
    /// overlap: Rank at size 30 has stars of 27.6 and a spacing of -3, so they follow each other
    /// every 24.6. Lit is assigned last, after the icons exist.
    /// </summary>
    private static Stars StarRow(int lit, int all, float size, float spacing, bool hollow) =>
        new()
        {
            Children =
            [
                .. Enumerable
                    .Range(0, all)
                    .Select(_ => new Icon
                    {
                        Extent = new(size),
                        SignColour = Hex(0xE2C194),
                        Contour = Hex(0xC49A66),
                    }),
            ],
            Spacing = spacing,
            Hollow = hollow,
            Lit = lit,
        };
}
