/*
 * Plays the scene for a new ship level: a bar grows from the last level's share of the current
 * stage to the new one. Show works out the stage and then picks one of two endings. Below the
 * stage's last level, LightStar lights one star; at the last level SendIcon, ChangeHull and
 * ShowNewHull follow one another, each started by the end of the one before. Both endings finish
 * with OfferToContinue, and OnHide then refreshes the ship's skin.
 */
namespace Marivos;

public sealed class ShipBodyLevelUpUIExecutor() : DialogExecutor(EUILayer.top, typeof(ShipBodyLevelUpPanel), late: true);

/// <summary>Each level lights a star on the way to the next hull; the last of them turns the old hull into the new one.</summary>
public sealed class ShipBodyLevelUpPanel : FeastPanel
{
    /// <summary>
    /// The least width of the bar at its start, so that it can be seen even when its share is 0.
    /// </summary>
    public const float ProgressBarMinW = 46;
    public const string BodyPreviewLv1Name = "pic_hull_1";
    public const string BodyPreviewLv2Name = "pic_hull_2";
    public const string BodyPreviewLv3Name = "pic_hull_3";

    private const float BarSeconds = 0.6f;
    private const float ShakeSeconds = 1.5f;

    /// <summary>
    /// The level reached, with the levels where the stage starts and ends. Show sets all three
    /// before Share or PutStar is used, and the end must lie above the start, as Share divides by
    /// the difference.
    /// </summary>
    private int _curLv;
    private int _oriLv;
    private int _evolveLv;

    public required Confetti Confetti { get; init; }
    public required Bar progressBar { get; init; }
    public required Box starCon { get; init; }
    public required Func<Box> blueStarObj { get; init; }
    public required Func<Drawn> yellowStarObj { get; init; }
    public required Box blueIcon { get; init; }
    public required Icon NextHull { get; init; }
    public required Box yellowIcon { get; init; }
    public required Box yellowCircle { get; init; }
    public required Sparks starSk { get; init; }
    public required Label lvText { get; init; }
    public required Box textEffectLight { get; init; }
    public required Box bottomCanvasGroup { get; init; }
    public required Icon bodyImg { get; init; }
    public required Icon bodyAfterImg { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _curLv = Get<MarivosSaveModel>().GetLv();
        // Level 1 has nothing before it and levels above ShipBodyLv3 have no further hull, so the
        // panel closes before it sets up a stage.
        if (_curLv is < 2 or > UICommon.ShipBodyLv3)
        {
            ClosePanel();
            return;
        }
        PauseScene();
        (_oriLv, _evolveLv, bodyImg.Shows, bodyAfterImg.Shows) =
            _curLv <= UICommon.ShipBodyLv2
                ? (1, UICommon.ShipBodyLv2, BodyPreviewLv1Name, BodyPreviewLv2Name)
                : (UICommon.ShipBodyLv2, UICommon.ShipBodyLv3, BodyPreviewLv2Name, BodyPreviewLv3Name);
        NextHull.Shows = bodyAfterImg.Shows;

        // The level has just had its feast. Only a new hull is worth another.
        Confetti.Active = titleCanvasGroup.Active = _curLv == _evolveLv;
        // Gives the levels left before this one was gained; LightStar counts it down. In a stage
        // from 1 to 10, level 4 shows 7 and then 6.
        lvText.Say(R.Strings.Upgrade_des_hull, _evolveLv - _curLv + 1);
        // Stars stand only for levels strictly between the two hulls. Those already passed get a
        // yellow star over the blue one; the level just reached waits for LightStar.
        for (int level = _oriLv + 1; level < _evolveLv; level++)
        {
            PutStar(blueStarObj(), level);
            if (level < _curLv)
                PutStar(yellowStarObj(), level);
        }
        // Starts at the previous level's share. In a stage from 1 to 10, reaching level 4 moves
        // the bar from 2/9 to 3/9.
        progressBar.Part = MathF.Max(ProgressBarMinW / starCon.Width, Share(_curLv - 1));
        Opening()
            .Append(BarSeconds, Movements.Counting(progressBar.Part, Share(_curLv), part => progressBar.Part = part))
            .Then(_curLv == _evolveLv ? SendIcon : LightStar);
    }

