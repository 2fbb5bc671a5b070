namespace Hexhold.Items;

/// <summary>A place on the screen where flights start or end.</summary>
public sealed class DropPoint : Component
{
    public DropPointType dropPointType;
    public SceneObject? point;

    /// <summary>The only item that flies here; 0 for any.</summary>
    public int itemBaseID;

    protected override void OnEnable()
    {
        if (dropPointType == DropPointType.Build)
            dropPointType = DropPointType.BuildMaterial;
    }
}
