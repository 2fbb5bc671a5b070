namespace Hexhold.Shopping;

/// <summary>The saved state of one category of tasks.</summary>
public sealed class CategoryProgressData
{
    public int id;
    public float weight;
}
