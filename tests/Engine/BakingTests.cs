/*
 * Tests how pictures are baked from recipes, kept as files and packed into the atlas of a graphics
 * card. Tests of single pictures build a Pictures over a fake screen and a PictureCache, add
 * recipes, and let Show deliver and draw until the pictures are ready and nothing is busy; then
 * they look at the sprites, the texels, the files or the bytes held. Tests of whole frames run a
 * HeadlessRobot and call Draw, or DrawUntil where the work may take several frames. A few tests
 * drive Atlas or PictureCache directly. The recipes at the end have computable or seeded pixels,
 * so expected colours can be worked out or baked a second time, and some count their bakes.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class BakingTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so a test starts with an empty folder. The
    /// calls to Single on its files rely on that.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// The number counts both looks at the picture together: 1 if the second is served from the
    /// file, 2 if the file is turned down and the recipe has to bake again.
    /// </summary>
    [Theory]
    [InlineData("whole", 1)]
    [InlineData("cut off", 2)]
    [InlineData("a bit turned", 2)]
    [InlineData("a bit turned and the check sum cut off", 2)]
    [InlineData("of another picture", 2)]
    public void A_kept_picture_is_used_only_if_its_file_is_sound(string state, int bakes)
    {
        var cache = new PictureCache(_folder);
        var recipe = new Noise(40, "chair");
        uint[] baked = Seen(cache, recipe);
        // Single also checks that the first look left exactly one file, so this has to come before
        // the second picture is stocked.
        string file = Directory.GetFiles(_folder).Single();
        byte[] bytes = File.ReadAllBytes(file);
        // Gives the folder a second, undamaged file, which the last case copies over the first
        // one. It is sound in itself but belongs to another recipe.
        cache.Stock(new Noise(41, "table"));
        // Flips the lowest bit of the middle byte for both states that begin with these words. XOR
        // with 0 leaves the other states as they are.
        bytes[bytes.Length / 2] ^= (byte)(state.StartsWith("a bit turned") ? 1 : 0);
        File.WriteAllBytes(
            file,
            state switch
            {
                "cut off" => bytes[..(bytes.Length / 2)],
                "a bit turned and the check sum cut off" => bytes[..^8],
                "of another picture" => File.ReadAllBytes(Directory.GetFiles(_folder).Single(other => other != file)),
                _ => bytes,
            }
        );
        // The same recipe object is used again, so its count goes on from the first bake. Noise
        // seeds its random bytes with its size, so even a second bake has to give equal pixels.
        uint[] again = Seen(cache, recipe);
        Assert.Equal(bakes, recipe.Bakes);
        Assert.Equal(baked, again);
    }

    [Theory]
    [InlineData(100, 114)]
    [InlineData(60, 66)]
    [InlineData(12, 14)]
    public void A_large_picture_comes_from_a_smaller_copy_that_shows_each_colour_in_its_place(float seenWith, int grade)
    {
        var screen = new KeepingScreen();
        var pictures = new Pictures(screen, Stocked(new Ramp()));
        Picture ramp = pictures.Add("ramp", new Ramp());
        Frame frame = Show(pictures, seenWith, ramp);
        Assert.NotEmpty(frame.Sprites.ToArray());
        foreach (Sprite sprite in frame.Sprites)
        {
            Vector2 pixels = sprite.BottomRight.Texel - sprite.TopLeft.Texel;
            // Texels across the sprite divided by its width in units gives the pixels per unit it
            // came with. The Ramp is baked with 144, so each case must come from a coarser copy.
            Assert.Equal(grade, pixels.X / (sprite.TopRight.Place.X - sprite.X), 0.01f);
            Vector2 middle = Vector2.Truncate(pixels / 2);
            // The centre of the middle texel, counted from the upper left corner. Half a texel is
            // added to reach the centre, and y is turned round because texel rows run down while
            // places run up.
            Vector2 place = sprite.TopLeft.Place + (middle + new Vector2(0.5f)) * new Vector2(1, -1) / grade;
            uint seen = screen[sprite.TopLeft.Texel + middle];
            // One step of tolerance leaves room for the rounding that comes with scaling down.
            Assert.Equal(Ramp.At(place).X, seen & 255, 1f);
            Assert.Equal(Ramp.At(place).Y, seen >> 8 & 255, 1f);
            Assert.Equal(255u, seen >> 24);
        }
        Assert.True(ramp.Shadow!.Ready);

        long coarse = ramp.Bytes;
        // One pixel per unit more than the copy has, such as 115 against 114, is enough to make it
        // too coarse.
        Show(pictures, grade + 1, ramp);
        Assert.True(ramp.Bytes > coarse, "a closer look fetches it finer");
    }

    [Fact]
    public void A_damaged_copy_is_made_again_without_baking()
    {
        var recipe = new Ramp();
        PictureCache cache = Stocked(recipe);
        string original = Directory.GetFiles(_folder).Single();
        uint[] first = Seen(cache, recipe, density: 60);
        // Looking with 60 has put a scaled copy beside the original. Only that copy is cut in half
        // below; the original stays whole, so the copy can be made from it again.
        string copy = Directory.GetFiles(_folder).Single(file => file != original);
        byte[] sound = File.ReadAllBytes(copy);
        File.WriteAllBytes(copy, sound[..(sound.Length / 2)]);
        Assert.Equal(first, Seen(cache, recipe, density: 60));
        // The damaged file must have been replaced with the very same bytes, not just passed over.
        Assert.Equal(sound, File.ReadAllBytes(copy));
        // The one bake is the one in Stocked.
        Assert.Equal(1, recipe.Bakes);
    }

    [Fact]
    public void Soft_shades_come_out_of_a_file_as_they_were_baked()
    {
        var cache = new PictureCache(_folder);
        uint[] baked = Seen(cache, new Ramp());
        // A new object with the same fingerprint finds the file that the first one left, so its
        // own count stays 0.
        var again = new Ramp();
        Assert.Equal(baked, Seen(cache, again));
        Assert.Equal(0, again.Bakes);
    }

    [Fact]
    public void Too_many_copies_give_way_unasked_ones_first_then_small_ones_and_then_the_finest()
    {
        const int Megabyte = 1 << 20;
        // A bare name of 32 letters is an original; a dash and a number mark a copy with so many
        // pixels per unit. The 500 megabytes of the original do not count against the copies.
        string original = Kept(new string('a', 32), 500, daysAgo: 9);
        _ = Kept(new string('b', 32) + "-14", 30, daysAgo: 3);
        string used = Kept(new string('c', 32) + "-55", 30, daysAgo: 0);
        string finer = Kept(new string('d', 32) + "-88", 30, daysAgo: 0);
        _ = Kept(new string('e', 32) + "-114", 30, daysAgo: 0);
        _ = Kept(new string('f', 32) + "-44", 0, daysAgo: 0);
        var cache = new PictureCache(_folder);
        cache.DeleteCopiesToSpare();
        // The copies hold 120 megabytes. The one last used three days ago goes, then the finest at
        // 114, and the empty one goes as well; the two that stay hold 60.
        Assert.Equal([original, used, finer], Directory.GetFiles(_folder).Order());
        // Age alone decides here, so the nine days old original goes too, while the copies stamped
        // today stay.
        cache.ForgetAllBefore(DateTime.UtcNow.AddDays(-2));
        Assert.Equal([used, finer], Directory.GetFiles(_folder).Order());

        // A window in which the widest view shows so many pixels for each unit needs the finest ones.
        string finest = Kept(new string('e', 32) + "-114", 30, daysAgo: 0);
        // With 100 pixels per unit in the widest view, 88 is too coarse and 114 is not. Three
        // copies of 30 megabytes are again one too many, and this time the 88 gives way.
        cache.StockCopies([new Painting(default, Vector2.One, 1, (_, _) => Colour.White)], 100);
        cache.DeleteCopiesToSpare();
        Assert.Equal([used, finest], Directory.GetFiles(_folder).Order());

        string Kept(string name, int megabytes, int daysAgo)
        {
            string path = Path.Combine(_folder, name);
            // SetLength gives the file its size without writing the contents. The cast keeps the
            // product from overflowing an int, which would happen from 2048 megabytes on.
            using (FileStream file = File.Create(path))
                file.SetLength((long)megabytes * Megabyte);
            // Set only after the stream is closed, so that nothing done through the stream can
            // change the time afterwards.
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddDays(-daysAgo));
            return path;
        }
    }

    [Fact]
    public void In_a_hurry_a_picture_is_baked_as_coarse_as_it_is_seen_and_the_finer_one_is_kept_later()
    {
        var pictures = new Pictures(new KeepingScreen(), new PictureCache(_folder)) { InAHurry = true };
        var floor = new FloorRecipe(
            (along, aside) => new Vector3(along, aside, 0) / 8,
            [new(0, 0), new(8, 0), new(8, 8), new(0, 8)],
            default
        );
        Picture picture = pictures.Add("floor", floor);
        Show(pictures, 50, picture);
        Vector2 size = picture.Size;
        long coarse = picture.Bytes;
        // What was baked in a hurry is too coarse to be kept for later, so no file may appear.
        Assert.Empty(Directory.GetFiles(_folder));

        pictures.InAHurry = false;
        Show(pictures, 50, picture);
        // Leaving the hurry does not by itself replace a picture that is fine enough for how it is
        // seen.
        Assert.Equal(coarse, picture.Bytes);
        Show(pictures, 110, picture);
        // Going from 50 to 110 pixels per unit multiplies the pixels by about 4.8, so a factor of
        // 3 leaves room for rounding. The size in units must stay nearly the same.
        Assert.True(picture.Bytes > 3 * coarse);
        Assert.Equal(size.X, picture.Size.X, 0.1f);
        Assert.NotEmpty(Directory.GetFiles(_folder));
    }

    [Fact]
    public void What_stays_is_not_put_into_the_gaps_between_what_passes()
    {
        var atlas = new Atlas(1024, 384);
        List<Atlas.Plot> passing = [];
        // Takes passing and lasting plots in turn until no further passing one fits, which is the
        // order that would mix them if the atlas did not keep them apart.
        while (atlas.Take(200, 96, Lease.Passing) is { } piece)
        {
            passing.Add(piece);
            Assert.NotNull(atlas.Take(48, 48, Lease.Lasting));
        }
        Assert.NotEmpty(passing);
        passing.ForEach(atlas.Free);
        // As many plots of 256 must fit as there were of 200. That works only if the freed places
        // join into wider ones, which lasting plots standing between them would prevent.
        Assert.All(passing.ToArray(), _ => Assert.NotNull(atlas.Take(256, 96, Lease.Passing)));
    }

    [Fact]
    public void Plots_never_overlap_and_grow_together_again()
    {
        var atlas = new Atlas(256, 256);
        atlas.Grow(512, 512);
        // The fixed seed makes the run repeatable. Sides are 1 to 11 steps, as the upper bound of
        // Next is not included.
        var random = new Random(1);
        List<Atlas.Plot> taken = [];
        for (int i = 0; i < 2000; i++)
        {
            if (
                atlas.Take(random.Next(1, 12) * Atlas.Step, random.Next(1, 12) * Atlas.Step, i % 2 == 0 ? Lease.Lasting : Lease.Passing) is
                { } plot
            )
            {
                // Two plots overlap only if they do so along both axes. The comparisons are
                // strict, so plots that merely touch pass: one that ends at 32 and one that starts
                // at 32 do not overlap.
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
            // Reached only when nothing fits, so at least one plot must have been taken by then;
            // with an empty list the index would throw.
            Atlas.Plot leaving = taken[random.Next(taken.Count)];
            taken.Remove(leaving);
            atlas.Free(leaving);
        }
        taken.ForEach(atlas.Free);
        // A plot as large as the whole atlas fits only if all freed pieces have joined again,
        // across the border of the first 256 by 256 as well.
        Assert.NotNull(atlas.Take(512, 512, Lease.Lasting));
    }

    [Fact]
    public void A_full_atlas_gives_up_what_is_out_of_view_and_nothing_else()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        Picture letter = pictures.Hold(new Bitmap(8, 8));
        Picture always = pictures.Add("always", new Noise(80));
        // Together with the one that is always shown these are eleven pictures of 80 by 80, or
        // 70,400 texels, against 65,536 in an atlas of 256 by 256.
        Picture[] passing = [.. Enumerable.Range(0, 10).Select(i => pictures.Add($"{i}", new Noise(80)))];
        // The first is shown again at the end, so it has to come back after being turned out, and
        // the second is then among those unseen for longest.
        foreach (Picture next in passing.Append(passing[0]))
            Show(pictures, always, next);
        Assert.True(letter.Ready && always.Shadow!.Ready && passing[0].Shadow!.Ready);
        Assert.False(passing[1].Ready || passing[1].Shadow!.Ready);
    }

    [Fact]
    public void What_is_in_view_and_does_not_fit_comes_coarser_and_keeps_its_size()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        Picture[] floors = [.. Enumerable.Range(0, 3).Select(i => pictures.Add($"floor {i}", new Noise(301)))];
        Show(pictures, floors);
        // 301 pixels at 10 per unit are 30.1 units. Three such floors cannot fit in full, so they
        // lose pixels but must not shrink where they hang.
        Assert.All(floors, floor => Assert.Equal(new Vector2(30.1f), floor.Size));
    }

    [Fact]
    public void Small_pictures_strewn_over_the_atlas_make_way_for_a_large_one()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 512 }, new PictureCache(_folder));
        Picture[] small = [.. Enumerable.Range(0, 60).Select(i => pictures.Add($"{i}", new Noise(40)))];
        Show(pictures, small);
        // Ten of the sixty stay in view, scattered over the atlas. With the large one they need
        // 94,400 of 262,144 texels, so there is room once the gaps between them are joined, and
        // nothing may come coarser.
        Picture[] inView = [.. small.Where((_, i) => i % 6 == 0), pictures.Add("large", new Noise(280))];
        Show(pictures, inView);
        Assert.All(inView, picture => Assert.Equal(0, picture.Squeezes));
    }

    [Theory]
    [InlineData(284, 338, 206)]
    [InlineData(270, 156, 83, 336)]
    [InlineData(183, 277, 196, 283)]
    public void Pictures_in_view_that_come_in_pieces_do_not_turn_each_other_out_for_ever(params int[] sides)
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 512 }, new PictureCache(_folder));
        // There is no assertion because coming back is the proof: Show returns only when all the
        // pictures are ready at once and nothing is busy. The sides add up to between 83 and 91
        // percent of the atlas, so the fit is tight.
        Show(
            pictures,
            [.. sides.Select((side, i) => pictures.Add($"{i}", new Painting(default, new Vector2(side), 1, (_, _) => Colour.White)))]
        );
    }

    [Fact]
    public void What_can_not_be_moved_has_a_corner_to_itself()
    {
        var atlas = new Atlas(256, 256);
        atlas.Grow(512, 512);
        // With the whole atlas as its area, a lasting plot still has to stay out of the first 256
        // by 256. The loop ends when the rest is full, and the corner must then still be free in
        // one piece.
        while (atlas.Take(64, 64, Lease.Lasting, atlas.Whole) is { } plot)
            Assert.True(plot.X >= 256 || plot.Y >= 256);
        Assert.NotNull(atlas.Take(256, 256, Lease.Lasting, atlas.Corner));
    }

    [Fact]
    public void A_picture_that_is_turned_comes_in_one_piece_where_its_pieces_lay()
    {
        var pictures = new Pictures(new NoScreen { AtlasSize = 512 }, new PictureCache(_folder));
        Picture hull = pictures.Add("hull", new Diamond());
        Frame frame = Show(pictures, hull);
        Assert.NotEqual(1, frame.Sprites.Length);
        // This single turned Put is what makes the picture come whole. The Show after it draws
        // unturned again and must still find one sprite.
        frame.Put(hull, Matrix3x2.CreateRotation(0.01f), Colour.White);
        Assert.Equal(1, Show(pictures, hull).Sprites.Length);
        Assert.Equal(0, hull.Squeezes);
    }

    [Fact]
    public void A_broken_recipe_is_reported_once_and_holds_nobody_up()
    {
        var log = new Log();
        log.Listen();
        var pictures = new Pictures(new NoScreen { AtlasSize = 256 }, new PictureCache(_folder));
        // A size of -1 asks for a bitmap of negative width, which makes the bake fail.
        Picture broken = pictures.Add("broken", new Noise(-1));
        broken.Prepare();
        Show(pictures, pictures.Add("sound", new Noise(8)));
        // Asking again after the failure must neither start another bake nor add a second error to
        // the log.
        broken.Prepare();
        Assert.False(pictures.Busy);
        Assert.Contains("broken", Assert.Single(log.TakeErrors()).Text);
    }

    /// <summary>
    /// Pixels are merged by the largest power of two that still leaves as many per unit as are
    /// seen. From 10 per unit, 5.1 allows no merging, 5 allows pairs, and 2 allows fours, which
    /// leave 2.5.
    /// </summary>
    [Theory]
    [InlineData(10, 1)]
    [InlineData(5.1f, 1)]
    [InlineData(5, 2)]
    [InlineData(2, 4)]
    public void A_picture_is_held_as_fine_as_it_is_seen_and_its_pieces_show_every_pixel_in_its_place(float density, int merged)
    {
        var screen = new KeepingScreen();
        var pictures = new Pictures(screen, new PictureCache(_folder));
        Picture floor = pictures.Add("floor", new Diamond());
        Frame frame = Show(pictures, density, floor);

        Dictionary<(int, int), uint> seen = [];
        foreach (Sprite sprite in frame.Sprites)
        {
            // Turns the place of the piece back into the column and row of its first pixel in the
            // merged picture. The diamond hangs on its upper left corner, so no origin has to be
            // added.
            Vector2 first = Vector2.Round(sprite.TopLeft.Place * new Vector2(1, -1) * Diamond.Density / merged);
            Vector2 pixels = sprite.BottomRight.Texel - sprite.TopLeft.Texel;
            Assert.Equal(pixels.X * merged / Diamond.Density, sprite.TopRight.Place.X - sprite.X, 0.001f);
            // Add throws on a key it already has, so two pieces that show the same pixel fail the
            // test here.
            for (int y = 0; y < pixels.Y; y++)
            for (int x = 0; x < pixels.X; x++)
                seen.Add(((int)first.X + x, (int)first.Y + y), screen[sprite.TopLeft.Texel + new Vector2(x, y)]);
        }
        // The squares are four pixels wide, so a merged block of 1, 2 or 4 has one colour
        // throughout. Pixels in no piece count as 0, which is right only where the diamond is
        // empty. Column 1200 is a block cut short by the edge and must keep its full colour.
        for (int y = 0; y < Diamond.Height; y += merged)
        for (int x = 0; x < Diamond.Width; x += merged)
            Assert.Equal(Diamond.At(x, y), seen.GetValueOrDefault((x / merged, y / merged)));
        // The diamond covers about half of its rectangle, so in full fineness the pieces must save
        // at least a fifth of the 3,607,804 bytes. Merged ones may take up to 30 percent more than
        // their share.
        Assert.InRange(floor.Bytes, 1, 4 * Diamond.Width * Diamond.Height / merged / merged * (merged == 1 ? 0.8 : 1.3));
    }

    [Fact]
    public void A_wide_picture_that_may_not_be_cut_shows_every_pixel_in_its_place()
    {
        var bitmap = new Bitmap(1601, 21);
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.Pixels.AsSpan());
        // The pixel's own index is its colour. There are 33,621 of them, so the index stays clear
        // of the alpha byte and no two pixels look alike.
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = 0xFF000000 | (uint)i;
        var screen = new KeepingScreen();
        var frame = new Frame();
        // A held bitmap can be put into a frame at once, with no Deliver before it.
        frame.Put(new Pictures(screen, new PictureCache(_folder)).Hold(bitmap), Matrix3x2.Identity, Colour.White);

        Vector2 corner = Assert.Single(frame.Sprites.ToArray()).TopLeft.Texel;
        for (int i = 0; i < pixels.Length; i++)
            Assert.Equal(pixels[i], screen[corner + new Vector2(i % bitmap.Width, i / bitmap.Width)]);
    }

    [Fact]
    public void The_camera_finds_everything_there_wherever_it_jumps_and_only_what_is_near_is_held_sharp()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 4096 } });
        var pictures = robot.Get<Pictures>();
        Image[] floors = [Floor(0), Floor(10), Floor(100)];
        // There are only three floors, so the five resident pictures include further ones that go
        // by a floor's name. The sharp picture of the far floor is not among them, as the next
        // check shows.
        DrawUntil(robot, () => pictures.Resident.Count(picture => picture.Name.StartsWith("floor")) == 5 && !pictures.Busy);
        Assert.Equal([true, true, false], floors.Select(floor => floor.Picture!.Ready));

        robot.Get<Camera>().Place = floors[2].Place;
        // A single frame after the jump must already show something at the far floor and leave no
        // gap, although its sharp picture may only come later.
        robot.Draw();
        Assert.Contains(robot.Frame.Sprites.ToArray(), sprite => sprite.X == floors[2].X);
        Assert.Equal(0, pictures.Gaps);
        DrawUntil(robot, () => floors[2].Picture!.Ready);

        Image Floor(float x)
        {
            var floor = new Image { X = x, Picture = pictures.Add($"floor {x}", new Diamond(density: 144)) };
            robot.Get<Stage>().World.Add(floor);
            return floor;
        }
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(1, 4)]
    public void Corners_keep_their_size_when_a_plate_comes_halved(float seenWith, int timesSmaller)
    {
        var pictures = new Pictures(new KeepingScreen(), new PictureCache(_folder));
        var plate = new Painting(Vector2.Zero, new Vector2(100), 2, (_, _) => Colour.White) { Edges = new Edges(40) };
        Picture picture = pictures.Add("plate", plate);
        Sprite corner = Show(pictures, seenWith, picture).Sprites[0];
        // Edges of 40 pixels at 2 per unit are 20 units. Halved, the corner has 20 pixels but must
        // still cover 20 units.
        Assert.Equal(20, corner.TopRight.Place.X - corner.X);
        // The full plate takes 200 by 200 by 4, or 160,000 bytes. Halved along both sides it takes
        // a quarter, hence the factor of 4.
        Assert.InRange(picture.Bytes * timesSmaller / (200 * 200 * 4.0), 1, 1.3);
    }

    [Fact]
    public void A_plate_is_painted_again_for_a_closer_look_and_only_then()
    {
        var pictures = new Pictures(new KeepingScreen(), new PictureCache(_folder));
        var painted = new List<float>();
        Skin skin = PaintedSkin.Whole("card", new Vector2(80), default, 0, (canvas, _, _) => painted.Add(canvas.TotalMatrix.ScaleX));
        Picture card = pictures.Add(skin.Name, skin);
        foreach (float seenWith in (ReadOnlySpan<float>)[0.9f, 1, 1.5f, 2, 1])
            Show(pictures, seenWith, card);
        // 0.9 is painted with scale 1, which also serves 1. 1.5 needs scale 2, which serves 2 and
        // the last look with 1 as well.
        Assert.Equal([1, 2], painted);
    }

    [Fact]
    public void A_frame_waits_for_what_is_soon_there_but_for_no_oven()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 4096 } });
        using ManualResetEventSlim oven = new();
        const int Things = 20;
        // One in twenty is enough, since a busy machine may miss the first frame now and then.
        Assert.Contains(true, Enumerable.Range(0, Things).Select(i => IsInItsFirstFrame(new Noise(8 + i))));
        // This recipe blocks until the oven is set, so Draw has to give up waiting and return
        // without the picture.
        Assert.False(IsInItsFirstFrame(new Noise(8) { WaitsFor = oven }));
        oven.Set();

        bool IsInItsFirstFrame(Recipe recipe)
        {
            Picture picture = robot.Get<Pictures>().Add($"{recipe.GetHashCode()}", recipe);
            robot.Get<Stage>().World.Add(new Image { Picture = picture });
            robot.Draw();
            return picture.Ready && robot.Get<Pictures>().Gaps == 0;
        }
    }

    [Fact]
    public void Nobody_in_the_world_is_kept_waiting_by_a_screen_that_is_still_painted()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 4096 } });
        var pictures = robot.Get<Pictures>();
        // At 10 milliseconds a plate this is 8 seconds of baking, shared among the threads that
        // bake, so the canvas still has work waiting when the guest arrives.
        const int MorePicturesThanAFrameCanWaitFor = 800;
        for (int i = 0; i < MorePicturesThanAFrameCanWaitFor; i++)
            robot.Get<Stage>().Canvas[EUILayer.pop].Add(new Image { Picture = pictures.Add($"plate {i}", new SlowPlate()) });
        robot.Draw();
        Picture guest = pictures.Add("guest", new Noise(8));
        robot.Get<Stage>().World.Add(new Image { Picture = guest });
        robot.Draw();
        // The guest hangs in the world and must overtake the waiting plates within a single Draw.
        Assert.True(guest.Ready);
    }

    [Fact]
    public void Where_the_card_allows_no_larger_atlas_pictures_come_coarser()
    {
        var screen = new KeepingScreen { MostPixels = 4096 * 2048 };
        var pictures = new Pictures(screen, new PictureCache(_folder));
        // Nine pictures have 8,294,400 pixels, slightly fewer than the 8,388,608 allowed, but 4096
        // by 2048 holds only four by two of 960 uncut.
        Show(pictures, [.. Enumerable.Range(0, 9).Select(i => pictures.Add($"{i}", new Noise(960)))]);
        Assert.Equal((4096, 2048), screen.Size);
        Assert.Contains(pictures.Resident, picture => picture.Squeezes > 0);
    }

    [Fact]
    public void The_last_picture_in_view_lies_among_the_letters_before_the_atlas_grows_beyond_its_window()
    {
        var pictures = new Pictures(new NoScreen(640, 360) { AtlasSize = 8192 }, new PictureCache(_folder));
        Picture[] inView = [.. Enumerable.Range(0, 16).Select(i => pictures.Add($"{i}", new Noise(960)))];
        Show(pictures, inView[..10]);
        long before = pictures.AtlasBytes;
        Show(pictures, inView);
        // Sixteen pictures of 960 fit into 4096 by 4096 only as four full rows of four, which
        // leaves no part of the atlas to be kept from them.
        Assert.Equal(before, pictures.AtlasBytes);
    }

    [Fact]
    public void What_appears_on_the_canvas_is_not_seen_before_all_its_pictures_are_there()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 1024 } });
        using ManualResetEventSlim oven = new();
        var pictures = robot.Get<Pictures>();
        var plate = new Image { Picture = pictures.Add("plate", new Noise(8) { WaitsFor = oven }) };
        var words = new Image { Picture = pictures.Hold(new Bitmap(4, 4)) };
        // Shows the picture of the words on its own first, so that it is ready and counted in the
        // bare frame. Later the words can be missing only because the plate is.
        robot.Get<Stage>().Canvas[EUILayer.pop].Add(new Image { Picture = words.Picture });
        robot.Draw();
        int bare = robot.Frame.Sprites.Length;

        robot.Get<Stage>().Canvas[EUILayer.pop].Add(new Box { Children = [words, new Box { Clips = true, Children = [plate] }] });
        robot.Draw();
        robot.Draw();
        Assert.Equal(bare, robot.Frame.Sprites.Length);
        // The runs are counted as well as the sprites, so that nothing held back is left in what
        // gets drawn.
        Assert.Equal(bare, robot.Frame.Runs.ToArray().Sum(run => run.Count));

        oven.Set();
        DrawUntil(robot, () => robot.Frame.Sprites.Length > bare);
        // Checked in the first frame that has more than before. Exactly one sprite more would mean
        // that words or plate had come alone.
        Assert.True(robot.Frame.Sprites.Length > bare + 1, "plate and words came together");
    }

    [Fact]
    public void A_screen_whose_pictures_do_not_come_is_soon_seen_without_them()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 1024 } });
        using ManualResetEventSlim oven = new();
        var pictures = robot.Get<Pictures>();
        var plate = new Image { Picture = pictures.Add("plate", new Noise(8) { WaitsFor = oven }) };
        var words = new Image { Picture = pictures.Hold(new Bitmap(4, 4)) };
        robot.Get<Stage>().Canvas[EUILayer.pop].Add(new Box { Children = [plate, words] });
        robot.Draw();
        // The box is already on the canvas but held back, so this count includes neither the words
        // nor the plate.
        int bare = robot.Frame.Sprites.Length;

        robot.Run(2);
        robot.Draw();
        // One sprite more: the words have come, while the plate is still in the oven.
        Assert.Equal(bare + 1, robot.Frame.Sprites.Length);
        oven.Set();
    }

    [Fact]
    public void A_long_list_needs_room_only_for_what_its_window_shows()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 512 } });
        var pictures = robot.Get<Pictures>();
        Icon[] photos =
        [
            .. Enumerable
                .Range(0, 60)
                .Select(i => new Icon
                {
                    Picture = pictures.Add($"{i}", new Noise(100)),
                    Extent = new Vector2(90),
                    Y = -500 * i,
                }),
        ];
        var list = new Box { Children = photos };
        robot
            .Get<Stage>()
            .Canvas[EUILayer.pop]
            .Add(
                new Box
                {
                    Clips = true,
                    Extent = new Vector2(100),
                    Children = [list],
                }
            );
        foreach (Icon photo in photos)
        {
            // Moves the list up by as much as the photo lies below its top, which brings the photo
            // to the start of the window.
            list.Y = -photo.Y;
            DrawUntil(robot, () => photo.Picture!.Ready);
        }
        Assert.DoesNotContain(pictures.Resident, picture => picture.Squeezes > 0);
    }

    [Fact]
    public void A_screen_that_crowds_others_out_of_the_atlas_does_not_make_the_scene_late()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 512 } });
        using ManualResetEventSlim oven = new();
        var pictures = robot.Get<Pictures>();
        Node layer = robot.Get<Stage>().Canvas[EUILayer.pop];
        Image[] small = [.. Enumerable.Range(0, 60).Select(i => new Image { Picture = pictures.Add($"{i}", new Noise(40)) })];
        Array.ForEach(small, image => layer.Add(image));
        DrawUntil(robot, () => small.All(image => image.Picture!.Ready));
        // Leaves ten of the sixty in view, strewn about, so that the large picture needs the atlas
        // cleared up.
        foreach ((int i, Image image) in small.Index())
            image.Active = i % 6 == 0;
        bool late = false;
        // Listens only once the small pictures are there, so their own loading does not count. The
        // OR keeps a single late moment from being forgotten.
        robot.Get<GameLoop>().SceneLate += now => late |= now;

        Picture large = pictures.Add("large", new Noise(280));
        layer.Add(new Image { Picture = large });
        // Keeps the screen unfinished for the whole of the wait, as this one cannot be baked
        // before the oven is set.
        layer.Add(new Image { Picture = pictures.Add("slow", new Noise(8) { WaitsFor = oven }) });
        DrawUntil(robot, () => large.Ready);
        oven.Set();
        Assert.False(late);
    }

    private PictureCache Stocked(Recipe recipe)
    {
        var cache = new PictureCache(_folder);
        // Bakes at once and leaves the file, so a recipe that counts its bakes stands at 1 before
        // the test proper begins.
        cache.Stock(recipe);
        return cache;
    }

    private static void DrawUntil(Robot robot, Func<bool> done, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        // Draws once before asking, so that done is not judged by the state from before the test's
        // last change. The text of the condition is handed on as the name of what is waited for.
        robot.Draw();
        Patience.Until(done, robot.Draw, what);
    }

    /// <summary>All that reaches the atlas of a picture, and where it hangs.</summary>
    private static uint[] Seen(PictureCache cache, Recipe recipe, float density = float.PositiveInfinity)
    {
        // A new screen and new Pictures for each look, so that nothing is left in an atlas and the
        // picture has to come from the cache or the recipe.
        var screen = new KeepingScreen();
        var pictures = new Pictures(screen, cache);
        Frame frame = Show(pictures, density, pictures.Add("seen", recipe));
        // The sprites are compared as raw numbers after the texels, so a picture that came with
        // the right colours but hangs elsewhere or lies elsewhere in the atlas is noticed too.
        return [.. screen.Written, .. MemoryMarshal.Cast<Sprite, uint>(frame.Sprites)];
    }

    /// <summary>
    /// No density reaches infinity, so the pictures are asked for as fine as they can be had.
    /// </summary>
    private static Frame Show(Pictures pictures, params Picture[] inView) => Show(pictures, float.PositiveInfinity, inView);

    private static Frame Show(Pictures pictures, float density, params Picture[] inView)
    {
        var frame = new Frame { Density = density };
        Draw();
        Patience.Until(() => inView.All(picture => picture.Ready) && !pictures.Busy, Draw);
        return frame;

        void Draw()
        {
            // Delivering comes first, so that what has arrived can be drawn in the same round.
            // Clearing keeps the returned frame to the sprites of the last round.
            pictures.Deliver();
            frame.Clear();
            Array.ForEach(inView, picture => frame.Put(picture, Matrix3x2.Identity, Colour.White));
        }
    }

    /// <summary>A graphics card that can be asked what it holds.</summary>
    private sealed class KeepingScreen : IScreen
    {
        /// <summary>
        /// Rows lie 4096 texels apart whatever the width of the atlas, so tests that read texels
        /// have to stay within 4096 by 2048.
        /// </summary>
        private const int Stride = 4096;

        private readonly uint[] _pixels = new uint[Stride * 2048];

        public int Width => 1920;
        public int Height => 1080;
        public int AtlasSize => 8192;
        public int MostPixels { get; init; } = int.MaxValue;
        public (int, int) Size { get; private set; }
        /// <summary>
        /// Untouched texels are 0 and are left out, and so are written ones that are wholly 0.
        /// </summary>
        public IEnumerable<uint> Written => _pixels.Where(pixel => pixel != 0);

        public uint this[Vector2 texel] => _pixels[(int)texel.Y * Stride + (int)texel.X];

        public bool GrowAtlas(int width, int height)
        {
            // A refused size leaves the last granted one in place, so a test can read how far the
            // atlas got.
            if (width * height <= MostPixels)
                Size = (width, height);
            return width * height <= MostPixels;
        }

        public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
        {
            // Only level 0 is kept; writes to other levels end the loop before it starts.
            for (int row = 0; level == 0 && row < height; row++)
                rgba.Slice(row * width, width).CopyTo(_pixels.AsSpan((y + row) * Stride + x));
        }

        public void Show(Frame frame) { }
    }

    /// <summary>A floor of squares of four pixels, each of its own colour. It hangs on its upper left corner.</summary>
    private sealed class Diamond(float density = Diamond.Density) : Recipe
    {
        public const int Width = 1201;
        public const int Height = 751;
        public const float Density = 10;

        /// <summary>
        /// The column of the square sits above bit 12 and its row below, so squares differ in
        /// colour. At (600, 372) the square is 150, 93, the middle, and gives 0xFF09605D. At (0, 0)
        /// the sum is about 1.97, so the pixel is empty.
        /// </summary>
        public static uint At(int x, int y) =>
            Math.Abs(x / 4 - 150) / 151f + Math.Abs(y / 4 - 93) / 95f < 1 ? 0xFF000000 | (uint)(x / 4 << 12 | y / 4) : 0;

        public override Bitmap Bake()
        {
            var bitmap = new Bitmap(Width, Height) { Density = density, Origin = default };
            Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.Pixels.AsSpan());
            for (int i = 0; i < pixels.Length; i++)
                pixels[i] = At(i % Width, i / Width);
            return bitmap;
        }
    }

    /// <summary>Ever more red to the right and green downwards.</summary>
    private sealed class Ramp : Recipe
    {
        private const int Side = 224;
        private const float Density = 144;

        private static readonly Vector2 Origin = new(100, 200);

        public int Bakes { get; private set; }

        /// <summary>
        /// The colour expected at a place. Pixel 100 has its centre at 100.5 and the value 100,
        /// hence the half taken off: the place (0, 0) lies on the corner between four pixels and
        /// gives 99.5 and 199.5.
        /// </summary>
        public static Vector2 At(Vector2 place) => Origin + place * new Vector2(Density, -Density) - new Vector2(0.5f);

        public override string Fingerprint() => "ramp";

        public override Bitmap Bake()
        {
            Bakes++;
            var bitmap = new Bitmap(Side, Side)
            {
                Density = Density,
                Origin = Origin,
                Shadow = new Bitmap(30, 20) { Density = 36 },
            };
            Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.Pixels.AsSpan());
            // The column goes into the lowest byte and the row into the next. Both stay below 224,
            // so neither spills over.
            for (int i = 0; i < pixels.Length; i++)
                pixels[i] = 0xFF000000 | (uint)(i / Side << 8 | i % Side);
            return bitmap;
        }
    }

    private sealed class SlowPlate : Recipe
    {
        public override Bitmap Bake()
        {
            Thread.Sleep(10);
            return new Bitmap(2, 2);
        }
    }

    private sealed class Noise(int size, string? name = null) : Recipe
    {
        public int Bakes { get; private set; }
        public ManualResetEventSlim? WaitsFor { get; init; }

        /// <summary>
        /// The size is not part of it, so tests that keep two different pictures in one folder must
        /// give them different names.
        /// </summary>
        public override string? Fingerprint() => name;

        public override Bitmap Bake()
        {
            Bakes++;
            // The wait has an upper limit, so a test that fails before it sets the oven does not
            // leave the bake hanging for ever.
            WaitsFor?.Wait(Patience.Longest);
            var bitmap = new Bitmap(size, Math.Abs(size))
            {
                Density = 10,
                Origin = new(3, 4),
                Edges = new(1, 2, 3, 4),
                Shadow = new(9, 5),
            };
            new Random(size).NextBytes(bitmap.Pixels);
            // Makes one byte of the otherwise blank shadow non-zero, the last byte of its second
            // pixel, so the shadow is not wholly empty.
            bitmap.Shadow.Pixels[7] = 7;
            return bitmap;
        }
    }
}
