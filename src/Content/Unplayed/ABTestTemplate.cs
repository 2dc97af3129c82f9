/*
 * Dims the screen and sets a row of buttons in its middle, one for each name in
 * ABTestPanel.Schemes and in the same order.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

public static class ABTestTemplate
{
    /// <summary>
    /// Named explicitly, because the method is not called after the panel.
    /// </summary>
    [Template(nameof(ABTestPanel))]
    public static Node SchemeChoice(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim();
        Kit row = k.In(k.Line(k.Width / 2, k.Height / 2, 40));
        return new ABTestPanel
        {
            Buttons = [.. ABTestPanel.Schemes.Select(name => row.Button(new Rect(0, 0, 240, 108), name, Yellow).Named($"scheme{name}"))],
            Children = [k.Root],
        };
    }
}
