/*
 * Builds the pressable controls: buttons, price buttons, tiles, stickers, tabs, a switch and a
 * slider. The basic path is to make a group for a rect, draw the parts into it through In(group),
 * and end with Become, which turns that group into the finished control. The raised ones begin
 * with Solid, which lays a slab and a lower face on it, and they place their content by that face
 * rather than by the outer rect. The private Caption helper writes words and icon and lists them
 * in the slab. Tab, Toggle and Slider are drawn from plates and bars without Solid.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>
/// Carries the finished pieces from the generic Sticker to its make function, so that a subclass
/// can be built with an object initializer.
/// </summary>
public readonly record struct StickerParts(Slab Body, Amount Caption, Icon Icon, Dot Dot);

// Everything that is pressed. Corners, lip and letters follow from the size.
public sealed partial class Kit
{
    /// <summary>
    /// Stickers are given a centre only; this width and the height below fix the rest, so one at cx
    /// 100 spans x 40 to 160.
    /// </summary>
    public const float StickerWidth = 120;
    public const float StickerHeight = 112;

    /// <summary>A caption, with a picture or a sign before it. What is put into it stands on its face and goes down with that.</summary>
    public SlabButton Button(Rect r, string caption, Tone tone, string? icon = null, bool round = false)
    {
        (Box group, Slab body, Rect face) = Solid(r, round);
        // The words may fill the face less 36, or 18 on either side: on a button 290 wide that is
        // 254.
        Amount words = In(group).Caption(body, icon, caption, face.MidX, face.MidY, Measures.Caption(r.Height), face.Width - 36);
        return Become(
            group,
            new SlabButton
            {
                Body = body,
                Caption = words,
                Tone = tone,
            }
        );
    }

    /// <summary>A button without a caption, for whatever is put into it.</summary>
    public SlabButton Slab(Rect r, Tone tone, bool round = false) => Button(r, "", tone, round: round);

    /// <summary>What the button does, and below it what that costs.</summary>
    public PriceButton Price(Rect r, string caption, string? icon, string price, Tone tone, bool poor = false)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        Kit k = In(group);
        // A quarter of the face's height, but never below LeastText: a face 120 high gives 30
        // unless LeastText is larger.
        float small = MathF.Max(Measures.LeastText, face.Height * 0.25f);
        return Become(
            group,
            new PriceButton
            {
                Body = body,
                Caption = k.Caption(body, null, caption, face.MidX, face.Top + face.Height * 0.27f, small, face.Width - 28),
                Price = k.Caption(body, icon, price, face.MidX, face.Top + face.Height * 0.68f, face.Height * 0.42f, face.Width - 30),
                Tone = tone,
                Poor = poor,
            }
        );
    }

    /// <summary>Where it is plain what the button does, it says only what that costs.</summary>
    public PriceButton PriceAlone(Rect r, Tone tone)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        // One Amount serves as both Caption and Price, so a change to either shows in the other.
        // It starts without a figure, which has to be set afterwards.
        Amount price = In(group).Caption(body, "coin", "", face.MidX, face.MidY, Measures.Caption(r.Height), face.Width - 36);
        return Become(
            group,
            new PriceButton
            {
                Body = body,
                Caption = price,
                Price = price,
                Tone = tone,
            }
        );
    }

    /// <summary>A small square button with nothing but a sign.</summary>
    public SlabButton SignButton(float cx, float cy, string glyph, Tone tone, float size = Measures.RoundButton)
    {
        // Button takes the name of a picture, not of a glyph, hence the "sign/" prefix. The
        // caption stays empty, so the sign stands alone.
        SlabButton button = Button(Rect.Disc(cx, cy, size / 2), "", tone, "sign/" + glyph);
        button.Caption.Icon.Extent = new Vector2(size * 0.54f);
        button.Caption.Icon.SignSize = 1;
        // Small signs are widened for the finger to 54: a size of 47 gets 3.5 on each side. One of
        // 104 gets nothing, as Max keeps the margin from going below zero.
        button.TapMargin = MathF.Max(0, 54 - size) / 2;
        return button;
    }

    public SlabButton Close(float cx, float cy) =>
        SignButton(cx, cy, "close", Red)
            .Named("closeBtn")
            .With(button =>
            {
                button.WayOut = WayOut.Open;
                button.soundType = ScaleButtonSound.Close;
            });

    /// <summary>Leaves a view of the scene.</summary>
    public SlabButton Back(float cx, float cy) =>
        SignButton(cx, cy, "back", Cream, 104).Named("backBtn").With(button => button.WayOut = WayOut.Open);

    /// <summary>A cream tile over the scene that opens a screen.</summary>
    public SlabButton Tile(Rect r, string icon, string label)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        Kit k = In(group);
        // The picture is added to the slab's icons by hand, ahead of the caption. The helper then
        // adds the caption's own icon, made from null, so the picture stays first in the list.
        body.Icons.Add(k.Show(icon, face.MidX, face.MidY - face.Height * 0.12f, face.Height * 0.68f));
        Amount name = k.Caption(body, null, label, face.MidX, face.Bottom - face.Height * 0.15f, r.Height * 0.22f, face.Width - 12);
        return Become(
            group,
            new SlabButton
            {
                Body = body,
                Caption = name,
                Tone = Cream,
            }
        );
    }

    /// <summary>A tile for the edges of the window, whose name may take two lines. A person comes as a round portrait.</summary>
    public Sticker Sticker(float cx, float cy, string icon, string label, string? dot = null) =>
        Sticker(
            cx,
            cy,
            icon,
            label,
            dot,
            parts => new Sticker
            {
                Body = parts.Body,
                Caption = parts.Caption,
                Icon = parts.Icon,
                Dot = parts.Dot,
            }
        );

    /// <summary>The same for a tile with a class of its own.</summary>
    public T Sticker<T>(float cx, float cy, string icon, string label, string? dot, Func<StickerParts, T> make)
        where T : Sticker
    {
        Rect r = Rect.Around(cx, cy, StickerWidth, StickerHeight);
        (Box group, Slab body, Rect face) = Solid(r);
        Kit k = In(group);
        Rect view = Rect.Disc(cx, face.Top + 32, 29);
        Icon picture =
            icon[0] == '@' ? k.Portrait(view.Inset(2), icon[1..], Blue, round: true).Icon : k.Icon(icon, cx, view.MidY, view.Width);
        Amount name = k.Caption(body, null, label, cx, face.Bottom - 24, 23, face.Width - 10);
        name.Label.Active = true;
        name.Label.Align = Align.Center;
        name.Label.MaxLines = 2;
        // Centred 24 above the foot of the face, a label of the full 42 ends 3 above it.
        name.Label.MaxHeight = 42;
        name.Label.Leading = 0.9f;
        T sticker = make(new StickerParts(body, name, picture, k.Dot(r.Right - 10, r.Top + 8, dot)));
        // Set after make has run, so Cream replaces whatever tone the function chose.
        sticker.Tone = Cream;
        return Become(group, sticker);
    }

    /// <summary>A tab on the upper edge of a shelf.</summary>
    public Tab Tab(Rect r, string caption, ToggleGroup tabs, bool active = false, string? icon = null)
    {
        // The tab is one flat plate without a lip, so its caption is centred on the whole rect and
        // not on a face.
        Box group = Group(r);
        return Become(
            group,
            new Tab
            {
                Body = In(group).At(Side.All).Plate(r, Skins.Tab, Blue),
                Caption = In(group).Sum(icon, caption, r.MidX, r.MidY, 29, contour: Blue.Contour, maxWidth: r.Width - 24),
                buttonType = ButtonType.normal,
                soundType = ScaleButtonSound.Toggle,
                Group = tabs,
                isOn = active,
            }
        );
    }

    /// <summary>A tab beside what it opens; high ones carry their name below the picture.</summary>
    public SideTab SideTab(Rect r, string caption, string icon, ToggleGroup tabs, bool active = false, string? dot = null)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        Kit k = In(group);
        // Only above 112 does the tab stack the picture over the name; at exactly 112 it still
        // sets them side by side.
        bool high = r.Height > 112;
        body.Icons.Add(
            high
                ? k.Show(icon, face.MidX, face.MidY - 16, MathF.Min(face.Width * 0.72f, face.Height * 0.6f))
                : k.Show(icon, face.Left + 46, face.MidY, face.Height * 0.68f)
        );
        body.Captions.Add(
            high
                ? k.Write(caption, face.MidX, face.Bottom - 24, 31, White, Align.Center, maxWidth: face.Width - 16)
                : k.Write(caption, face.Left + 86, face.MidY, 32, White, maxWidth: face.Width - 104)
        );
        // Icon and Label are read back from the slab's lists at index 0, so both must be added
        // before this, with nothing ahead of them.
        return Become(
            group,
            new SideTab
            {
                Body = body,
                Icon = body.Icons[0],
                Label = body.Captions[0],
                Dot = k.Dot(r.Right - 8, r.Top + 6, dot),
                buttonType = ButtonType.normal,
                soundType = ScaleButtonSound.Toggle,
                Group = tabs,
                isOn = active,
            }
        );
    }

    public Switch Toggle(float cx, float cy, bool on = false)
    {
        // The size is fixed at 108 by 52. TapMargin adds 8 on each side, which makes 124 by 68 to
        // press.
        Rect r = Rect.Around(cx, cy, 108, 52);
        Box group = Group(r);
        Kit k = In(group);
        // The knob is laid at the middle for either state; on reaches the Switch through isOn
        // alone.
        return Become(
            group,
            new Switch
            {
                Track = k.Plate(r, Skins.SwitchTrack, Grey),
                Yes = k.Glyph("check", r.Left + 32, cy, 26, White),
                No = k.Glyph("close", r.Right - 32, cy, 26, White),
                Knob = k.Plate(Rect.Disc(cx, cy - 1, 24), Skins.Knob),
                soundType = ScaleButtonSound.Toggle,
                TapMargin = 8,
                isOn = on,
            }
        );
    }

    public BarSlider Slider(Rect r, float value, Tone tone)
    {
        Box group = Group(r);
        Kit k = In(group);
        // The handle reaches 11 beyond the bar above and below: a bar 30 high gets a knob 52
        // across. It is laid at the middle for any value, while the bar and the BarSlider both
        // receive the value itself.
        return Become(
            group,
            new BarSlider
            {
                Bar = k.At(Side.All).Bar(r, value, tone),
                Handle = k.Plate(Rect.Disc(r.MidX, r.MidY, r.Height / 2 + 11), Skins.Knob),
                TapMargin = 18,
                Value = value,
            }
        );
    }

    /// <summary>
    /// Lays the ground for the raised controls: a group, a slab in it and a Face box in the slab.
    /// Callers use the returned rect to place content and the slab to register labels and icons.
    /// </summary>
    private (Box Group, Slab Body, Rect Face) Solid(Rect r, bool round = false)
    {
        Box group = Group(r);
        Painter resting = Skins.Slab(false, round);
        var body = new Slab
        {
            Painter = resting,
            Resting = resting,
            Pushed = Skins.Slab(true, round),
            Face = new Box(),
        };
        // Only the height shrinks, by the lip. The face keeps the top edge of r, and its middle
        // lies half a lip above that of r.
        Rect face = r with { Height = r.Height - Measures.Lip(r.Height) };
        In(In(group).At(Side.All).Put(body, r)).At(Side.All).Put(body.Face, face);
        // Holding comes last: it ties the group to Face, so that what is put in later stands on
        // the face and goes down with it. The slab itself must already be in the group by then.
        return (Holding(group, body.Face), body, face);
    }

    /// <summary>
    /// Adds a label and an icon to the slab's lists even when the icon is null or the text empty.
    /// Both lists thus grow by one with each call, in the order of the calls.
    /// </summary>
    private Amount Caption(Slab body, string? icon, string text, float cx, float cy, float size, float maxWidth)
    {
        Amount caption = Sum(icon, text, cx, cy, size, maxWidth: maxWidth);
        body.Captions.Add(caption.Label);
        body.Icons.Add(caption.Icon);
        return caption;
    }
}
