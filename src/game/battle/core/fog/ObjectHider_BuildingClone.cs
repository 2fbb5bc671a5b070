namespace Hexhold.BattleCore;

/// <summary>While a building is dimmed, shows a snapshot of it as it was last seen.</summary>
public sealed class ObjectHider_BuildingClone : FogOfWarObjectHider
{
    public BuildingPresenterImplementation _building = null!;
    public bool _cloneRenderTextures;

    private FogOfWarBuildingClone _clone = null!;

    /// <summary>The snapshot lives with the site, since the building on it may be replaced unseen.</summary>
    public override void Init(bool isFirstTime)
    {
        _clone = _building.token.transform.GetOrAdd<FogOfWarBuildingClone>();
        _clone.Init(_building.parentProxy);
    }

    public override void ShowImmediately() => _clone.DestroyClone();

    public override void DimImmediately() => _clone.CreateClone(_building.buildingViewRoot, _cloneRenderTextures);

    public override void HideImmediately() => _clone.DestroyClone();
}
