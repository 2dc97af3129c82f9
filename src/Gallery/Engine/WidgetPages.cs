/*
 * Builds one page of twelve widgets in a grid: text boxes, input fields, sliding pictures and
 * lists. Put gives a widget the next free place and returns it, so the order of the calls is the
 * layout. What needs starting, such as the typewriter, the fields and the lists, waits for the
 * callback of Gallery.Stand, where the two Fill methods do the work. The lists draw on Numbers,
 * which makes cells and hands over an index, and on Cell, which writes that index as its text.
 */
using Utility;
using static Marivos.Engine.InputFieldBlend;

namespace Marivos.Pages;

public static class WidgetPages
{
    private const string Notice = "The captain asks all passengers to keep their deckchairs dry, their hats on and the gulls unfed.";
    private const string ArabicNotice = "يرجو القبطان من جميع الركاب إبقاء كراسي السطح جافة وعدم إطعام النوارس.";

    /// <summary>Texts in boxes, fields to type into, a sliding picture and a list that recycles its cells.</summary>
    [Template(Label = Gallery.Label)]
    public static Node Widgets(Catalogue from)
    {
        var k = new Kit(from);
        k.Panel(new Rect(16, 40, 1888, 1000));
        int count = 0;
        T Put<T>(string caption, T box)
            where T : Box
        {
            // The column is read before count++ moves on, and the row uses the old value as well;
            // swapping the two would shift the grid. The box with count 5 goes to column 1, row 1:
            // (522, 435).
            var r = new Rect(70 + count % 4 * 452, 130 + count++ / 4 * 305, 420, 210);
            // The caption sits in the 95 left free between one row of boxes and the next.
            k.Write(caption, r.Left, r.Top - 28, 28, Theme.Ink);
            k.Well(r, 0xFFFDF6);
            // Insetting by 16 leaves 388 by 178, the numbers repeated in the contents of the two
            // lists below.
            return k.Put(box, r.Inset(16));
        }
        TextBlend Blend(float size = 32) => new() { FontSize = size, Color = Theme.Ink };
        // Makes the field and puts it in its place, but leaves it without text; Fill adds that
        // later.
        InputFieldBlend Field(string caption, LineType lines, ContentType content = ContentType.Standard) =>
            Put(
                caption,
                new InputFieldBlend
                {
                    textComponent = Blend(),
                    placeholder = new TextBlend { Color = Theme.InkSoft },
                    m_LineType = lines,
                    m_ContentType = content,
                    m_CaretWidth = 3,
                    m_CaretBlinkRate = 0,
                }
            );

        Put("Lines that stick out are left off", Blend(44)).text = Notice;
        Put(
            "Best fit",
            Blend(60)
                .With(blend =>
                {
                    blend.BestFit = true;
                    blend.MinSize = 20;
                })
        ).text = Notice;
        Put("Read from the right", Blend().With(blend => blend.RTL_Force = true)).text = ArabicNotice;
        TextBlend typewriter = Put("Typewriter", Blend());
        (InputFieldBlend Field, string Text)[] fields =
        [
            (
                Field("Many lines, selected", LineType.MultiLineNewline),
                "Dear captain,\nthe gulls are fed.\nAaaaaaaaaaaaaaaaaaaaaaaaaaaahoy!"
            ),
            (Field("Wrapped, and moved up", LineType.MultiLineSubmit), $"{Notice} {Notice}"),
            (Field("Secret", LineType.SingleLine, ContentType.Password), "swordfish"),
            (Field("Empty", LineType.SingleLine), ""),
        ];
        // Adds the picture that the next widget looks up by name, so it must come first.
        Put("Sliding", new UVImage { Picture = from.Pictures.Add("pennants", Pennants()), uSpeed = 0.125f });
        Put(
            "Tiled: stands still",
            new UVImage
            {
                Picture = from.Pictures["pennants"],
                uSpeed = 0.125f,
                Tiled = true,
            }
        );
        (RecycleScrollRect List, ItemLayout Layout)[] lists =
        [
            (Put("Recycled, around 500", new RecycleScrollRect { content = new Box { Width = 388 } }), ItemLayout.Grid),
            (
                Put(
                    "Sideways",
                    new RecycleScrollRect
                    {
                        content = new Box { Height = 178 },
                        horizontal = true,
                        vertical = false,
                    }
                ),
                ItemLayout.Horizontal
            ),
        ];
        k.Root.Add(
            new Gallery.Stand(_ =>
            {
                typewriter.text = Notice;
                typewriter.PlayEffect(null);
                // The texts go in before the selection below, which would otherwise find nothing
                // to select in the first field.
                Array.ForEach(fields, each => Fill(each.Field, each.Text));
                // Counts on the field with many lines being first in the table.
                fields[0].Field.All<TextInput>().Single().SelectAll();
                Array.ForEach(lists, each => Fill(each.List, each.Layout, from));
            })
        );
        return k.Root;
    }

