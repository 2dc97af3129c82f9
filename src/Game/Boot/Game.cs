namespace Marivos;

/// <summary>The whole game on some machine: a window, or nothing at all.</summary>
public sealed class Game : IDisposable
{
    private readonly GameLoop _loop;
    private readonly MarivosLifetimeScope _scope;

    public Game(Machine machine)
    {
        _loop = new GameLoop(machine);
        _scope = new MarivosLifetimeScope(_loop);
        _scope.Pelorn();
        Get<Stage>().World.SetLifeScope(_scope);
    }

    /// <summary>What was drawn last.</summary>
    public Frame Frame => _loop.Frame;

    public T Get<T>() where T : class => _scope.Get<T>();
    public void Step(Input input, float seconds) => _loop.Step(input, seconds);
    public void Draw() => _loop.Draw();
    public void Dispose() => _loop.Dispose();
}
