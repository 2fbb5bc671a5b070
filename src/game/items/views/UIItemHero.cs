namespace Hexhold.Items;

/// <summary>The picture of an empty slot.</summary>
public sealed class UIItemHero : Component
{
    internal Image _icon = null!;
    internal Image _iconShine = null!;

    public void SetData(Sprite icon, Sprite iconShine) => (_icon.Sprite, _iconShine.Sprite) = (icon, iconShine);
}
