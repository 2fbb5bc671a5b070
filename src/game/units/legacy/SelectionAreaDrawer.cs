/*
 * Shows, stretches and folds away a selection image: InitSelectionImage places it, UnFold sizes
 * it, and Fold starts its closing.
 */
namespace Hexhold.Units;

/// <summary>A selection rectangle that unfolds under a drag.</summary>
public sealed class SelectionAreaDrawer : Component
{
    public ObservableValue<bool> isSelectionAvaible { get; set; } = new(false);
    public SelectionImage selectionImage { get; set; } = null!;
    public RectObject rectTransform => Rect;

    public void InitSelectionImage(Vector3 position)
    {
        Object.SetActive(true);
        // Stops a fold still running from the last drag, which could otherwise carry on into the
        // new selection.
        selectionImage.StopFolding();
        rectTransform.AnchoredPosition = position.XY;
    }

    public void UnFold(Vector3 size) => selectionImage.Object.LocalScale = size;

    public void Fold(Vector3 position) => selectionImage.Fold();

    protected override void OnCreate() => selectionImage = Object.Require<SelectionImage>();
}
