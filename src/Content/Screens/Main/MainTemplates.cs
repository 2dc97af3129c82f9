using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The middle belongs to the ship: everything keeps to the edges, and what is hidden closes its gap.</summary>
public static class MainTemplates
{
    private const float Edge = Measures.Edge;
    private const float StripLeft = 742;
    private const float StripRight = 1280;
    private const float TileGap = 12;
    private const float FirstRow = 136 + Kit.StickerHeight / 2;
    private const float WheelSize = 58;

    [Screen]
    public static MainPanel MainPanel(Catalogue from)
    {
        var k = new Kit(from);
        float right = k.Width;
        float bottom = k.Height;
        Box shore = k.Group();
        k.In(shore).Shore().Alpha = 0.7f; // any deeper, and the sand of the quay turns grey in the corners
        Amount newBeds = k.Sum("bed", "", 0, 0, 44, Lime, Night).Hidden(); // flies beneath the buttons that are in its way
        Box leftCon = Slider(k, Side.Left | Side.High, new Rect(0, 0, 480, bottom), new(0, 0.5f));
        Box rightCon = Slider(k, Side.TopRight, new Rect(right - 170, 0, 170, 880), new(1, 1));
        Box topCon = Slider(k, Side.Top | Side.Wide, new Rect(0, 0, right, 160), new(0.5f, 1));
        Box giftBtnsCon = Slider(k, Side.TopRight, new Rect(right - 1200, 0, 1200, 340), new(1, 1));
        Box capacityCon = Slider(k, Side.BottomLeft, new Rect(0, bottom - 110, 400, 110), new(0, 0));
        Box beginSailCon = Slider(k, Side.BottomRight, new Rect(right - 260, bottom - 240, 260, 240), new(1, 0));
        Box speedUpCon = Slider(k, Side.BottomRight, new Rect(right - 230, bottom - 230, 230, 230), new(1, 0));
        Kit top = k.In(topCon);
        Kit upperLeft = k.In(leftCon).At(Side.TopLeft);
        Kit lowerLeft = k.In(leftCon).At(Side.BottomLeft);
        Kit balances = top.Balances(right - Measures.BalancesEdge);
        Line activities = upperLeft.Line(Edge + 112 + TileGap, FirstRow, TileGap, from: Side.Left);
        SignDayBtn log = LogEntry(k.In(activities));
        RewardWheelBtn wheel = WheelEntry(k.In(activities));
        Line assists = k.In(activities).Line(0, 0, TileGap); // at the foot of the window they would come up under the building's button
        Kit places = k.In(k.In(rightCon).Line(right - Edge, 136, TileGap, down: true, from: Side.TopRight));
        Kit offers = k.In(k.In(giftBtnsCon).Line(right - Edge - Kit.StickerWidth - TileGap, FirstRow, TileGap, from: Side.Right));
        Sticker store = places.Sticker(0, 0, "bags", "$Main_button_mall").Named("storeBtn");
        Sticker skins = Entry(places, "brush", "$Shop_des_dawn", "skinBtn");
        Sticker album = places.Sticker(0, 0, "book", "$Main_button_album").Named("roleCollectBtn");
        Sticker engineer = places.Sticker(0, 0, "@Engineer", "").Named("buildEngineerBtn");
        Button capacityBtn = k.In(capacityCon).Target(new Rect(172, bottom - 84, 204, 56), shrinks: true).Named("capacityBtn");
        Counter capacity = k.In(capacityBtn).Capacity(172, bottom - 56);
        var ports = new Rect(right - 402, bottom - 174, 112, 112);
        SlabButton portBuildBtn = k.At(Side.BottomRight).Tile(ports, "invest", "$Main_button_ports").Named("PortBuildBtn");
        Box portTip = Tip(k.In(portBuildBtn), ports, new ZoomAnimation());
        portBuildBtn.Repivot(new Vector2(1, 0.5f));
        Sticker bundle = Entry(offers, "palette", "", "skinMergeBtn");
        SavingGiftBtn piggy = GiftBarTemplate.PiggyBank(offers);
        GiftCon gifts = GiftBarTemplate.Bar(offers);
        Line tests = k.At(Side.Bottom).Line(right / 2, bottom - 44, 12).Hidden();
        ShippingProgressView strip = Strip(top.At(Side.Top));
        return new MainPanel
        {
            Children = [k.Root, new Receding()],
            CatchesTaps = false,
            shore = shore,
            topCon = topCon,
            leftCon = leftCon,
            rightCon = rightCon,
            giftBtnsCon = giftBtnsCon,
            capacityCon = capacityCon,
            beginSailCon = beginSailCon,
            speedUpCon = speedUpCon,
            ActivityBtnGroup = activities,
            assistBtnsCon = assists,
            expView = top.At(Side.TopLeft).ExpView(),
            fuelOilBtn = top.At(Side.TopLeft).FuelOilBtn(392, 325, plus: true),
            diamondBtn = balances.DiamondBtn(plus: true),
            moneyBtn = balances.MoneyBtn(plus: true),
            settingBtn = top.At(Side.TopRight).SignButton(right - 63, Measures.TopLine, "settings", Blue).Named("settingBtn"),
            storeBtn = store,
            skinBtn = skins,
            skinMergeBtn = bundle,
            savingGiftBtn = piggy,
            GiftCon = gifts,
            sailingStarBtn = gifts.Entrances.OfType<SailingStarBtn>().Single(),
            firstGiftBtn = gifts.Entrances.OfType<FirstGiftBtn>().Single(),
            EndlessBtn = gifts.Entrances.OfType<EndlessBtn>().Single(),
            DailyBtn = gifts.Entrances.OfType<DailyBtn>().Single(),
            PassGiftBtn = gifts.Entrances.OfType<PassGiftBtn>().Single(),
            interstitialGift = gifts.Entrances.OfType<InterstitialGiftBtnGiftBtn>().Single(),
            shippingProgressView = strip,
            shippingBtn = top.At(Side.Top).Cover(Rect.Between(StripLeft, 20, StripRight, 110), strip).Named("shippingBtn"),
            shippingTimeView = Destination(top.At(Side.Top)),
            eventBtnControl = upperLeft.EventBanners(313),
            SignDayBtn = log,
            RewardWheelBtn = wheel,
            missionBtn = Missions(upperLeft),
            floorSelect = Lift(lowerLeft),
            residentReplaceBtn = Entry(k.In(assists), "key", "$Diy_des_Residentpassengers", "residentReplaceBtn"),
            offlineBtn = Entry(k.In(assists), "zzz", "$Main_button_offline", "offlineBtn"),
            roleCollectBtn = album,
            buildEngineerBtn = engineer,
            buildEngineerAdd = k.In(engineer).Sign(48, -46, 38, "plus", Green),
            socialMediaBtn = Entry(places, "mail", "$Setting_title_association", "socialMediaBtn"),
            modifierBtn = Entry(places, "hammer", "", "modifierBtn"),
            testBtnsCon = tests,
            testBtn2 = k.In(tests).SignButton(0, 0, "plus", Cream, 56).Named("testBtn2"),
            testBtn3 = k.In(tests).SignButton(0, 0, "star", Cream, 56).Named("testBtn3"),
            testBtn5 = k.In(tests).SignButton(0, 0, "back", Cream, 56).Named("testBtn5"),
            PortBuildBtn = portBuildBtn,
            PortBuildBtnTagTips = portTip,
            capacityBtn = capacityBtn,
            capacityText = capacity.Label,
            capacityPoint = capacity.Icon,
            capacityIcon = newBeds,
            beginSailView = SetSail(k.In(beginSailCon)),
            speedUpBtn = SpeedUp(k.In(speedUpCon)),
        };
    }

