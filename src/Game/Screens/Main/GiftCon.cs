namespace Marivos;

/// <summary>
/// The offers that run, on the main screen. One stands alone; several take turns on one spot, until the player spreads them out.
/// </summary>
public sealed class GiftCon : Line, IUpdate
{
    public const float showAnimDua = 0.25f;
    public const float forWardSpacing = 10;
    public const float SecondsPerTurn = 5;

    private readonly List<Sticker> _giftBtn = [];
    private Form _form;
    private int _iconIndex;
    private float _untilTurn;

    private enum Form
    {
        Alone,
        Folded,
        Spread,
    }

    public required Box animaBg { get; init; }
    public required Button animaBtn { get; init; }
    public required Button GiftConHideBtn { get; init; }
    public required Line Row { get; init; }
    public required IReadOnlyList<GiftEntrance> Entrances { get; init; }

    /// <summary>The spacing at which all entrances lie on one spot.</summary>
    private float BackWards => -Entrances[0].Tile.Width;

    public void Init()
    {
        animaBtn.OnClick(AnimaBtnClick);
        GiftConHideBtn.OnClick(GiftConHideBtnClick);
        Active = _giftBtn.Count > 0;
    }

    /// <summary>They stand in the order in which they began. As long as the same ones run, the bar stays as the player has left it.</summary>
    public void RefreshGiftList()
    {
        List<Sticker> running =
        [
            .. from offer in GiftManager.I.GetUnderWayGiftList().Keys
            from entrance in Entrances
            where entrance.Offer == offer && entrance.IsOpen
            select entrance.Tile,
        ];
        if (running.SequenceEqual(_giftBtn))
            return;
        foreach (Sticker tile in _giftBtn)
            tile.Active = false;
        _giftBtn.Clear();
        _giftBtn.AddRange(running);
        foreach ((int place, Sticker tile) in running.Index())
            tile.SiblingIndex = place;
        Active = running.Count > 0;
        Row.StopAnimations();
        Take(running.Count > 1 ? Form.Folded : Form.Alone);
    }

    public void HideMainAllUI()
    {
        if (_form == Form.Spread)
            GiftConHideBtnClick();
    }

    public void AnimaBtnClick()
    {
        Take(Form.Spread);
        Slide(BackWards, forWardSpacing);
    }

    public void GiftConHideBtnClick() => Slide(Row.Spacing, BackWards).Then(() => Take(Form.Folded));

    public void Update(float deltaTime)
    {
        // An entrance must not turn into another one under the pointer.
        if (_form != Form.Folded || _giftBtn[_iconIndex].Hovered)
            return;
        _untilTurn -= deltaTime;
        if (_untilTurn > 0)
            return;
        _iconIndex++;
        ShowTiles();
    }

    private void Take(Form form)
    {
        _form = form;
        animaBg.Active = form != Form.Alone;
        animaBtn.Active = form == Form.Folded;
        GiftConHideBtn.Active = form == Form.Spread;
        ShowTiles();
    }

    private void ShowTiles()
    {
        _untilTurn = SecondsPerTurn;
        if (_iconIndex >= _giftBtn.Count)
            _iconIndex = 0;
        for (int place = 0; place < _giftBtn.Count; place++)
            _giftBtn[place].Active = _form == Form.Spread || place == _iconIndex;
    }

    private Sequence Slide(float from, float to)
    {
        Row.StopAnimations();
        Row.Spacing = from;
        return Row.Animate().Append(showAnimDua, Movements.Counting(from, to, spacing => Row.Spacing = spacing), Ease.OutCubic);
    }
}
