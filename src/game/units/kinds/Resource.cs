namespace Hexhold.Units;

/// <summary>What a battle building can produce for its owner.</summary>
public enum Resource
{
    Gold = 0,
    Food = 1,
}
