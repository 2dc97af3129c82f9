namespace Marivos;

/// <summary>One more engineer, so that one more room can be built at a time.</summary>
public sealed class EngineerFamily : PackFamily
{
    public override bool IsOneTime => true;
    public override string Milestone => AdjustTokens.Engineer;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.gift_boatman;

    public override Refusal? WhyNoMore(string id) => BuildingManager.I.IsBuildEnengineerMax ? Refusal.EngineersAtMaximum : null;

    public override AddPropertyType SourceOf(string id) => AddPropertyType.Store;

    public override void Deliver(string id) => Save.AddBuildEngineer();

    public override void ShowDelivery(string id, GetRewardInfo reward) => Get<BuyEngineerUIExecutor>().Close();
}