    /// <summary>
    /// Four pennants, each 48.5 wide, fill the width of 194. The slanted limit is 12 in the middle
    /// of a pennant and about 80 at its sides, above the flat edge at 76, so each is a triangle
    /// with a little sky beside it. Both ends of the picture are sky, so it joins up with itself
    /// when it slides.
    /// </summary>
    private static Painting Pennants() =>
        new(
            Vector2.Zero,
            new Vector2(194, 89),
            2,
            (x, y) =>
                y > 76 || y < 12 + MathF.Abs(x % 48.5f - 24.25f) * 2.8f
                    ? Colour.Of(0xBFE6FA)
                    : Colour.Of(
                        (int)(x / 48.5f) switch
                        {
                            0 => 0xDB4437,
                            1 => 0xFFC93C,
                            2 => 0x5DBB46,
                            _ => 0x154F87,
                        }
                    )
        );

    /// <summary>
    /// Looks for the input after Init and expects exactly one; Single throws otherwise. The text is
    /// set before the focus.
    /// </summary>
    private static void Fill(InputFieldBlend field, string text)
    {
        field.InitPlaceHolder("Your name");
        field.Init();
        TextInput input = field.All<TextInput>().Single();
        input.Text = text;
        input.Focus();
    }

    private static void Fill(RecycleScrollRect list, ItemLayout layout, Catalogue from)
    {
        // The two anchors go to the manager and, on the next line, into the list as well, so that
        // both hold the same boxes.
        var numbers = new Numbers(() => new Cell(from), [new Box { Anchor = Vector2.One }, new Box { Anchor = Vector2.Zero }]);
        Array.ForEach(numbers.Anchors, list.Add);
        // In the grid three cells of 116 with gaps of 8 take 364 of the 388; a fourth would not
        // fit.
        list.Init(numbers, new LayoutData(1000, layout, Cell.Size, new Vector2(8)));
        // Comes after Init, which tells the list of its 1000 items; 500 is the middle, far from
        // either end.
        list.FocusItem(500);
    }

    private sealed record Numbers(Func<IItemEntity> Prefab, Node[] Anchors) : ItemManager
    {
        /// <summary>
        /// The index is the whole of an item's data, and Cell reads it back as args[0].
        /// </summary>
        public object?[] GetEntityParams(int index) => [index];
    }

    private sealed class Cell : IItemEntity
    {
        /// <summary>
        /// Shared by the cell's own box and the list's layout, so that cells and spacing cannot
        /// disagree.
        /// </summary>
        public static readonly Vector2 Size = new(116, 64);

        private readonly Label _number;

        /// <summary>
        /// Draws inside a kit of the cell's size and wraps its root in a box, which the list gets
        /// as RectTransform. The number stays blank until Refresh.
        /// </summary>
        public Cell(Catalogue from)
        {
            var k = new Kit(from, new Rect(0, 0, Size.X, Size.Y));
            k.Row(k.Screen);
            _number = k.Write("", Size.X / 2, Size.Y / 2, 30, Theme.Ink, Align.Center);
            RectTransform = new Box { Extent = Size, Children = [k.Root] };
        }

        public Box RectTransform { get; }
        public ItemData ItemData { get; set; }

        public void ItemShow(object?[] args) => Refresh(args);

        /// <summary>
        /// Blanks the number, so that a cell used again does not show its old one.
        /// </summary>
        public void ItemHide() => _number.Text = "";

        /// <summary>
        /// Needs at least one argument; a null prints as nothing.
        /// </summary>
        public void Refresh(object?[] args) => _number.Text = $"{args[0]}";
    }
}
