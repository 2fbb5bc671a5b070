/*
 * Compares the current level of one town building with the rule in _condition, whoever asks.
 */
namespace Hexhold.Shopping;

/// <summary>A building of the town stands, at some level or at a given one.</summary>
public sealed class HasTownBuildingCondition : ConditionObject
{
    public BuildType _buildType;
    public LevelCondition _condition;
    public int _level;

    public enum LevelCondition
    {
        AnyLevel = 0,
        SpecifiedLevel = 1,
        GreaterOrEqualLevel = 2,
    }

    public override bool IsTrue(WeightedObject asker)
    {
        var level = BuildTools.GetCurrentTownBuildingLevel(_buildType);
        // With _level 3, a building at level 4 passes GreaterOrEqualLevel but not SpecifiedLevel;
        // AnyLevel ignores _level.
        return _condition switch
        {
            LevelCondition.AnyLevel => level > 0,
            LevelCondition.SpecifiedLevel => level == _level,
            LevelCondition.GreaterOrEqualLevel => level >= _level,
            _ => false,
        };
    }
}
