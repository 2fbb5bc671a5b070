namespace Hexhold.Rating;

/// <summary>What the two profile popups both offer.</summary>
public abstract class PopupProfileBase : PopupBase
{
    public void ChangeName() => PopupManager.ShowPopup<PopupChangeName>().Init(isTutorial: false);

    public void Rate() => Helper.OpenStorePage();
}
