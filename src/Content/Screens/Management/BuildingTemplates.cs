using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The building mode: the card of a room, its buttons, and the shelf of styles.</summary>
public static class BuildingTemplates
{
    private const int Styles = 3;
    private const int MostRows = 5;
    private const float TitleRise = 36;

    [Screen]
    public static DiyPanel DiyPanel(Catalogue from)
    {
        var k = new Kit(from);
        BuildOrUpLevelView card = Card(k.At(Side.BottomLeft));

        // What slides is held by a group whose middle lies at the height that the panel gives it.
        Box bar = k.At(Side.BottomLeft).Group(Rect.Around(800, k.Height - Marivos.DiyPanel.BarShownY, 400, 200));
        Kit row = k.In(k.In(bar).Line(620, 996, 20, from: Side.Left));
        var tile = new Rect(0, 0, 120, 112);
        SlabButton back = row.Back(0, 0);
        SlabButton decorate = row.Tile(tile, "brush", "$Diy_button_decorate");
        SlabButton staff = row.Slab(tile, Cream);
        Kit face = k.In(staff);
        face.Arc(60, 40, 29, 10, Hex(0xE8CFA4));

        Box way = k.At(Side.BottomLeft).Group(Rect.Around(84, k.Height - Marivos.DiyPanel.BarShownY, 104, 200));
        SlabButton leave = k.In(way).Back(84, 996);

        var r = Rect.Around(960, 879, 52 + Styles * 278, 346);
        Box shelf = k.At(Side.Bottom).Group(Rect.Around(960, k.Height - Marivos.DiyPanel.ShelfShownY, r.Width, 100));
        k.In(shelf).Panel(r);
        Kit styles = k.In(k.In(shelf).Line(r.MidX, r.MidY, 16));

        Box right = k.At(Side.TopRight).Group(Rect.Around(k.Width + Marivos.DiyPanel.rightObjX, Measures.TopLine, 640, 80)).Recedes();
        Kit purse = k.In(k.In(right).Line(k.Width - Measures.BalancesEdge, Measures.TopLine, 40, from: Side.Right));
        return new DiyPanel
        {
            Children = [k.Root],
            _buildOrUpLevelView = card,
            DiyBtnObj = bar,
            backBtn = back.Named("backBtn"),
            DiyBtn = decorate.Named("DiyBtn"),
            diyTips = k.In(decorate).Dot(114, 4),
            automationBtn = staff.Named("automationBtn"),
            automationText = face.Write("", 60, 86, 25, Ink, Align.Center, maxWidth: 108),
            AutoRing = face.Arc(60, 40, 29, 10, Green.Body, 0),
            autoProgree = face.Write("", 60, 41, 21, Ink, Align.Center, maxWidth: 46),
            autoTagTips = face.Dot(114, 4),
            BackCon = way,
            BackUpGradeBtn = leave.Named("BackUpGradeBtn"),
            TagTips = k.In(way).Dot(130, 950),
            PopBubleBackTips = k.In(way).Hint("$Task_des_missioncompleted", 144, 996, Side.Left),
            DIYDes = shelf,
            dIYDesItems = [.. Enumerable.Range(0, Styles).Select(i => Style(styles).Named($"style{i}"))],
            bottomMask = k.In(shelf).Group(r).With(mask => mask.CatchesTaps = true),
            rightObj = right,
            closeBtn = k.In(right).Close(k.Width - 63, Measures.TopLine),
            diamondBtn = purse.DiamondBtn(),
            moneyBtn = purse.MoneyBtn(),
            expView = k.At(Side.TopLeft).ExpView(),
            gamePauseView = k.At(Side.Top).GamePauseView(960, Measures.TopLine),
        };
    }

