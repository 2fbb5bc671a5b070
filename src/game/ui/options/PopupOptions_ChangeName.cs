namespace Hexhold.UI;

/// <summary>The option that opens the name editor.</summary>
public sealed class PopupOptions_ChangeName : Component
{
    public void OnButtonChangeNameClicked() => PopupManager.ShowPopup<PopupChangeName>().Init(false);
}
