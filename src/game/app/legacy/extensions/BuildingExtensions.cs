/*
 * Compares the current warrior counts of two buildings; equal counts give false.
 */
namespace Hexhold.App;

/// <summary>Comparisons of battle buildings.</summary>
public static class BuildingExtensions
{
    public static bool HasMoreWarriorsThan(this BuildingModel source, BuildingModel target) =>
        source.warriorsAmount.Value > target.warriorsAmount.Value;
}
