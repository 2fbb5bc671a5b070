namespace Hexhold.WorldMap;

// Selecting squads and sending them on their way.
public sealed partial class SquadManager
{
    private const int MaxPlacementTries = 100;
    private const float MaxDistanceOffGround = 1;
    private const float PlacementRadius = 0.5f;

    private readonly List<Vector3> _path = [];
    private Squad? _currentSquad;

    private void SubscribeCommands()
    {
        EventDispatcher.Subscribe(EventName.SquadMoveByPath, SquadMoveByPath);
        EventDispatcher.Subscribe(EventName.ClickGround, ClickGround);
        EventDispatcher.Subscribe(EventName.HexSelected, HexSelected);
        EventDispatcher.Subscribe(EventName.MapObjectDown, MapObjectDown);
        EventDispatcher.Subscribe(EventName.MapObjectUp, MapObjectUp);
        EventDispatcher.Subscribe(EventName.SelectTargetEnd, SelectTargetEnd);
        EventDispatcher.Subscribe(EventName.SquadSelect, SquadSelect);
        EventDispatcher.Subscribe(EventName.SquadUnselect, SquadUnselect);
        EventDispatcher.Subscribe(EventName.SquadMove, SquadMove);
        EventDispatcher.Subscribe(EventName.SquadMoveEnd, SquadMoveEnd);
        EventDispatcher.Subscribe(EventName.SquadDestroy, SquadDestroy);
    }

    private void SquadMoveByPath(object?[] args) =>
        squads.Find(squad => squad.ID == (int)args[0]!)?.SetMoveTarget((IReadOnlyList<Vector3>)args[1]!);

    private void ClickGround() => EventDispatcher.SendEvent(EventName.SquadUnselect);

    private void SquadUnselect() => _currentSquad = null;

    private void HexSelected()
    {
        _currentSquad = null;
        PopupManager.ClosePopups<HUDSquadInfo>();
    }

    private void MapObjectDown(object?[] args)
    {
        if (_currentSquad is { HeroBaseID: not HeroIds.Caravan } squad && args[0] == squad.Object)
            EventDispatcher.SendEvent(EventName.SelectTargetBegin, squad.Position, (Predicate<Hex>)IsPassable);
    }

    private void MapObjectUp(object?[] args)
    {
        var squad = (args[0] as SceneObject)?.Get<Squad>();
        if (squad is null)
            PopupManager.ClosePopups<HUDSquadInfo>();
        Select(squad is { data.playerID: <= Owners.Human } ? squad : null);
    }

    private void SquadSelect(object?[] args) => Select(args.FirstOrDefault() as Squad);

    private void Select(Squad? squad)
    {
        _currentSquad = squad;
        if (squad is null)
            return;
        User.CurrentHero = squad;
        EventDispatcher.SendEvent(EventName.SquadSelected, squad);
        EventDispatcher.SendEvent(EventName.HexUnselect);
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
        EventDispatcher.SendEvent(EventName.CameraTarget, squad.Object);
    }

    private static bool IsPassable(Hex hex) => !hex.data.isImpassable;

    private void SquadMove(object?[] args)
    {
        var squad = (Squad)args[0]!;
        var goal = args[1] is Hex hex ? hex.Position : GetPosition((Vector2Int)args[1]!);
        if (WorldStatic.GetHexMap(squad.data.indexMap)?.Navigation is not { } ground || !StepOntoGround(squad, ground))
            return;
        ground.CalculatePath(squad.Position, goal + SquadPositionOffset(squad.data.playerID), _path);
        squad.SetMoveTarget(_path);
    }

    private static bool StepOntoGround(Squad squad, HexNavigation ground)
    {
        var start = squad.Position;
        for (int attempt = 0; attempt < MaxPlacementTries; attempt++)
        {
            if (ground.DistanceToSurface(squad.Position) <= MaxDistanceOffGround)
                return true;
            squad.Object.Position = start + (Rng.InsideUnitCircle * PlacementRadius).ToXZ();
        }
        return false;
    }

    private void SquadMoveEnd(object?[] args) => ((Squad)args[0]!).NextTask();

    private void SquadDestroy(object?[] args)
    {
        var squad = (Squad)args[0]!;
        squad.Object.Destroy();
        squads.Remove(squad);
        DataManager.HexMapStorage.DeleteSquad(squad);
    }
}
