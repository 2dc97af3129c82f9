using System.Globalization;

namespace Marivos;

/// <summary>One of the two ships between which the player decides: her level and her date, or why there is none.</summary>
public sealed class AccountShipCard : Box
{
    public required Icon shipImg { get; init; }
    public required Box factsCon { get; init; }
    public required Label levelText { get; init; }
    public required Label dateText { get; init; }
    public required Label noteText { get; init; }

    public void Show(int level, DateTime date)
    {
        ShowFacts(true);
        levelText.Say(R.Strings.Map_des_grade, level);
        dateText.Text = date.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
    }

    public void ShowNone(string whyId)
    {
        ShowFacts(false);
        noteText.Key = whyId;
    }

    private void ShowFacts(bool known)
    {
        factsCon.Active = known;
        noteText.Active = !known;
        shipImg.Unknown = !known;
    }
}
