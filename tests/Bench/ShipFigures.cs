/*
 * Measures what it takes to furnish the ship: drafting the plans, making a room and a deck, and
 * baking the pictures that whole decks show. Furnishing times the plans before it makes a game,
 * because a game might already have had them read. DeckPictures bakes straight from the recipes,
 * which it finds by picture name.
 */
using System.Diagnostics;
using Marivos.Content;

namespace Marivos.Bench;

public static class ShipFigures
{
    [Measure]
    public static void Furnishing()
    {
        long start = Stopwatch.GetTimestamp();
        // Count runs through the whole sequence, so drafting that is put off until a picture is
        // asked for still falls within the time.
        int pictures = ShipLooks.Pictures().Count();
        Figures.Print(
            $"the plans read and drafted, {pictures} pictures (when measured first)",
            $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms"
        );
        using Game game = Game.WithoutScene(new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly));
        Catalogue from = game.Get<Catalogue>();
        Figures.Print(
            "the restaurant made and furnished",
            $"{Figures.Milliseconds(() => ShipLooks.Room(from, 102001)):0.000} ms",
            "under 2 ms"
        );
        Figures.Print("the promenade deck made", $"{Figures.Milliseconds(() => ShipLooks.Deck(from, 1)):0.000} ms");
    }

    /// <summary>Bakes all that a deck shows with its rooms at their best, past the cache.</summary>
    [Measure]
    public static void DeckPictures()
    {
        using Game game = Game.WithoutScene(new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly).WithGallery());
        // Keyed by picture name; two recipes of one name would throw here.
        Dictionary<string, Recipe> recipes = ShipLooks.Pictures().ToDictionary();
        foreach (string page in (string[])["Deck1", "Deck2", "Deck3", "Hold"])
        {
            Node deck = game.Get<Catalogue>().Make<Node>(page);
            // Keeps images whose parent is active and whose grandparent is not switched off. A
            // missing grandparent passes, since null differs from false.
            IEnumerable<Picture?> shown = deck.All<Image>()
                .Where(image => image.Parent!.Active && image.Parent.Parent?.Active != false)
                .Select(image => image.Picture);
            // Distinct makes a picture shared by many images count once, and OfType drops those
            // without a recipe. The array is complete before the clock is read, so the search
            // isn't part of the figure.
            Recipe[] needed = [.. shown.Distinct().Select(picture => recipes.GetValueOrDefault(picture?.Name ?? "")).OfType<Recipe>()];
            TimeSpan before = Environment.CpuUsage.TotalTime;
            // Baking is spread over the cores, so the time printed below is processor time added
            // up over all threads, not time waited. LongLength makes the sum a long, which a deck
            // of many pictures can't overflow; a bitmap without a shadow adds 0 for it.
            long bytes = needed
                .AsParallel()
                .Select(recipe => recipe.Bake())
                .Sum(bitmap => bitmap.Pixels.LongLength + (bitmap.Shadow?.Pixels.Length ?? 0));
            Figures.Print(
                $"{page}: {needed.Length} pictures, {(Environment.CpuUsage.TotalTime - before).TotalSeconds:0} s of one core",
                $"{bytes >> 20} MB",
                "under 200 MB"
            );
        }
    }
}
