using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>The same people as aboard, from the chest up; and a passenger whose face shows a mood.</summary>
internal static class FaceIcons
{
    private enum Temper
    {
        Laughing,
        Smiling,
        Bored,
        Cross,
    }

    private static readonly Vector3 Mouth = Rgb(0x6E1A22);

    public static (string Name, Recipe Recipe)[] All =>
        [
            ("joy", Tempered(Temper.Laughing)),
            ("happy", Tempered(Temper.Smiling)),
            ("flat", Tempered(Temper.Bored)),
            ("angry", Tempered(Temper.Cross)),
            ("guests", Guests()),
            ("captain", Bust(Cast.Who("Captain"), Expression.Calm)),
            ("cook", Bust(Cast.Who("Cook"), Expression.Joy)),
            ("waiter", Bust(Cast.Who("Waiter"), Expression.Calm)),
            ("cleaner", Bust(Cast.Who("Cleaner"), Expression.Joy)),
            ("hostess", Bust(Cast.Who("Cashier"), Expression.Joy)),
            ("mechanic", Bust(Cast.Who("Engineer"), Expression.Calm)),
            ("coach", Bust(Cast.Who("Gym coach"), Expression.Joy)),
            ("singer", Bust(Cast.Who("Singer"), Expression.Talk)),
            ("bartender", Bust(Cast.Who("Bartender"), Expression.Calm)),
            ("lifeguard", Bust(Cast.Who("Lifeguard"), Expression.Calm)),
            ("deckhand", Bust(Cast.Who("Deckhand"), Expression.Joy)),
            ("performer", Bust(Performer, Expression.Joy)),
            ("salesman", Bust(Cast.Who("Salesman"), Expression.Joy)),
            ("masseur", Bust(Masseur, Expression.Calm)),
        ];

    private static Look Performer =>
        Cast.Who("Guitarist") with
        {
            Top = Top.Suit,
            Print = Print.None,
            TopInk = 0x2A2733,
            TopTrim = 0xFFFFFF,
            Extras = [Extra.BowTie],
            ExtraInk = 0xC9332E,
        };

    private static Look Masseur =>
        Cast.Who("Lifeguard") with
        {
            Hat = Hat.Band,
            HatInk = 0xB9F0DA,
            Hair = Hair.Bun,
            Top = Top.Whites,
            TopInk = 0xE9FBFA,
            TopTrim = 0x2FB7A8,
            Extras = [Extra.Towel],
            ExtraInk = 0xFFFFFF,
        };

    private static FaceIcon Bust(Look look, Expression expression)
    {
        var portrait = new Portrait(look, Framing.Bust) { Expression = expression };
        return new FaceIcon(portrait.Fingerprint, portrait.Bake);
    }

    private static FaceIcon Guests()
    {
        Look he = Cast.Who("Honeymoon he") with { Top = Top.Shirt, TopInk = 0x2FA7D8 };
        Look she = Cast.Who("Aunt Sunny") with { Hair = Hair.Bob, Hat = Hat.Flower, HatInk = 0xFFF4F0, HatTrim = 0xFFC93C };
        Portrait behind = new(he, Framing.Bust) { Expression = Expression.Joy };
        Portrait before = new(she, Framing.Bust) { Expression = Expression.Joy };
        return new FaceIcon(
            () => behind.Fingerprint() + before.Fingerprint(),
            density =>
            {
                var sheet = new Bitmap((int)(density * 1.4f), (int)(density * 1.4f));
                PictureEditing.Lay(behind.Bake(density * 0.94f), sheet, new Vector2(0.145f, -0.07f) * density);
                PictureEditing.Lay(before.Bake(density), sheet, new Vector2(-0.145f, 0) * density);
                return sheet;
            }
        );
    }

    /// <summary>Mouth and brows are larger than aboard, so that they read at 32 pixels.</summary>
    private static FaceIcon Tempered(Temper temper) =>
        new(
            () => $"{temper} {PartRecipe.Sources}",
            density =>
            {
                var look = new Look("Guest")
                {
                    Build = Build.Child,
                    Skin = temper == Temper.Cross ? 0xF07A5Eu : 0xFFCFA6,
                    HairInk = 0xB8501E,
                    EyeInk = 0x2F8F6B,
                };
                List<Lump> head = new HeadModel(look, temper == Temper.Laughing ? Expression.Joy : Expression.Calm, face: true).Front;
                Lump skull = head[5];
                Func<Vector3, Vector3> plain = skull.Paint!;
                head[1] = Brow(temper, -1);
                head[3] = Brow(temper, 1);
                skull.Paint = spot =>
                {
                    float x = MathF.Abs(spot.X);
                    float y = spot.Y + 0.112f;
                    if (spot.Z < 0 || x > 0.1f || y is < -0.06f or > 0.05f)
                        return plain(spot);
                    return MouthAt(temper, x, y) ?? plain(x > 0.07f ? spot : Xyz(spot.X * 0.3f, -0.02f, spot.Z));
                };
                return LumpBaker.Bake(Viewpoint.Of(temper == Temper.Smiling ? 20 : 12, 4), density, default, head);
            }
        );

    private static Vector3? MouthAt(Temper temper, float x, float y)
    {
        float lip = 0.016f + 1.2f * x * x;
        return temper switch
        {
            Temper.Smiling => x < 0.078f && MathF.Abs(y - (6.5f * x * x - 0.024f)) < 0.0125f ? Mouth : null,
            Temper.Bored => x < 0.062f && MathF.Abs(y + 0.004f) < 0.0125f ? Mouth : null,
            Temper.Cross => x < 0.068f && MathF.Abs(y - (0.012f - 6.5f * x * x)) < 0.0135f ? Mouth : null,
            _ when y > lip || new Vector2(x / 0.088f, (y - 0.018f) / 0.076f).Length() > 1 => null,
            _ when y > lip - 0.02f => Rgb(0xFFFDF6),
            _ => new Vector2(x / 0.055f, (y + 0.05f) / 0.03f).Length() < 1 ? Rgb(0xF0707A) : Mouth,
        };
    }

    private static Lump Brow(Temper temper, int side)
    {
        (float inner, float outer, float thick) = temper switch
        {
            Temper.Laughing => (0.060f, 0.052f, 0.0145f),
            Temper.Smiling => (0.050f, 0.040f, 0.0145f),
            Temper.Bored => (0.010f, 0.010f, 0.0185f),
            _ => (0.004f, 0.054f, 0.0185f),
        };
        Vector3 OnFace(float x, float y) => Xyz(side * x, y, 0.176f - 1.9f * x * x - 0.8f * y * y);
        return new Lump(Rgb(0x8A3612)) { Gloss = 0.02f }
            .Cone(OnFace(0.044f, inner), OnFace(0.116f, outer), thick, thick - 0.002f)
            .Seal();
    }

    private sealed class FaceIcon(Func<string> describe, Func<float, Bitmap> bake) : Recipe
    {
        private const float DraftDensity = 120;

        public override string Fingerprint() => $"icon{IconStudio.Edition} {describe()}";

        public override Bitmap Bake() => IconStudio.Fill(bake, bake, DraftDensity);
    }
}
