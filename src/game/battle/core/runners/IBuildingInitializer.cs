namespace Hexhold.BattleCore;

/// <summary>Gives the buildings of a battle scene their owners and models.</summary>
public interface IBuildingInitializer
{
    void InitBuildings();
}