    [Screen]
    public static ClickedWavePanel ClickedWavePanel(Catalogue from)
    {
        var k = new Kit(from);
        return new ClickedWavePanel { Ripples = [.. Enumerable.Range(0, 6).Select(_ => Ripple())], Children = [k.Root] };

        ClickedRound Ripple()
        {
            Box group = k.Group(Rect.Disc(0, 0, 0));
            return k.Become(
                group,
                new ClickedRound
                {
                    Outer = k.In(group).Arc(0, 0, 46, 6, White),
                    Inner = k.In(group).Arc(0, 0, 28, 5, Hex(0xBDEFFF)),
                    Active = false,
                }
            );
        }
    }

    [Template]
    public static MissionProgress MissionProgress(Catalogue from)
    {
        var r = new Rect(0, 0, 420, 84);
        var k = new Kit(from, r);
        var shine = new UIShinyDataQuarn();
        k.Glass(r, 42).Add(shine);
        return new MissionProgress
        {
            Extent = r.Size,
            Children = [k.Root],
            bgShiny = shine,
            defaultTaskSp = "clipboard",
            icon = k.Show(null, 48, r.MidY, 72),
            progText = k.Write("$Task_title_target", 100, r.MidY, 32, White, contour: Night, maxWidth: 290),
            completeView = k.Hint("$Task_des_missioncompleted", r.Right + 8, r.MidY, Side.Left).Hidden(),
            nextTaskView = k.Hint("$Task_des_newtask", r.Right + 8, r.MidY, Side.Left).Hidden(),
        };
    }

