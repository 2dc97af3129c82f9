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
        foreach (CollectionDetail entry in Get<CollectIllustratedManager>().PagesOf(tempType))
        {
            IllustratedItem card = itemCard();
            itemConent.Add(card);
            card.Init(entry, tempType);
            _itemDic[card.Id] = card;
        }
    }

    /// <summary>The cards come up from below the shelf.</summary>
    public void SlideIn(float delay)
    {
        scrollView.StopAnimations();
        scrollView.Y = -scrollView.Height;
        scrollView.Animate().Insert(delay, IllustratedPanel.ShowCurDuaTime, scrollView.MovingY(scrollView.Y, 0), Ease.OutCubic);
    }

    public void RefreshProgressBar() => progressBar.RefreshMineUi(false);

    public void CloseOtherBtnTips(ProgressBarGift? gift) => progressBar.CloseOtherBtnTips(gift);

    public void RefreshShowPage(int tempCardId)
    {
        RefreshProgressBar();
        _itemDic.GetValueOrDefault(tempCardId)?.ReFreshMineUi();
    }
}

/// <summary>An entry's picture, in the colour of its stars. Of a stranger or a far port it shows the outline, of a sight nothing.</summary>
public sealed class AlbumPicture : Box
{
    public required Plate CharacterBg { get; init; }
    public required Plate LockedBg { get; init; }
    public required Icon Character { get; init; }
    public required Icon Souvenir { get; init; }
    public required Box Print { get; init; }
    public required Postcard Photograph { get; init; }
    public required Box Riddle { get; init; }

    public void Show(CollectionDetail entry)
    {
        bool met = entry.IsUnlocked;
        CharacterBg.Active = met;
        LockedBg.Active = !met;
        CharacterBg.Tone = Theme.Rarity(entry.StarNum);
        Character.Active = entry is RoleCollectionDetail;
        Souvenir.Active = entry is PortCollectionDetail;
        Print.Active = entry is EventCollectionDetail && met;
        Riddle.Active = entry is EventCollectionDetail && !met;
        Character.Unknown = Souvenir.Unknown = !met;
        if (Character.Active)
            Character.Shows = entry.Icon;
        else if (Souvenir.Active)
            Souvenir.Shows = entry.Texture;
        else if (met)
            Photograph.Show(((EventCollectionDetail)entry).Id);
    }
}

/// <summary>The card of a guest, a port or a sight.</summary>
public sealed class IllustratedItem : Box
{
    public const string Locked_Default_Name = "???";

    private IllustratedType _mineType;

    public required CardButton mineBtn { get; init; }
    public required AlbumPicture Picture { get; init; }
    public required Label NameText { get; init; }
    public required Stars starObjArray { get; init; }
    public required Box redImage { get; init; }

    public CollectionDetail ItemCollectionDetail { get; private set; } = null!;
    public int Id => ItemCollectionDetail.Number;

    public void Init(CollectionDetail detail, IllustratedType tempType)
    {
        ItemCollectionDetail = detail;
        _mineType = tempType;
        mineBtn.Name = $"Entry{Id}";
        mineBtn.OnClick(ThisOnClick);
        ReFreshMineUi();
    }

    /// <summary>The collections keep their entries up to date, so there is nothing to ask them.</summary>
    public void ReFreshMineUi()
    {
        CollectionDetail entry = ItemCollectionDetail;
        bool met = entry.IsUnlocked;
        Picture.Show(entry);
        redImage.Active = entry.RedMark;
        starObjArray.Lit = met ? entry.StarNum : 0;
        NameText.Text = Locked_Default_Name;
        NameText.Tint = met ? Theme.Ink : Theme.InkSoft;
        if (met)
            NameText.Say(entry.NameKey);
    }

    public void ThisOnClick()
    {
        Get<IllustratedPanelUIExecutor>().Invoke(IllustratedPanel.ItemTipDisable);
        Get<IllustratedDetailsPanelUIExecutor>().Show(ItemCollectionDetail, _mineType);
    }
}
