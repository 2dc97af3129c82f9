using static Marivos.Engine.Theme;

namespace Marivos.Content;

// Guests and crew, whole or as portraits, and views of the scene.
public sealed partial class Kit
{
    /// <summary>Everybody of the cast by name. Wherever the kit takes such a name, that of any picture will do as well.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> CastPictures() =>
        Cast.Names.SelectMany(name =>
            ((string, Recipe)[])
                [
                    ($"portrait/{name}", new Portrait(Cast.Who(name), Framing.Bust)),
                    ($"person/{name}", new Portrait(Cast.Who(name), Framing.Whole, 512)),
                ]
        );

    /// <summary>A person standing at (x, feet). Another one is shown by the name "person/NAME".</summary>
    public Icon Person(string? name, float x, float feet, float height, bool unknown = false, bool shadow = true)
    {
        if (shadow)
            Light(Rect.Around(x + height * 0.02f, feet - height * 0.02f, height * 0.56f, height * 0.17f), Skins.Glow, Hex(0x3A1E08, 0.4f));
        var person = new Icon
        {
            Shows = From.Pictures.Has("person/" + name) ? "person/" + name : name,
            Flat = true,
            Unknown = unknown,
            Pivot = new(0.5f, 0),
        };
        return Put(person, new Rect(x - height * 0.55f, feet - height * 1.1f, height * 1.1f, height * 1.1f));
    }

    /// <summary>Someone seen from the belt up at the foot of a stage; put it into that stage.</summary>
    public Icon Figure(string? name, Rect view, float height, float cx = 0, bool unknown = false) =>
        Person(name, cx == 0 ? view.MidX : cx, view.Bottom + height * 0.3f, height, unknown, false);

    /// <summary>Head and shoulders filling a place. Another one is shown by the name "@NAME".</summary>
    public Icon Head(string? name, Rect r, bool unknown = false, float corner = 0) =>
        Put(
            new Icon
            {
                Shows = name == null ? null : "@" + name,
                Flat = true,
                Unknown = unknown,
                Corner = corner,
            },
            r
        );

    public Framed Portrait(Rect r, string? name, Tone back, bool chosen = false, bool unknown = false, bool round = false)
    {
        float radius = round ? r.Width / 2 : Measures.Corner(r.Size);
        Framed portrait = Frame(r, Skins.Block(radius), back, k => k.Head(name, r, unknown, radius), radius);
        In(portrait).Hollow(r, radius, 4, 0.2f);
        return portrait.With(it => it.Chosen = chosen);
    }

    /// <summary>Any picture, cut to a frame.</summary>
    public Framed Photo(Rect r, string? picture, Tone? frame = null)
    {
        float radius = Measures.Corner(r.Size);
        Framed photo = Frame(
            r.Inset(-5),
            Skins.Block(radius + 5),
            frame ?? Blue,
            k =>
                k.Put(
                    new Icon
                    {
                        Shows = picture,
                        Flat = true,
                        Corner = radius,
                    },
                    r
                ),
            radius + 5
        );
        In(photo).Shadow(r, radius, 5, 6, 0.25f).SortingOrder = -1;
        In(photo).Hollow(r, radius, 6, 0.3f);
        return photo;
    }

    /// <summary>A passenger's card, to be filled by its Show. With a foot it has room for what the passenger brings.</summary>
    public GuestCard Guest(Rect r, bool foot = true)
    {
        float radius = Measures.Corner(r.Size);
        float low = foot ? MathF.Round(r.Height * 0.2f) : 0;
        Rect view = Rect.Between(r.Left + 7, r.Top + 7, r.Right - 7, r.Bottom - 7 - low);
        (Box group, Plate body, Plate ring) = Body(r, Skins.Guest(low), Rarity(0));
        Kit k = In(group);
        Icon face = k.Head(null, view, corner: radius - 6);
        Painter divided = Skins.Guest(low);
        Painter whole = Skins.Guest(0);
        float middle = face.Y;
        return Become(
            group,
            new GuestCard
            {
                Body = body,
                Ring = ring,
                Face = face,
                Companions = k.Companions(r),
                Divide = strip =>
                    (body.Painter, face.Height, face.Y) = strip
                        ? (divided, view.Height, middle)
                        : (whole, view.Height + low, middle - low / 2),
                Stars = k.Rank(r.MidX, view.Bottom - 6, 0, r.Width * 0.17f),
                Gain = k.Sum("coin", "", r.MidX, r.Bottom - 3 - low / 2, 27, White, maxWidth: r.Width - 16).Hidden(!foot),
                Busy = k.Round(r, radius, Hex(0xFFF3DC, 0.62f)).With(veil => In(veil).Icon("key", view.MidX, view.MidY, 66)).Hidden(),
                Stay = k.Sum("sign/clock", "", r.Left - 4, r.Top + 9, 23, White, align: Align.Left).With(DressAsTag).Hidden(),
                Corner = k.Badge(r.Right + 12, r.Top + 9, "", Red, 23, Align.Right).Hidden(),
                Against = k.Sign(r.Right - 18, r.Top + 14, 44, "more", Green).Hidden(),
                Foot = k.Badge(r.MidX, r.Bottom, "", Green, 23).Hidden(),
            }
        );

        static void DressAsTag(Amount stay)
        {
            stay.Padding = new Padding(5, 0, 11, 0);
            stay.Spacing = 1;
            stay.Least = new Vector2(38);
            stay.Most = new Vector2(300, 38);
            stay.Insert(
                0,
                new Plate
                {
                    Painter = Skins.Badge(2),
                    Tone = new Tone(0x1E5280, 0x1E5280, 0x1E5280, 0x1E5280),
                    Fills = true,
                }
            );
        }
    }

    /// <summary>A row of small heads on the lower edge of a party's card.</summary>
    private Framed[] Companions(Rect card)
    {
        float size = MathF.Round(card.Width * 0.27f);
        Kit row = In(Line(card.MidX, card.Bottom - size * 0.36f, 1));
        var place = new Rect(0, 0, size, size);
        return
        [
            .. Enumerable.Range(1, SolicitingVisitorInfo.MostFaces - 1).Select(_ => row.Portrait(place, null, Sky, round: true).Hidden()),
        ];
    }
}
