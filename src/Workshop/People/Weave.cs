/*
 * Works out the colour of a cloth at one point, from formulas alone and without a stored picture.
 * Of takes the colours and the print from a Look; the first At turns a point of the trunk into a
 * distance around and a height, and the second finds the pattern there. Most patterns scale both
 * numbers, split them into a whole cell and a place inside it, and choose between Ink and Trim by
 * that place.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>A cloth with its pattern, which runs round the body and up.</summary>
/// <param name="Belt">How high a single band lies.</param>
internal readonly record struct Weave(Vector3 Ink, Print Print = Print.None, Vector3 Trim = default, float Belt = 0)
{
    /// <summary>
    /// Without a print Trim and Belt stay at their defaults, since At then returns Ink without
    /// reading them.
    /// </summary>
    public static Weave Of(Look look) =>
        look.Print == Print.None
            ? new Weave(Rgb(look.TopInk))
            : new Weave(Rgb(look.TopInk), look.Print, Rgb(look.TopTrim), look.Physique.Neck - 0.145f);

    /// <summary>As it lies on the trunk.</summary>
    public Vector3 At(Vector3 spot) => At(MathF.Atan2(spot.X, spot.Z) * 0.125f, spot.Y);

    /// <summary>
    /// The overload above passes an angle times 0.125, so around runs from about -0.39 to 0.39,
    /// with the seam at the back.
    /// </summary>
    public Vector3 At(float around, float up)
    {
        switch (Print)
        {
            case Print.Stripes:
                // Floor, unlike a cast, also rounds down below zero, so stripes go on evenly
                // there. At up = 0.10 the product is 2.1, the fraction 0.1, and the answer Trim.
                return (up * 21 - MathF.Floor(up * 21)) < 0.42f ? Trim : Ink;
            case Print.Band:
                return MathF.Abs(up - Belt) < 0.026f ? Trim : Ink;
            case Print.Dots:
            {
                float across = around * 17;
                float along = up * 17;
                int row = (int)MathF.Floor(along);
                // Odd rows move half a cell, so dots stand in the gaps of their neighbours.
                across += (row & 1) * 0.5f;
                float x = across - MathF.Floor(across) - 0.5f;
                float y = along - row - 0.5f;
                return x * x + y * y < 0.075f ? Trim : Ink;
            }
            case Print.Check:
            {
                float across = around * 15;
                float along = up * 15;
                across -= MathF.Floor(across);
                along -= MathF.Floor(along);
                // Where two dark bands cross, Ink falls to 0.62 * 0.62 = 0.38; the thin Trim lines
                // are added on top, 0.35 for each direction.
                return Ink * ((across < 0.42f ? 0.62f : 1) * (along < 0.42f ? 0.62f : 1))
                    + Trim * ((across is > 0.68f and < 0.76f ? 0.35f : 0) + (along is > 0.68f and < 0.76f ? 0.35f : 0));
            }
            case Print.Floral:
            case Print.Palm:
            {
                float count = Print == Print.Palm ? 10 : 11.5f;
                float across = around * count;
                float along = up * count;
                int row = (int)MathF.Floor(along);
                across += (row & 1) * 0.5f;
                int column = (int)MathF.Floor(across);
                float luck = Hash(column, row);
                float x = across - column - 0.5f + (luck - 0.5f) * 0.3f;
                float y = along - row - 0.5f + (Hash(row, column) - 0.5f) * 0.3f;
                float radius = MathF.Sqrt(x * x + y * y);
                float angle = MathF.Atan2(y, x) + luck * 6;
                // Five petals, as the cosine swings five times in a turn; the edge lies between
                // 0.13 and 0.37 of a cell.
                float petal = 0.25f + 0.12f * MathF.Cos(angle * 5);
                // The heart must be tested first, because its points pass the petal test too.
                if (radius < 0.10f)
                    return Print == Print.Palm ? Rgb(0xFFFFFF) : Rgb(0xFFD24D);
                if (radius < petal + 0.04f)
                    return luck < 0.5f ? Trim
                        : Print == Print.Palm ? Rgb(0x2FA37C)
                        : Rgb(0xFF7FA5);
                return Ink;
            }
            case Print.Sequins:
            {
                float across = around * 40;
                float along = up * 40;
                int row = (int)MathF.Floor(along);
                across += (row & 1) * 0.5f;
                int column = (int)MathF.Floor(across);
                float luck = Hash(column, row);
                float x = across - column - 0.5f;
                float y = along - row - 0.5f;
                // Beyond 0.447 of a cell from the middle lies the darker gap between sequins; luck
                // above 0.88 makes a glint.
                return x * x + y * y > 0.20f ? Ink * 0.80f
                    : luck > 0.88f ? Trim * 1.25f
                    : Ink * (0.88f + luck * 0.30f);
            }
        }
        return Ink;
    }
}
