using System.Diagnostics;
using System.Text.RegularExpressions;
using Brisvale;

namespace Marivos.Tests;

public enum Filling
{
    Folder,
    WebDav,
}

/// <summary>A place for backups: a folder, or a real WebDAV server on the loopback that serves it. Without rclone that fails.</summary>
public sealed class Shore : IDisposable
{
    public const string User = "ann";
    public const string Password = "sëven:seas & <b>";

    private readonly Process? _server;

    public Shore(Filling filling, params string[] serverOptions)
    {
        Filling = filling;
        Folder = Directory.CreateDirectory(Path.Combine(Scratch, "shore")).FullName;
        Address = Folder;
        if (filling == Filling.Folder)
            return;
        string[] serve = ["serve", "webdav", Folder, "--addr", "127.0.0.1:0", "--user", User, "--pass", Password];
        string[] arguments = [.. serve, "--config", "", "--dir-cache-time", "0s", .. serverOptions];
        _server = Process.Start(new ProcessStartInfo("rclone", arguments) { RedirectStandardError = true })!;
        Address = AddressFrom(_server.StandardError);
        _ = _server.StandardError.BaseStream.CopyToAsync(Stream.Null);
    }

    public Filling Filling { get; }

    /// <summary>For the test's own files.</summary>
    public string Scratch { get; } = Directory.CreateTempSubdirectory("marivos").FullName;

    /// <summary>Where the objects lie on the disk.</summary>
    public string Folder { get; }
    public string Address { get; }

    public string[] Files => [.. Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order()!];

    public Place Open() =>
        Filling == Filling.Folder ? new FolderPlace(Address, Path.Combine(Scratch, "data")) : new WebDavPlace(Address, User, Password);

    public string PathOf(string fileName) => Directory.GetFiles(Folder, fileName, SearchOption.AllDirectories).Single();

    /// <summary>As with a drive that is pulled out: its folder is still there, and empty.</summary>
    public void Unplug() => Directory.Move(Path.Combine(Folder, Place.Home), Path.Combine(Scratch, "unplugged"));

    public void StopServer()
    {
        _server?.Kill();
        _server?.WaitForExit();
    }

    public void Dispose()
    {
        StopServer();
        _server?.Dispose();
        Directory.Delete(Scratch, recursive: true);
    }

    private static string AddressFrom(StreamReader log)
    {
        while (log.ReadLine() is { } line)
            if (Regex.Match(line, @"https?://127\.0\.0\.1:\d+/") is { Success: true } address)
                return address.Value;
        throw new InvalidOperationException("rclone has ended without serving.");
    }
}
