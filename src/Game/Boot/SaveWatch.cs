namespace Marivos;

/// <summary>While the game can't be saved, a strip in front of every screen says so. The pointer passes through it.</summary>
public sealed class SaveWatch : AbstractExecutor, IUpdate
{
    public const string Warning = "SaveWarning";

    private Box? _warning;

    private Store Store => field ??= Get<Store>();

    public void Update(float deltaTime)
    {
        if (Store.CannotSave && _warning == null)
        {
            _warning = Get<Catalogue>().Make<Box>(Warning);
            Get<Stage>().Canvas.Add(_warning);
        }
        _warning?.Active = Store.CannotSave;
    }
}
