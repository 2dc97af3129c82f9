/*
 * Times the drawing of changing numbers, the shaping of a wrapped sentence and a change of
 * language. The 50 labels are put on the overlay and stepped once before CountUp, which gives them
 * new digits and draws. CountUp serves both the timing and the count of bytes, so it mustn't
 * allocate anything itself.
 */
using Marivos.Content;

namespace Marivos.Bench;

public static class TextMeasures
{
    [Measure]
    public static void Text()
    {
        var screen = new NoScreen { AtlasSize = 4096 };
        using var game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly));
        Label[] labels =
        [
            .. Enumerable
                .Range(0, 50)
                .Select(i => new Label
                {
                    Y = i * 20 - 500,
                    MaxWidth = 300,
                    Outline = Colour.Of(0),
                }),
        ];
        game.Get<Stage>().Canvas[EUILayer.overlay].Add(new Box { Children = labels });
        game.Step(default, 0.02f);
        // From here the numbers have six digits, and with 50 used in each round they keep that
        // length for nearly 18,000 rounds.
        int count = 100_000;
        Print("50 outlined numbers changed and drawn", CountUp);
        Figures.Print("allocated by that", $"{Figures.BytesAllocated(CountUp)} bytes", "nothing");
        Print(
            "a sentence shaped and wrapped",
            () =>
                _ = new Label
                {
                    Face = Face.Body,
                    MaxWidth = 400,
                    MaxLines = 3,
                    Key = R.Strings.Main_des_Nofuel,
                }
        );
        I18n i18n = game.Get<I18n>();
        Print(
            "another language taken up and read",
            () =>
            {
                // Goes back and forth between Arabic and Thai, judged by the direction of the
                // current one, so each call brings a real change of language.
                i18n.CurrentLanguageExtend = i18n.RightToLeft ? SystemLanguageExtend.Thai : SystemLanguageExtend.Arabic;
                I18n.GetText(R.Strings.Main_des_Nofuel);
            }
        );

        void CountUp()
        {
            // Digits are written to the stack, since a string for each label would show up as
            // garbage. Twelve places are enough for any int, whose longest form has eleven
            // characters.
            Span<char> digits = stackalloc char[12];
            foreach (Label label in labels)
                if ((++count).TryFormat(digits, out int length))
                    label.SetText(digits[..length]);
            game.Draw();
        }

        static void Print(string what, Action work) => Figures.Print(what, $"{Figures.Milliseconds(work):0.000} ms");
    }
}
