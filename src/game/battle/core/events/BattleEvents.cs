/*
 * Declares the battle's global events as shared static channels, each typed by what it carries, so
 * sender and subscriber need not know each other. BattleEventsObserver sends
 * BattleBuildingCreatedSquad, and BattleResourceEffector subscribes to OnBattleResourceRemove.
 */
namespace Hexhold.BattleCore;

/// <summary>A battle on the field.</summary>
public static class BattleEvents
{
    public static readonly GameEvent<AbilityType> BattleAbilityUsed = new(EventName.BattleAbilityUsed);
    public static readonly GameEvent<SquadPresenter> BattleBuildingCreatedSquad = new(
        EventName.BattleBuildingCreatedSquad
    );
    /// <summary>
    /// The mission may be null, so subscribers must check it before use.
    /// </summary>
    public static readonly GameEvent<MissionModelObject?> BattleEnd = new(EventName.BattleEnd);
    public static readonly GameEvent BattlePocketSquadBeginDrag = new(EventName.BattlePocketSquadBeginDrag);
    public static readonly GameEvent BattlePocketSquadEndDrag = new(EventName.BattlePocketSquadEndDrag);
    public static readonly GameEvent<HeroTTX.PocketSquad> BattlePocketSquadSpawned = new(
        EventName.BattlePocketSquadSpawned
    );
    public static readonly GameEvent<Vector3> BattleStaminaCheck = new(EventName.BattleStaminaCheck);
    /// <summary>
    /// A separate event from OnBattleStart below, with its own name; a subscriber to one does not
    /// hear the other through it.
    /// </summary>
    public static readonly GameEvent BattleStart = new(EventName.BattleStart);
    public static readonly GameEvent<IBuildingPresenter> BuildSelect = new(EventName.BuildSelect);
    public static readonly GameEvent<Vector3> BuildShowTarget = new(EventName.BuildShowTarget);
    /// <summary>
    /// Unlike BuildSelect, this may carry null instead of a building.
    /// </summary>
    public static readonly GameEvent<IBuildingPresenter?> BuildUnSelect = new(EventName.BuildUnSelect);
    public static readonly GameEvent<Obj> MapAddBuild = new(EventName.MapAddBuild);
    public static readonly GameEvent<Obj> MapAddUnit = new(EventName.MapAddUnit);
    /// <summary>
    /// Reaches the effectors of all sides, each of which drops the events of other players.
    /// </summary>
    public static readonly GameEvent<ResourceEffectInfo> OnBattleResourceRemove = new(EventName.OnBattleResourceRemove);
    public static readonly GameEvent OnBattleStart = new(EventName.OnBattleStart);
    public static readonly GameEvent<SquadPresenter, DeadSoul> OnUnitDead = new(EventName.OnUnitDead);
    public static readonly GameEvent UIMenuClose = new(EventName.UIMenuClose);
}
