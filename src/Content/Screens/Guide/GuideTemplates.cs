/*
 * Builds the tutorial panel and hands its parts to one TutorialPanel. Three layers are stacked in
 * the order of its Children: the dialogue with captain and bubble, then the pointing layer with
 * hollow mask, glow, helper button, caption and hand, and on top the login button and view. One
 * kit draws the first layer and another the last, while Caption and Hand draw on small kits of
 * their own. The spoken line and the caption start empty and are reached later through the panel's
 * references.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

public static class GuideTemplates
{
    [Screen]
    public static TutorialPanel TutorialPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button background = k.Dim(0).Named("bgBtn");
        Box dialogue = k.Group();
        Button dim = k.In(dialogue).Dim(0.3f).With(it => it.CatchesTaps = false);

        // The captain stands at the foot of the screen, cut by its edge, however high he bounces.
        Kit foot = k.In(dialogue).At(Side.Bottom);
        // Two equal boxes are nested, and captainImg is the inner one: moving it leaves the outer
        // box, tied to the bottom edge, where it was.
        Box captain = foot.In(foot.Group(new Rect(0, 960, 500, 400))).Group(new Rect(0, 960, 500, 400));
        k.In(captain).Person("Captain", 250, 1300, 620, shadow: false);

        var r = new Rect(480, 740, 1190, 246);
        Box bubble = foot.Group(r);
        Kit talk = k.In(bubble);
        talk.Bubble(r, 416, 880);
        talk.Badge(r.Left + 40, r.Top + 2, "$Guide_name_1", Blue, 36, Align.Left, 600).Named("roleNameText");
        // The words keep to 1050 by 174 (x 536 to 1586, y 784 to 958), which leaves the forward
        // sign, centred at x 1620, free to their right.
        Label line = talk.Paragraph("", Rect.Between(r.Left + 56, r.Top + 44, r.Right - 84, r.Bottom - 28), 38, Ink, Align.Left);
        talk.Glyph("forward", r.Right - 50, r.Bottom - 42, 48, Yellow.Body, Yellow.Contour)
            .With(it => it.TurnsWithLayout = true)
            .Breathes();
        // With the pivot on the left edge, scaling grows the bubble from the captain's side.
        bubble.Repivot(new Vector2(0, 0.45f));

        var hole = new HollowOutImage { Fills = true, Tint = Dusk.Fade(0.45f) };
        var glow = new TutorialGlow { Tint = Gold };
        var helper = new Button { Name = "helperBtn" };
        TutorialTextCtrl caption = Caption(from);
        TutorialHandCtrl hand = Hand(from);
        var pointing = new Box
        {
            Fills = true,
            Reading = Reading.LeftToRight,
            Children = [hole, glow, helper, caption, hand],
        };

        // Over the pointing, whose dimmer lets no tap through; small and plain, or a newcomer would take it for a present.
        var front = new Kit(from);
        SlabButton login = front.At(Side.TopRight).Button(new Rect(1460, 124, 290, 58), "$Guide_button_login", Blue);
        return new TutorialPanel
        {
            Children = [k.Root, pointing, front.Root],
            loginBtn = login.Named("loginBtn"),
            loginView = AccountTemplates.LoginView(front),
            bgBtn = background,
            dialogueCon = dialogue,
            mask = dim,
            captainImg = captain,
            talkBgImg = bubble,
            dialogueText = line,
            showCurve = Ease.OutBack,
            pointing = pointing,
            hollowMask = hole,
            glow = glow,
            helperBtn = helper,
            tutorialText = caption,
            handCtrl = hand,
        };
    }

    private static TutorialHandCtrl Hand(Catalogue from)
    {
        // The screen of this kit is a single point, so the icon's 22 and 92 are offsets from the
        // hand's own origin.
        var k = new Kit(from, Rect.Disc(0, 0, 0));
        k.Icon("hand", 22, 92, 190);
        var press = new Box { Children = [k.Root] };
        return new TutorialHandCtrl { handRect = press, Children = [press] };
    }

    /// <summary>It hangs on the end of its arrow.</summary>
    private static TutorialTextCtrl Caption(Catalogue from)
    {
        var k = new Kit(from, new Rect(0, 0, 640, 132));
        var r = new Rect(0, 0, 640, 100);
        k.At(Side.Wide).Plate(r, Skins.Tailless);
        // The arrow starts 5 above the plate's lower edge, so no gap shows between them: it runs
        // from y 95 to 129 on a kit 132 high.
        Plate arrow = k.Plate(new Rect(r.MidX - 22, r.Bottom - 5, 44, 34), Skins.LooseTail);
        Label text = k.Write("", r.MidX, r.MidY + 1, 40, Ink, Align.Center, maxWidth: 900);
        return new TutorialTextCtrl
        {
            Extent = k.Screen.Size,
            Pivot = new(0.5f, 0),
            Children = [k.Root],
            tutorialText = text,
            arrowRect = arrow,
        };
    }
}
