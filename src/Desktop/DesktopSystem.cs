using System.ComponentModel;
using System.Diagnostics;
using Raylib_cs;
using Vandrel;
using Vandrel.Identifier;

namespace Marivos.Desktop;

/// <summary>A desktop needs no account and no network: what a service would know lies in files beside the saved game.</summary>
/// <param name="folder">None for a run that must leave no trace.</param>
public sealed class DesktopSystem(string? folder) : ISystemServices
{
    private readonly LocalFiles? _files = folder == null ? null : new LocalFiles(folder);
    private readonly NoSystem _traceless = new();

    public string Channel => "desktop";
    public string? DataFolder => folder;
    public string TransferFolder => folder ?? _traceless.TransferFolder;
    public string BackupFolder => folder == null ? _traceless.BackupFolder : Path.Combine(Documents, "Marivos");
    public int Processors => Environment.ProcessorCount;
    public int? ProcessorMegahertz { get; } = ProcessorFrequency.HighestMegahertz();
    public bool NetworkAvailable => true;
    public bool HasVibrator => false;
    public ShareRectI CutOuts => default;
    public INotifications Notifications { get; } = new DummyNotifications();
    public bool QuitAsked { get; set; }

    public IReadOnlyList<Locale> Locales { get; } = Locale.SystemLocales();

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    /// <summary>Not every system has such a folder.</summary>
    private static string Documents =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments) is [_, ..] documents
            ? documents
            : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    public void Launch(Action complete) => complete();

    public void Vibrate(params ReadOnlySpan<int> pattern) { }

    /// <summary>Addresses come from tables, and the shell would start a program as readily as a browser.</summary>
    public void OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || page.Scheme is not ("https" or "http"))
        {
            Log.Warning($"\"{address}\" is no page of the web");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            Log.Warning($"There is no browser for {page}: {fault.Message}");
        }
    }

    public Identifier RequestIdentifier() => _files?.RequestIdentifier() ?? _traceless.RequestIdentifier();

    public string GetOnlineParam(string key) => _files?.GetOnlineParam(key) ?? "";

    public void RecordEvent(string line) => _files?.RecordEvent(line);

    public void ReportException(string message) => _files?.ReportException(message);
}
