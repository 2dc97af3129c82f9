namespace Marivos;

/// <summary>After a sponsor break for coins, diamonds or oil, the offer of those goods rests for a minute. A restart ends it.</summary>
public sealed class ShopADManager : Manager<ShopADManager>
{
    public const int RestSeconds = 60;

    private readonly Dictionary<GoodsType, double> _ends = [];

    private Clock Clock => field ??= Get<Clock>();

    public void StartCD(GoodsType goods) => _ends[goods] = Clock.Seconds + RestSeconds;

    public int SecondsLeft(GoodsType goods) => (int)Math.Ceiling(Math.Max(0, _ends.GetValueOrDefault(goods) - Clock.Seconds) - 1e-6);
}
