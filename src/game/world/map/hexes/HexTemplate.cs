namespace Hexhold.WorldMap;

/// <summary>The root of one look of a terrain.</summary>
public sealed class HexTemplate : Component
{
    public SceneObject? groupMain;

    /// <summary>Decoration that makes way for a building.</summary>
    public SceneObject? groupRemove;
    public SceneObject? pivotBuild;

    /// <summary>Where the pile of goods is shown.</summary>
    public SceneObject? pivotRes;
}
