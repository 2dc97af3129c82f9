using Utility;

namespace Marivos;

/// <summary>The first scope: it rates the machine and gives the window a few frames before the main scope is built.</summary>
public sealed class GamePrepareLifetimeScope(LifetimeScope engine, GameManager manager) : LifetimeScope(engine)
{
    public override string Name => "Prepare";

    protected override void Configure()
    {
        Register(manager);
        Serve(new Performance());
        RegisterBuildCallback(WaitLaunch);
    }

    private async void WaitLaunch()
    {
        Node driver = Get<LifetimeQuarnUtility>();
        await driver.NextFrame();
        await driver.NextFrame();
        Get<IGraphics>().WhenOpen(Get<Performance>().SetResolution);
        await driver.NextFrame();
        await driver.NextFrame();
        new GameLifetimeScope(this).Pelorn();
    }
}

/// <summary>The framework's systems, which outlive the game's own scope.</summary>
public sealed class GameLifetimeScope(LifetimeScope parent) : LifetimeScope(parent)
{
    public override string Name => "Main";

    protected override void Configure()
    {
        Serve(new PelornSettingModel());
        Serve(new ModuleSystem());
        Serve(new ResSystem());
        Serve(new UISystem());
        Serve(new MainDispatcher());
        Serve(new MarivosModule());
        if (Get<GameManager>().WithScene)
        {
            Serve(new LoadingExecutor());
            Serve(new SceneCurtain());
        }
        Serve(new StorageSystem());
        Serve(new GPAssetPackMgr());
        Serve(new SaveWatch());
        RegisterBuildCallback(() =>
        {
            ResSystem loader = Get<ResSystem>();
            Get<IGraphics>().WhenOpen(() => loader.LoadTaskCount = Get<Performance>().LoadTaskCount);
            loader.UsesWorkers = Get<GameManager>().WithScene && Get<ISystemServices>() is not NoSystem;
            Get<ModuleSystem>().AddModule(MarivosModule.Id, Get<MarivosModule>());
        });
    }
}

/// <summary>Enters the game as soon as the main scope stands.</summary>
public sealed class MainDispatcher : Scope, IInitialized
{
    public void Initialized()
    {
        LoadingExecutor? screen = Get<LoadingExecutor>(findInParent: false);
        if (screen == null)
            Get<ResSystem>().Process.Register(FinishUnseen);
        bool fetchesFirst = Get<GPAssetPackMgr>().IsOldUserNeedDownload();
        screen?.Show(fetchesFirst);
        if (!fetchesFirst)
            StartMarivos();
    }

    public void StartMarivos() => Get<ResSystem>().AddressableInit(new Queue<Action>([() => Get<ModuleSystem>().Enter(MarivosModule.Id)]));

    /// <summary>Without a loading screen there is no bar to wait for.</summary>
    private void FinishUnseen(float progress)
    {
        if (progress == ResSystem.Finished)
            Get<ResSystem>().UILoadFinish();
    }
}

/// <summary>The game as a module: entering it builds its scope.</summary>
public sealed class MarivosModule : AbstractExecutor, IModule
{
    public const int Id = 1;

    private MarivosLifetimeScope? _scope;

    public void Enter()
    {
        var manager = Get<GameManager>();
        manager.Attempt(() =>
        {
            if (_scope != null || !manager.ChooseSave())
                return;
            _scope = new MarivosLifetimeScope(ThisScope);
            HandStageTo(_scope);
            _scope.Pelorn();
        });
    }

    public void Exit()
    {
        _scope?.Dispose();
        _scope = null;
        HandStageTo(ThisScope);
    }

    public void Foreground() { }

    public void Background() { }

    /// <summary>Whatever stands on the stage finds the services of this scope.</summary>
    private void HandStageTo(LifetimeScope scope)
    {
        Get<Stage>().World.SetLifeScope(scope);
        Get<Stage>().Canvas.SetLifeScope(scope);
    }
}
