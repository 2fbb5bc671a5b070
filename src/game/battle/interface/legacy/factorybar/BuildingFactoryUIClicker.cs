namespace Hexhold.BattleInterface;

/// <summary>Ties an element of the building bar to a ruin's factory.</summary>
public sealed class BuildingFactoryUIClicker : Component
{
    public BuildingFactory? factory { get; set; }
}
