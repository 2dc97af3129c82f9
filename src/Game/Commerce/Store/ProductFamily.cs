namespace Marivos;

/// <summary>
/// What the products of one table have in common: the gate, the goods, the delivery and what is shown. The store asks in this order,
/// and always by a product's id. Only <see cref="Deliver"/> changes what the player has.
/// </summary>
public abstract class ProductFamily : Manager
{
    /// <summary>The store delivers each of them once in a game, whatever its terms say.</summary>
    public virtual bool IsOneTime => false;

    /// <summary>The saved game lists those that were delivered.</summary>
    public virtual bool IsListed => true;

    /// <summary>The token for a product that has none of its own.</summary>
    public virtual string? Milestone => null;

    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    protected AssetsManager Assets => field ??= Get<AssetsManager>();
    protected GiftManager Gifts => field ??= Get<GiftManager>();
    protected PackGoods Packs => field ??= Get<PackGoods>();
    protected TrackManager Track => field ??= Get<TrackManager>();

    /// <summary>Whether the product stands in the table of this family.</summary>
    public abstract bool Has(string id);

    /// <summary>The player has it, or has had as many as there are.</summary>
    public virtual Refusal? WhyNoMore(string id) => null;

    public virtual bool IsOnOffer(string id) => true;

    /// <summary>It is on offer, but something is still missing.</summary>
    public virtual Refusal? WhyNotYet(string id) => null;

    /// <summary>In diamonds; 0 is free.</summary>
    public virtual int PriceOf(StoreOffer offer) => offer.Diamonds;

    /// <summary>The currencies and decorations that it would bring now. The store grants them.</summary>
    public virtual List<PackItem> GoodsOf(string id) => [];

    /// <summary>What the books call the origin of the goods.</summary>
    public abstract AddPropertyType SourceOf(string id);

    /// <summary>What it brings beside its goods, and its mark in the record of its offer. It shows nothing.</summary>
    public virtual void Deliver(string id) { }

    /// <summary>What the screens do once it is delivered. It grants nothing, so an arrival may cut it short.</summary>
    public virtual void ShowDelivery(string id, GetRewardInfo reward) => ShowBalances();

    /// <summary>For the store's question. None if the popup that sells it is the question already.</summary>
    public virtual ProductLook? LookOf(string id) => null;

    /// <summary>The question's last line where nothing is to be paid.</summary>
    public virtual void SayThanks(Label terms) => terms.Say(R.Strings.Purchase_des_thanks);

    protected void ShowReward(GetRewardInfo reward) => Get<GetRewardUIExecutor>().Show(reward);

    protected void ShowBalances() => Get<CoinAnimUIExecutor>().ShowBalances();
}

/// <summary>A family from the table of the gifts.</summary>
public abstract class PackFamily : ProductFamily
{
    protected abstract IReadOnlyDictionary<string, GiftConfig> Table { get; }

    public sealed override bool Has(string id) => Table.ContainsKey(id);

    public override List<PackItem> GoodsOf(string id) => Packs.Of(Table[id]);
}

/// <summary>How the store's question presents a product.</summary>
public sealed record ProductLook(string TitleKey, string Picture)
{
    /// <summary>The picture shows the goods themselves: their number stands on it, and no line repeats them.</summary>
    public bool IsTheGoods { get; init; }

    /// <summary>Words on the picture.</summary>
    public string? CaptionKey { get; init; }

    /// <summary>How long somebody who is hired works while the player is away.</summary>
    public int HoursOfWork { get; init; }
}
