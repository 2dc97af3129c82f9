namespace Marivos;

// Pictures by name. They load by themselves when they are first drawn, and leave the atlas when it needs their room, so nobody
// waits for one, holds it or gives it back.
public sealed partial class AssetsManager
{
    private Pictures Pictures => field ??= Get<Pictures>();

    /// <summary>Any picture of the interface.</summary>
    public Picture? GetFacilitySprite(string? name) => string.IsNullOrEmpty(name) ? null : Pictures[name];

    public Picture? GetVisitorPopHeadSprite(RoleType roleType) => Pictures[$"img_pop_head_{(int)roleType}"];
}
