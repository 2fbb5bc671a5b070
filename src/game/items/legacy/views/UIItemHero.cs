/*
 * Draws an empty slot as a grey icon over a tinted shine; UIItem.SetData instantiates it under a
 * cell and centres it there.
 */
namespace Hexhold.Items;

/// <summary>The picture of an empty slot.</summary>
public sealed class UIItemHero : Component
{
    public static readonly Template<UIItemHero> Template = new(Build);

    private Image _icon = null!;
    private Image _iconShine = null!;

    public void SetData(Sprite icon, Sprite iconShine) => (_icon.Sprite, _iconShine.Sprite) = (icon, iconShine);

    private static UIItemHero Build()
    {
        // The root has no size of its own, so both pictures are laid out around a single point.
        var root = new RectObject("Slot").Sized(0, 0);
        var shine = root.AddIcon("Shine", null, 88).Tinted(Theme.Mist.WithAlpha(0.4f));
        var icon = root.AddIcon("Icon", null, 64);
        icon.Material = Material.Grey;
        return root.Add(new UIItemHero { _icon = icon, _iconShine = shine });
    }
}
