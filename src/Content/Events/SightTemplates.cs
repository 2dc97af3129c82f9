/*
 * Builds the node trees for sea life, weather, evening and night skies, floating cargo and
 * aircraft. The public templates take pictures from the catalogue through small helpers that
 * choose pass and depth, and motion comes from Living callbacks that are handed the time. Those
 * callbacks compute absolute values from the time, so a place, scale or alpha set at construction
 * is lost where a callback writes the same property. A smaller Z is nearer the viewer, and the
 * helpers rely on this to stack sky, water and liner. Event_Container and Event_Helicopter share
 * Prop for body, marker and handle, and also carry the three points of their route.
 */
namespace Marivos.Content;

/// <summary>What is met at sea, placed around the liner where the camera of each sight finds it.</summary>
public static class SightTemplates
{
    private const string Scenery = AssetsManager.SceneryLabel;
    /// <summary>
    /// Height of the line where sky meets water. Dusk places its sky here, the stars start 0.5
    /// above it and the sun's glitter starts 0.4 below it, so they must move together.
    /// </summary>
    private const float Horizon = 3.6f;

    /// <summary>The sky hides the far water and all that floats there, but not the liner.</summary>
    private const double SkyDepth = Layers.Hull + 3;

    /// <summary>
    /// Not a unit vector: Course * 15 goes 15 across and 15 times the slope up, so its multiples
    /// count horizontal distance.
    /// </summary>
    private static readonly Vector2 Course = new(1, OutsideDepth.Slope);

    /// <summary>
    /// The second whale is 1.7 ahead in a breath that lasts 3.2, so the two do not spout together.
    /// </summary>
    [Template(Label = Scenery)]
    public static Node Event_Whale(Catalogue from) =>
        new() { Children = [Whale(from, new(-15.8f, -8.2f), 3.1f, 0), Whale(from, new(-4.4f, -8.4f), 1.7f, 1.7f)] };

    /// <summary>
    /// The phase is a share of the leap's cycle, not a time. Steps of 0.37 wrap to 0, 0.37, 0.74,
    /// 0.11, 0.48 and 0.85, so no two of the six leap at once.
    /// </summary>
    [Template(Label = Scenery)]
    public static Node Event_Dolphin(Catalogue from) =>
        new()
        {
            Children =
            [
                .. (
                    (Vector2[])[new(-13, -3.2f), new(-13.6f, -5.2f), new(-12.2f, -7), new(-9, -7.7f), new(-5.6f, -7.2f), new(-2.6f, -6)]
                ).Select((place, i) => Dolphin(from, place, i * 0.37f)),
            ],
        };

    /// <summary>
    /// The isle sways one unit of Course either way around its start, taking about 105 units of
    /// time to go there and back. The gulls are its siblings rather than its children, so they do
    /// not drift with it.
    /// </summary>
    [Template(Label = Scenery)]
    public static Node Event_Statue(Catalogue from)
    {
        Image giant = Thing(from, "giant", default, 2.5f);
        var start = new Vector2(-9.6f, 2.8f);
        var isle = new Node { Children = [Surf(from, new(3.3f, 1.7f), 20, 1.5f), giant] };
        return new Living(time => isle.Place = start + Course * MathF.Sin(time * 0.06f))
        {
            Children = [isle, from.Gull(new(-16, 5), new(2, 8.5f), 11, 0.3f), from.Gull(new(-17, 6.5f), new(1, 9), 12, 0.24f)],
        };
    }

    [Template(Label = Scenery)]
    public static Node Event_Rainbow(Catalogue from)
    {
        Image bow = Aloft(from, "rainbow", new(-0.5f, -2.2f), 10.6f);
        Image[] clouds = [Aloft(from, "cloud", new(-8.4f, -1.5f), 2.6f), Aloft(from, "cloud", new(7.4f, -1.5f), 2.6f)];
        // Aloft gives size 10.6 the depth Sky - 0.6, and this step makes it Sky + 0.4, well behind
        // the clouds at Sky - 2.6.
        bow.Z += 1;
        return new Living(time =>
        {
            // The first factor fades the bow in until time 1.5, and the second then lets it
            // shimmer between 0.84 and 1.
            bow.Alpha = MathF.Min(1, time / 1.5f) * (0.92f + 0.08f * MathF.Sin(time * 1.4f));
            clouds[0].Y = -1.5f + 0.16f * MathF.Sin(time);
            clouds[1].Y = -1.5f + 0.16f * MathF.Cos(time * 0.8f);
        })
        {
            Children = [bow, .. clouds],
        };
    }

