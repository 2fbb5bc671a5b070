namespace Hexhold.Items;

/// <summary>The definition of a buff that a building level can carry.</summary>
public sealed class ItemBuffBaseObject
{
    /// <summary>The name by which tables and texts refer to it.</summary>
    public string objectName = "";
    public ParamType paramType;
    public Sprite? iconBuff;
    public string name = "";

    /// <summary>Takes the building, the strength, the cost in food and the duration, and yields the combat buff.</summary>
    public GraphTree? action;
    public string description = "";
    public Template<BuffVisualizer>? buffVisualizer;
    public AudioClip? onClickBuff;
}
