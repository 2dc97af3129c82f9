/*
 * Presents the recruits found on the quay and counts the cabins they fill. SetContentInfo copies
 * the list, fills the scroll view and builds one sequence: the cards pop up, the cabin counters
 * appear, the marks are shown and the caller is told that all is at rest. Cards are reused while
 * scrolling, so the entrance keeps its scales by index and not on the cards. When cabins are to be
 * counted, each star adds one to its counter on landing, and SetRoomCount then sets the exact
 * figures.
 */
namespace Marivos;

/// <summary>How many cabins of one class are taken.</summary>
public sealed class RoomCounter : Box
{
    public required Box StarIcon { get; init; }
    public required Label AtCount { get; init; }
    public required Label MaxCount { get; init; }

    public int Taken
    {
        get;
        set
        {
            field = value;
            AtCount.Text = $"<color={(value < 1 ? "#CB1B1B" : "#399306")}>{value}</color>";
        }
    }
}

/// <summary>The recruits pop up one by one. The entrance goes by the clock alone, so it ends however many cards are in view.</summary>
public sealed class AssuresContent : Box
{
    /// <summary>
    /// Later cards stand at full size from the start. The 21st begins after 20 × 0.15 = 3 seconds
    /// and rests at 3.55, which limits the wait however long the list is.
    /// </summary>
    private const int MostEntering = 21;
    private const int MostLarge = 6;
    private const float Stagger = 0.15f;
    private const float Overshoot = 1.3f;
    private const float FlightSeconds = 0.3f;
    private const float PulseSeconds = 0.15f;
    private const float Large = 1.28f;

    private readonly List<SolicitingVisitorInfo> _info = [];
    /// <summary>
    /// The card last drawn for each index. It may since have been reused for another, so Grow
    /// compares the card's own index before touching it.
    /// </summary>
    private readonly AssuresItem?[] _entering = new AssuresItem?[MostEntering];
    private readonly float[] _scales = new float[MostEntering];
    private Sequence? _entrance;
    private bool isShowMark;
    /// <summary>
    /// True only while ShowMarks runs, so cards marked later by scrolling into view send no stars.
    /// </summary>
    private bool _starsFly;

    public required ScrollView _scrollView { get; init; }
    public required Button desBtn { get; init; }
    public required DiamondBtn _diamondBtn { get; init; }
    public required Box roomTipCon { get; init; }
    public required IReadOnlyDictionary<GuestRoomLevel, RoomCounter> Rooms { get; init; }
    public required Box roomInfoAnimation { get; init; }

    public SolicitingVisitorInfo? First => _info.FirstOrDefault();

    public Box GetDesBtn() => desBtn;

    public Box GetRoomTipCon() => roomTipCon;

    public void HidePanel() => Active = false;

    public void Init(Action showDesView)
    {
        _entrance?.Kill();
        desBtn.RemoveAllListeners();
        desBtn.OnClick(showDesView);
        _scrollView.onItemRender = ItemRender;
        foreach (RoomCounter room in Rooms.Values)
            room.Active = false;
    }

    /// <param name="_setBeContentBtn">Is told true when all has come to rest.</param>
    /// <param name="_isFirst">The cabins are counted at once, without flying stars.</param>
    public void SetContentInfo(SolicitingDisplay _solicitingDisplay, Action<bool> _setBeContentBtn, bool _isFirst)
    {
        _diamondBtn.Init(); // it follows the purse only while it is shown
        _info.Clear();
        _info.AddRange(_solicitingDisplay.Infos);
        // Cards still waiting for their turn are drawn at scale 0, not at what the last entrance
        // left behind.
        Array.Clear(_scales);
        isShowMark = roomTipCon.Active = false;
        // Stars fly only on a later draw in which somebody fills a cabin. Until they land, the
        // counters keep their old numbers.
        bool counts = !_isFirst && _info.Exists(info => info.FillRoomLevel != GuestRoomLevel.None);
        if (!counts)
            SetRoomCount(_solicitingDisplay);
        _scrollView.content.Y = 0;
        _scrollView.Scale = _info.Count <= MostLarge ? Large : 1;
        _scrollView.numItems = _info.Count;

        // Stops the last entrance, whose callbacks would otherwise go on to scale and mark the new
        // cards.
        _entrance?.Kill();
        _entrance = Animate();
        for (int i = 0; i < Math.Min(_info.Count, MostEntering); i++)
            PopUp(_entrance, i);
        _entrance.Call(() => roomTipCon.Active = _solicitingDisplay.VacantRoomInfos.Count > 0);
        if (counts)
            _entrance.Append(FlightSeconds, roomTipCon.Scaling(0.1f, 1));
        // With stars the wait is 0.45 seconds, longer than their flight of 0.3. Were the exact
        // figures set sooner, a star landing afterwards would add one too many.
        _entrance
            .Call(() => ShowMarks(counts))
            .Interval(counts ? FlightSeconds + PulseSeconds : 0)
            .Then(() =>
            {
                SetRoomCount(_solicitingDisplay);
                _setBeContentBtn(true);
            });
    }

