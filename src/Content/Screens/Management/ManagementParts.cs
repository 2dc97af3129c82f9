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

        /// <summary>Where the button to improve stood, once the top is reached: an honour, not a button that has gone dead.</summary>
        public Box Laurels(Rect r)
        {
            Box group = k.Group(r);
            Kit plaque = k.In(group);
            plaque.Treasure(r, Yellow);
            plaque.Icon("crown", r.Left + 62, r.MidY - 2, 84, turn: -10).Bobs(3);
            Rect words = Rect.Between(r.Left + 112, r.Top, r.Right - 24, r.Bottom);
            plaque.Write("$Diy_des_maxed", words.MidX, words.MidY, 36, White, Align.Center, contour: Yellow.Contour, maxWidth: words.Width);
            return group;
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
