/*
 * Plays a random clip from its list when the button is clicked.
 */
namespace Hexhold.UI;

/// <summary>The click sound of the button on its object.</summary>
public sealed class ButtonSound : Component
{
    public List<AudioClip> clickSounds = [];

    protected override void OnCreate() => Object.Require<Button>().Clicked += Play;

    protected override void OnDestroy() => Get<Button>()?.ClearListeners();

    /// <summary>
    /// Keeps the given list itself, so later changes to that list affect the clicks too.
    /// </summary>
    public void SetClickSounds(List<AudioClip> newSounds) => clickSounds = newSounds;

    private void Play() => SoundManager.PlayRandomSound(SoundTypes.UI, clickSounds);
}
