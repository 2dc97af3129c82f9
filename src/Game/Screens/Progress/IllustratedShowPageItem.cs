namespace Marivos;

/// <summary>A page of the album: its bar of chests, and below it a card for every entry.</summary>
public sealed class IllustratedShowPageItem : Box
{
    private readonly Dictionary<int, IllustratedItem> _itemDic = [];

    public required IllustratedProgressBar progressBar { get; init; }
    public required ScrollRectPro scrollView { get; init; }
    public required Box itemConent { get; init; }
    public required Func<IllustratedItem> itemCard { get; init; }

    public void Init(IllustratedType tempType)
    {
        progressBar.Init(tempType);
        IEnumerable<CollectionDetail> entries = tempType == IllustratedType.Person
            ? Get<RoleCollectionManager>().RoleCollectionDetails : Get<EventCollectionManager>().EventCollectDetailList;
        foreach (CollectionDetail entry in entries)
        {
            IllustratedItem card = itemCard();
            itemConent.Add(card);
            card.Init(entry, tempType);
            _itemDic[card.Id] = card;
        }
    }

    public void RefreshProgressBar() => progressBar.RefreshMineUi(false);
    public void RefreshItemCardById(int id) => _itemDic.GetValueOrDefault(id)?.ReFreshMineUi();
    public void CloseOtherBtnTips(ProgressBarGift? gift) => progressBar.CloseOtherBtnTips(gift);

    public void RefreshShowPage(int tempCardId)
    {
        RefreshProgressBar();
        RefreshItemCardById(tempCardId);
    }
}

/// <summary>The card of a guest or a sight. Of a guest not yet met it shows the outline, of such a sight nothing.</summary>
public sealed class IllustratedItem : Box
{
    public const string Locked_Default_Name = "???";

    private IllustratedType _mineType;

    public required CardButton mineBtn { get; init; }
    public required Plate CharacterBg { get; init; }
    public required Plate LockedBg { get; init; }
    public required Icon Character { get; init; }
    public required Icon Sight { get; init; }
    public required Box Riddle { get; init; }
    public required Label NameText { get; init; }
    public required Stars starObjArray { get; init; }
    public required Box redImage { get; init; }

    public CollectionDetail ItemCollectionDetail { get; private set; } = null!;
    public int Id => ItemCollectionDetail is RoleCollectionDetail guest
        ? (int)guest.Id : (int)((EventCollectionDetail)ItemCollectionDetail).Id;

    public void Init(CollectionDetail detail, IllustratedType tempType)
    {
        (ItemCollectionDetail, _mineType) = (detail, tempType);
        mineBtn.Name = $"Entry{Id}";
        mineBtn.OnClick(ThisOnClick);
        ReFreshMineUi();
    }

    /// <summary>The collections keep their entries up to date, so there is nothing to ask them.</summary>
    public void ReFreshMineUi()
    {
        CollectionDetail entry = ItemCollectionDetail;
        bool met = entry.IsUnlocked, guest = _mineType == IllustratedType.Person;
        (CharacterBg.Active, LockedBg.Active, CharacterBg.Tone) = (met, !met, Theme.Rarity(entry.StarNum));
        (Character.Active, Sight.Active, Riddle.Active) = (guest, !guest && met, !guest && !met);
        (guest ? Character : Sight).Shows = guest ? entry.Texture : entry.Icon;
        (Character.Unknown, redImage.Active, starObjArray.Lit) = (!met, entry.RedMark, met ? entry.StarNum : 0);
        (NameText.Text, NameText.Tint) = (Locked_Default_Name, met ? Theme.Ink : Theme.InkSoft);
        if (met)
            NameText.Say(entry.NameKey);
    }

    public void ThisOnClick()
    {
        Get<IllustratedPanelUIExecutor>().Invoke(IllustratedPanel.ItemTipDisable);
        Get<IllustratedDetailsPanelUIExecutor>().Show(ItemCollectionDetail, _mineType);
    }
}
