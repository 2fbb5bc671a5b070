namespace Hexhold.UI;

/// <summary>A sprite's place in the drawing order, and what the <see cref="LandscapeBaker"/> changed about it.</summary>
public sealed class SpriteInfo(SpriteRenderer spriteDrawer, uint hierarchyIndex, bool isAdditionalSprite)
    : IComparable<SpriteInfo>
{
    private bool _wasEnabled;
    private int _origSceneObjectLayer;
    private bool _isModified;

    public SpriteRenderer SpriteDrawer { get; } = spriteDrawer;
    public SceneObject SceneObject => SpriteDrawer.Object;
    public SortingLayer SortingLayerValue { get; } = spriteDrawer.SortingLayer;
    public int SortingOrder { get; } = spriteDrawer.SortingOrder;
    public float ZPosition { get; } = spriteDrawer.Position.Z;
    public uint HierarchyIndex { get; } = hierarchyIndex;
    public bool IsAdditionalSprite { get; } = isAdditionalSprite;

    private (SortingLayer, int, float, uint) Rank => (SortingLayerValue, SortingOrder, -ZPosition, HierarchyIndex);

    public int CompareTo(SpriteInfo? other) => other is null ? 1 : Rank.CompareTo(other.Rank);

    public void MoveToLayer(int layer)
    {
        if (!_isModified)
            (_wasEnabled, _origSceneObjectLayer, _isModified) = (SpriteDrawer.Enabled, SceneObject.Layer, true);

        // A child follows its parent's layer until it has one of its own, and would be baked along with it.
        foreach (var child in SceneObject.Children)
            child.Layer = child.Layer;
        SceneObject.Layer = layer;
    }

    /// <summary>Switches a moved sprite, and not its object, whose children may have been left unbaked.</summary>
    public void SetShown(bool isShown)
    {
        if (_isModified)
            SpriteDrawer.Enabled = isShown && _wasEnabled;
    }

    public void Restore()
    {
        if (!_isModified)
            return;
        SetShown(true);
        (SceneObject.Layer, _isModified) = (_origSceneObjectLayer, false);
    }

    public override string ToString() =>
        $"l={(int)SortingLayerValue} o={SortingOrder} z={ZPosition} h={HierarchyIndex} mod={_isModified} "
        + $"add={IsAdditionalSprite} sprite={SpriteDrawer.Sprite?.Name ?? "null"}";
}
