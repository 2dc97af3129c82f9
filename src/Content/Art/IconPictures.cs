namespace Marivos.Content;

public static class IconPictures
{
    [Template(Early = true)]
    public static IEnumerable<(string, Recipe)> Pictures() => Icons.All.Concat(Icons.AllSigns);

    [Template]
    public static IEnumerable<(string, string)> OtherNames() => Icons.OtherNames;
}
