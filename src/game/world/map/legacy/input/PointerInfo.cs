namespace Hexhold.WorldMap;

/// <summary>Where a pointer is and how far it has moved.</summary>
public readonly record struct PointerInfo(Vector3 position, Vector3 delta, int touchId)
{
    public override string ToString() => $"Position : {position}, delta : {delta}, touchID : {touchId} ";
}
