/*
 * Rates the machine and sets frame rate, quality and load count to match. Once the graphics are
 * open, SetQuality warms up the shaders, times a copy into _timmer and then has
 * SetQualityForAndroid turn the rating into a Tier. That order matters, because Rate reads
 * _timmer. SetResolution uses the size worked out there, so it must come after the rating.
 */
namespace Utility;

/// <summary>Rates the machine once, by its display, its processor and a short test, and says how much it is trusted with.</summary>
public sealed class Performance : AbstractUtility
{
    public const int WeakestQuality = 4;

    private const int TestPictureSide = 512;
    private const float SlowTestSeconds = 0.001f;
    private const int TinyDisplayHeight = 640;
    private const int FewCores = 3;
    private const int SomeCores = 5;
    private const int SlowMegahertz = 1750;
    private const int MiddlingMegahertz = 2399;
    private const int UsualFrameRate = 60;

    private Resolution _resolution;
    private bool _changedResolution;
    private float _timmer;
    private int _sTargetFrameRate = -1;

    /// <summary>
    /// Runs from weakest to strongest; the log shows the number, from 0 to 4.
    /// </summary>
    private enum Rating
    {
        Tiny,
        Slow,
        Middling,
        Good,
        Fast,
    }

    /// <param name="Plain">The engine draws in its plain quality.</param>
    private readonly record struct Tier(int Quality, int LoadTasks, int LeastFrames, int MostFrames, int MostHeight, bool Plain);

    /// <summary>From 1, the best, to 4; 0 until the machine is rated.</summary>
    public int QualityLevel { get; set; }

    /// <summary>How many loads may run at once.</summary>
    public int LoadTaskCount { get; set; }

    public bool SupportHighFrameRateMode => _sTargetFrameRate > UsualFrameRate;

    private IGraphics Graphics => field ??= Get<IGraphics>();
    private ISystemServices System => field ??= Get<ISystemServices>();

    public void SetQuality()
    {
        Graphics.WarmUpShaders();
        GraphicsPerformance();
        SetQualityForAndroid();
    }

    public void GraphicsPerformance()
    {
        _timmer = Graphics.TimeCopy(TestPictureSide);
        Log.Info($"GPU性能跑分 >> {_timmer} (the graphics test, in seconds)");
    }

    public void SetQualityForAndroid()
    {
        Resolution display = Graphics.Display;
        Rating rating = Rate(display);
        Log.Info($"CPULevel>> {(int)rating}");
        Tier tier = TierOf(rating);
        // The other tiers leave the engine's quality as it is.
        if (tier.Plain)
            Graphics.QualityLevel = IGraphics.PlainQuality;
        QualityLevel = tier.Quality;
        LoadTaskCount = tier.LoadTasks;
        // The display's own rate counts only within the tier's limits: for 40 to 60, a 144 Hz
        // display gives 60, a 50 Hz one 50 and a 30 Hz one 40.
        _sTargetFrameRate = Math.Clamp(display.RefreshRate, tier.LeastFrames, tier.MostFrames);
        Graphics.TargetFrameRate = _sTargetFrameRate;
        int height = Math.Min(display.Height, tier.MostHeight);
        // Width shrinks by the same factor as height, which keeps the proportions: 3840 x 2160
        // with a limit of 1080 is halved to 1920 x 1080. A display below the limit has the factor
        // 1 and stays as it is.
        int width = (int)(display.Width / ((float)display.Height / height));
        _resolution = display with { Width = width, Height = height };
    }

    /// <summary>Once: asks for a display that is no finer than the machine can fill.</summary>
    public void SetResolution()
    {
        if (_changedResolution)
            return;
        // Set before the comparison, so a call that finds nothing to reduce also uses up the one
        // chance.
        _changedResolution = true;
        Resolution display = Graphics.Display;
        if (_resolution.Width < display.Width || _resolution.Height < display.Height)
            Graphics.AskForResolution(_resolution.Width, _resolution.Height);
    }

    protected override void OnInit() => Graphics.WhenOpen(SetQuality);

    /// <summary>
    /// The graphics test decides only in the middle band of frequencies: 2,100 MHz with 8
    /// processors is Middling if the copy took 0.001 s or longer, otherwise Good. Above that band
    /// the number of processors decides, so 2,800 MHz with 4 of them is Good.
    /// </summary>
    private Rating Rate(Resolution display)
    {
        // Either condition is enough, whatever the frequency or the test says.
        if (display.Height <= TinyDisplayHeight || System.Processors <= FewCores)
            return Rating.Tiny;

        // A processor that does not tell its frequency counts as fast.
        return System.ProcessorMegahertz switch
        {
            <= SlowMegahertz => Rating.Slow,
            <= MiddlingMegahertz => _timmer >= SlowTestSeconds ? Rating.Middling : Rating.Good,
            _ => System.Processors <= SomeCores ? Rating.Good : Rating.Fast,
        };
    }

    /// <summary>
    /// Tiny has no height limit, so its display size is kept. Fast differs from Good only in its
    /// quality level and in allowing one load for each processor.
    /// </summary>
    private Tier TierOf(Rating rating) =>
        rating switch
        {
            Rating.Tiny => new(WeakestQuality, LoadTasks: 1, LeastFrames: 20, MostFrames: 30, MostHeight: int.MaxValue, Plain: true),
            Rating.Slow => new(WeakestQuality, LoadTasks: 1, LeastFrames: 20, MostFrames: 30, MostHeight: 720, Plain: true),
            Rating.Middling => new(Quality: 3, LoadTasks: 1, LeastFrames: 40, MostFrames: 60, MostHeight: 720, Plain: true),
            Rating.Good => new(Quality: 2, LoadTasks: 5, LeastFrames: 40, MostFrames: 60, MostHeight: 1080, Plain: false),
            _ => new(Quality: 1, LoadTasks: System.Processors, LeastFrames: 40, MostFrames: 60, MostHeight: 1080, Plain: false),
        };
}