    /// <summary>Its pivot lies on its edge of the window, so that it rests at zero.</summary>
    private static Box Slider(Kit k, Side side, Rect r, Vector2 pivot) => k.At(side).Put(new Box { Pivot = pivot }, r);

    private static SignDayBtn LogEntry(Kit k) =>
        k.Sticker(
            0,
            0,
            "calendar",
            "$Turntable_des_signin",
            null,
            parts => new SignDayBtn
            {
                Name = "SignDayBtn",
                Active = false,
                Body = parts.Body,
                Caption = parts.Caption,
                Icon = parts.Icon,
                Dot = parts.Dot,
            }
        );

    private static RewardWheelBtn WheelEntry(Kit k) =>
        k.Sticker(
            0,
            0,
            "wheel",
            "$Turntable_des_turntable",
            null,
            parts => new RewardWheelBtn
            {
                Name = "RewardWheelBtn",
                Active = false,
                Body = parts.Body,
                Caption = parts.Caption,
                Icon = parts.Icon,
                Dot = parts.Dot,
                EnableWheelImage = TurningWheel(k, parts.Icon),
                textShowTimes = k.In(parts.Icon).Write("", -34, -44, 24, White, Align.Center, contour: Night),
            }
        );

    /// <summary>The icon has a stand, which must not turn: this wheel is put together from its parts.</summary>
    private static Plate TurningWheel(Kit k, Icon icon)
    {
        icon.Shows = null;
        Rect rim = Rect.Disc(k[icon].MidX, k[icon].MidY, 150);
        Kit face = k.In(k.In(icon).Group(rim).With(wheel => wheel.Scale = WheelSize / rim.Width));
        face.Plate(rim, Skins.BrassDisc);
        Plate disc = face.Plate(rim.Inset(20), Skins.WheelSlices([Red, Cream, Blue, Cream, Green, Cream, Purple, Cream]));
        face.Plate(Rect.Disc(rim.MidX, rim.MidY, 26), Skins.BrassDisc);
        return disc;
    }

    internal static Sticker Entry(Kit k, string icon, string label, string name) => k.Sticker(0, 0, icon, label).Named(name).Hidden();

    /// <summary>The red dot of a tile. It pops in by itself, so a holder carries its other movement.</summary>
    internal static Box Tip(Kit k, Rect tile, EyeCatcher movement)
    {
        Box holder = k.Group(Rect.Disc(tile.Right - 8, tile.Top + 8, 0)).Hidden();
        k.In(holder).Dot(tile.Right - 8, tile.Top + 8);
        holder.Add(movement);
        return holder;
    }

