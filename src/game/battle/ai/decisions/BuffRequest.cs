namespace Hexhold.BattleAI;

/// <summary>A buff that the computer would like for a building. The more wanted building sorts first.</summary>
public readonly record struct BuffRequest(BuildingPresenterProxy building, BuffTTX buffTTX, int priority)
    : IComparable<BuffRequest>
{
    public int costInFood => (int)buffTTX.cost;

    public int CompareTo(BuffRequest other) => other.priority.CompareTo(priority);

    public void Apply() => buffTTX.ApplyToBuilding(building);
}
