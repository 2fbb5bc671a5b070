namespace Hexhold.UI;

/// <summary>A popup's show and close sounds, and its damping of the ambient sound while it is open.</summary>
public sealed class PopupSoundController : Component
{
    // Shared, so that the volume comes back in whatever order and way the popups close.
    private static readonly List<PopupSoundController> Damping = [];
    private static float _ambientVolumeBeforeDamping;

    /// <summary>The share by which the ambient volume is lowered; 0 leaves it alone.</summary>
    internal float _dampAmbientVolume;
    public List<AudioClip> showSounds = [];
    public List<AudioClip> closeSounds = [];

    /// <summary>With the sounds that most windows make.</summary>
    public static PopupSoundController Usual(float ambientDamping = 0f) =>
        new()
        {
            showSounds = [AudioClips.Get("popup_open")],
            closeSounds = [AudioClips.Get("popup_close")],
            _dampAmbientVolume = ambientDamping,
        };

    protected override void OnDestroy() => StopDamping();

    public void PlayShow()
    {
        SoundManager.PlayRandomSound(SoundTypes.UI, showSounds);
        if (_dampAmbientVolume <= 0f || Damping.Contains(this))
            return;
        if (Damping.Count == 0)
            _ambientVolumeBeforeDamping = SoundManager.GetSoundTypeVolume(SoundTypes.Ambient);
        Damping.Add(this);
        ApplyDamping();
    }

    public void PlayClose()
    {
        SoundManager.PlayRandomSound(SoundTypes.UI, closeSounds);
        StopDamping();
    }

    private void StopDamping()
    {
        if (Damping.Remove(this))
            ApplyDamping();
    }

    private static void ApplyDamping()
    {
        var volume = Damping.Aggregate(_ambientVolumeBeforeDamping, (v, popup) => v * (1f - popup._dampAmbientVolume));
        SoundManager.SetSoundTypeVolume(SoundTypes.Ambient, volume);
    }
}
