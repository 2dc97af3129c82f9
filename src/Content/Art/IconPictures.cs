/*
 * Passes on three lists kept in Icons: icons and signs under folder prefixes, other names without
 * one.
 */
namespace Marivos.Content;

public static class IconPictures
{
    [Template(Folder = Icons.IconPrefix)]
    public static IEnumerable<(string, Recipe)> Pictures() => Icons.All;

    [Template(Folder = Icons.SignPrefix)]
    public static IEnumerable<(string, Recipe)> Signs() => Icons.AllSigns;

    [Template]
    public static IEnumerable<(string, string)> OtherNames() => Icons.OtherNames;
}