    [Template(Label = Scenery)]
    public static Node Event_Hot_Air_Balloon(Catalogue from)
    {
        // X and Y are the point a balloon drifts around. Z is its size, not its depth, though
        // Aloft brings larger balloons nearer: 2.2 becomes scale 2.75 and depth Sky - 2.75.
        Vector3[] fleet =
        [
            new(-11, 1, 1),
            new(-3.6f, 5.6f, 1.1f),
            new(11, 4.4f, 1),
            new(2.4f, -2, 1.3f),
            new(-7, 3.4f, 2),
            new(7.2f, 0, 2.2f),
        ];
        // The remainder keeps the number within SightArt.Balloons when there are fewer designs
        // than balloons. That array must not be empty, or the remainder divides by zero.
        Image[] balloons =
        [
            .. fleet.Select((at, i) => Aloft(from, $"balloon {(i + 3) % SightArt.Balloons.Length}", default, at.Z * 1.25f)),
        ];
        return new Living(time =>
        {
            for (int i = 0; i < fleet.Length; i++)
            {
                // The index shifts each balloon's phase, so the fleet does not move as one block.
                balloons[i].Place = new Vector2(
                    fleet[i].X + MathF.Sin(time * 0.25f + i),
                    fleet[i].Y + 0.3f * MathF.Sin(time * 0.8f + i * 2)
                );
                balloons[i].Rotation = 3 * MathF.Sin(time + i);
            }
        })
        {
            Children = balloons,
        };
    }

    [Template(Label = Scenery)]
    public static Node Event_Sunset_Glow(Catalogue from)
    {
        Image sun = OnSky(from, "sun", new(-6, Horizon), 5, 1);
        Image[] clouds = [OnSky(from, "cloud", new(-10, 5.8f), 1.1f, 2), OnSky(from, "cloud", new(11.5f, 5.4f), 1.3f, 2)];
        Array.ForEach(clouds, cloud => cloud.Tint = Colour.Of(0xFFC4B0));
        // The sources zigzag: i % 3 - 1 gives -1, 0, 1 across, while the height falls from 3.2 to
        // 0.56 below the sun.
        Plume glitter = from.Foam(
            Enumerable.Range(0, 9).Select(i => new Vector2(-6 + i % 3 - 1, Horizon - 0.4f - i * 0.33f)),
            new(0.5f, 0),
            2,
            2,
            1.7f
        );
        glitter.Tint = Colour.Of(0xFFD86A);
        Node dusk = Dusk(from, "evening sky", Colour.Of(0x8A3C9C), 0.66f, Colour.Of(0xFF8A3C), sun, glitter, clouds[0], clouds[1]);
        return new Living(time =>
        {
            // Fades in sky, dye and light together. The lines below repeat the sun's size 5 and
            // the clouds' X of -10 and 11.5 from above, so a change there must be made here too.
            dusk.Alpha = MathF.Min(1, time);
            sun.Scale = 5 + 0.08f * MathF.Sin(time);
            clouds[0].X = -10 + MathF.Sin(time * 0.2f);
            clouds[1].X = 11.5f - MathF.Sin(time * 0.15f);
        })
        {
            Children = [dusk],
        };
    }

