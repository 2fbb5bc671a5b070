namespace Hexhold.Items;

/// <summary>Something that the tool layer lays over its cells.</summary>
public abstract class CellOverlay : Component
{
    /// <summary>Goes to a point of the screen's plane, and keeps to the depth of the layer.</summary>
    private protected void MoveTo(Vector3 position)
    {
        Object.Position = position;
        Object.LocalPosition = Object.LocalPosition.XY.ToVector3();
    }

    private protected static Image AddFrame(RectObject layer, string name) =>
        layer.AddImage(name, "ui/cell_selected").Sized(136, 136).Hidden();
}
