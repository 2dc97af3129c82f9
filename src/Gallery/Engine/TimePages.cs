/*
 * Builds a page of animated sequences and a page of sound buttons. On the first, nine coins loop
 * by themselves, one to an ease, while a ship's voyage is turned round by callbacks: the end of a
 * forward run starts the backward one, whose end starts the next forward run. The second makes a
 * button for each name the Sounds object knows and chooses how to play it by that name.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Pages;

public static class TimePages
{
    /// <summary>Above, one sequence that plays forwards and backwards in turn; below, the eases.</summary>
    [Template(Label = Gallery.Label)]
    public static Box Sequences(Catalogue from)
    {
        (string Name, Curve Ease)[] eases =
        [
            ("Linear", Ease.Linear),
            ("InOutSine", Ease.InOutSine),
            ("OutQuad", Ease.OutQuad),
            ("InCubic", Ease.InCubic),
            ("InOutQuart", Ease.InOutQuart),
            ("OutQuint", Ease.OutQuint),
            ("OutBack", Ease.OutBack),
            ("InOutBack", Ease.InOutBack),
            ("Through", Ease.Through((0, 0), (0.4f, 0.8f), (0.7f, 0.5f), (1, 1))),
        ];
        var k = new Kit(from);
        k.Panel(new Rect(160, 40, 1600, 1000));
        Label way = k.Write("", 240, 110, 36, Ink);
        Icon liner = k.Icon("liner", 340, 260, 170);
        Icon chest = k.Icon("chest", 1560, 260, 150);
        foreach ((int i, (string name, Curve ease)) in eases.Index())
        {
            k.Write(name, 240, 440 + i * 66, 30, InkSoft);
            k.Well(new Rect(560, 432 + i * 66, 1000, 16));
            Icon coin = k.Icon("coin", 560, 440 + i * 66, 54);
            // The 1000 is the length of the groove drawn under the coin, so the linear coin ends
            // where the groove does. Eases that overshoot may carry theirs past it.
            coin.Animate().Append(1.6f, coin.MovingX(coin.X + 1000), ease).Interval(0.4f).Loop(Looping.BackAndForth);
        }
        // Takes 2.3 seconds: 1.5 for the ship, 0.4 in which the chest grows and turns at once, and
        // a rest of 0.4. The ship stops at 1360, 200 short of the chest.
        Sequence voyage = liner
            .Animate()
            .Append(
                1.5f,
                liner.Curving([liner.Place + new Vector2(400, 70), liner.Place + new Vector2(700, -50), liner.Place + new Vector2(1020, 0)])
            )
            .Append(0.4f, chest.Scaling(1.4f), Ease.OutBack)
            .Join(0.4f, chest.Turning(0, 360))
            .Interval(0.4f);
        // Registered before the first run, so that its end is noticed.
        voyage.Then(() => Play(backwards: true));
        Play(backwards: false);
        return k.Root;

        // Sets the caption and the direction together. The backward run brings its own callback
        // for its end, while the forward run relies on the one given to Then.
        void Play(bool backwards)
        {
            way.Text = backwards ? "backwards" : "forwards";
            if (backwards)
                voyage.PlayBackwards(() => Play(backwards: false));
            else
                voyage.PlayForwards();
        }
    }

    /// <summary>Music in blue, effects in green; sisters take turns.</summary>
    [Template(Label = Gallery.Label)]
    public static Box Sounds(Catalogue from)
    {
        var k = new Kit(from);
        Sounds sounds = k.Root.Get<Sounds>();
        k.Panel(new Rect(100, 100, 1720, 880));
        foreach ((int i, string name) in sounds.Names.Index())
        {
            // The kind is read from the name, and it decides both the colour and the call made on
            // a click.
            bool music = name.StartsWith("Se_bgm") || name.StartsWith("Se_Port") || name == "Se_Night";
            // Four to a row. Six rows, or 24 names, fit on the panel; a seventh would reach 1064,
            // past its edge at 980.
            k.Button(new Rect(160 + i % 4 * 406, 150 + i / 4 * 134, 380, 110), name, music ? Blue : Green)
                .OnClick(() => (music ? sounds.PlayMusic : (Action<string>)sounds.PlayOnce)(name));
        }
        return k.Root;
    }
}