    [Template(Label = Scenery)]
    public static Node Event_Aurora(Catalogue from)
    {
        // The range starts at -60 and has 120 members, so X runs from -22.8 to 22.42. The height
        // of 0 lasts until the callback writes it.
        Image[] rays = [.. Enumerable.Range(-60, 120).Select(i => OnSky(from, "ray", new(i * 0.38f, 0), 1.3f, 2))];
        // The product is taken before the remainder, so heights scatter over the 7 units that
        // begin 0.5 above the horizon: i = 3 gives 7.854 % 7 = 0.854. The depth lies between the
        // sky at SkyDepth and the rays at SkyDepth - 0.4. The images are built by hand because
        // Thing would look under "sight/", and the bulb is not there.
        Image[] stars =
        [
            .. Enumerable
                .Range(0, 60)
                .Select(i => new Image
                {
                    Picture = from.Pictures["outside/bulb"],
                    Place = new(i * 0.75f - 22, Horizon + 0.5f + i * 2.618f % 7),
                    Pass = Pass.Floor,
                    Z = SkyDepth - 0.1,
                    Scale = 0.6f + i % 3 * 0.25f,
                }),
        ];
        Node night = Dusk(from, "night sky", Colour.Of(0x0A1C4A), 0.72f, Colour.Of(0x0A2A5A), [.. stars, .. rays]);
        return new Living(time =>
        {
            night.Alpha = MathF.Min(1, time);
            foreach (Image ray in rays)
            {
                // Each ray's own X serves as its phase, so neighbours differ slightly and the row
                // ripples like a curtain. The centre stays between 0.6 and 2.6 above the horizon.
                ray.Y = Horizon + 1.6f + 0.7f * MathF.Sin(ray.X * 0.45f + time * 0.7f) + 0.3f * MathF.Sin(ray.X - time);
                ray.ScaleY = 4.4f + MathF.Sin(ray.X * 2.3f + time);
                ray.Alpha = 0.7f + 0.3f * MathF.Sin(ray.X * 3.1f - time * 1.6f);
            }
        })
        {
            Children = [night],
        };
    }

    [Template(Label = Scenery)]
    public static Event_Container Event_Container(Catalogue from)
    {
        Dictionary<SailingEventType, (Node Look, float)> looks = new()
        {
            [SailingEventType.WoodenBox] = (Adrift(from, "crate", 1.7f), 1.5f),
            [SailingEventType.SmallContainer] = (Adrift(from, "container", 2.1f), 1.4f),
            [SailingEventType.LargeContainer] = (Adrift(from, "containers", 2.3f), 1.9f),
        };
        (Node body, Node tag, WideMarker marker, ScaleButton2D handle) = Prop(from, looks.Values.Select(each => each.Look));
        // The three route points lie on one line along Course: X goes from -10.6 through 4.4 to
        // 28.4.
        var beside = new Vector2(4.4f, -4.6f);
        return new Event_Container
        {
            Children = [body],
            Body = body,
            Looks = looks,
            TagTips2D = tag,
            Marker = marker,
            Handle = handle,
            startPoint = beside - Course * 15,
            centerPoint = beside,
            endPoint = beside + Course * 24,
        };
    }

    [Template(Label = Scenery)]
    public static Event_Helicopter Event_Helicopter(Catalogue from)
    {
        // Built directly because it turns pages, whereas Aloft makes an Image with a single
        // picture. It therefore sets the pass and depth itself, and Hovering adds the sway.
        var helicopter = new Flipbook
        {
            Loops = new Dictionary<string, IReadOnlyList<Picture?>>
            {
                ["fly"] = [.. Enumerable.Range(0, SightArt.RotorFrames).Select(i => from.Pictures[$"sight/helicopter {i}"])],
            },
            PagesPerSecond = 20,
            Scale = 3,
            Pass = Pass.Above,
            Z = Layers.Sky,
        };
        Dictionary<SailingEventType, (Node Look, float)> looks = new()
        {
            [SailingEventType.Helicopter] = (Hovering(helicopter), 1.7f),
            [SailingEventType.New_Hot_Air_Balloon] = (Hovering(Aloft(from, "balloon 0", default, 3.2f)), 2.2f),
        };
        (Node body, Node tag, WideMarker marker, ScaleButton2D handle) = Prop(from, looks.Values.Select(each => each.Look));
        // Unlike the container's route this one bends: it rises 2.2 over the first 18.4 across,
        // then 15.8 over the next 19.6.
        return new Event_Helicopter
        {
            Children = [body],
            Body = body,
            Looks = looks,
            TagTips2D = tag,
            Marker = marker,
            Handle = handle,
            startPoint = new(-28, 0),
            centerPoint = new(-9.6f, 2.2f),
            endPoint = new(10, 18),
        };
    }

