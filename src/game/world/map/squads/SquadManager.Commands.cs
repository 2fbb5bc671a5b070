/*
 * Turns input and squad events into a selection and into movement. Pressing the selected squad
 * starts the choice of a target, and releasing over a passable hex sends SquadMove, which puts the
 * squad on the navigation ground, computes a path and hands it over. When the squad arrives,
 * SquadMoveEnd starts its next task. The selection lives in _currentSquad, and a selected hex and
 * a selected squad exclude each other.
 */
namespace Hexhold.WorldMap;

// Selecting squads and sending them on their way.
public sealed partial class SquadManager
{
    private const int MaxPlacementTries = 100;
    private const float MaxDistanceOffGround = 1;
    private const float PlacementRadius = 0.5f;

    /// <summary>
    /// One list serves the orders of all squads, so its content belongs to the latest order.
    /// </summary>
    private readonly List<Vector3> _path = [];
    private Squad? _currentSquad;

    /// <summary>
    /// Init calls this before it loads the squads, because loading resumes their tasks and move
    /// orders travel as these events.
    /// </summary>
    private void SubscribeCommands()
    {
        SquadEvents.SquadMoveByPath.Subscribe(SquadMoveByPath);
        WorldEvents.ClickGround.Subscribe(ClickGround);
        HexEvents.HexSelected.Subscribe(HexSelected);
        WorldEvents.MapObjectDown.Subscribe(MapObjectDown);
        WorldEvents.MapObjectUp.Subscribe(MapObjectUp);
        WorldEvents.SelectTargetEnd.Subscribe(SelectTargetEnd);
        SquadEvents.SquadSelect.Subscribe(SquadSelect);
        SquadEvents.SquadUnselect.Subscribe(SquadUnselect);
        SquadEvents.SquadMove.Subscribe(SquadMove);
        SquadEvents.SquadMoveEnd.Subscribe(SquadMoveEnd);
        SquadEvents.SquadDestroy.Subscribe(SquadDestroy);
    }

    /// <summary>
    /// An ID that no squad has is ignored.
    /// </summary>
    private void SquadMoveByPath(int squadID, IReadOnlyList<Vector3> path) =>
        squads.Find(squad => squad.ID == squadID)?.SetMoveTarget(path);

    private void ClickGround() => SquadEvents.SquadUnselect.Send();

    private void SquadUnselect() => _currentSquad = null;

    private void HexSelected()
    {
        _currentSquad = null;
        PopupManager.ClosePopups<HUDSquadInfo>();
    }

    private void MapObjectDown(SceneObject target)
    {
        // Only a squad that is already selected can be dragged to a target, so a first press and
        // release selects it and a second press starts the order. Caravans take no orders from the
        // player.
        if (_currentSquad is { HeroBaseID: not HeroIds.Caravan } squad && target == squad.Object)
            WorldEvents.SelectTargetBegin.Send(squad.Position, IsPassable);
    }

    private void MapObjectUp(SceneObject target)
    {
        var squad = target.Get<Squad>();
        if (squad is null)
            PopupManager.ClosePopups<HUDSquadInfo>();
        // Releasing over an enemy squad, or over something that is no squad, clears the selection.
        Select(squad is { data.playerID: <= Owners.Human } ? squad : null);
    }

    private void SquadSelect(Squad squad) => Select(squad);

    private void Select(Squad? squad)
    {
        _currentSquad = squad;
        if (squad is null)
            return;
        // CurrentHero is set before the event goes out, so that its listeners find the new hero.
        // Clearing the selection above leaves the last one in place.
        User.CurrentHero = squad;
        SquadEvents.SquadSelected.Send(squad);
        HexEvents.HexUnselect.Send();
    }

    // A mere click on the squad is no order: seen aslant, his head lies over the hex behind him.
    private void SelectTargetEnd()
    {
        if (
            !InputManager.isMoved
            || _currentSquad is not { } squad
            || WorldStatic.GetHexByPosition(InputManager.CurrentPoint) is not { } target
            || !IsPassable(target)
        )
            return;
        squad.MoveToHex(target);
        CameraEvents.CameraTarget.Send(squad.Object);
    }

    private static bool IsPassable(Hex hex) => !hex.data.isImpassable;

    private void SquadMove(Squad squad, Vector3 goal)
    {
        // Without navigation on the squad's layer, or with no ground within reach, the order is
        // dropped.
        if (WorldStatic.GetHexMap(squad.data.indexMap)?.Navigation is not { } ground || !StepOntoGround(squad, ground))
            return;
        // Position is read after StepOntoGround, which may have shifted the squad. The goal gets
        // the owner's offset, so that friend and foe on one hex end up apart.
        ground.CalculatePath(squad.Position, goal + SquadPositionOffset(squad.data.playerID), _path);
        squad.SetMoveTarget(_path);
    }

    private static bool StepOntoGround(Squad squad, HexNavigation ground)
    {
        var start = squad.Position;
        for (var attempt = 0; attempt < MaxPlacementTries; attempt++)
        {
            // The test comes before the shift, so a squad that is already close enough to the
            // ground stays where it is.
            if (ground.DistanceToSurface(squad.Position) <= MaxDistanceOffGround)
                return true;
            // Each try starts from the first position and not from the last try, so the squad does
            // not drift away.
            squad.Object.Position = start + (Rng.InsideUnitCircle * PlacementRadius).ToXZ();
        }
        return false;
    }

    /// <summary>
    /// Drives a squad's list of steps: the end of a walk starts what follows it, such as a
    /// caravan's unloading.
    /// </summary>
    private void SquadMoveEnd(Squad squad) => squad.NextTask();

    /// <summary>
    /// Clears the squad from the scene, the registry and the save; if it stayed in the save, the
    /// next load would bring it back.
    /// </summary>
    private void SquadDestroy(Squad squad)
    {
        squad.Object.Destroy();
        squads.Remove(squad);
        DataManager.HexMapStorage.DeleteSquad(squad);
    }
}