    protected override void Continue() => Leave(Animate(), ClosePanel);

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        // Done on closing, behind the null check, so a ship that isn't there is simply skipped.
        ShipAndWharfManager.I.ShipCtrl?.Skin.RefreshOriginalSkin();
        // The skin tutorial starts only as the panel closes, and only on the exact level that
        // brings it.
        if (_curLv == MarivosSkinManager.FromLevel)
            Get<TutorialManager>().SkinMergeShop();
    }

    private float Share(int level) => (float)(level - _oriLv) / (_evolveLv - _oriLv);

    private T PutStar<T>(T star, int level)
        where T : Box
    {
        starCon.Add(star);
        // Places count from the middle of the bar: a share of 0.5 gives 0, and a share of 1 gives
        // half the width to the right.
        star.Place = new Vector2((Share(level) - 0.5f) * starCon.Width, 0);
        return star;
    }

    private void LightStar()
    {
        Drawn star = PutStar(yellowStarObj(), _curLv);
        Ignite(star)
            .Then(() =>
            {
                // The shine waits until the star has finished popping up, and only then can the
                // player go on.
                star.Shines = true;
                OfferToContinue();
            });
        textEffectLight.Active = true;
        // Runs beside the star's own animation. A streak of light widens steadily to 7 while its
        // height rises and falls on a half sine wave, and the number changes under it at 0.13
        // seconds, while the label is still growing.
        Animate()
            .Append(
                0.48f,
                share =>
                {
                    textEffectLight.ScaleX = share * 7;
                    textEffectLight.ScaleY = MathF.Sin(share * MathF.PI);
                }
            )
            .Insert(0.08f, 0.15f, lvText.Scaling(1, 1.2f))
            .Call(0.13f, () => lvText.Say(R.Strings.Upgrade_des_hull, _evolveLv - _curLv))
            .Insert(0.23f, 0.15f, lvText.Scaling(1.2f, 1));
    }

    /// <summary>
    /// Hands back its sequence so that callers can add what comes next: LightStar ends there,
    /// SendIcon goes on with the flight.
    /// </summary>
    private Sequence Ignite(Box star)
    {
        UserManager.ShipLvUpStarVibration();
        AudioManager.PlayOnce("se_Progress");
        Flash(star, 1.4f, 1);
        star.Active = true;
        star.Scale = 0;
        return Animate().Append(0.3f, star.Scaling(0, 1.2f)).Append(0.1f, star.Scaling(1.2f, 1));
    }

    private void Flash(Node at, float size, float seconds)
    {
        // One set of sparks and one circle serve all flashes, so they are moved to the node first.
        // World places are used because the nodes may have different parents.
        starSk.WorldPlace = yellowCircle.WorldPlace = at.WorldPlace;
        // The sparks have their normal scale at size 1.4, so a flash of 5 makes them about 3.6
        // times as large.
        starSk.Scale = size / 1.4f;
        starSk.Burst();
        yellowCircle.Active = true;
        yellowCircle.Alpha = 1;
        yellowCircle.Scale = 0;
        // A flash still fading would otherwise go on changing the circle's size and alpha against
        // the new one.
        yellowCircle.StopAnimations();
        yellowCircle
            .Animate()
            .Append(seconds, yellowCircle.Scaling(0, size))
            .Insert(seconds * 0.6f, seconds * 0.4f, yellowCircle.Fading(1, 0));
    }

    private void SendIcon()
    {
        lvText.Animate().Append(0.15f, lvText.Fading(1, 0)); // none is left: here comes the finer hull
        Vector2 from = yellowIcon.Place;
        // The way from icon to hull is measured in the panel's space and added to the icon's own
        // place, which holds as long as the icon's parent is scaled like the panel.
        Vector2 to = from + ToLocal(bodyImg.WorldPlace) - ToLocal(yellowIcon.WorldPlace);
        Vector2[] path = TweenTools.BezierCurveWithThree(from, new Vector2(to.X, TweenTools.Point(from, to).Y - 30), to, 5);
        Ignite(yellowIcon)
            .Interval(0.6f)
            .Call(() => blueIcon.Active = false)
            .Append(1, yellowIcon.Curving(path[1..]), Ease.OutSine)
            .Call(UserManager.ShipLvUpArrowVibration)
            .Append(0.2f, yellowIcon.Scaling(1, 1.4f))
            .Append(0.25f, yellowIcon.Scaling(1.4f, 0.4f), Ease.InQuad)
            .Then(ChangeHull);
    }

    private void ChangeHull()
    {
        yellowIcon.Active = false;
        Flash(bodyImg, 3, 0.4f);
        // Kept because Sink works out each step from this starting place. Using the current place
        // would add up the offsets.
        Vector2 berth = bodyImg.Place;
        // The shake runs apart from this sequence, so an interval of the same length holds back
        // the new hull until the shaking is over.
        Animate()
            .Append(0.1f, bodyImg.Scaling(1, 1.1f), Ease.OutSine)
            .Append(0.2f, bodyImg.Scaling(1.1f, 1), Ease.InSine)
            .Insert(0, 0.3f, bottomCanvasGroup.Fading(1, 0))
            .Interval(0.5f)
            .Call(() => UserManager.TapVibration(10))
            .Append(0.8f, Sink)
            .Call(() => bodyImg.ShakePositionXY(13, 80, ShakeSeconds))
            .Interval(ShakeSeconds)
            .Then(ShowNewHull);

        // At a share of 1 the old hull lies 50 lower, at 0.7 of its size and with a wash of 0.45.
        void Sink(float share)
        {
            bodyImg.Place = berth - new Vector2(0, 50 * share);
            bodyImg.Scale = 1 - 0.3f * share;
            bodyImg.WashFactor = 0.45f * share;
        }
    }

    private void ShowNewHull()
    {
        // The new hull takes over at scale 0 and strongly washed, both set before the animation so
        // that it never appears full-sized first.
        bodyImg.Active = false;
        bodyAfterImg.Active = true;
        bodyAfterImg.Scale = 0;
        bodyAfterImg.WashFactor = 0.7f;
        UserManager.ShipLvUpZoomInVibration();
        AudioManager.PlayOnce("se_Reward");
        Flash(bodyAfterImg, 5, 0.6f);
        titleCanvasGroup.Label.Key = R.Strings.Upgrade_title_hull;
        titleCanvasGroup.Unroll();
        // The hull pops up within 0.3 seconds, while the wash takes 0.6 to clear, so its colours
        // settle after its size.
        Animate()
            .Append(0.2f, bodyAfterImg.Scaling(0, 1.1f))
            .Append(0.1f, bodyAfterImg.Scaling(1.1f, 1))
            .Join(0.6f, Movements.Counting(0.7f, 0, wash => bodyAfterImg.WashFactor = wash))
            .Call(() => bodyAfterImg.Shines = true)
            .Then(OfferToContinue);
    }
}
