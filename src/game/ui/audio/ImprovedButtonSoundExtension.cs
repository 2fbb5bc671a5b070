namespace Hexhold.UI;

/// <summary>The refusing sound of a click on a disabled button.</summary>
public sealed class ImprovedButtonSoundExtension : Component, IPointerClickHandler
{
    internal ImprovedButton _improvedButton = null!;
    internal Sounds.SoundPlayer _soundPlayer = null!;

    public void OnClick()
    {
        if (!_improvedButton.interactable)
            _soundPlayer.Play();
    }

    public void OnPointerClick(PointerEvent e) => OnClick();
}