    /// <summary>
    /// Puts the looks, a handle and the marker's tag under one body. The looks are the same nodes
    /// that the caller's dictionary holds, so whoever finds one there by type handles the one in
    /// the tree.
    /// </summary>
    private static (Node Body, Node Tag, WideMarker Marker, ScaleButton2D Handle) Prop(Catalogue from, IEnumerable<Node> looks)
    {
        WideMarker marker = EventMarkers.CountDown(from, "propMarker");
        // At -60 the tag is in front of the handle at -50.
        var tag = new Node { Z = -60, Children = [Kit.ForWorld(marker, 70)] };
        var handle = new ScaleButton2D
        {
            Name = "propBtn",
            Extent = new(3.2f),
            Pass = Pass.Marks,
            Z = -50,
        };
        return (new Node { Children = [.. looks, handle, tag] }, tag, marker, handle);
    }

    /// <summary>
    /// The depth comes from the place passed in. For a part inside a group that is its offset in
    /// the group, not its spot at sea, so callers override Z where parts must stack in a fixed
    /// order.
    /// </summary>
    private static Image Thing(Catalogue from, string picture, Vector2 place, float size) =>
        new()
        {
            Picture = from.Pictures["sight/" + picture],
            Place = place,
            Scale = size,
            Z = OutsideDepth.Ashore(place),
        };

    private static Image Aloft(Catalogue from, string picture, Vector2 place, float size) =>
        Thing(from, picture, place, size)
            .With(it =>
            {
                it.Pass = Pass.Above;
                // Larger things come nearer, and the remainder stops huge ones from leaping
                // forward: 3.2 gives Sky - 3.2, while Dusk's veil of 120 gives Sky itself and so
                // stays behind the clouds.
                it.Z = Layers.Sky - size % 10;
            });

    private static Image OnSky(Catalogue from, string picture, Vector2 place, float size, int layer) =>
        Thing(from, picture, place, size)
            .With(it =>
            {
                it.Pass = Pass.Floor;
                // Layer 0 is the sky picture, 1 the sun, 2 clouds and rays. Layer 2 lies at Hull +
                // 2.6; layer 15 would reach the hull's own depth and no longer stay behind the
                // liner.
                it.Z = SkyDepth - layer * 0.2;
            });

    /// <summary>Another hour of the day: a sky beyond a horizon, dyed water, and a breath of that light on the liner.</summary>
    private static Node Dusk(Catalogue from, string sky, Colour water, float depth, Colour light, params Node[] more) =>
        new()
        {
            Children =
            [
                Thing(from, "veil", default, 120)
                    .With(it =>
                    {
                        // Replaces the shore depth from Thing. One step behind Layers.Foam, the
                        // dye colours the water without covering what is drawn at the foam's
                        // depth.
                        it.Pass = Pass.Floor;
                        it.Z = Layers.Foam + 1;
                        it.Tint = water;
                        it.Alpha = depth;
                    }),
                OnSky(from, sky, new(0, Horizon), 16, 0).With(it => it.ScaleX = 120),
                .. more,
                Aloft(from, "veil", default, 120)
                    .With(it =>
                    {
                        it.Tint = light;
                        // The light on the liner follows the strength of the dye: a depth of 0.66
                        // gives about 0.18.
                        it.Alpha = depth * 0.28f;
                    }),
            ],
        };

    /// <summary>
    /// Spreads the sources evenly over an ellipse. The index stops short of count, so the first
    /// point is not repeated: a count of 4 gives right, top, left and bottom.
    /// </summary>
    private static Plume Surf(Catalogue from, Vector2 radii, int count, float size) =>
        from.Foam(
            Enumerable.Range(0, count).Select(i => radii * new Vector2(float.CosPi(2f * i / count), float.SinPi(2f * i / count))),
            Course * 0.9f,
            2.4f,
            3,
            size
        );

