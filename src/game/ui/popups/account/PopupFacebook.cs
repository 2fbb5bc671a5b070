/*
 * Builds a small panel that shows an avatar and a name, and leaves its timing to the animator. The
 * MoveFacebook type slides it in, holds it and destroys it, so no code here closes it.
 */
namespace Hexhold.UI;

/// <summary>Greets the player who has just signed in, and leaves by itself.</summary>
public sealed class PopupFacebook : PopupBase
{
    public static readonly Template<PopupFacebook> Template = new(Build);

    private Image _imageAvatar = null!;
    private Label _labelName = null!;

    /// <summary>
    /// A null avatar keeps the portrait that Build put in the icon.
    /// </summary>
    public void Init(string username, Sprite? avatar)
    {
        _labelName.Text = username;
        if (avatar != null)
            _imageAvatar.Sprite = avatar;
    }

    private static PopupFacebook Build()
    {
        // This position is where the toast comes to rest: the strategy reads it when it is
        // created, as the end of its slide.
        var root = new RectObject(nameof(PopupFacebook)).Sized(620f, 140f).At(0f, -420f);
        root.AddImage("Frame", "ui/navy").Stretch();
        root.AddText("Greeting", "Popup.SignedIn", TextStyle.LightSmall with { Color = Theme.Mist }, 440f, Align.Left)
            .At(62f, 28f);
        root.Add(new PopupAnimator { animType = PopupAnimationType.MoveFacebook });
        return root.Add(
            new PopupFacebook
            {
                _imageAvatar = root.AddIcon("Avatar", "portraits/hero_warrior", 100f).Anchor(Align.Left).At(26f, 2f),
                _labelName = root.AddValue("Name", "", TextStyle.Gold, 440f, Align.Left).At(62f, -14f),
            }
        );
    }
}
