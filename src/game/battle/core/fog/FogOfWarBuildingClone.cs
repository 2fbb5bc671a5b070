/*
 * Keeps a copy of a building's picture together with the values it had at that moment, so both can
 * be shown after the real building has changed. Init must come first, as it supplies the building
 * and the cloner; then CreateClone and DestroyClone alternate, guarded by hasClone.
 */
namespace Hexhold.BattleCore;

/// <summary>What the human last saw of a building: its picture, type, health and garrison.</summary>
public sealed class FogOfWarBuildingClone : Component
{
    private BuildingPresenterProxy _building = null!;
    private SceneObject _buildingCloneRoot = null!;
    private SpriteObjectCloner _cloner = null!;

    public bool hasClone { get; set; }
    /// <summary>
    /// This and the two values below keep their last content after DestroyClone, so check hasClone
    /// before relying on them.
    /// </summary>
    public BuildType lastBuildType { get; set; }
    public int lastBuildingHealth { get; set; }
    public int lastWarriorsAmount { get; set; }

    public void Init(BuildingPresenterProxy building)
    {
        _building = building;
        building.token.fowBuildingClone = this;
        // A repeated Init keeps the same root, so a clone already under it can still be destroyed.
        _buildingCloneRoot ??= Object.AddChild("FogOfWar Building Clone");
        _cloner = BattleManager.instance.spriteObjectCloner;
    }

    public void CreateClone(SceneObject sourceObject, bool cloneRenderTextures)
    {
        // An existing clone is left as it is. To refresh picture and values, call DestroyClone
        // first.
        if (hasClone)
            return;

        _cloner.CreateClone(sourceObject, _buildingCloneRoot, cloneRenderTextures, 0);
        hasClone = true;
        lastBuildType = _building.buildingType;
        lastBuildingHealth = _building.concreteModel.GetHealth();
        lastWarriorsAmount = _building.warriorsAmount.Value;
    }

    public void DestroyClone()
    {
        if (hasClone)
            _cloner.DestroyClone(_buildingCloneRoot);
        hasClone = false;
    }
}
