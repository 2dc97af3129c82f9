/*
 * Lays out three panels about passengers: a dialog to choose one for a room, a sideways list of
 * room cards, and a celebration of newcomers. Each public method makes a Kit from the catalogue.
 * Its drawing calls add their pieces at once, so what is drawn later lies over what came before,
 * even inside an object initializer. The pieces that change are handed over in the fields of the
 * returned panel. Candidate and Room go to the lists as makers of a single cell, while Newcomer is
 * wrapped in a delegate.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Special passengers: who has come, and who lives where.</summary>
public static class ResidentTemplates
{
    [Screen]
    public static ResidentPanel ResidentPanel(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(180, 110, 1560, 920);
        Button dim = k.Dim();
        Dialog dialog = k.Dialog(r, "", Blue);
        Kit d = k.In(dialog);
        var side = new Rect(r.Left + 44, r.Top + 84, 560, 790);
        // Starts at 294, which leaves room above it for the two lines of text at 218 and 260.
        var shelf = Rect.Between(side.Right + 34, r.Top + 184, r.Right - 44, r.Bottom - 46);
        Rect portrait = new(side.MidX - 135, side.Top + 40, 270, 280);
        // Used twice: the rent row runs from 612 to 692, and the spending row, 96 lower, from 708
        // to 788. The button begins at 836, so a taller row has 48 to grow into before it touches.
        Rect row = new(side.Left + 24, side.Top + 418, side.Width - 48, 80);
        d.Well(side, 0xFBE7C4);
        d.Shelf(shelf);
        // Shares its rectangle with the guest card made further down as head. That card is added
        // later, so the bed is covered while both are visible.
        Plate nobody = d.Stage(portrait, Blue);
        k.In(nobody).Show("bed", portrait.MidX, portrait.MidY, 210);
        // Four cells of 202 take 808 of the 858 that the inset shelf leaves; a fifth would not
        // fit.
        ScrollView list = d.List(shelf.Inset(10), 202, 314, 0, Candidate, across: 4);
        d.ScrollMark(new Rect(shelf.Right + 8, shelf.Top + 20, 12, shelf.Height - 40), list);
        return new ResidentPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            titleText = dialog.Title.Label,
            roomDesText = d.Write("", shelf.Left + 8, r.Top + 108, 30, Ink, maxWidth: shelf.Width - 30),
            desText = d.Write("", shelf.Left + 8, r.Top + 150, 27, InkSoft, face: Face.Body, maxWidth: shelf.Width - 16),
            emptyTip = d.Paragraph("", shelf.Inset(100), 34, InkSoft),
            listView = list,
            head = d.Guest(portrait, foot: false).With(card => card.CatchesTaps = false),
            notSet = nobody,
            nameText = d.Write("", side.MidX, side.Top + 372, 40, Ink, Align.Center, maxWidth: side.Width - 40),
            rent = d.Change(row, "coin", "$VisitorEvent_400010", null, ""),
            spending = d.Change(row with { Top = row.Top + 96 }, "wallet", "$Passenger_des_consumption", null, ""),
            confirm = d.Button(new Rect(side.Left + 70, side.Bottom - 148, side.Width - 140, 112), "$VisitorEvent_400008", Green)
                .Named("confirm"),
        };
    }

    [Screen]
    public static ResidentListPanel ResidentListPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim().Named("maskBtn");
        // The type is written in full because inside this class the bare name means the method,
        // which has no CardWidth or Gap.
        ScrollView list = k.At(Side.Wide)
            .List(
                new Rect(0, 180, k.Width, 720),
                Marivos.ResidentListPanel.CardWidth,
                680,
                Marivos.ResidentListPanel.Gap,
                Room,
                down: false
            );
        k.ScrollMark(new Rect(760, 944, 400, 14), list);
        return new ResidentListPanel
        {
            Children = [k.Root],
            maskBtn = dim,
            listView = list,
            closeBtn = k.TopTitle("$Diy_des_Residentpassengers", Blue).Close.Named("closeBtn"),
        };
    }

    [Template]
    public static NewRolePanel NewRolePanel(Catalogue from)
    {
        var k = new Kit(from);
        // itemContent starts empty and is 350 high, the height of a Newcomer card, so the two must
        // change together. roleItemObj builds a new card at each call.
        return new NewRolePanel
        {
            Children = [k.Root],
            bgImg = k.Celebrate(540).Named("continueBtn"),
            allConCanvasGroup = k.Root,
            titleCanvasGroup = k.Ribbon(960, 190, "$Solicit_des_newpassengers", Red, Measures.FeastTitle, 1500),
            itemContent = k.Group(Rect.Around(960, 535, 227, 350)),
            continueText = k.Continue("$Upgrade_text_continue", 900),
            roleItemObj = () => Newcomer(from),
        };
    }

    private static ResidentItem Candidate(Kit k)
    {
        // Centred in the 202 by 314 cell that the list is given: 12 + 178 + 12 across and 16 + 282
        // + 16 down.
        var r = new Rect(12, 16, 178, 282);
        CardButton add = k.CardButton(r).Named("addBtn");
        k.In(add).Sign(r.MidX, r.MidY, 84, "plus", Green);
        return new ResidentItem
        {
            Children = [k.Root],
            Card = k.Guest(r).Named("card"),
            addBtn = add,
        };
    }

    private static ResidentListItem Room(Kit k)
    {
        Rect r = k.Screen;
        Rect view = new(34, 96, r.Width - 68, 316);
        Rect pay = new(34, 446, r.Width - 68, 74);
        // The whole card hangs in this one group below the root, so Body moves or fades all of it
        // together.
        Box body = k.Group(r);
        Kit on = k.In(body);
        on.Panel(r);
        Plate stage = on.Stage(view, Blue);
        // The sum is a child of this row and disappears with it. The text for a vacant room has
        // the same centre but belongs to the card, so it can stay when the row is hidden.
        Plate rent = on.Row(pay);
        return new ResidentListItem
        {
            Children = [k.Root],
            Body = body,
            titleText = on.Write("", r.MidX, 58, 34, Ink, Align.Center, maxWidth: r.Width - 56),
            Backdrop = stage,
            roleImg = k.In(stage).Show(null, view.MidX, view.MidY + 50, 390),
            stars = on.Rank(view.MidX, view.Bottom - 4, 0, 46),
            betterBadge = on.Badge(view.Right - 14, view.Top + 6, "!", Red, 30).Breathes(),
            rentCon = rent,
            rentText = k.In(rent).Sum("coin", "", pay.MidX, pay.MidY, 32, Good, maxWidth: pay.Width - 24),
            emptyText = on.Write("$Passenger_des_vacant", pay.MidX, pay.MidY, 30, InkSoft, Align.Center, Face.Body, maxWidth: pay.Width),
            btn = on.Button(new Rect(36, r.Bottom - 130, r.Width - 72, 96), "", Green, "sign/invite").Named("btn"),
        };
    }

    private static NewRoleItem Newcomer(Catalogue from)
    {
        var r = new Rect(0, 0, Marivos.NewRolePanel.ItemWidth, 350);
        var k = new Kit(from, r);
        var foot = Rect.Between(12, r.Bottom - 84, r.Right - 12, r.Bottom - 12);
        // Rays first, then frame and portrait, then the foot and the sum: the portrait reaches 8
        // past the card on either side, and the foot must come later to stay readable over it.
        k.Rays(r.MidX, r.MidY, 280, Hex(0xFFE9A0, 0.5f), 12);
        Plate frame = k.Treasure(r, Purple);
        Icon portrait = k.In(frame).Head(null, new Rect(-8, 24, r.Width + 16, r.Width + 16));
        k.Round(foot, 22, Feast.Fade(0.6f));
        return new NewRoleItem
        {
            Extent = r.Size,
            Children = [k.Root],
            Frame = frame,
            Portrait = portrait,
            Bonus = k.Sum("coin", "", foot.MidX, foot.MidY, 40, Lime, Feast, maxWidth: foot.Width - 12),
        };
    }
}
