namespace Marivos.Engine;

/// <summary>The world is drawn pass by pass, in this order, and within each by depth.</summary>
public enum Pass
{
    /// <summary>Sea, floors, hull and rugs: what shadows fall on.</summary>
    Floor,

    /// <summary>Added up by themselves, then multiplied over the floors.</summary>
    Shadow,

    /// <summary>Furniture, walls and people.</summary>
    Things,

    /// <summary>Signs and birds.</summary>
    Above,

    /// <summary>Brightens what lies below, like a lamp's halo.</summary>
    Glow,

    /// <summary>Lamps of the light map, which is multiplied over all before it when the ambient light is not plain white.</summary>
    Light,

    /// <summary>Bubbles and markers: no ambient light dims them.</summary>
    Marks,
}
