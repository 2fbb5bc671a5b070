namespace Hexhold.Bosses;

/// <summary>A building, and how the power nodes last rated it.</summary>
public sealed class ObjBuildData(BuildingPresenterProxy building)
{
    public float PowerInBuilding;
    public float DefensePower;
    public float CounterattackPower;
    public float FreePower;
    public float OffencePower;

    public BuildingModel buildingModel => building.concreteModel;
}
