namespace Hexhold.Items;

/// <summary>A cell's icon, away from its cell.</summary>
public abstract class CellPicture : CellOverlay
{
    private Image _icon = null!;
    private Image _iconRecipe = null!;

    public static T AddTo<T>(RectObject layer, string name)
        where T : CellPicture, new()
    {
        var icon = layer.AddIcon(name, null, 96).Hidden();
        return icon.Object.Add(new T { _icon = icon, _iconRecipe = icon.Rect.AddIcon("Recipe", null, 64).Hidden() });
    }

    /// <summary>A canvas without a camera lies in the screen's own coordinates.</summary>
    public void MoveToPointer(Camera? camera) =>
        MoveTo(camera?.ScreenToWorldPoint(Input.MousePosition) ?? Input.MousePosition.ToVector3());

    private protected void ShowIconOf(UIInventoryCell cell)
    {
        (_icon.Sprite, _iconRecipe.Sprite) = (cell.icon.Sprite, cell.iconRecipe.Sprite);
        Object.SetActive(true);
    }
}
