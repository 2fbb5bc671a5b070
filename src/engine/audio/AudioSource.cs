namespace Hexhold.Engine;

/// <summary>One voice. It keeps time by itself, so it behaves the same without a device; the host mirrors it.</summary>
public sealed class AudioSource : Component
{
    private static readonly List<AudioSource> _sounding = [];

    /// <summary>The sources that are playing or paused.</summary>
    public static IReadOnlyList<AudioSource> Sounding => _sounding;

    public static float MasterVolume { get; set; } = 1;

    public AudioClip? Clip { get; set; }

    public float Volume
    {
        get;
        set => field = Maths.Clamp01(value);
    } = 1;

    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Mute { get; set; }

    /// <summary>For whoever shares out voices; lower is more important.</summary>
    public int Priority { get; set; } = 128;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float PlaybackTime { get; set; }

    /// <summary>Counts the starts, by which the host tells a restart from going on.</summary>
    public int PlayCount { get; private set; }

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !IsActiveAndEnabled)
            return;
        PlayCount++;
        IsPlaying = true;
        _sounding.Add(this);
    }

    public void Stop()
    {
        _sounding.Remove(this);
        (IsPlaying, PlaybackTime) = (false, 0);
    }

    protected override void OnDisable() => Stop();

    protected override void LateUpdate()
    {
        if (!IsPlaying)
            return;
        PlaybackTime += Time.UnscaledDelta * MathF.Abs(Pitch);
        if (PlaybackTime < Clip?.Length)
            return;
        if (Loop && Clip is not null)
            PlaybackTime %= Clip.Length;
        else
            Stop();
    }
}