    private static BuildOrUpLevelView Card(Kit k)
    {
        var r = Rect.Between(28, 180, 588, 1052);
        Box group = k.Group(r);
        Dialog dialog = k.In(group).At(Side.All).Dialog(r, "", Blue, close: false).WithWideTitle();
        Kit top = k.In(dialog).At(Side.Top);
        Kit foot = k.In(dialog).At(Side.Bottom);
        var well = new Rect(r.Left + 34, r.Bottom - 344, r.Width - 68, 74);
        Rect bill = well with { Top = r.Bottom - 256, Height = 78 };
        Rect button = new(r.Left + 60, r.Bottom - 154, r.Width - 120, 112);
        Box supplies = foot.Group(well);
        Box price = foot.Group(bill);
        k.In(supplies).Well(well);
        k.In(supplies).Write("$Solicit_button_requirement", well.Left + 24, well.MidY + 1, 26, InkSoft, face: Face.Body, maxWidth: 104);
        Kit needs = k.In(k.In(supplies).Line(well.Right - 18, well.MidY, 12, from: Side.Right));
        float supplyWidth = (well.Width - 160) / 2;
        Amount power = needs.Sum("bolt", " ", 0, 0, 26, maxWidth: supplyWidth);
        Amount water = needs.Sum("water", " ", 0, 0, 26, maxWidth: supplyWidth);
        k.In(price).Row(bill);
        Kit sums = k.In(k.In(price).Line(bill.MidX, bill.MidY, 72));
        SlabButton main = foot.Button(button, "", Green, "sign/up").Named("buildingBtn");
        Box withTitle = k.In(group).At(Side.All).Group(r with { Top = r.Top - TitleRise, Height = r.Height + TitleRise });
        main.Add(new GuideSpot { Frame = withTitle }); // a caption above the price would cover what the room brings
        return k.Become(
                group,
                new BuildOrUpLevelView
                {
                    buildName = dialog.Title.Label,
                    desText = top.Paragraph("", new Rect(r.Left + 40, r.Top + 72, r.Width - 80, 86), 25, InkSoft),
                    _attributeItems =
                    [
                        .. Enumerable
                            .Range(0, MostRows)
                            .Select(i =>
                                Attribute(top, well with { Top = r.Top + 164 + i * BuildOrUpLevelView.RowStep, Height = 58 }, i > 0)
                            ),
                    ],
                    lowerHold = supplies,
                    electricity = power,
                    water = water,
                    con = price,
                    coinNum = sums.Sum("coin", "", 0, 0, 40),
                    timeNum = sums.Sum("timer", "", 0, 0, 34),
                    buildingBtn = main,
                    Laurels = foot.Laurels(button with { Left = well.Left, Width = well.Width }),
                    Busy = foot.Badge(button.MidX, button.Bottom + 8, "", Red, 25, maxWidth: button.Width - 30).Hidden(),
                    buyTips = k.In(main).Dot(button.Right - 8, button.Top + 6),
                }
            )
            .With(card => card.Repivot(new Vector2(0.5f, 0)));
    }

    private static AttributeItem Attribute(Kit k, Rect r, bool pictured)
    {
        Box group = k.Group(r);
        return k.Become(
            group,
            new AttributeItem { View = k.In(group).Change(r, pictured ? "coin" : null, "", null, "").With(row => row.Title.MinSize = 19) }
        );
    }

    private static DIYDesItem Style(Kit k)
    {
        var r = new Rect(0, 0, 262, 278);
        var view = new Rect(12, 12, r.Width - 24, 136);
        Box group = k.Group(r);
        CardButton card = k.In(group).CardButton(r).Named("FDesBtn");
        Kit on = k.In(card);

        Box stage = on.Round(view, 20, Hex(0xD9F3FF), Sky.Body).With(it => it.Repivot(new Vector2(0.5f, 1)));
        Icon picture = k.In(stage).Show(null, view.MidX, view.MidY, view.Height - 6);
        Box words = on.Group(r);
        return k.Become(
            group,
            new DIYDesItem
            {
                FDesBtn = card,
                Backdrop = stage,
                facilities = picture,
                Words = words,
                yes = on.Tick(r.Right - 32, 32),
                DiyItemName = k.In(words).Write("", r.MidX, 170, 26, Ink, Align.Center, maxWidth: r.Width - 20),
                DiyItemDesText = k.In(words).Paragraph("", new Rect(10, 185, r.Width - 20, 50), 20, InkSoft),
                in_UseText = on.Write("", r.MidX, 252, 25, Good, Align.Center, maxWidth: r.Width - 30),
                shoping = on.Sum("coin", "", r.MidX, 251, 28, maxWidth: r.Width - 30).With(it => it.Icon.SignColour = Purple.Body),
                PayBtn = k.In(group).PriceAlone(new Rect(16, r.Bottom - 80, r.Width - 32, 68), Green).Named("PayBtn"),
            }
        );
    }
}
