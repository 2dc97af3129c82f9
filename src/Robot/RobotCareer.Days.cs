namespace Marivos;

// A whole career, day by day.
public sealed partial class RobotCareer
{
    /// <summary>So long without a mission done, and it will not go on by itself.</summary>
    private const int MostIdleDays = 8;

    /// <summary>Until the last of these days, or until all is done. A saved game goes on from the day on which it was left.</summary>
    public void Live(int days, CareerLog log)
    {
        TakeUpTheClock();
        Sitting[] sittings = [.. Routine.Sittings(days)];
        _sittings = sittings.Count(sitting => sitting.Begins < Clock.Now);
        int lastMissionDay = 0;
        foreach (Sitting sitting in sittings[_sittings..])
        {
            GameStatus? before = GameStatus;
            int errorsBefore = Errors.Count;
            Attend(sitting);
            if (GameStatus == null)
                return;
            if (GameStatus.Missions != before?.Missions || GameStatus.Missions.IsFull)
                lastMissionDay = sitting.Day;
            bool stalls = sitting.Day - lastMissionDay > MostIdleDays;
            if (stalls)
                Errors.Add(new LogLine(Severity.Error, $"No mission was done in {MostIdleDays} days"));
            log.Enter(sitting, GameStatus, Errors[errorsBefore..]);
            KeepCopies(before?.Level ?? GameStatus.Level, GameStatus.Level);
            if (stalls || GameStatus.IsComplete)
                return;
        }
    }

    /// <summary>The first sitting is timed to the second. All others make do with the longest frames, a third as many.</summary>
    private void Attend(Sitting sitting)
    {
        bool isFirst = sitting.Begins == Routine.Beginning;
        if (!isFirst)
            StayAway(sitting.Begins - Clock.Now);
        double end = Diary.Seconds + sitting.Minutes * 60;
        PlayOn();
        while (Whims != null && !IsStuck && Diary.Seconds < end)
        {
            StayAway(TimeSpan.FromMinutes(Whims.Pick([0, 1, 12]))); // it has left on a whim
            PlayOn();
        }

        void PlayOn() =>
            Sit(
                (_, player) =>
                {
                    player.SailsOnceADay = Routine.IsQuiet(sitting.Day);
                    player.Play((float)(end - Diary.Seconds));
                },
                isFirst ? Robot.FrameTime : Engine.Clock.LongestFrame
            );
    }

    /// <summary>A saved game knows what both clocks showed when it was left.</summary>
    public void TakeUpTheClock()
    {
        if (
            !long.TryParse(machine.Store[TimeSystem.LastLocalTime_SaveKey], out long time)
            || !long.TryParse(machine.Store[TimeSystem.LastTickTime_SaveKey], out long sinceBoot)
        )
            return;
        Clock.Now = TimeSystem.MinTime.AddSeconds(time).ToLocalTime();
        Clock.SinceBoot = TimeSpan.FromSeconds(sinceBoot);
    }

    /// <summary>Each is a folder that the game can be started with, beside the saved game itself.</summary>
    private void KeepCopies(int levelBefore, int level)
    {
        if (machine.Store.Folder is not { } folder)
            return;
        for (int reached = levelBefore + 1; reached <= level; reached++)
        {
            DirectoryInfo copy = Directory.CreateDirectory(Path.Combine(folder, $"level{reached:00}"));
            foreach (string file in Directory.GetFiles(folder, "*.json"))
                File.Copy(file, Path.Combine(copy.FullName, Path.GetFileName(file)), overwrite: true);
        }
    }
}
