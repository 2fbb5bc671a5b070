namespace Hexhold.UI;

/// <summary>A click sound that tells an accepted click from a refused one.</summary>
public sealed class ButtonStateSound : Component
{
    public List<AudioClip> enabledSounds = [];
    public List<AudioClip> disabledSounds = [];
    public ButtonState currentState;

    protected override void OnCreate() => Object.Require<Button>().Clicked += Play;

    protected override void OnDestroy() => Get<Button>()?.ClearListeners();

    private void Play() =>
        SoundManager.PlayRandomSound(
            SoundTypes.UI,
            currentState == ButtonState.Disabled ? disabledSounds : enabledSounds
        );
}
