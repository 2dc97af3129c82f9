using Zenthal.Components;

namespace Marivos.Engine;

// The other ways onto the main thread, which no play takes.
public sealed partial class GameLoop
{
    private void ServeOtherWays()
    {
        var singletons = new SingletonHelper();
        var dispatch = new MainThreadDispatch();
        Register(new Vandrel.Schedulers(_stage, _mainThread));
        Serve(singletons);
        Register(dispatch);
        _mainThread.Post(_ => dispatch.Initialize(), null);
        Quitting += singletons.OnApplicationExit;
    }
}
