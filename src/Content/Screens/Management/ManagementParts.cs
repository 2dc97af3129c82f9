using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Pieces that several screens of the ship are made with.</summary>
internal static class ManagementParts
{
    /// <summary>Of a grown-up, in the units of a puppet.</summary>
    private const float Stature = 0.95f;

    extension(Kit k)
    {
        /// <summary>Somebody who moves, standing at (x, feet) in a pool of light.</summary>
        public StaffFigure Staff(float x, float feet, float height, string who = "Waiter_1", string motion = "front_idle")
        {
            Box group = k.Group(Rect.Disc(x, feet, 1));
            k.In(group).Glow(x, feet, height * 0.42f, Hex(0x14284A, 0.45f)).ScaleY = 0.26f;
            Puppet puppet = k.In(group).Put(k.From.Make<Puppet>(who), x, feet);
            puppet.Scale = height / Stature;
            puppet.Play(motion);
            return k.Become(group, new StaffFigure { Puppet = puppet });
        }

        public GrowthRow Growth(Rect r, string icon, string name)
        {
            Box group = k.Group(r);
            return k.Become(
                group,
                new GrowthRow
                {
                    View = k.In(group).Change(r, icon, name, null, ""),
                    Light = k.In(group).Round(r, 30, Gold.Fade(0.45f)).Hidden(),
                }
            );
        }
    }

    /// <summary>In a narrow dialog the ribbon reaches nearly from edge to edge.</summary>
    public static Dialog WithWideTitle(this Dialog dialog) =>
        dialog.With(_ =>
        {
            dialog.Title.Label.MaxWidth = 350;
            dialog.Title.Most = dialog.Title.Most with { X = 400 };
        });
}
