namespace Hexhold.UI;

/// <summary>The sound of the toggle on its object, on and off alike.</summary>
public sealed class ToggleSound : Component
{
    public List<AudioClip> toggleSounds = [];

    private Toggle _toggle = null!;

    protected override void OnCreate()
    {
        _toggle = Object.Require<Toggle>();
        _toggle.Changed += Play;
    }

    protected override void OnDestroy() => _toggle.Changed -= Play;

    private void Play(bool isOn) => SoundManager.PlayRandomSound(SoundTypes.UI, toggleSounds);
}
