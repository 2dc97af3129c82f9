namespace Marivos.Engine;

/// <summary>Plain letters of five by seven dots, the same on every machine and without a window.</summary>
public sealed class Font
{
    // Two hexadecimal digits for each column of a letter, from the blank to the z; the lowest bit is on top.
    private const string Dots =
        "000000000000005F00000007000700147F147F14242A7F2A12231308646236495522500005030000001C2241000041221C0014083E081408083E0808" +
        "00503000000808080808006060000020100804023E5149453E00427F400042615149462141454B311814127F1027454545393C4A4949300171090503" +
        "3649494936064949291E003636000000563600000814224100141414141400412214080201510906324979413E7E1111117E7F494949363E41414122" +
        "7F4141221C7F494949417F090909013E4149497A7F0808087F00417F41002040413F017F081422417F404040407F020C027F7F0408107F3E4141413E" +
        "7F090909063E4151215E7F09192946464949493101017F01013F4040403F1F2040201F3F4038403F631408146307087008076151494543007F414100" +
        "02040810200041417F0004020102044040404040000102040020545454787F484444383844444420384444487F3854545418087E0901020C5252523E" +
        "7F0804047800447D40002040443D007F1028440000417F40007C041804787C0804047838444444387C14141408081414187C7C080404084854545420" +
        "043F4440203C4040207C1C2040201C3C4030403C44281028440C5050503C4464544C44";

    private readonly Picture[] _letters = new Picture[Dots.Length / 10];

    public Font(Pictures pictures)
    {
        for (int i = 0; i < _letters.Length; i++)
        {
            byte[] columns = Convert.FromHexString(Dots.AsSpan(i * 10, 10));
            _letters[i] = pictures.Add($"letter {i}", new Painting(Vector2.Zero, new Vector2(5, Height), 4, (x, y) =>
                (columns[Math.Clamp((int)x, 0, 4)] >> (int)(Height - y) & 1) != 0 ? Colour.White : Colour.Clear));
        }
    }

    public const int Height = 8;

    /// <summary>From one letter to the next, for letters of size 1.</summary>
    public const float Advance = 0.75f;

    public Picture this[char letter] => letter - ' ' is >= 0 and int i && i < _letters.Length ? _letters[i] : _letters[0];

    public static float Measure(string text) => text.Length * Advance;
}
