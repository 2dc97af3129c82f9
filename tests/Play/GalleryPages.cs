using System.Text.RegularExpressions;

namespace Marivos.Tests;

/// <summary>All pages of the gallery, or those that ./test --pages asks for.</summary>
public static class GalleryPages
{
    public static TheoryData<string> Wanted()
    {
        using var robot = new HeadlessRobot();
        string wanted = Environment.GetEnvironmentVariable("GALLERY_PAGES") ?? "";
        return [.. robot.Get<Catalogue>().Under(Gallery.Label).Where(page => Regex.IsMatch(page, wanted))];
    }
}
