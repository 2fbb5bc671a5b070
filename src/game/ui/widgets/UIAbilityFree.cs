namespace Hexhold.UI;

/// <summary>The mark of an ability that costs nothing.</summary>
public sealed class UIAbilityFree : Component
{
    internal SceneObject _icon = null!;

    public void Init(bool isOn) => _icon.SetActive(isOn);
}
