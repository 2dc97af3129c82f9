/*
 * Builds the questionnaire as a chat: a scrolling well, four answer buttons under it, and two
 * functions that make the bubbles. Question and Answer run whenever the panel asks for another
 * bubble, and each result has its own Kit and an Extent for the list. Frame, well and buttons are
 * all measured from one another, so a change to the frame carries through.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The captain speaks at the left, the player answers at the right on yellow.</summary>
public static class QuestionnaireTemplate
{
    private static readonly Rect Frame = new(440, 76, 1040, 950);
    /// <summary>
    /// Must stay below Frame: static fields are set in the order written, and above it this would
    /// be worked out from an empty rectangle.
    /// </summary>
    private static readonly Rect Chat = new(Frame.Left + 36, Frame.Top + 80, Frame.Width - 72, 540);
    private static readonly string[] ButtonNames = ["aBtn", "bBtn", "cBtn", "dBtn"];

    [Screen]
    public static QuestionnairePanel QuestionnairePanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(Frame, "$Survey_title_questionnaire", Blue).Asks();
        Kit k = screen.In(dialog);
        k.Well(Chat, 0xDDF2FC);
        k.Write("$Setting_des_stays", Frame.MidX, Frame.Bottom - 54, 26, InkSoft, Align.Center, Face.Body, maxWidth: Chat.Width);
        return new QuestionnairePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            scrollRect = k.Scroll(Chat.Inset(4), 24, padding: new Padding(0, 24)),
            questionObj = () => Question(from),
            answerObj = () => Answer(from),
            OptionBtns = [.. ButtonNames.Select((name, place) => k.Button(OptionPlace(place), "", Green).Named(name))],
        };
    }

    /// <summary>
    /// Two columns, two rows. Place 3 is column 1, row 1: left 968, top 836, so it ends at 1440 and
    /// 934, above the closing note at 972. A third row would cover that note.
    /// </summary>
    private static Rect OptionPlace(int place) => new(Frame.Left + 40 + place % 2 * 488, Chat.Bottom + 26 + place / 2 * 114, 472, 98);

    /// <summary>
    /// The width is 8 less than the well because the list is inset by 4 on both sides. The portrait
    /// takes the left, so bubble and texts start from 172.
    /// </summary>
    private static QuestionnaireQuestion Question(Catalogue from)
    {
        var r = new Rect(0, 0, Chat.Width - 8, 138);
        var k = new Kit(from, r);
        Kit top = k.At(Side.Top);
        var bubble = new Rect(172, 0, 680, r.Height);
        top.Portrait(Rect.Disc(78, 66, 55), "Captain", Blue, round: true);
        k.At(Side.High).Bubble(bubble, bubble.Left - 28, 70);
        return new QuestionnaireQuestion
        {
            Extent = r.Size,
            Children = [k.Root],
            Body = k.Root,
            numText = top.Write("", bubble.Left + 32, 38, 26, Link, maxWidth: 400),
            questionText = top.Paragraph("", bubble.Left + 32, 88, bubble.Width - 64, 31, Ink),
        };
    }

    private static QuestionnaireAnswer Answer(Catalogue from)
    {
        var r = new Rect(0, 0, Chat.Width - 8, 86);
        var k = new Kit(from, r);
        // The bubble is fixed at its right end and grows to the left with its text, which may be
        // 620 wide.
        Line bubble = k.Line(r.Right - 36, r.MidY, 0, from: Side.Right);
        bubble.Padding = new Padding(34, 22);
        // Keeps a very short answer from shrinking to a sliver.
        bubble.Least = new Vector2(120, r.Height);
        bubble.Add(
            new Plate
            {
                Painter = Skins.Block(30),
                Tone = Yellow,
                Fills = true,
            }
        );
        return new QuestionnaireAnswer
        {
            Extent = r.Size,
            Children = [k.Root],
            Body = k.Root,
            answerText = k.In(bubble).Paragraph("", 0, 0, 620, 31, Ink),
        };
    }
}
