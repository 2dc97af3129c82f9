/*
 * Proves that a Store killed in the middle of writing leaves a file that is complete and no older
 * than the last finished flush. The test starts its own assembly as a second process, where
 * WriteIfAsked sees the environment variable and saves one numbered round after another, printing
 * each number once it is flushed. KillOne reads these numbers, inspects copies of the file, kills
 * the writer and returns the round found, which the next writer on the same file must exceed.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Marivos.Tests;

/// <summary>
/// A second process saves as fast as it can and is killed at random. Starting one takes longer than everything else, so before
/// each kill its file is also looked at many times: that is what a kill in that moment would leave. MARIVOS_KILLS asks for more.
/// </summary>
public sealed class KilledStoreTests
{
    private const string WriteTo = "MARIVOS_WRITE_UNTIL_KILLED";
    private const int Writers = 4;
    private const int LooksBeforeAKill = 30;

    [Fact]
    public void A_killed_process_leaves_a_whole_and_recent_state()
    {
        int kills = int.Parse(Environment.GetEnvironmentVariable("MARIVOS_KILLS") ?? "8");
        Parallel.For(
            0,
            Writers,
            seed =>
            {
                string folder = Directory.CreateTempSubdirectory().FullName;
                var random = new Random(seed);
                // The kills are shared out by whole division: 8 make two for each of the four
                // writers, and so do 10. Fewer than 4 make none.
                for (int kill = 0, reached = 0; kill < kills / Writers; kill++)
                    reached = KillOne(Path.Combine(folder, "game.json"), random, reached);
                // A damaged file would be set aside under such a name, also one of the ".look"
                // copies, so none may exist.
                Assert.Empty(Directory.GetFiles(folder, "*.bad*"));
                Directory.Delete(folder, recursive: true);
            }
        );
    }

    /// <summary>The test program itself is the writer: this runs before anything else in it.</summary>
    [ModuleInitializer]
    internal static void WriteIfAsked()
    {
        // Every ordinary start of the tests passes here too and must go on untouched.
        if (Environment.GetEnvironmentVariable(WriteTo) is not { } file)
            return;
        var store = new Store(file);
        // Carries on from the saved round. The upper limit ends a writer that nobody kills.
        for (int round = store.GetInt("round") + 1, last = round + 100_000; round < last; round++)
        {
            store.SetInt("round", round);
            store.SetString("record", Record(round));
            store.FlushAndWait();
            // Printed only after the flush has returned, so a printed number is a promise that
            // this round is on the disk.
            Console.WriteLine(round);
        }
        // Leaves before the test program proper can start in the writer.
        Environment.Exit(0);
    }

    /// <summary>
    /// Letter and length both follow from the round, so a mixture of two saves shows. Round 30
    /// gives the letter e (30 % 26 = 4) 78,000 times (60,000 + 2 * 9000).
    /// </summary>
    private static string Record(int round) => new((char)('a' + round % 26), 60_000 + round % 7 * 9000);

    private static int KillOne(string file, Random random, int reachedBefore)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(KilledStoreTests).Assembly.Location]) { RedirectStandardOutput = true };
        start.Environment[WriteTo] = file;
        using Process writer = Process.Start(start)!;
        int saved;
        try
        {
            saved = int.Parse(Patience.For(writer.StandardOutput.ReadLineAsync())!);
            Assert.True(saved > reachedBefore);
            for (int look = 0; look < LooksBeforeAKill; look++)
            {
                // A copy is examined, so that opening a Store on it can't touch the file the
                // writer is working on.
                File.WriteAllBytes(file + ".look", ReadUnlocked(file));
                ReadWhole(file + ".look", saved);
                Thread.SpinWait(random.Next(20_000));
            }
        }
        finally
        {
            // In a finally block, so that a failed check doesn't leave the writer running.
            writer.Kill();
        }
        foreach (string line in writer.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries))
            saved = Math.Max(saved, int.Parse(line));
        writer.WaitForExit();
        return ReadWhole(file, saved);
    }

    private static byte[] ReadUnlocked(string file)
    {
        // Sharing write and delete lets the writer write to, replace or delete the file while it
        // is being read here.
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        using var bytes = new MemoryStream();
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }

    private static int ReadWhole(string file, int atLeast)
    {
        var store = new Store(file);
        int round = store.GetInt("round");
        Assert.InRange(round, atLeast, int.MaxValue);
        // Compared with == so that a failure shows this sentence and not two texts of 60,000
        // characters or more.
        Assert.True(Record(round) == store.GetString("record"), "The file shows two different moments");
        return round;
    }
}