    /// <summary>
    /// Assembled from parts so that fluke and spout can move apart from the body. The phase is
    /// added to the time, in the same unit.
    /// </summary>
    private static Living Whale(Catalogue from, Vector2 place, float size, float phase)
    {
        Image body = Thing(from, "whale", default, 1);
        Image fluke = Thing(from, "fluke", new(-1.45f, 0.2f), 0.9f);
        Image spout = Thing(from, "spout", new(0.34f, 0.36f), 1);
        // Both depths are tied to the body, because Thing would derive them from the parts'
        // different heights. The fluke goes behind and the spout in front.
        fluke.Z = body.Z + 0.1;
        spout.Z = body.Z - 0.1;
        Plume surf = Surf(from, new(1.1f, 0.42f), 14, 0.5f);
        return new Living(time =>
        {
            // Runs from 0 to 1 every 3.2: time 4 with phase 0 gives 0.8 / 3.2 = 0.25. The spout is
            // full grown at 0.25, starts to fade at 0.6 and is gone at 0.8.
            float breath = (time + phase) % 3.2f / 3.2f;
            float swell = MathF.Sin((time + phase) * 1.2f);
            body.Y = 0.04f * swell;
            body.Rotation = swell * 1.5f;
            fluke.Rotation = swell * -9;
            fluke.ScaleY = 0.85f - 0.1f * swell;
            spout.Scale = Ease.OutBack(MathF.Min(1, breath * 4));
            spout.Alpha = Math.Clamp((0.8f - breath) * 5, 0, 1);
        })
        {
            // The negative ScaleX mirrors the whole group, so the fluke, placed at -1.45, appears
            // on the right.
            Place = place,
            ScaleX = -size,
            ScaleY = size,
            Children = [surf, fluke, body, spout],
        };
    }

    private static Living Dolphin(Catalogue from, Vector2 place, float phase)
    {
        // Half the length of a leap, which goes from +Reach to -Reach.
        const float Reach = 1.3f;
        // Share of the cycle spent leaping. For the rest leap stays at 1, where the arc is 0 and
        // the dolphin invisible, which hides its jump back to the start.
        const float InAir = 0.8f;
        Image dolphin = Thing(from, "dolphin", default, 2.1f);
        Image up = Thing(from, "splash", new(Reach, 0), 1);
        Image down = Thing(from, "splash", new(-Reach, 0), 1);
        dolphin.ScaleX = -dolphin.ScaleX;
        dolphin.Z = up.Z + 0.1;
        return new Living(time =>
        {
            // One cycle lasts 2. At 0.4 leap is 0.5 and the arc 1, so the dolphin is at the top,
            // at (0, 0.75).
            float cycle = (time / 2 + phase) % 1;
            float leap = MathF.Min(1, cycle / InAir);
            float arc = float.SinPi(leap);
            dolphin.Place = new Vector2(Reach * (1 - 2 * leap), arc * 1.2f - 0.45f);
            dolphin.Rotation = -38 + leap * 100;
            dolphin.Alpha = Math.Clamp(arc * 4, 0, 1);
            Splash(up, cycle);
            // The landing splash begins at cycle 0.72, just before the leap ends at 0.8. The extra
            // 1 keeps the sum positive, since a remainder in C# keeps the sign of its left side.
            Splash(down, (cycle + 1.08f - InAir) % 1);
        })
        {
            Place = place,
            Children = [dolphin, up, down],
        };

        static void Splash(Image splash, float age)
        {
            // Growth from 0.6 to 1.8 ends at age 1/3, the moment the alpha below reaches 0.
            splash.Scale = 0.6f + 1.2f * Ease.OutCubic(MathF.Min(1, age * 3));
            splash.Alpha = Math.Clamp(2 - age * 6, 0, 1);
        }
    }

    private static Living Adrift(Catalogue from, string picture, float size)
    {
        Image thing = Thing(from, picture, default, size);
        // The foam ring grows with the thing: size 1.7 gives radii of about 1.05 and 0.53, set
        // 0.51 lower. As a sibling it stays level while the thing bobs.
        Plume surf = Surf(from, new Vector2(1, 0.5f) * size * 0.62f, 10, 1.2f).With(it => it.Y = -0.3f * size);
        return new Living(time =>
        {
            thing.Y = 0.1f * MathF.Sin(time * 1.7f);
            thing.Rotation = 5 * MathF.Sin(time * 1.1f);
        })
        {
            Children = [surf, thing],
        };
    }

    /// <summary>
    /// Overwrites the craft's Y and Rotation but leaves its X and scale alone.
    /// </summary>
    private static Living Hovering(Node craft) =>
        new(time =>
        {
            craft.Y = 0.2f * MathF.Sin(time * 1.4f);
            craft.Rotation = 3 * MathF.Sin(time * 0.9f);
        })
        {
            Children = [craft],
        };
}
