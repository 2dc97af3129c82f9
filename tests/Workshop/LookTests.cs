using System.Security.Cryptography;
using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class LookTests
{
    private const float Coarse = 24;

    /// <summary>
    /// The cache finds a picture by its recipe's fingerprint. If two that differ had the same one, somebody would walk about with another's
    /// arm; if each of many equal ones had its own, the cache would outgrow a small disk.
    /// </summary>
    [Fact]
    public void Parts_share_a_picture_if_they_look_the_same()
    {
        Look[] guests = [.. PassengerLooks.Ordinary.Values.SelectMany(names => names).Select(Cast.Who), .. PassengerLooks.Named.Values];
        ParallelQuery<(string Print, string Picture)> parts =
            from look in guests.AsParallel()
            from attire in (Attire[])[Attire.Own, Attire.Night]
            let person = new ClayFigure(Repertoires.Passengers, look).Variant(0, attire)
            from part in Enum.GetValues<BodyPart>()
            let recipe = person.Part(part, default)
            where recipe != null
            select (recipe.Fingerprint(), Convert.ToHexString(SHA256.HashData(recipe.BakeFor(Coarse).Pixels)));
        (string Print, string Picture)[] seen = [.. parts.Distinct()];
        int prints = seen.Select(one => one.Print).Distinct().Count();
        int pictures = seen.Select(one => one.Picture).Distinct().Count();
        Assert.Equal(prints, seen.Length);
        Assert.InRange(prints, pictures, pictures * 1.05f); // a few differ only in what is hidden, such as a ribbon behind the head
    }
}
