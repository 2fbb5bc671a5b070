/*
 * Declares the channels through which the map, its HUD and other scenes reach each other without
 * direct references, each field tying an EventName to its payload, if it has one. World handles
 * ClickGround, SceneBattleLoad, TimeMachineEnd and WorldLayerSet, and itself sends
 * WorldSceneLoaded and WorldInited.
 */
namespace Hexhold.WorldMap;

/// <summary>The world as a whole, and the clicks on it.</summary>
public static class WorldEvents
{
    public static readonly GameEvent<Vector3> ClickGround = new(EventName.ClickGround);
    public static readonly GameEvent<Hex> ClickGroundComplete = new(EventName.ClickGroundComplete);

    /// <summary>The layer and the hex.</summary>
    public static readonly GameEvent<int, Hex> FogRebuild = new(EventName.FogRebuild);
    public static readonly GameEvent HUDMapAnimatorSelectHexIn = new(EventName.HUDMapAnimatorSelectHexIn);
    public static readonly GameEvent HUDMapAnimatorSelectHexOut = new(EventName.HUDMapAnimatorSelectHexOut);
    public static readonly GameEvent<SceneObject> MapObjectDown = new(EventName.MapObjectDown);
    public static readonly GameEvent<SceneObject> MapObjectUp = new(EventName.MapObjectUp);
    /// <summary>
    /// The squad may be null: World then takes User.CurrentHero, and logs an error if there is no
    /// such hero either.
    /// </summary>
    public static readonly GameEvent<Hex, Squad?> SceneBattleLoad = new(EventName.SceneBattleLoad);

    /// <summary>Where the arrow begins, and which hexes it may point at.</summary>
    public static readonly GameEvent<Vector3, Predicate<Hex>> SelectTargetBegin = new(EventName.SelectTargetBegin);
    public static readonly GameEvent SelectTargetEnd = new(EventName.SelectTargetEnd);
    public static readonly GameEvent TimeMachineEnd = new(EventName.TimeMachineEnd);
    public static readonly GameEvent<Component> UIResSelect = new(EventName.UIResSelect);
    public static readonly GameEvent<HUDCanvas> WorldHUDCanvasInited = new(EventName.WorldHUDCanvasInited);
    /// <summary>
    /// Sent each time World.TimeMachineEnd runs, so a listener must bear hearing it more than once.
    /// </summary>
    public static readonly GameEvent WorldInited = new(EventName.WorldInited);

    /// <summary>One of <see cref="MapLayers"/>.</summary>
    public static readonly GameEvent<int> WorldLayerSet = new(EventName.WorldLayerSet);
    /// <summary>
    /// Sent from OnCreate, so the world it carries has not yet been through Init.
    /// </summary>
    public static readonly GameEvent<World> WorldSceneLoaded = new(EventName.WorldSceneLoaded);
}
