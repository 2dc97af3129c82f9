/*
 * Binds a small saved model to a panel through bindable properties. The model reads its record
 * when it is initialised, then writes it back at each change of the score, while the ticking time
 * stays in memory. The panel subscribes to both properties in UpdatePanel and drops the
 * subscriptions in OnHide, so its labels follow the model only between those two calls.
 */
namespace Marivos;

public sealed class TestSaveData
{
    public int ValueCache;
}

/// <summary>A score that is saved and a clock that is not: the smallest model that a screen can be bound to.</summary>
public sealed class TestModel : AbstractModel, ITick
{
    public const string TestSavePath = "TestSaveDataPath";

    private TestSaveData _record = new();

    public BindableProperty<int> Score { get; } = new(0);
    public BindableProperty<float> TickTimmer { get; } = new(0);

    public void SaveData() => Get<StorageSystem>().CommitData(TestSavePath, _record);

    public void ScoreAdd() => Score.Value++;

    public void Tick(float deltaTime) => TickTimmer.Value += deltaTime;

    protected override void OnInit()
    {
        // Where nothing is stored, ReadData gives null and the fresh record stays, so the score
        // starts at 0.
        _record = Get<StorageSystem>().ReadData<TestSaveData>(TestSavePath) ?? _record;
        Score.Value = _record.ValueCache;
        // Registered only after the loaded score is set, so that assignment does not write the
        // record straight back.
        Score.Register(score =>
        {
            _record.ValueCache = score;
            SaveData();
        });
    }
}

/// <summary>Tries the framework from the store to the back key. Shown with its title; nothing in the game opens it.</summary>
public sealed class TestUIExecutor : UIExecutor
{
    public override EUILayer UILayer => EUILayer.top;
    public override Type PanelType => typeof(TestPanel);

    public override bool Escape()
    {
        // During a tutorial the panel stays open, and the result is true all the same.
        if (Get<TutorialManager>().CurMode() == TutMode.None)
            Hide(destroy: true, hard: true);
        return true;
    }
}

public sealed class TestPanel : UIPanel
{
    private readonly List<IUnRegister> _bindings = [];

    public required Label titleText { get; init; }
    public required Label btnText { get; init; }
    public required Label tickText { get; init; }

    /// <summary>They mark the edges of the safe area.</summary>
    public required Box topImg { get; init; }
    public required Box botImg { get; init; }
    public required Button addBtn { get; init; }
    public required Button pauseBtn { get; init; }

    private TestModel Model => field ??= Get<TestModel>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        topImg.Place = new Vector2(0, -uiSystem.GetSafeAreaTop());
        botImg.Place = new Vector2(0, uiSystem.GetSafeAreaBottom());
    }

    public override void Show(object?[] args)
    {
        // The first argument must be a string or null. An empty array throws here.
        titleText.Text = (string?)args[0];
        base.Show(args);
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        // UpdatePanel can run again before a hide. Dropping the old handlers first keeps one for
        // each property.
        Unbind();
        _bindings.Add(Model.Score.RegisterWithInitValue(score => btnText.Text = $"{score}"));
        _bindings.Add(Model.TickTimmer.RegisterWithInitValue(time => tickText.Text = $"{time}"));
    }

    protected override void OnStart()
    {
        base.OnStart();
        addBtn.OnClick(Model.ScoreAdd);
        pauseBtn.OnClick(() => ThisScope.Helper.Pause ^= true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unbind();
    }

    private void Unbind()
    {
        _bindings.ForEach(binding => binding.UnRegister());
        _bindings.Clear();
    }
}
