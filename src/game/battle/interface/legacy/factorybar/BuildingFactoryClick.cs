namespace Hexhold.BattleInterface;

/// <summary>Remembers who owned a ruin when it was selected for the building bar.</summary>
public sealed class BuildingFactoryClick : Component
{
    public PlayerController? selectedOwner { get; private set; }

    public void OnSelect(BuildingPresenterProxy building)
    {
        if (building.TryGetFactory(out var factory) && !factory.isAlreadyBuilding)
            selectedOwner = building.controller;
    }
}
