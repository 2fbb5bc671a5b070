namespace Hexhold.BattleAI;

/// <summary>A building beside a road, and the length of road within a tower's reach of it.</summary>
public readonly record struct IntersectionInfo(BuildingPresenterProxy building, float intersectionLength)
{
    public override string ToString() => $"{building} intersectionLength: {intersectionLength}";
}
