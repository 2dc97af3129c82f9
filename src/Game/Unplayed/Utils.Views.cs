namespace Marivos;

// Handles on the parts of a screen, for which the screens have their own ways.
public static partial class Utils
{
    private static Stage Stage => LifetimeScope.Running.Get<Stage>();

    public static void SetAnchoredPosX(this Box rt, float x) => rt.X = x;

    public static void SetAnchoredPosY(this Box rt, float y) => rt.Y = y;

    public static void SetWidthWithCurrentAnchors(this Box rt, float w) => rt.Width = w;

    public static void SetHeightWithCurrentAnchors(this Box rt, float h) => rt.Height = h;

    public static void SetAlpha(this Drawn image, float a) => image.Alpha = a;

    public static Box? rectTransform(this Node component) => component as Box;

    public static void ForceRebuildLayoutImmediate(this Box rt) => rt.Arrange();

    public static bool HadAnimation(this Puppet? skeleton, string name) => skeleton?.Has(name) ?? false;

    /// <summary>Not twice within a moment, nor two buttons at once. Even without an action the tap uses up that moment.</summary>
    public static void OnClick(Button button, Action? action) => button.OnClick(() => action?.Invoke());

    /// <summary>The front-most of a kind at a pixel of the canvas, even if something of another kind lies over it.</summary>
    public static T? UIHitted<T>(Vector2 pos)
        where T : Box => Stage.Canvas.All<T>().LastOrDefault(box => Catches(box, pos));

    /// <summary>The same at a point of the world. What is drawn in the given pass comes before all else.</summary>
    public static T? NGUIHitted<T>(Pass layer, Vector2 pos)
        where T : Drawn => Stage.World.All<T>().Where(thing => Catches(thing, pos)).MinBy(thing => (thing.Pass != layer, thing.WorldZ));

    public static void SetRewardIcon(this Icon icon, GoodsType type) => icon.Shows = GetSmallIconSpriteName(type);

    public static void SetRewardBigIcon(this Icon icon, GoodsType tempType) => icon.Shows = GetBigIconSpriteName(tempType);

    public static void SetIcon256x256Sprite(this Image image, AssetsManager assetsManager, GoodsType type) =>
        image.Picture = assetsManager.GetFacilitySprite(GetIcon256x256SpriteName(type));

    public static void SetRewardEmployeeCertificateIcon(this Image image, AssetsManager assetsManager, string name) =>
        image.Picture = assetsManager.GetFacilitySprite(name);

    public static string GetIcon256x256SpriteName(GoodsType type) =>
        type switch
        {
            GoodsType.coin => "img_get_resource_coin_1",
            GoodsType.diamond => "img_get_resource_diamond_1",
            GoodsType.EmployeeCertificate => "img_certificate_more",
            _ => "ic_common_coin_s",
        };

    private static bool Catches(Box box, Vector2 point) => box is { Shown: true, Enabled: true, CatchesTaps: true } && box.Covers(point);
}
