using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Brisvale;

namespace Marivos.Tests;

public enum Filling
{
    Folder,

    /// <summary>rclone, which takes the password as it is.</summary>
    WebDav,

    /// <summary>Apache, which wants a digest of the password. Like the large clouds, it refuses cookies and names that end in ".part".</summary>
    Digest,
}

/// <summary>A place for backups: a folder, or a real WebDAV server on the loopback that serves it. Without that server it fails.</summary>
public sealed class Shore : IDisposable
{
    public const string User = "ann";
    public const string Password = "sëven:seas & <b>";

    private const string Realm = "shore";

    private readonly Process? _server;

    public Shore(Filling filling, params string[] serverOptions)
    {
        Filling = filling;
        Folder = Directory.CreateDirectory(Path.Combine(Scratch, "shore")).FullName;
        Address = Folder;
        if (filling == Filling.Folder)
            return;
        if (filling == Filling.Digest)
        {
            (_server, Address) = StartApache();
            return;
        }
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

    private string PasswordFile => Path.Combine(Scratch, "passwords");

    public string[] Files => [.. Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order()!];

    public Place Open() =>
        Filling == Filling.Folder ? new FolderPlace(Address, Path.Combine(Scratch, "data")) : new WebDavPlace(Address, User, Password);

    /// <summary>Only for <see cref="Filling.Digest"/>.</summary>
    public void ChangePassword(string password)
    {
        byte[] digest = MD5.HashData(Encoding.UTF8.GetBytes($"{User}:{Realm}:{password}"));
        File.WriteAllText(PasswordFile, $"{User}:{Realm}:{Convert.ToHexStringLower(digest)}\n");
    }

    public string PathOf(string fileName) => Directory.GetFiles(Folder, fileName, SearchOption.AllDirectories).Single();

    /// <summary>As if the file had lain there like this for long.</summary>
    public void Leave(string fileName, byte[] bytes)
    {
        DateTime longAgo = DateTime.Now.AddDays(-1);
        string file = PathOf(fileName);
        File.WriteAllBytes(file, bytes);
        File.SetLastWriteTime(file, longAgo);
        Directory.SetLastWriteTime(Path.GetDirectoryName(file)!, longAgo);
    }

    /// <summary>As with a drive that is pulled out: its folder is still there, and empty.</summary>
    public void Unplug() => Directory.Move(Path.Combine(Folder, Place.Home), Path.Combine(Scratch, "unplugged"));

    /// <summary>The server still takes calls, and answers none until it thaws.</summary>
    public void Freeze() => Signal("-STOP");

    public void Thaw() => Signal("-CONT");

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

    // A small system has no program of that name, but every shell knows the command.
    private void Signal(string name) => Process.Start("sh", ["-c", $"kill {name} {_server!.Id}"]).WaitForExit();

    private (Process Server, string Address) StartApache()
    {
        ChangePassword(Password);
        string settings = Path.Combine(Scratch, "apache.conf");
        string started = Path.Combine(Scratch, "apache.pid");
        LetApacheIn();
        for (int attempt = 0; attempt < 9; attempt++) // somebody else may take the port before it does
        {
            int port = FreePort();
            File.WriteAllText(settings, ApacheSettings(port, started));
            var apache = Process.Start(new ProcessStartInfo("/usr/sbin/apache2", ["-X", "-f", settings]) { RedirectStandardError = true })!;
            Patience.Until(() => File.Exists(started) || apache.HasExited);
            if (File.Exists(started))
                return (apache, $"http://127.0.0.1:{port}/");
        }
        throw new InvalidOperationException("apache2 has ended without serving.");
    }

    // Started by root, it serves as somebody who may do nothing.
    private void LetApacheIn()
    {
        const UnixFileMode All = (UnixFileMode)0b111_111_111;
        if (!OperatingSystem.IsWindows() && Environment.IsPrivilegedProcess)
            foreach (string folder in new[] { Scratch, Folder })
                File.SetUnixFileMode(folder, All);
    }

    private string ApacheSettings(int port, string pidFile) =>
        $"""
            ServerRoot /usr/lib/apache2
            {Modules(
                "mpm_event",
                "authn_core",
                "authn_file",
                "authz_core",
                "authz_user",
                "auth_digest",
                "dav",
                "dav_fs",
                "headers",
                "setenvif"
            )}
            {(Environment.IsPrivilegedProcess ? "User www-data\nGroup www-data" : "")}
            DefaultRuntimeDir {Scratch}
            Mutex file:{Scratch}
            PidFile {pidFile}
            ErrorLog {Scratch}/apache.log
            DavLockDB {Scratch}/locks
            ServerName 127.0.0.1
            Listen 127.0.0.1:{port}
            DocumentRoot {Folder}
            <Directory {Folder}>
              Dav On
              AuthType Digest
              AuthName {Realm}
              AuthUserFile {PasswordFile}
              Header always set Set-Cookie "session=1; path=/"
              SetEnvIf Cookie . browser
              <RequireAll>
                Require valid-user
                Require not env browser
              </RequireAll>
            </Directory>
            <FilesMatch "\.(part|filepart)$">
              Require all denied
            </FilesMatch>
            """;

    private static string Modules(params string[] names) =>
        string.Join('\n', names.Select(name => $"LoadModule {name}_module modules/mod_{name}.so"));

    private static int FreePort()
    {
        using var trial = new TcpListener(IPAddress.Loopback, 0);
        trial.Start();
        return ((IPEndPoint)trial.LocalEndpoint).Port;
    }

    private static string AddressFrom(StreamReader log)
    {
        while (Patience.For(log.ReadLineAsync()) is { } line)
            if (Regex.Match(line, @"https?://127\.0\.0\.1:\d+/") is { Success: true } address)
                return address.Value;
        throw new InvalidOperationException("rclone has ended without serving.");
    }
}