    private static ShippingProgressView Strip(Kit k)
    {
        Box group = k.Group(Rect.Between(StripLeft, 24, StripRight, 100));
        Kit wide = k.In(group).At(Side.Wide);
        return k.Become(
            group,
            new ShippingProgressView
            {
                InPort = wide.PortStrip(StripLeft, StripRight),
                AtSea = wide.SeaStrip(StripLeft, StripRight).Hidden(),
            }
        );
    }

    private static ShippingTimeView Destination(Kit k)
    {
        const float Middle = (StripLeft + StripRight) / 2;
        Box group = k.Put(new Box { Pivot = new Vector2(0.5f, 1) }, new Rect(Middle - 200, 140, 400, 86));
        return k.Become(group, new ShippingTimeView { Bubble = k.In(group).Hint("", Middle, 140, Side.Top), Active = false });
    }

    private static MissionBtn Missions(Kit k)
    {
        var r = new Rect(Edge, 136, 112, 112);
        Box group = k.Group(r);
        SlabButton tile = k.In(group).Tile(r, "clipboard", "$Main_button_Task").Named("missionBtn");
        Box dot = Tip(k.In(tile), r, new TipsAnim());

        // In the gap between the row of buttons and the tabs of the events: it covers neither.
        Badge done = k.In(group).Badge(r.Left, r.Bottom + 34, "$Task_des_missioncompleted", Green, 30, Align.Left, 480).Hidden();
        done.Spacing = 8;
        k.In(done).Glyph("check", 0, 0, 30, White).SiblingIndex = 1;
        return k.Become(
            group,
            new MissionBtn
            {
                btn = tile,
                tips = dot,
                completeView = done,
            }
        );
    }

    private static FloorSelect Lift(Kit k)
    {
        (int Floor, string Name)[] decks =
        [
            (FloorManager.Outside, "outsideBtn"),
            (3, "floor3Btn"),
            (2, "floor2Btn"),
            (1, "floor1Btn"),
            (FloorManager.LowerHold, "lowerHoldBtn"),
        ];
        Box group = k.Group(new Rect(Edge, k.Height - Edge - 364, 112, 364));
        (Plate shaft, LiftButton[] stops) = k.In(group).Lift(Edge, k.Height - Edge);
        return k.Become(
            group,
            new FloorSelect
            {
                Stops = decks.Zip(stops).ToDictionary(pair => pair.First.Floor, pair => pair.Second.Named(pair.First.Name)),
                sliderImgRect = k.In(shaft).Plate(new Rect(Edge + 108, 0, 20, 30), Skins.Pointer, Yellow),
            }
        );
    }

    private static BeginSailView SetSail(Kit k)
    {
        var r = new Rect(k.Width - 247, k.Height - 228, 219, 200);
        Box group = k.Group(r);
        SlabButton button = k.In(group).SetSail(r, "$Main_button_setsail").Named("beginSailBtn").With(made => made.Glints = true);
        button.Body.Icons[0].Breathes();
        Box hand = k.In(group).Hand(r.Right - 100, r.Top + 44, -40, 108).Breathes(0.85f).Hidden();
        return k.Become(group, new BeginSailView { beginSailBtn = button, Hand = hand });
    }

    private static SpeedUpBtn SpeedUp(Kit k)
    {
        float x = k.Width - 122;
        float y = k.Height - 122;
        Box group = k.Group(Rect.Disc(x, y, 88));
        SpeedUp button = k.In(group).SpeedUp(x, y, "").Named("speedUpBtn");
        SpeedUp offer = k.In(group).SpeedUp(x, y, "$Accelerate_button_accelerating").Named("SpeedUpConBtn");
        button.Propeller.Turns(2 * SpeedUpBtn.ProprllerRotateDua);
        offer.Propeller.Turns(2 * SpeedUpBtn.IdleRotateDua);
        return k.Become(group, new SpeedUpBtn { SpeedingConBtn = button, SpeedUpConBtn = offer });
    }
}
