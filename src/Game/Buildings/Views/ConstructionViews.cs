namespace Marivos;

/// <summary>The builder at work on a room, with the time that is left. A tap offers to hurry.</summary>
public sealed class BuildingEngineer : Node
{
    public required WideMarker progressBtn { get; init; }
    public required Node animCon { get; init; }

    public Building? Building { get; private set; }
    public BuildingState State { get; private set; }

    public void Init(Building building, BuildingState buildingState, bool flipX)
    {
        Building = building;
        State = buildingState;
        animCon.ScaleX = flipX ? -1 : 1;
        progressBtn.Init(OnProgressBtnClick);
        this.PopIn();
    }

    public void RefreshProgress(float progress, string? text)
    {
        progressBtn.Bar.Part = progress;
        progressBtn.Amount.Text = text ?? "";
    }

    public void OnProgressBtnClick()
    {
        Get<BuildSpeedUpUIExecutor>().Show(Building);
    }
}

/// <summary>Smoke and a spanner over a room that has broken down.</summary>
public sealed class SmokingItem : Node
{
    public required Node smokingAnimObj { get; init; }
    public required Marker smokingBtn { get; init; }

    public Building? Building { get; private set; }

    public void Init(Building building)
    {
        Building = building;
        Active = true;
        smokingBtn.PopIn();
    }

    public void Reset()
    {
        Building = null;
        Active = false;
    }
}

/// <summary>The ribbon over a room that has just been finished. A pause does not hold it.</summary>
public abstract class BuildCompleteView : Node
{
    private const float PopSeconds = 0.4f;
    private const float GoesOnAt = 0.6f;
    private const float StaySeconds = 2;

    public required Ribbon Ribbon { get; init; }
    public Sequence? Seq { get; private set; }

    /// <param name="cb">Goes on with the completion while the ribbon is still up.</param>
    public abstract void Play(Building building, int capacity, Action? cb);

    protected void Pop(string text, Action? cb, Action? leaving = null)
    {
        Ribbon.Text = text;
        Scale = 0;
        Active = true;
        Seq = Animate()
            .Append(PopSeconds, this.Scaling(0, 1), Ease.OutBack)
            .Call(GoesOnAt, () => cb?.Invoke())
            .Interval(StaySeconds)
            .Call(() => leaving?.Invoke())
            .Append(PopSeconds, this.Scaling(1, 0), Ease.InBack)
            .Then(() => Active = false);
    }
}

public sealed class NormalCompleteView : BuildCompleteView
{
    public override void Play(Building building, int capacity, Action? cb) =>
        Pop(I18n.GetTextOrNull(building.Config.BName) + I18n.GetText(R.Strings.Main_des_up), cb);
}

/// <summary>Tells the cabin and how many beds were gained, and sends them to the counter.</summary>
public sealed class GuestRoomCompleteView : BuildCompleteView
{
    public override void Play(Building building, int capacity, Action? cb) => Announce(building.Config, capacity, cb);

    public void Announce(BuildingConfig cabin, int capacity, Action? cb)
    {
        var hud = Get<MainUIExecutor>();
        hud.ShowCapacityConUI(true);
        Pop($"{cabin.DisplayName} <sprite name=icon/bed> +{capacity}", cb, () => hud.AddCapacity(Ribbon.Pixel(), capacity));
    }
}
