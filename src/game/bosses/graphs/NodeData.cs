namespace Hexhold.Bosses;

/// <summary>A value on a wire. It is shared, not copied: a node that changes it changes it for every holder.</summary>
public sealed class NodeData(object? value = null)
{
    public object? value = value;

    /// <summary>0 for no value. Nothing is converted: an integer is an invalid cast.</summary>
    public float valueFloat
    {
        get => (float)(value ?? 0f);
        set => this.value = value;
    }

    /// <summary>0 for no value. Nothing is converted: a float is an invalid cast.</summary>
    public int valueInt
    {
        get => (int)(value ?? 0);
        set => this.value = value;
    }
}