    /// <summary>
    /// Card 4 starts at 0.6 seconds, reaches 1.3 times its size at 0.75 and settles at 1 by 1.15.
    /// Starts are 0.15 apart, so neighbours overlap.
    /// </summary>
    private void PopUp(Sequence entrance, int index)
    {
        float start = index * Stagger;
        entrance
            .Call(start, () => AudioManager.PlayOnce("se_Solicit"))
            .Insert(start, 0.15f, share => Grow(index, share * Overshoot))
            .Insert(start + 0.15f, 0.4f, share => Grow(index, float.Lerp(Overshoot, 1, share)));
    }

    /// <summary>
    /// The scale is stored even if the card is out of view; ItemRender picks it up when the card
    /// scrolls in.
    /// </summary>
    private void Grow(int index, float scale)
    {
        _scales[index] = scale;
        if (_entering[index] is { } card && card.index == index)
            card.Scale = scale;
    }

    private void ItemRender(int index, Box row)
    {
        var card = (AssuresItem)row;
        card.Init(_info[index], Get<AssetsManager>(), index, PlayRoomCountAnima);
        card.Place += ToTheMiddle(index);
        card.Scale = index < MostEntering ? _scales[index] : 1;
        if (index < MostEntering)
            _entering[index] = card;
        // A card drawn after the entrance missed ShowMarks and gets its marks here.
        if (isShowMark)
            card.ShowMark();
    }

    /// <summary>
    /// A row that is not full stands in the middle of the screen, and so do rows that don't fill it. The captain, who speaks about the
    /// first guests, needs the room below them.
    /// </summary>
    private Vector2 ToTheMiddle(int index)
    {
        // With 3 across and 8 recruits, index 7 lies in the row starting at 7 / 3 * 3 = 6, which
        // holds 2, so it moves by half a cell. If the view is 900 high and the content 600, half
        // of the spare 300 is taken off the height. Content taller than the view gives no shift.
        int across = _scrollView.fixedCount;
        int inRow = Math.Min(across, _info.Count - index / across * across);
        float spare = MathF.Max(0, _scrollView.Height - _scrollView.content.Height);
        float above = Get<TutorialManager>().CurMode() == TutMode.Recruit ? 0 : spare / 2;
        return new Vector2((across - inRow) * _scrollView.GetCellSize(0) / 2, -above);
    }

    private void ShowMarks(bool withStars)
    {
        isShowMark = true;
        _starsFly = withStars;
        foreach (AssuresItem card in _scrollView.All<AssuresItem>().Where(card => card.Active))
            card.ShowMark();
        _starsFly = false;
    }

    /// <summary>
    /// Levels without a counter are passed over, and counters without a vacancy entry keep their
    /// state.
    /// </summary>
    private void SetRoomCount(SolicitingDisplay display)
    {
        foreach (VacantRoomInfo vacancy in display.VacantRoomInfos)
            if (Rooms.TryGetValue(vacancy.Level, out RoomCounter? room))
            {
                room.Active = true;
                room.Taken = vacancy.CurNum;
                room.MaxCount.Text = $"/{vacancy.Capacity}";
            }
    }

    private void PlayRoomCountAnima(GuestRoomLevel roomLevel, Box card, int index)
    {
        if (!_starsFly || !Rooms.TryGetValue(roomLevel, out RoomCounter? room))
            return;
        var star = new Icon
        {
            Name = $"star{index}",
            Shows = "star",
            Extent = new Vector2(64),
        };
        roomInfoAnimation.Add(star);
        star.WorldPlace = card.WorldPlace;
        // The count rises as the star arrives; then the star shrinks while the number swells to
        // 1.2 times its size and returns within 0.3 seconds.
        star.Animate()
            .Append(FlightSeconds, star.MovingInWorld(room.StarIcon.WorldPlace))
            .Call(() => room.Taken++)
            .Append(2 * PulseSeconds, star.Scaling(1, 0))
            .Join(2 * PulseSeconds, share => room.AtCount.Scale = 1 + 0.2f * float.SinPi(share), Ease.Linear)
            .Then(star.Destroy);
    }
}
