namespace Marivos.Content;

/// <summary>A picture in a draft, and how it is shown.</summary>
internal sealed record Cutout(string Picture)
{
    public Vector2 Place { get; init; }
    public double Z { get; init; }
    public Pass Pass { get; init; } = Pass.Things;
    public float Alpha { get; init; } = 1;

    /// <summary>The middle and radius of the light around a lamp, from the thing's foot.</summary>
    public (Vector2 Place, float Radius)? Halo { get; init; }

    public Image Make(Catalogue from)
    {
        var image = new Image
        {
            Picture = from.Pictures[Picture],
            Place = Place,
            Z = Z,
            Pass = Pass,
            Alpha = Alpha,
        };
        if (Halo is var (place, radius))
            image.Add(Elements.Halo(from, place, radius, new Vector3(0.3f, 0.2f, 0.08f)));
        return image;
    }

    public static Node Group(Catalogue from, IEnumerable<Cutout> cutouts) =>
        new() { Children = [.. cutouts.Select(cutout => cutout.Make(from))] };
}

/// <summary>The pictures that the drafts need. Things of one name are baked once, so a name tells all that makes a difference.</summary>
internal sealed class PictureList
{
    public Dictionary<string, Recipe> Recipes { get; } = [];

    /// <summary>The turn that makes a model's front look along a face of the plans.</summary>
    public static float Yaw(int face) =>
        face switch
        {
            1 => -90,
            2 => 180,
            3 => 0,
            _ => 90,
        };

    /// <summary>Width and depth of a floor, seen from that face.</summary>
    public static Vector2 FromFront(Vector2 size, int face) => face is 1 or 4 ? size : new Vector2(size.Y, size.X);

    /// <summary>Without a face a thing shows the viewer its longer side.</summary>
    public static int FaceOf(Vector2 size, int face) =>
        face != 0 ? face
        : size.X >= size.Y ? 4
        : 3;

    public Cutout Add(FormattableString name, Recipe recipe)
    {
        string key = FormattableString.Invariant(name);
        Recipes.TryAdd(key, recipe);
        return new Cutout(key);
    }

    public Cutout Clay(FormattableString name, float yaw, Action<Model> build, bool ground = true) =>
        Add($"ship/{name} {yaw:0.#}", new ClayRecipe(build) { Yaw = yaw, Ground = ground });
}
