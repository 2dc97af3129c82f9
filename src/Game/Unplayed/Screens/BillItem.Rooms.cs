/*
 * Fills the lines of a bill from the record of one room: the parts for totals, housing and savings
 * are hidden, the service line takes what was consumed, the revenue line takes the coins, and
 * Compare gets the difference.
 */
namespace Marivos;

/// <summary>What one room has earned on a voyage, and from how many of what.</summary>
public sealed record SettleConsumeRecord(
    BuildingType BType,
    string BuindingName,
    BigNum Coin,
    SettleConsumeCompare Compare,
    BigNum DifferCoin,
    string ConsumeTitle,
    string ConsumeCount
);

// A bill for a single room.
public sealed partial class BillItem
{
    /// <summary>The same lines for a single room.</summary>
    public void InitConsumeRecords(SettleConsumeRecord record)
    {
        // The name of the room is used as a text key, whereas ConsumeTitle and ConsumeCount go to
        // their labels as finished text.
        title.Key = record.BuindingName;
        totalRevenueNum.Active = totalRevenueTMP.Active = false;
        housingRevenue.Active = false;
        savingGift.Active = false;
        service.Active = true;
        service.Title.Text = record.ConsumeTitle;
        service.Sum.Text = record.ConsumeCount;
        revenue.Title.Key = R.Strings.Settlement_des_profit;
        revenue.Sum.Text = record.Coin.ToString();
        // Restaurant and Buffet share a picture. A type without a case here falls through to the
        // cloth icon, so a new kind of room shows that one until it is listed.
        serviceIcon.Shows = record.BType switch
        {
            BuildingType.Restaurant or BuildingType.Buffet => "ic_settlement_Buffet_s",
            BuildingType.FruitJuiceShop => "ic_settlement_juice_s",
            BuildingType.Cinema => "ic_settlement_cinema_s",
            BuildingType.Hydrotherapy => "ic_settlement_HotSpringspa_s",
            BuildingType.Gym => "ic_settlement_Gym_s",
            BuildingType.YLZX => "ic_settlement_Entertainmentcenter_s",
            BuildingType.Pub => "ic_settlement_bar_s",
            BuildingType.GuestRoomLv1 => "ic_settlement_room_1_s",
            BuildingType.GuestRoomLv2 => "ic_settlement_room_2_s",
            _ => "ic_settlement_cloth_s",
        };
        Compare(record.Compare, record.DifferCoin);
    }
}
