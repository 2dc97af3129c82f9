/*
 * Builds a sample dialog with five crew rows on the left and the chosen member's details on the
 * right, and makes it respond to clicks. The template lays out the widgets with empty texts and
 * hands them to ExampleDialog through its required properties. On start the dialog wires the
 * clicks and calls Choose, which fills the details and has each ExampleRow show its record. A
 * later click either chooses another row or takes the money, and both end in Choose, so what is on
 * screen follows from the records and the chosen index.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Pages;

/// <summary>The dialog that docs/screens.md explains. A real screen has its two classes in Game, and the first is a panel.</summary>
public static class ExampleDialogTemplate
{
    [Template(Label = Gallery.Label)]
    public static ExampleDialog ExampleDialog(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim(0.66f).Enters(Entrance.Fade);
        var r = new Rect(170, 96, 1580, 930);
        Dialog dialog = k.Dialog(r, "While you were away", Blue).Enters(Entrance.Pop);
        // From here k draws inside the dialog, but positions are still worked out from r in the
        // same coordinates as before.
        k = k.In(dialog);
        k.Paragraph("The crew worked for <color=#1273B4>2 hours 14 minutes.</color>", r.Left, r.Top + 100, r.Width, 30, Ink, Align.Center);
        // Rows are 134 high at a step of 150, which leaves 16 between them; the fifth runs from
        // 834 to 968, inside the dialog's bottom edge at 1026.
        ExampleRow[] rows = [.. Enumerable.Range(0, 5).Select(i => Row(k, new Rect(r.Left + 44, r.Top + 138 + i * 150, 800, 134)))];

        Rect side = Rect.Between(r.Left + 876, r.Top + 138, r.Right - 44, r.Bottom - 42);
        Plate stage = k.Stage(side, Blue);
        Icon person = k.In(stage).Person(null, side.MidX, side.Top + 420, 320);
        var low = new Rect(side.Left + 20, side.Top + 448, side.Width - 40, side.Height - 468);
        k.Round(low, 26, White, Hex(0xFFF3DC));
        // Half of low less 30 leaves 20 at both sides and 20 between the buttons: low is 620 wide,
        // so each button is 280, and the second one starts 10 right of the middle.
        var b = new Rect(low.Left + 20, low.Bottom - 124, low.Width / 2 - 30, 104);
        return new ExampleDialog
        {
            Fills = true,
            Children = [k.Root],
            Rows = rows,
            Backdrop = stage,
            Person = person,
            Post = k.Badge(side.MidX, side.Top + 44, "", Yellow, 32),
            Worked = k.Write("", low.MidX, low.Top + 38, 27, InkSoft, Align.Center, Face.Body),
            Money = k.Sum("coin", "", low.MidX, low.Top + 102, 62, Gold, Yellow.Contour),
            Collect = k.Button(b, "Collect", Green).Named("collectBtn"),
            Twice = k.Button(b with { Left = low.MidX + 10 }, "x2", Purple, icon: "sign/film").Named("doubleBtn"),
        };
    }

    private static ExampleRow Row(Kit k, Rect c)
    {
        Box group = k.Group(c);
        Kit row = k.In(group);
        CardButton card = row.CardButton(c);
        row = row.In(card);
        row.Icon("timer", c.Left + 378, c.Top + 94, 38);
        var pay = new Rect(c.Right - 256, c.MidY - 37, 232, 74);
        row.Well(pay, 0xFCE3AD, true);
        // The initializers run in the order written, so the lock is made after the portrait whose
        // lower right corner it overlaps. Texts, stars and pay stay blank until ExampleRow.Show.
        return k.Become(
            group,
            new ExampleRow
            {
                Card = card,
                Portrait = row.Portrait(new Rect(c.Left + 16, c.Top + 14, 106, 106), null, Blue),
                Lock = row.Icon("lock", c.Left + 116, c.Bottom - 28, 48),
                Title = row.Write("", c.Left + 152, c.Top + 38, 31, Ink, maxWidth: 380),
                Stars = row.Stars(c.Left + 240, c.Top + 94, 0, 5, 32),
                Hours = row.Write("", c.Left + 402, c.Top + 95, 27, InkSoft),
                Pay = row.Sum("coin", "", pay.MidX, pay.MidY, 36, maxWidth: pay.Width - 40),
                Dot = row.Dot(c.Right - 10, c.Top + 8),
            }
        );
    }
}

/// <summary>
/// Money is text ready to show, and null means that it has been collected; a locked hand may still
/// carry an amount.
/// </summary>
public sealed record ExampleHand(string Who, string Post, string Name, int Stars, int Hours, string? Money, bool Locked = false);

public sealed class ExampleDialog : Box
{
    /// <summary>
    /// Matched to Rows by position, so there must be at least as many hands as rows. Take replaces
    /// entries, which makes this the dialog's own record of what is collected.
    /// </summary>
    private readonly ExampleHand[] _hands =
    [
        new("Deckhand", "Deckhand", "Finn", 1, 2, "12.4K"),
        new("Cashier", "Purser", "Oba", 2, 4, null),
        new("Engineer", "Engineer", "Ida", 3, 6, "84.0K"),
        new("Bartender", "Steward", "Nora", 4, 8, "160K", true),
        new("Captain", "Old captain", "Hugo", 5, 12, "320K", true),
    ];

    private int _chosen;

    public required ExampleRow[] Rows { get; init; }
    public required Plate Backdrop { get; init; }
    public required Icon Person { get; init; }
    public required Badge Post { get; init; }
    public required Label Worked { get; init; }
    public required Amount Money { get; init; }
    public required SlabButton Collect { get; init; }
    public required SlabButton Twice { get; init; }

    protected override void OnStart()
    {
        foreach ((int index, ExampleRow row) in Rows.Index())
            row.Card.OnClick(() => Choose(index));
        Collect.OnClick(Take);
        Twice.OnClick(Take);
        // Without this first choice the rows and the side panel would stay empty until a click.
        Choose(0);
    }

    /// <summary>
    /// Runs for both buttons. The record is replaced by a copy without money, and choosing the same
    /// index again redraws the row and disables the buttons.
    /// </summary>
    private void Take()
    {
        _hands[_chosen] = _hands[_chosen] with { Money = null };
        Choose(_chosen);
    }

    /// <summary>
    /// Redraws all rows, not just two, so the old choice loses its mark. Oba, unlocked with null
    /// money, gives "0" and disabled buttons; Nora, locked with 160K, gives grey tones, "Would have
    /// earned" and disabled buttons too.
    /// </summary>
    private void Choose(int index)
    {
        ExampleHand hand = _hands[_chosen = index];
        for (int i = 0; i < Rows.Length; i++)
            Rows[i].Show(_hands[i], i == index);
        (Backdrop.Tone, Post.Tone) = hand.Locked ? (Grey, Grey) : (Blue, Yellow);
        Person.Shows = "person/" + hand.Who;
        Post.Text = hand.Post;
        Money.Text = hand.Money ?? "0";
        Worked.Text = hand.Locked ? "Would have earned" : $"Worked {hand.Hours} h 0 min";
        Collect.Interactable = Twice.Interactable = hand is { Locked: false, Money: not null };
    }
}

public sealed class ExampleRow : Box
{
    public required CardButton Card { get; init; }
    public required Framed Portrait { get; init; }
    public required Icon Lock { get; init; }
    public required Label Title { get; init; }
    public required Stars Stars { get; init; }
    public required Label Hours { get; init; }
    public required Amount Pay { get; init; }
    public required Dot Dot { get; init; }

    public void Show(ExampleHand hand, bool chosen)
    {
        Card.Chosen = chosen;
        Lock.Active = hand.Locked;
        Dot.Active = hand is { Locked: false, Money: not null };
        Portrait.Shows = "@" + hand.Who;
        Portrait.Tone = hand.Locked ? Grey : Blue;
        Title.Text = $"<color=#1273B4>{hand.Post}</color> · {hand.Name}";
        Stars.Lit = hand.Stars;
        Hours.Text = $"{hand.Hours} h";
        // Collected pay loses its coin as well as its amount. The tint below tests for null first,
        // so a collected row would be Good even if it were locked.
        Pay.Show(hand.Money == null ? null : "coin", hand.Money ?? "Collected");
        Pay.Label.Tint =
            hand.Money == null ? Good
            : hand.Locked ? InkSoft
            : Ink;
    }
}
