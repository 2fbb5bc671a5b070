namespace Hexhold.Shopping;

/// <summary>Says why an ability cannot be used. No screen opens it yet.</summary>
public sealed class PopupAbilityDisabled : PopupBase
{
    internal Label _labelTitle = null!;
    internal Label _labelMessage = null!;
    internal Image _imageIcon = null!;
    internal Image _imageArt = null!;
    internal List<Sprite> _listIcons = [];
    internal List<Sprite> _listAtrs = [];

    public void Init(AbilityType ability)
    {
        (_labelTitle.Key, _labelMessage.Key) = ($"Popup.BuyAbilities.{ability}", $"Popup.AbilityDisabled.{ability}");
        (_imageIcon.Sprite, _imageArt.Sprite) = (_listIcons[(int)ability], _listAtrs[(int)ability]);
    }

    public void Closssss() => Close();
}
