namespace Marivos;

/// <summary>The tab of the settings for whoever has signed in.</summary>
public sealed class AccountPage : Box
{
    /// <summary>More letters would not fit their lines. The end of an address says the most, so that is what stays.</summary>
    private const int LongestName = 18;
    private const int LongestAddress = 44;

    public required Icon placeImg { get; init; }
    public required Label accountNameText { get; init; }
    public required Label addressText { get; init; }
    public required Button uploadBtn { get; init; }
    public required Button downloadBtn { get; init; }
    public required Button logoutBtn { get; init; }
    public required Button deleteDataBtn { get; init; }

    public void Show(string? userName, FirebaseUserInfo account)
    {
        placeImg.Shows = account.ProviderId == ProviderIds.Folder ? "chest" : "lighthouse";
        accountNameText.Compose(() => I18n.GetText(R.Strings.Setting_des_account) + EndOf(userName ?? "", LongestName));
        addressText.Text = EndOf(account.Address ?? "", LongestAddress);
    }

    private static string EndOf(string text, int letters) => text.Length <= letters ? text : "…" + text[^letters..];
}
