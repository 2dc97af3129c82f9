using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>A signal closes the window as its own button does, so the game is saved. One that hangs ends anyway.</summary>
internal sealed class CloseSignals : IDisposable
{
    /// <summary>A machine that shuts down is busy, and the last frame and the save may take their time.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(10);

    private static readonly PosixSignal[] All = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP, PosixSignal.SIGQUIT];

    private readonly PosixSignalRegistration[] _registrations;
    private volatile bool _hasCome;

    public CloseSignals() => _registrations = Array.ConvertAll(All, signal => PosixSignalRegistration.Create(signal, Note));

    public bool HasCome => _hasCome;

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());

    private void Note(PosixSignalContext signal)
    {
        _hasCome = true;
        Thread.Sleep(LongestFarewell);
    }
}
