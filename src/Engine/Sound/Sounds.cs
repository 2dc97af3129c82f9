using System.Reflection;

namespace Marivos.Engine;

/// <summary>
/// Music and effects by name; an unknown one is silent. Recordings that end in _2, _3 and so on are sisters of the plain one:
/// they take turns, so that a hundred coins are a tune and not a hammer.
/// </summary>
public sealed class Sounds
{
    public const string Extension = ".ogg";

    private const float MusicVolume = 0.35f;
    private const float EffectVolume = 0.35f;
    private const float LoopVolume = 0.6f;
    private const float FadeTime = 1;
    private const double SistersRest = 1;
    private const double SameMoment = 0.03;

    private sealed class Family
    {
        public readonly List<string> Sisters = [];
        public int Next;
        public double Heard = double.NegativeInfinity;
    }

    private readonly Dictionary<string, Family> _families = [];
    private readonly ISound _card;
    private readonly Clock _clock;
    private readonly Tweens _tweens;
    private Sequence? _fade;
    private float _musicVolume;
    private bool _musicPaused;
    private bool _loopHushed;

    public Sounds(ISound card, Assembly content, Clock clock, Tweens tweens)
    {
        _card = card;
        _clock = clock;
        _tweens = tweens;
        foreach (string file in content.GetManifestResourceNames().Where(file => file.EndsWith(Extension)).Order(StringComparer.Ordinal))
        {
            string recording = file[..^Extension.Length];
            string name = recording is [.. var plain, '_', >= '2' and <= '9'] ? plain : recording;
            _families.TryAdd(name, new Family());
            _families[name].Sisters.Add(recording);
        }
    }

    public IEnumerable<string> Names => _families.Keys;

    /// <summary>What was asked for last, though the one before may still be fading.</summary>
    public string Music { get; private set; } = "";

    /// <summary>The player's switch, asked for each effect.</summary>
    public Func<bool> EffectsOn { get; set; } = () => true;

    public bool MusicMuted
    {
        get;
        set
        {
            field = value;
            SetMusicVolume(_musicVolume);
        }
    }

    /// <summary>While nobody can hear it: the game stands still, and so does whatever repeats.</summary>
    public bool Away
    {
        get;
        set
        {
            field = value;
            PauseMusic(_musicPaused);
            PauseLoop();
        }
    }

    public bool Has(string name) => _families.ContainsKey(name);

    public void PlayOnce(string name)
    {
        // Two at the same moment would only be louder.
        if (!_families.TryGetValue(name, out Family? family) || !EffectsOn() || _clock.Seconds - family.Heard < SameMoment)
            return;
        int turn = _clock.Seconds - family.Heard > SistersRest ? 0 : family.Next;
        family.Next = (turn + 1) % family.Sisters.Count;
        family.Heard = _clock.Seconds;
        _card.Play(family.Sisters[turn], EffectVolume);
    }

    public void StopEffects() => _card.StopEffects();

    /// <summary>What plays fades out first.</summary>
    public void PlayMusic(string name)
    {
        if (!Has(name) || name == Music)
            return;
        _fade?.Kill();
        _fade = _tweens.Start(null);
        if (Music != "")
            _fade.Append(FadeTime, Movements.Counting(_musicVolume, 0, SetMusicVolume));
        _fade.Call(() => _card.Repeat(Track.Music, name)).Append(FadeTime, Movements.Counting(0, MusicVolume, SetMusicVolume));
        Music = name;
    }

    public void PauseMusic(bool pause)
    {
        _musicPaused = pause;
        _card.Pause(Track.Music, pause || Away);
    }

    public void PlayLoop(string name)
    {
        _loopHushed = false;
        _card.SetVolume(Track.Loop, LoopVolume);
        _card.Repeat(Track.Loop, Has(name) ? name : null);
    }

    /// <summary>Silent for a while. The player's switch for the effects holds for the loop as well, so ask again in each frame.</summary>
    public void HushLoop(bool hush)
    {
        hush |= !EffectsOn();
        if (hush == _loopHushed)
            return;
        _loopHushed = hush;
        PauseLoop();
    }

    public void StopLoop() => _card.Repeat(Track.Loop, null);

    private void PauseLoop() => _card.Pause(Track.Loop, _loopHushed || Away);

    private void SetMusicVolume(float volume)
    {
        _musicVolume = volume;
        _card.SetVolume(Track.Music, MusicMuted ? 0 : volume);
    }
}
