/*
 * Lays out a title bar for a guest in focus, a guest's info card, a row for an event, and two
 * dialogs with figures on a stage. The methods share no state and do not call each other. Each
 * starts from one outer rectangle, derives the other places from its edges, and returns the panel
 * with the controls it works with. A Kit taken inside a dialog or stage keeps the outer
 * coordinates, so r and view are used there without any shift.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Screens and cards about one guest.</summary>
public static class GuestTemplates
{
    [Screen]
    public static FocusVisitorPanel FocusVisitorPanel(Catalogue from)
    {
        var k = new Kit(from);
        // The name is centred 20 right of the strip's middle to make room for the eye. At its full
        // 700 it starts 100 from the strip's left end, and the eye is centred at 54.
        Rect strip = Rect.Around(k.Width / 2, Measures.TopLine + 8, 860, 84);
        Plate title = k.At(Side.Top).Glass(strip, 42).Enters(Entrance.Pop);
        k.In(title).Glyph("eye", strip.Left + 54, strip.MidY, 46, White);
        // The tile is 132 wide and high, so 160 leaves a margin of 28 to both edges. At takes a
        // side, yet coordinates still count from the left and top, hence the subtraction from
        // k.Width and k.Height.
        var tip = new Rect(k.Width - 160, k.Height - 160, 132, 132);
        return new FocusVisitorPanel
        {
            Children = [k.Root],
            Title = title,
            nameText = k.In(title).Write("", strip.MidX + 20, strip.MidY, 38, White, Align.Center, contour: Night, maxWidth: 700),
            backBtn = k.At(Side.BottomLeft).Back(84, k.Height - 84),
            dropMoneyBtn = k.At(Side.BottomRight).Tile(tip, "tip", "").Named("dropMoneyBtn"),
        };
    }

    [Template]
    public static VisitorInfoItem VisitorInfoItem(Catalogue from)
    {
        var screen = new Kit(from);
        Rect r = Rect.Around(960, 540, 640, 860);
        var view = new Rect(r.Left + 34, r.Top + 32, r.Width - 68, 500);
        Button mask = screen.Dim();
        Dialog card = screen.Dialog(r, "", Blue, titleWidth: 480);
        Kit k = screen.In(card);
        Plate stage = k.Stage(view, Blue);
        // Starts inactive, so it must be switched on before it shows. The figure has no picture
        // yet and the rank is 0. Lock and Better are both built, at the same height on opposite
        // sides of the stage; which of them applies is not decided here.
        return new VisitorInfoItem
        {
            Fills = true,
            Active = false,
            Children = [screen.Root],
            mask = mask,
            Content = card,
            Backdrop = stage,
            Figure = k.In(stage).Person(null, view.MidX, view.Bottom - 56, 360),
            Stars = k.Rank(view.MidX, view.Bottom - 6, 0, 72),
            Better = k.Sign(view.Right - 60, view.Top + 110, 68, "more", Green),
            Lock = k.Icon("lock", view.Left + 66, view.Top + 110, 88),
            desText = k.Paragraph("", Rect.Around(r.MidX, view.Bottom + 102, r.Width - 80, 116), 34, Ink),
            confirmBtn = k.Button(Rect.Around(r.MidX, r.Bottom - 96, 500, 108), "", Green).Named("confirmBtn"),
        };
    }

    [Template]
    public static PeopleEventItem PeopleEventItem(Catalogue from)
    {
        var r = new Rect(0, 0, 1100, 222);
        var k = new Kit(from, r);
        // The first 250 are kept for the portrait, centred at 105. The bubble takes the remaining
        // 850 and points back to 220, at half the row's height.
        var words = Rect.Between(250, 0, r.Right, r.Bottom);
        Plate bubble = k.Bubble(words, words.Left - 30, r.MidY);
        Kit top = k.In(bubble).At(Side.Top);
        return new PeopleEventItem
        {
            Extent = r.Size,
            Children = [k.Root],
            item = bubble,
            icon = k.Portrait(Rect.Disc(105, r.MidY, 100), "Captain", Yellow, round: true).Icon,
            eventItemName = top.Write("", words.Left + 40, 50, 34, Link, maxWidth: words.Width - 80),
            eventItemText = top.Paragraph("", words.Left + 40, 108, words.Width - 80, 32, Ink),
        };
    }

    [Screen]
    public static GuestPerformancePanel GuestPerformancePanel(Catalogue from)
    {
        var screen = new Kit(from);
        var r = new Rect(665, 140, 590, 820);
        // The dialog ends at 960 and the stage at 602. Below it the text takes 618 to 788 and the
        // button 806 to 918, so a taller stage pushes the text into the button, which is placed
        // from the bottom.
        var view = new Rect(r.Left + 34, r.Top + 32, r.Width - 68, 430);
        Button dim = screen.Dim();
        Dialog card = screen.Dialog(r, "$Event_title_emergencies", Blue, titleWidth: 430);
        Kit k = screen.In(card);
        Kit stage = k.In(k.Stage(view, Purple));
        stage.Icon("singer", view.MidX, view.MidY + 50, 340).Breathes(1.04f);
        stage.Glyph("music", view.Left + 80, view.MidY - 20, 80, White, Purple.Contour).Bobs();
        stage.Icon("sparkles", view.Right - 84, view.MidY - 70, 110).Breathes(1.2f);
        // The same dialog serves twice, as the part that is tweened and as the panel's Card.
        return new GuestPerformancePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            descrText = k.Paragraph("$Event_des_performance", new Rect(r.Left + 40, view.Bottom + 16, r.Width - 80, 170), 30, Ink),
            adBtn = k.Button(Rect.Around(r.MidX, r.Bottom - 98, 440, 112), "$Event_button_yes", Purple, "sign/film").Named("adBtn"),
        };
    }

    [Screen]
    public static GoCommunityPanel GoCommunityPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Rect r = Rect.Around(960, 550, 940, 700);
        var view = new Rect(r.Left + 34, r.Top + 32, r.Width - 68, 380);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(r, "$Main_title_Discord", Purple);
        Kit k = screen.In(dialog);
        Kit stage = k.In(k.Stage(view, Blue));
        stage.Person("Cook", view.MidX - 230, view.Bottom - 34, 230);
        stage.Person("Engineer", view.MidX + 230, view.Bottom - 34, 230);
        // The captain comes last, larger than the other two (270 against 230) and 14 lower, as the
        // front figure of the three. The sign after it hangs at 1088, to the right of its head.
        stage.Person("Captain", view.MidX, view.Bottom - 20, 270);
        stage.Sign(view.MidX + 128, view.Top + 120, 80, "chat", Purple).Bobs();
        // Text and button share the 288 below the stage: the text runs from 632 to 732, the button
        // from 750 to 858.
        return new GoCommunityPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            DiscordText = k.Paragraph("", Rect.Around(r.MidX, view.Bottom + 70, r.Width - 100, 100), 34, Ink),
            GoCommunityBtn = k.Button(Rect.Around(r.MidX, r.Bottom - 96, 440, 108), "$Main_button_Discord", Green).Named("GoCommunityBtn"),
        };
    }
}
