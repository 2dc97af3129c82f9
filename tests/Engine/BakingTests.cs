namespace Marivos.Tests;

public sealed class BakingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory]
    [InlineData("whole", 1)]
    [InlineData("cut off", 2)]
    [InlineData("a bit turned", 2)]
    [InlineData("of another picture", 2)]
    public void A_kept_picture_is_used_only_if_its_file_is_sound(string state, int bakes)
    {
        var cache = new PictureCache(_folder);
        var recipe = new Noise(40, "chair");
        Bitmap baked = cache.Fetch(recipe);
        string file = Directory.GetFiles(_folder).Single();
        byte[] bytes = File.ReadAllBytes(file);
        cache.Stock(new Noise(41, "table"));
        bytes[bytes.Length / 2] ^= (byte)(state == "a bit turned" ? 1 : 0);
        File.WriteAllBytes(
            file,
            state switch
            {
                "cut off" => bytes[..(bytes.Length / 2)],
                "of another picture" => File.ReadAllBytes(Directory.GetFiles(_folder).Single(other => other != file)),
                _ => bytes,
            }
        );
        Bitmap again = cache.Fetch(recipe);
        Assert.Equal(bakes, recipe.Bakes);
        Assert.Equal(baked.Pixels, again.Pixels);
        Assert.Equal(baked.Shadow!.Pixels, again.Shadow!.Pixels);
        Assert.Equal((baked.Origin, baked.Density, baked.Edges), (again.Origin, again.Density, again.Edges));
    }

    [Fact]
    public void Plots_never_overlap_and_grow_together_again()
    {
        var atlas = new Atlas(512);
        var random = new Random(1);
        List<Atlas.Plot> taken = [];
        for (int i = 0; i < 2000; i++)
        {
            if (atlas.Take(random.Next(1, 12) * Atlas.Step, random.Next(1, 12) * Atlas.Step) is { } plot)
            {
                Assert.DoesNotContain(
                    taken,
                    other =>
                        other.X < plot.X + plot.Width
                        && plot.X < other.X + other.Width
                        && other.Y < plot.Y + plot.Height
                        && plot.Y < other.Y + other.Height
                );
                taken.Add(plot);
                continue;
            }
            Atlas.Plot leaving = taken[random.Next(taken.Count)];
            taken.Remove(leaving);
            atlas.Free(leaving);
        }
        taken.ForEach(atlas.Free);
        Assert.NotNull(atlas.Take(512, 512));
    }

    [Fact]
    public void A_full_atlas_gives_up_what_is_out_of_view_and_nothing_else()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        Picture letter = pictures.Hold(new Bitmap(8, 8));
        Picture always = pictures.Add("always", new Noise(80));
        Picture[] passing = [.. Enumerable.Range(0, 10).Select(i => pictures.Add($"{i}", new Noise(80)))];
        foreach (Picture next in passing.Append(passing[0]))
            Show(pictures, always, next);
        Assert.True(letter.Ready && always.Shadow!.Ready && passing[0].Shadow!.Ready);
        Assert.False(passing[1].Ready || passing[1].Shadow!.Ready);
        Assert.Equal(1, pictures.Progress);
    }

    [Fact]
    public void What_is_in_view_and_does_not_fit_comes_coarser_and_keeps_its_size()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        Picture[] floors = [.. Enumerable.Range(0, 3).Select(i => pictures.Add($"floor {i}", new Noise(301)))];
        Show(pictures, floors);
        Assert.All(floors, floor => Assert.Equal(new Vector2(30.1f), floor.Size));
    }

    [Fact]
    public void Small_pictures_strewn_over_the_atlas_make_way_for_a_large_one()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 512 }, new PictureCache(_folder));
        Picture[] small = [.. Enumerable.Range(0, 60).Select(i => pictures.Add($"{i}", new Noise(40)))];
        Show(pictures, small);
        Picture[] inView = [.. small.Where((_, i) => i % 6 == 0), pictures.Add("large", new Noise(280))];
        Show(pictures, inView);
        Assert.All(inView, picture => Assert.Equal(0, picture.Halvings));
    }

    [Fact]
    public void A_broken_recipe_is_reported_once_and_holds_nobody_up()
    {
        var log = new Log();
        log.Listen();
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        Picture broken = pictures.Add("broken", new Noise(-1));
        broken.Prepare();
        Show(pictures, pictures.Add("sound", new Noise(8)));
        broken.Prepare();
        Assert.False(pictures.Busy);
        Assert.Contains("broken", Assert.Single(log.TakeErrors()).Text);
    }

    private static void Show(Pictures pictures, params Picture[] inView)
    {
        var frame = new Frame();
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    pictures.Deliver();
                    frame.Clear();
                    Array.ForEach(inView, picture => frame.Put(picture, Matrix3x2.Identity, Colour.White));
                    return inView.All(picture => picture.Ready) && !pictures.Busy;
                },
                TimeSpan.FromSeconds(20)
            )
        );
    }

    private sealed class Noise(int size, string? name = null) : Recipe
    {
        public int Bakes { get; private set; }

        public override string? Fingerprint() => name;

        public override Bitmap Bake()
        {
            Bakes++;
            var bitmap = new Bitmap(size, Math.Abs(size))
            {
                Density = 10,
                Origin = new(3, 4),
                Edges = new(1, 2, 3, 4),
                Shadow = new(9, 5),
            };
            new Random(size).NextBytes(bitmap.Pixels);
            bitmap.Shadow.Pixels[7] = 7;
            return bitmap;
        }
    }
}
