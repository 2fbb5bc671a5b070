namespace Hexhold.Items;

/// <summary>A buff of some strength on a building level.</summary>
public sealed class ItemBuff
{
    public ItemBuffBaseObject baseBuff = new();
    public float value;

    /// <summary>The cost in food, then the duration in seconds.</summary>
    public float[] values = [];

    public ParamType paramType => baseBuff.paramType;
}
