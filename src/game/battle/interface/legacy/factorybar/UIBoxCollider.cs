namespace Hexhold.BattleInterface;

/// <summary>Knows which buildings stand under an element of the interface.</summary>
public sealed class UIBoxCollider : Component
{
    public IEnumerable<BuildingPresenterProxy> BuildingsInside =>
        BattleManager.instance?.battleState.Buildings.Where(building =>
            Object.Require<BoxCollider2D>().OverlapPoint(building.Position.XY)
        )
        ?? [];
}
