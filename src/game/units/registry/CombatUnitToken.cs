/*
 * Caches a unit's position, owner, type and radii so that searches need not ask its presenter. The
 * mask of its kind is fixed at construction, while the owner and the building and warrior types
 * are refreshed by SetPlayer. The position is a copy that changes only on a sync or a direct
 * write, so a moved object is found at its old place until then. Damage data is built on first use
 * and thrown away whenever the types are refreshed.
 */
namespace Hexhold.Units;

/// <summary>A unit's entry in the registry: the plain data that searches read.</summary>
public sealed class CombatUnitToken
{
    public bool enabled;
    public bool destroyed;
    public Vector2 position;
    public float radius;

    /// <summary>The unit clears fog for the human although it is not the human's: it is attacking them.</summary>
    public bool isRevealedForHuman;
    public FogOfWarGrid.Visibility visibilityForHuman = FogOfWarGrid.Visibility.Visible;
    public FogOfWarBuildingClone? fowBuildingClone;
    public bool multicellular_INTERNAL;
    public readonly SceneObject transform;
    public readonly ICombatUnitPresenter presenter;
    public readonly CombatUnitMask combatUnitMask;
    /// <summary>
    /// The default value, with initialized false, stands for not built yet.
    /// </summary>
    private DamageEmitter _damageEmitter;
    private DamageReciever _damageReciever;

    public CombatUnitToken(ICombatUnitPresenter presenter)
    {
        this.presenter = presenter;
        combatUnitMask = presenter.GetCombatUnitType();
        transform = presenter.transform;
        // Only the starting state is taken from the object; later changes have to be written to
        // the field.
        enabled = transform.IsActive;
        SyncPositionToTransform();
        UpdateUnitTypes();
    }

    /// <summary>
    /// Sight starts at 1 and reveal at 0 until SetFogOfWarRadius replaces both.
    /// </summary>
    public float fowSightRadius_READONLY { get; private set; } = 1;
    public float fowRevealRadius_READONLY { get; private set; }
    public bool isBuffable_READONLY => buffable_READONLY is not null;
    public IBuffable? buffable_READONLY { get; private set; }
    public Player player_READONLY { get; private set; }
    public PlayerMask playerMask_READONLY { get; private set; }
    public BuildType buildingType { get; private set; }
    public WarriorType warriorType { get; private set; }
    public AbilityType abilityType => AbilityType.None;

    /// <summary>
    /// Builds the value on the first read after a refresh and returns the stored one from then on.
    /// </summary>
    public DamageEmitter damageEmitter =>
        _damageEmitter.initialized ? _damageEmitter : _damageEmitter = DamageEmitter.CreateFromToken(this);

    public DamageReciever damageReciever =>
        _damageReciever.initialized ? _damageReciever : _damageReciever = DamageReciever.CreateFromToken(this);

    /// <summary>
    /// Call this again for every new life, even with the same player, because it also rereads the
    /// model's warrior type and drops the old damage data. Before the first call the player mask is
    /// zero and no search matches the token.
    /// </summary>
    public CombatUnitToken SetPlayer(Player player)
    {
        player_READONLY = player;
        playerMask_READONLY = Helper.PlayerToMask(player);
        UpdateUnitTypes();
        return this;
    }

    public void SetBuffable(IBuffable? buffable) => buffable_READONLY = buffable;

    /// <summary>
    /// Height is dropped: searches work on the ground plane.
    /// </summary>
    public void SyncPositionToTransform() => position = transform.Position.XY;

    public void SetFogOfWarRadius(float sightRadius, float revealRadius)
    {
        fowSightRadius_READONLY = sightRadius;
        fowRevealRadius_READONLY = revealRadius;
        // New radii also cancel a reveal, so one that should last must be set again afterwards.
        isRevealedForHuman = false;
    }

    public bool IsBuilding() => (combatUnitMask & CombatUnitMask.Building) != 0;

    /// <summary>
    /// Widens the area by the token's radius and tests its centre: radius 0.5 against an area of 2
    /// overlaps when the centre lies within 2.5.
    /// </summary>
    public bool OverlapEllipseArea(Vector2 center, float r) => EllipseArea.Contains(center, radius + r, position);

    public bool OverlapEllipseArea(EllipseArea area) => OverlapEllipseArea(area.Position.XY, area.Radius);

    public bool OverlapToken(CombatUnitToken another) => OverlapEllipseArea(another.position, another.radius);

    public override string ToString()
    {
        var kind = combatUnitMask switch
        {
            CombatUnitMask.Building => buildingType.ToString(),
            CombatUnitMask.Squad => warriorType.ToString(),
            0 => "unknown_combatUnitMask",
            _ => combatUnitMask.ToString(),
        };
        return $"{kind}: {transform.Name} ({presenter.GetType().Name}),P={position},R={radius}";
    }

    private void UpdateUnitTypes()
    {
        buildingType = presenter is BuildingPresenterProxy building ? building.buildingType : BuildType.None;
        // A presenter without a model, or with one that is not a squad's, gives None.
        warriorType = presenter.model is SquadModel squad ? squad.warriorType : WarriorType.None;
        // Both values were made from the former owner and types, so they must be built again.
        _damageEmitter = default;
        _damageReciever = default;
    }
}
