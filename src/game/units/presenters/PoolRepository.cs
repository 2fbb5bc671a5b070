/*
 * Gives out scene object pools in two ways: by property when the caller knows which one it wants,
 * and by lookup when the choice hangs on a warrior, ability, building or player. The fields must
 * be filled before OnCreate, which copies their references into three dictionaries. Until then
 * those lookups throw, and a field assigned afterwards changes its property but not its dictionary
 * entry. Capture effects bypass the dictionaries and are read from their array at each call.
 */
namespace Hexhold.Units;

/// <summary>Holds every pool that a battle takes its scene objects from.</summary>
public sealed class PoolRepository : Component
{
    internal SceneObjectPool _damageUiViewPool = null!;
    internal SceneObjectPool _buildAnimationPool = null!;
    internal SceneObjectPool _squadsPool = null!;
    internal SceneObjectPool _producedResourcesUIPool = null!;
    internal SceneObjectPool _deadSoulPool = null!;
    internal SceneObjectPool _heroRangedAttackPool = null!;
    internal SceneObjectPool _heroMeleeAttackPool = null!;
    internal SceneObjectPool _mageRangedAttackPool = null!;
    /// <summary>
    /// The three troop pools have no property and are reached only through GetUnitPool.
    /// </summary>
    internal SceneObjectPool swordmanPool = null!;
    internal SceneObjectPool archerPool = null!;
    internal SceneObjectPool cavalryPool = null!;
    /// <summary>
    /// Indexed by the numeric value of Player, so the order of the elements matters.
    /// </summary>
    internal SceneObjectPool[] captureFXPools = [];
    /// <summary>
    /// The one pool that may be absent; callers of its property must handle null.
    /// </summary>
    internal SceneObjectPool? _levelUpFXPool;
    internal SceneObjectPool _destroyBuildingFXPool = null!;
    internal SceneObjectPool _buildingConstructedPool = null!;
    internal SceneObjectPool _mercenariesPool = null!;
    internal SceneObjectPool _arrowsAbilityPool = null!;
    internal SceneObjectPool _dragonPool = null!;
    internal SceneObjectPool _heroPool = null!;
    internal SceneObjectPool _mercenariesSelectionAreaPool = null!;
    internal SceneObjectPool _arrowsSelectionAreaPool = null!;
    internal SceneObjectPool _dragonSelectionAreaPool = null!;
    internal SceneObjectPool _heroSelectionAreaPool = null!;
    internal SceneObjectPool _barracksPool = null!;
    internal SceneObjectPool _archeryPool = null!;
    internal SceneObjectPool _stablePool = null!;
    internal SceneObjectPool _millPool = null!;
    internal SceneObjectPool _castlePool = null!;
    internal SceneObjectPool _housePool = null!;
    internal SceneObjectPool _towerPool = null!;
    internal SceneObjectPool _buildingFactoryPool = null!;
    internal SceneObjectPool _treushetPool = null!;

    /// <summary>
    /// These maps start empty rather than null, so an early lookup ends in the getters' own
    /// exception.
    /// </summary>
    private Dictionary<WarriorType, SceneObjectPool> unitPools = [];
    private Dictionary<AbilityType, SceneObjectPool> abilitySelectionAreaPools = [];
    private Dictionary<BuildType, SceneObjectPool> buildingPools = [];

    public SceneObjectPool damageUIViewPool => _damageUiViewPool;
    public SceneObjectPool buildAnimationPool => _buildAnimationPool;
    public SceneObjectPool squadsPool => _squadsPool;
    public SceneObjectPool producedResourscesUIPool => _producedResourcesUIPool;
    public SceneObjectPool deadSoulPool => _deadSoulPool;
    public SceneObjectPool heroRangedAttackPool => _heroRangedAttackPool;
    public SceneObjectPool heroMeleeAttackPool => _heroMeleeAttackPool;
    public SceneObjectPool mageRangedAttackPool => _mageRangedAttackPool;
    public SceneObjectPool? levelUpFXPool => _levelUpFXPool;
    public SceneObjectPool destroyBuildingFXPool => _destroyBuildingFXPool;
    public SceneObjectPool buildingConstructedFXPool => _buildingConstructedPool;
    public SceneObjectPool arrowsAbilityPool => _arrowsAbilityPool;
    public SceneObjectPool dragonPool => _dragonPool;
    public SceneObjectPool heroPool => _heroPool;

    /// <summary>
    /// The same exception covers a type with no entry and an entry whose pool was null when the map
    /// was built, so callers never receive null.
    /// </summary>
    public SceneObjectPool GetUnitPool(WarriorType type) =>
        unitPools.GetValueOrDefault(type) ?? throw new KeyNotFoundException("There is no unit pool for " + type);

    public SceneObjectPool GetSelectionAreaPool(AbilityType type) =>
        abilitySelectionAreaPools.GetValueOrDefault(type)
        ?? throw new KeyNotFoundException("There is no unit pool for " + type);

    /// <summary>
    /// A new BuildType needs both a field and an entry in OnCreate, or this throws for it.
    /// </summary>
    public SceneObjectPool GetBuildingPool(BuildType type) =>
        buildingPools.GetValueOrDefault(type)
        ?? throw new KeyNotFoundException("There is no building pool for " + type);

    /// <summary>
    /// With three pools, a player of value 2 gets the last one and a player of value 3 throws.
    /// </summary>
    public SceneObjectPool GetCaptureFXPool(Player player) =>
        (int)player < captureFXPools.Length
            ? captureFXPools[(int)player]
            : throw new KeyNotFoundException("There is no captureFx pool for " + player);

    protected override void OnCreate()
    {
        // The hero and mage attack pools are shared: their properties and these entries lead to
        // the same objects.
        unitPools = new()
        {
            [WarriorType.Archer] = archerPool,
            [WarriorType.Cavalry] = cavalryPool,
            [WarriorType.Swordsman] = swordmanPool,
            [WarriorType.Mercenaries] = _mercenariesPool,
            [WarriorType.HeroMelee] = _heroMeleeAttackPool,
            [WarriorType.HeroRanged] = _heroRangedAttackPool,
            [WarriorType.MageRanged] = _mageRangedAttackPool,
        };
        // Only these four abilities have a selection area; asking for another one throws.
        abilitySelectionAreaPools = new()
        {
            [AbilityType.Mercenaries] = _mercenariesSelectionAreaPool,
            [AbilityType.Arrows] = _arrowsSelectionAreaPool,
            [AbilityType.Dragon] = _dragonSelectionAreaPool,
            [AbilityType.Hero] = _heroSelectionAreaPool,
        };
        // Ruin is served by the building factory pool, the one entry whose field is not named
        // after its type.
        buildingPools = new()
        {
            [BuildType.Archery] = _archeryPool,
            [BuildType.Barracks] = _barracksPool,
            [BuildType.Castle] = _castlePool,
            [BuildType.House] = _housePool,
            [BuildType.Tower] = _towerPool,
            [BuildType.Mill] = _millPool,
            [BuildType.Stable] = _stablePool,
            [BuildType.Ruin] = _buildingFactoryPool,
            [BuildType.Trebushet] = _treushetPool,
        };
    }
}
