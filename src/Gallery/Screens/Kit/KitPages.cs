/*
 * Shows the kit's widgets with sample values on several gallery pages. The buttons, surfaces and
 * over-the-scene pages use the nested Sheet, which hands each maker a rectangle, writes a caption
 * below it and moves on, starting a new row when the line is full. The makers draw through the
 * same Kit that the Sheet owns, and the page returns that kit's Root. The feast and spotlight
 * pages place their widgets by hand, and the world page puts its markers into a grid instead of
 * returning a Root.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Pages;

/// <summary>Every widget of the kit with the name of the call that makes it.</summary>
public static class KitPages
{
    [Template(Label = Gallery.Label)]
    public static Box KitButtons(Catalogue from)
    {
        var s = new Sheet(from, "Buttons, goods and marks");
        Kit k = s.Kit;
        // One button for each tone, with and without an icon. Only the yellow one gets Glints,
        // because the comparison itself is the value assigned.
        foreach (
            (string caption, Tone tone, string? icon) in ((string, Tone, string?)[])
                [
                    ("Set sail", Yellow, null),
                    ("24.6K", Green, "coin"),
                    ("Shop", Blue, "bags"),
                    ("Free", Purple, "sign/film"),
                    ("Not now", Cream, null),
                    ("Delete", Red, "sign/trash"),
                ]
        )
            s.Add("Button", 230, 96, r => k.Button(r, caption, tone, icon).Glints = tone == Yellow);
        s.Add("not interactable", 230, 96, r => k.Button(r, "Collect", Green, "coin").Interactable = false);
        // The pressed look needs a touch, so a Stand is added inside the button and its callback
        // sends the Press phase; no release follows, which leaves the button held.
        s.Add(
            "pressed",
            230,
            96,
            r => k.Button(r, "Collect", Green).With(button => button.Add(new Gallery.Stand(_ => button.Touch(TouchPhase.Press))))
        );
        s.Add("Price", 230, 110, r => k.Price(r, "Upgrade", "certificate", "6", Green));
        s.Add("Price, poor", 230, 110, r => k.Price(r, "Upgrade", "diamond", "1,400", Green, true));
        s.Add("not interactable", 230, 110, r => k.Price(r, "Next draw in", null, "00:48", Green).Interactable = false);
        s.Add("Close", 80, 70, r => k.Close(r.MidX, r.MidY));
        s.Add("Back", 104, 104, r => k.Back(r.MidX, r.MidY));
        s.Add("SignButton", 100, 70, r => k.SignButton(r.MidX, r.MidY, "settings", Blue));
        // The dot is made through k.In, so it belongs to the tile, yet it is placed with the
        // sheet's own r: 8 in from the right edge and 6 down from the top.
        s.Add("Tile", 112, 112, r => k.In(k.Tile(r, "clipboard", "Missions")).Dot(r.Right - 8, r.Top + 6, "2"));
        s.Add("Sticker", 120, 112, r => k.Sticker(r.MidX, r.MidY, "bags", "Shop", "!"));
        s.Add("Sticker", 120, 112, r => k.Sticker(r.MidX, r.MidY, "@Engineer", "1/1"));
        s.Add("Toggle", 108, 52, r => k.Toggle(r.MidX, r.MidY, true));
        // Two groups, so that the choice among the tabs is kept apart from the choice among the
        // side tabs. In each group one member starts as chosen.
        ToggleGroup tabs = new();
        ToggleGroup sides = new();
        s.Add("Tab", 180, 60, r => k.Tab(r, "Active", tabs, true));
        s.Add("Tab", 180, 60, r => k.Tab(r, "Resting", tabs));
        s.Add("SideTab", 150, 140, r => k.SideTab(r, "Coins", "coin", sides, true));
        s.Add("SideTab", 300, 92, r => k.SideTab(r, "Every day", "calendar", sides, dot: "!"));
        s.Add("Toggle", 108, 52, r => k.Toggle(r.MidX, r.MidY));
        s.Add("Slider", 280, 26, r => k.Slider(r, 0.6f, Green));
        s.Add("Input", 250, 64, r => k.Input(r, "Your name"));
        s.Add("Goods", 124, 140, r => k.Goods(r, "diamond", "+20"));
        s.Add("chosen", 124, 140, r => k.Goods(r, "coin", "+96K", Sand).Chosen = true);
        s.Add("taken", 124, 140, r => k.Goods(r, "coin", "+5K", Green).Tick.Active = true);
        s.Add("off", 124, 140, r => k.Goods(r, "sofa", "+1", off: true));
        s.Add("Prize", 140, 160, r => k.Prize(r, "oil", "Oil", "+40", Yellow));
        s.Add("Emblem", 124, 124, r => k.Emblem(r.MidX, r.MidY, 124, "flamingo", Blue));
        s.Add("unknown", 124, 124, r => k.Emblem(r.MidX, r.MidY, 124, "lobster", Blue, false));
        // Runs over the enum, so a new chest state gets its sample here without a change to this
        // page.
        foreach (ChestState state in Enum.GetValues<ChestState>())
            s.Add("Chest", 96, 96, r => k.Chest(r.MidX, r.MidY, 96, state));
        s.Add("Seal", 136, 136, r => k.Seal(r.MidX, r.MidY, 68, "60%", Red, "off"));
        s.Add("Dot", 50, 40, r => k.Dot(r.MidX, r.MidY, "12"));
        s.Add("Badge", 100, 40, r => k.Badge(r.MidX, r.MidY, "Lv 14", Green));
        s.Add("Sign", 60, 60, r => k.Sign(r.MidX, r.MidY, 60, "more", Green));
        s.Add("Tick", 70, 70, r => k.Tick(r.MidX, r.MidY, 70));
        s.Add("Stars", 210, 40, r => k.Stars(r.MidX, r.MidY, 3, 5, 40));
        s.Add("Rank", 130, 40, r => k.Rank(r.MidX, r.MidY, 3, 44));
        s.Add("Change", 480, 68, r => k.Change(r, "shoe", "Walking speed", "120%", "140%"));
        s.Add("worse", 380, 68, r => k.Change(r, "coin", "Rent", "2.6K", "1.2K", false));
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Box KitSurfaces(Catalogue from)
    {
        var s = new Sheet(from, "Surfaces, texts and people");
        Kit k = s.Kit;
        s.Add("Panel", 200, 140, r => k.Panel(r));
        s.Add("Card", 130, 140, r => k.Card(r));
        s.Add("CardButton", 130, 140, r => k.CardButton(r, chosen: true));
        s.Add("Well", 130, 140, r => k.Well(r));
        s.Add("Shelf", 170, 140, r => k.Shelf(r));
        // The figure is drawn by a kit inside the stage, while r still gives its place; the
        // treasure sample below nests its icon the same way.
        s.Add("Stage, Figure", 170, 140, r => k.In(k.Stage(r, Sky)).Figure("Diva", r, 170));
        s.Add("Treasure", 160, 140, r => k.In(k.Treasure(r, Purple)).Icon("chest", r.MidX, r.MidY, 120));
        s.Add("Photo", 200, 140, r => k.Photo(r, "poster/harbour"));
        s.Add("another mood", 200, 140, r => k.Photo(r, "poster/harbour", Purple).Icon.Tint = Hex(0xB478E8));
        s.Add("Row", 200, 76, r => k.Row(r));
        s.Add("GoodRow", 200, 84, r => k.GoodRow(r));
        s.Add("Pill", 160, 60, r => k.Pill(r));
        s.Add("Block", 120, 80, r => k.Block(r, Yellow));
        s.Add("Glass", 180, 60, r => k.Glass(r));
        s.Add("Bubble", 200, 70, r => k.Bubble(r, r.Left - 24, r.MidY));
        s.Add("Hint", 190, 90, r => k.Hint("Open me!", r.MidX, r.Bottom));
        s.Add("Ribbon", 440, 100, r => k.Ribbon(r.MidX, r.MidY - 8, "Well done!"));
        s.Add("Write", 170, 40, r => k.Write("Heading", r.MidX, r.MidY, 44, White, Align.Center, contour: Red.Contour));
        s.Add("Paragraph", 270, 70, r => k.Paragraph("Sentences wrap, and shrink to their field.", r, 28, Ink));
        s.Add("Sum", 170, 40, r => k.Sum("coin", "186K", r.MidX, r.MidY, 44, Gold, Yellow.Contour));
        s.Add("Struck", 130, 40, r => k.Struck("1,497", r.MidX, r.MidY, 32, InkSoft));
        s.Add("Heading", 320, 40, r => k.Heading("Coins", r.MidX, r.MidY, r.Width));
        // The fill and the text are separate arguments and neither is worked out from the other,
        // so a caller has to keep the two in step.
        s.Add("Bar", 260, 40, r => k.Bar(r, 0.62f, Green, "62%"));
        s.Add("short fill", 260, 40, r => k.Bar(r, 0.12f, Blue, "1/12"));
        s.Add("Arc", 90, 90, r => k.Arc(r.MidX, r.MidY, 36, 12, Green.Body, 0.68f));
        s.Add("Portrait", 120, 120, r => k.Portrait(r, "Grandma", Purple));
        s.Add("chosen", 120, 120, r => k.Portrait(r, "Surfer", Green, true));
        s.Add("unknown", 120, 120, r => k.Portrait(r, "Cowboy", Grey, unknown: true));
        s.Add("round", 120, 120, r => k.Portrait(r, "Captain", Blue, round: true));
        // Starts the people on a fresh row, whatever room is left beside the portraits, as they
        // are much taller than the samples above.
        s.Break();
        s.Add("Person", 130, 200, r => k.Person("Waiter", r.MidX, r.Bottom, 190));
        // Each record brings out another mix of the card's parts: gain, stay, a "New" mark,
        // Against with either sign, Busy, or a count with a badge. The Tourist alone sets no Gain,
        // so it is the one card for which k.Guest receives false.
        foreach (
            GuestInfo guest in (GuestInfo[])
                [
                    new("Magician", 2)
                    {
                        Gain = ("coin", "+120%"),
                        Stay = "42m",
                        New = "New",
                    },
                    new("Diva", 3) { Gain = ("coin", "2.6K"), Against = 1 },
                    new("Cowboy", 1) { Gain = ("coin", "640"), Against = -1 },
                    new("Diva", 3)
                    {
                        Gain = ("coin", "+150%"),
                        Stay = "120m",
                        New = "Nouveau",
                    },
                    new("Aunt Sunny", 3) { Gain = ("coin", "2.7K"), Busy = true },
                    new("Tourist", 0) { Count = 14, Badge = "Lives here" },
                ]
        )
            s.Add("Guest", 156, 200, r => k.Guest(r, guest.Gain != null).Show(guest));
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Box KitOverTheScene(Catalogue from)
    {
        // A null title makes the Sheet draw the shore in place of a dialog, and its captions turn
        // white with a dark contour to stay readable on it.
        var s = new Sheet(from, null);
        Kit k = s.Kit;
        s.Add(
            "Level",
            340,
            116,
            r =>
                k.Level("Captain", "Top level", r.Left, r.Top)
                    .With(level =>
                    {
                        level.Level.Text = "24";
                        level.Bar.Text = "3,210/5,000";
                        // Part is a share from 0 to 1 and is set apart from the text: 3,210 of
                        // 5,000 is 0.642, given here as 0.64.
                        level.Bar.Part = 0.64f;
                    })
        );
        // With hands the tank back after its block, which is why Show can follow it. The countdown
        // is set up first, then the amounts.
        s.Add(
            "Tank",
            340,
            116,
            r =>
                k.Tank(r.Left + 10, r.MidY - 10)
                    .With(tank =>
                    {
                        tank.Next.Active = true;
                        tank.Next.Text = "04:12";
                    })
                    .Show(86, 120)
        );
        s.Add("Oil", 340, 56, r => k.Oil(r.Left + 10, r.MidY, 327, false).Show(9, 120));
        s.Add("Counter", 240, 56, r => k.Counter(r.Left + 10, r.MidY, 228, "coin", "12.4M"));
        s.Add("TimeLeft", 230, 60, r => k.TimeLeft(r.MidX, r.MidY, "05:42:18"));
        s.Add("Ring", 110, 110, r => k.Ring(r.MidX, r.MidY, 55, 0.66f, "2", Yellow));
        s.Add(
            "PortStrip",
            540,
            76,
            r =>
                k.PortStrip(r.Left, r.Right, r.MidY)
                    .With(strip =>
                    {
                        strip.Berth.Text = "In port – Miami";
                        strip.Next.Text = "Next port: ?";
                    })
        );
        s.Add(
            "SeaStrip",
            540,
            110,
            r =>
                k.SeaStrip(r.Left, r.Right, r.Top + 34)
                    .With(strip =>
                    {
                        strip.Part = 0.6f;
                        strip.Time.Text = "12m30s";
                    })
        );
        s.Add(
            "EventTab",
            500,
            100,
            r =>
                k.EventTab(r.MidY, "whale", Blue, r.Left + 40)
                    .With(tab =>
                    {
                        // Left is a gauge with a Part here, not an edge as it is on a Rect.
                        tab.Left.Part = 0.7f;
                        tab.Time.Text = "01:24";
                        tab.Title.Active = true;
                        tab.Title.Text = "A whale has come up!";
                    })
        );
        s.Add("Capacity", 204, 56, r => k.Capacity(r.Left, r.MidY).Text = "186/240");
        s.Add("SetSail", 219, 200, r => k.SetSail(r, "Set sail"));
        s.Add("SpeedUp", 176, 176, r => k.SpeedUp(r.MidX, r.MidY, "Speed").Dot.Active = true);
        s.Add("running", 176, 176, r => k.SpeedUp(r.MidX, r.MidY, "x2").Left = 0.6f);
        s.Add("ReadyMarker", 340, 90, r => k.ReadyMarker(r.MidX, r.MidY, "Ready!"));
        s.Add("Income", 150, 50, r => k.Income(r.MidX, r.MidY, "+1.2K"));
        s.Break();
        // The markers from here on are given the middle of the rectangle's bottom edge, not its
        // centre, since they stand on the point that they mark.
        s.Add("Marker", 90, 110, r => k.Marker(r.MidX, r.Bottom, "heart").Bobs());
        s.Add("Build", 100, 120, r => k.BuildMarker(r.MidX, r.Bottom).Dot.Active = true);
        // Done is made visible first, and Hidden returns it, so the share can be set in the same
        // chain.
        s.Add("Job", 100, 120, r => k.JobMarker(r.MidX, r.Bottom, "broom").Done.Hidden(false).Part = 0.4f);
        s.Add("Resident", 100, 120, r => k.ResidentMarker(r.MidX, r.Bottom, "Diva", 3));
        s.Add("Locked", 132, 90, r => k.LockedMarker(r.MidX, r.Bottom, "14"));
        s.Add("Till", 196, 102, r => k.TillMarker(r.MidX, r.Bottom, "4.8K"));
        s.Add("Pay", 156, 90, r => k.PayMarker(r.MidX, r.Bottom, "240"));
        s.Add("Work", 246, 116, r => k.WorkMarker(r.MidX, r.Bottom, "Engineer", "12m40s").Bar.Part = 0.45f);
        s.Add("Rent", 236, 116, r => k.RentMarker(r.MidX, r.Bottom, "Diva", "2.6K").With(it => it.Stars.Lit = 2));
        // The lift is placed by hand, outside the Sheet's rows, and so has no caption. Stop 3 gets
        // the first flag and stop 1 the second, so the two looks appear on different stops and the
        // others show neither.
        foreach ((int index, LiftButton stop) in k.Lift(1750, 900).Stops.Index())
            stop.Show(index == 3, index == 1);
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Box KitFeast(Catalogue from)
    {
        var k = new Kit(from);
        k.Celebrate(560).Enters(Entrance.Fade);
        k.Ribbon(960, 200, "Well done!", Red, Measures.FeastTitle).Enters(Entrance.Unroll, 0.2f);
        (string Icon, string Name, Tone Tone)[] prizes =
        [
            ("coins-3", "Coins", Yellow),
            ("diamonds-2", "Diamonds", Purple),
            ("oil", "Oil", Blue),
        ];
        // Cards are 264 wide at a step of 310, so 46 stays free between them. Their entrances step
        // up as 0.4, 0.5 and 0.6, after the ribbon's 0.2 and before the closing line's 1.
        foreach ((int i, var prize) in prizes.Index())
            k.Prize(new Rect(200 + i * 310, 380, 264, 340), prize.Icon, prize.Name, "+40", prize.Tone)
                .Enters(Entrance.Rise, 0.4f + i * 0.1f);
        PrizeWheel wheel = k.PrizeWheel(1500, 600, 300, 8);
        // The three prizes repeat around the wheel while the amounts grow by 5: index 0 is coins
        // with 5, and index 4 is diamonds with 25.
        foreach ((int i, (Icon icon, Label amount)) in wheel.Prizes.Index())
        {
            icon.Shows = prizes[i % 3].Icon;
            amount.Text = $"{i * 5 + 5}";
        }
        wheel.Disc.Turns(12);
        k.Continue("Click to go on", 940).Enters(Entrance.Fade, 1);
        // Balance returns a container, so its counters are found by type and all receive the same
        // text, however many goods are named.
        foreach (Counter counter in k.Balance(k.Width - Measures.Edge, true, "diamond", "coin").All<Counter>())
            counter.Text = "1,280";
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Box KitSpotlight(Catalogue from)
    {
        var k = new Kit(from);
        k.SetSail(new Rect(850, 440, 219, 200), "Set sail");
        // Centred on the button, whose middle is at 959.5 and 540; move the two together. The hand
        // points from 50 right of and 40 below that centre.
        k.Spotlight(0.7f, 960, 540, 170);
        k.Hand(1010, 580).Breathes();
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Node KitInTheWorld(Catalogue from)
    {
        var k = new Kit(from);
        // All are made at 0, 0 because the grid below gives them their places. The array is built
        // at once, so each marker is finished before it is wrapped.
        Box[] markers =
        [
            k.BuildMarker(0, 0).With(marker => marker.Dot.Active = true),
            k.ResidentMarker(0, 0, "Diva", 3),
            k.TillMarker(0, 0, "4.8K"),
            k.WorkMarker(0, 0, "Engineer", "12m40s").With(marker => marker.Bar.Part = 0.1f),
            k.Income(0, 0, "+1.2K"),
            k.Hint("Hello!", 0, 0),
        ];
        // Each marker goes through ForWorld before it enters the grid, and the grid is the page;
        // k.Root is not returned here.
        return Gallery.Grid(3, new Vector2(3, 2.4f), markers.Select(marker => Kit.ForWorld(marker)));
    }

    /// <summary>Lays widgets out in rows, each with its name below.</summary>
    private sealed class Sheet
    {
        private const float Margin = 64;
        private const float Gap = 26;

        /// <summary>
        /// True when the widgets lie on a dialog. It is fixed by the title in the constructor and
        /// picks the caption's colour and contour in Add.
        /// </summary>
        private readonly bool _paper;
        private float _x = Margin;
        private float _top = 140;
        /// <summary>
        /// The lowest edge reached so far. It is not reset for a new row, and need not be: the next
        /// row starts 48 below it, so its widgets pass it anyway.
        /// </summary>
        private float _bottom;

        public Sheet(Catalogue from, string? title)
        {
            Kit = new Kit(from);
            _paper = title != null;
            if (title == null)
                Kit.Shore();
            else
                Kit.Dialog(new Rect(16, 40, 1888, 1024), title, Blue, false);
        }

        public Kit Kit { get; }

        /// <summary>
        /// Returns to the left margin, below the tallest widget so far rather than the last one. A
        /// second call with nothing added between changes nothing.
        /// </summary>
        public void Break()
        {
            _x = Margin;
            _top = _bottom + 48;
        }

        /// <summary>
        /// Calls make at once with the next free rectangle, so the widget exists before its caption
        /// is written. The rectangle is only an offer: a maker may draw past it, and the width and
        /// height given here, not the drawn size, decide where the next widget goes.
        /// </summary>
        public void Add(string name, float width, float height, Action<Rect> make)
        {
            // Wraps before placing. A widget wider than the whole line is still placed, on a row
            // of its own, and runs past the margin.
            if (_x + width > Kit.Width - Margin)
                Break();
            make(new Rect(_x, _top, width, height));
            Kit.Write(
                name,
                _x + width / 2,
                _top + height + 22,
                20,
                _paper ? InkSoft : White,
                Align.Center,
                Face.Body,
                _paper ? null : Night
            );
            _x = _x + width + Gap;
            // The 8 and the 48 in Break leave room for the caption: a widget 96 high at 140 has
            // its caption at 258, sets the bottom to 244, and the next row starts at 292.
            _bottom = MathF.Max(_bottom, _top + height + 8);
        }
    }
}
