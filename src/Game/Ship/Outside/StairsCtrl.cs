namespace Marivos;

/// <summary>The parts of one gangway. Its pieces run from the ship down.</summary>
public sealed record Gangway(Node DoorLeft, Node DoorRight, Node Terrace, IReadOnlyList<Node> Stairs, Node LastStairs);

/// <summary>Runs both gangways out and in, with their gates.</summary>
public sealed class StairsCtrl : Node
{
    /// <summary>A departure's two halves: the gangways come in, then their ends fade and the gates close.</summary>
    public const float FoldSeconds = Breath + LastStairsMoveDua;
    public const float CloseSeconds = 3 * Breath + 2 * FadeSeconds + doorMoveDua;

    private const float doorOffsetX = 0.4f;
    private const float doorMoveDua = 0.3f;
    private const float LastStairsMoveDua = 1;
    private const float FadeSeconds = 0.3f;
    private const float Breath = 0.5f;

    private readonly Dictionary<Node, float> _doorOriXDic = [];
    private Sequence? _doorSeq;

    public required Gangway Enter { get; init; }
    public required Gangway Exit { get; init; }

    private Gangway[] Both => field ??= [Enter, Exit];

    public void Init()
    {
        foreach (Gangway gangway in Both)
        {
            _doorOriXDic[gangway.DoorLeft] = gangway.DoorLeft.X;
            _doorOriXDic[gangway.DoorRight] = gangway.DoorRight.X;
        }
        HidetairsUnfold();
        LastStairPrepareToExit();
    }

    public void SetStairsUnfold()
    {
        ShowAll(true);
        foreach (Gangway gangway in Both)
            gangway.LastStairs.Place = gangway.Stairs[^1].Place;
    }

    public void SetDoorOpen()
    {
        foreach (Gangway gangway in Both)
        {
            gangway.DoorLeft.Place = CaluDoorPos(gangway.DoorLeft, true, true);
            gangway.DoorRight.Place = CaluDoorPos(gangway.DoorRight, true, false);
        }
    }

    public void HidetairsUnfold() => ShowAll(false);

    public void LastStairPrepareToExit()
    {
        foreach (Gangway gangway in Both)
            gangway.LastStairs.Place = gangway.Stairs[0].Place;
    }

    public void EntranceAnim(Action? completeCb)
    {
        ShowEnds(true);
        FadeTerraces(0);
        FadeLastStairs(0);
        SlideDoors(NewDoorSequence(), open: true)
            .Interval(Breath)
            .Append(FadeSeconds, FadeTerraces)
            .Interval(Breath)
            .Append(FadeSeconds, FadeLastStairs)
            .Then(() => Travel(unfold: true, completeCb));
    }

    public void ExitAnim(Action? completeCb) =>
        Travel(
            unfold: false,
            () =>
            {
                Sequence sequence = NewDoorSequence()
                    .Interval(Breath)
                    .Append(FadeSeconds, share => FadeLastStairs(1 - share))
                    .Interval(Breath)
                    .Append(FadeSeconds, share => FadeTerraces(1 - share))
                    .Call(() => ShowEnds(false))
                    .Interval(Breath);
                SlideDoors(sequence, open: false).Then(() => completeCb?.Invoke());
            }
        );

    private Vector2 CaluDoorPos(Node door, bool isOpen, bool isLeft)
    {
        float x =
            _doorOriXDic[door]
            + (
                !isOpen ? 0
                : isLeft ? -doorOffsetX
                : doorOffsetX
            );
        return new Vector2(x, x * OutsideDepth.Slope + OutsideDepth.Sill);
    }

    private Sequence NewDoorSequence()
    {
        _doorSeq?.Kill();
        return _doorSeq = Animate(MarivosManager.ANIMKEY);
    }

    private Sequence SlideDoors(Sequence sequence, bool open)
    {
        float at = sequence.Seconds;
        foreach (Gangway gangway in Both)
            sequence
                .Insert(at, doorMoveDua, gangway.DoorLeft.Moving(CaluDoorPos(gangway.DoorLeft, open, true)), Ease.OutSine)
                .Insert(at, doorMoveDua, gangway.DoorRight.Moving(CaluDoorPos(gangway.DoorRight, open, false)), Ease.OutSine);
        return sequence;
    }

    private void Travel(bool unfold, Action? complete)
    {
        AudioManager.PlayOnce("se_Ladder");
        ShowStairsAnim(Enter, unfold);
        ShowStairsAnim(Exit, unfold).Then(() => complete?.Invoke());
    }

    private Sequence ShowStairsAnim(Gangway gangway, bool unfold)
    {
        Node[] pieces = unfold ? [.. gangway.Stairs] : [.. gangway.Stairs.Reverse()];
        gangway.LastStairs.Place = pieces[0].Place;
        Action<float> travel = gangway.LastStairs.Following([.. pieces[1..].Select(piece => piece.Place)], k => pieces[k].Active = unfold);
        return Animate(MarivosManager.ANIMKEY).Interval(Breath).Append(LastStairsMoveDua, travel, Ease.Linear);
    }

    private void FadeTerraces(float alpha) => Enter.Terrace.Alpha = Exit.Terrace.Alpha = alpha;

    private void FadeLastStairs(float alpha) => Enter.LastStairs.Alpha = Exit.LastStairs.Alpha = alpha;

    private void ShowEnds(bool shown) =>
        Enter.Terrace.Active = Exit.Terrace.Active = Enter.LastStairs.Active = Exit.LastStairs.Active = shown;

    private void ShowAll(bool shown)
    {
        ShowEnds(shown);
        foreach (Node piece in Enter.Stairs.Concat(Exit.Stairs))
            piece.Active = shown;
    }
}
