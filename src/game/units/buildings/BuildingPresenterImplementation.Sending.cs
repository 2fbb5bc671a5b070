/*
 * Sends the garrison out one warrior at a time. TrySend refuses orders without stamina and
 * repeated ones, PopSquads checks the player and stores a CreateSquadsTask, and
 * UpdateCreateSquadsAsync then creates a squad every SQUAD_CREATE_DELAY seconds until the task has
 * no warrior left. Init calls PopSquads directly to resume an order after a rebuild, which costs
 * no stamina.
 */
namespace Hexhold.Units;

public sealed partial class BuildingPresenterImplementation
{
    public const float SQUAD_CREATE_DELAY = 0.2f;
    private const float DoorstepShare = 0.3f;

    /// <summary>Warriors leave too quickly for one file, so they take these in turn.</summary>
    private static readonly float[] Files = [0, 1.1f, -1.1f];

    private UpdateToken _updateCreateSquadsAsync = null!;
    /// <summary>
    /// A mutable struct: GetSquadModel and Clear must be called on this field, since the property
    /// returns a copy.
    /// </summary>
    private CreateSquadsTask _currentCreateSquadsTask;
    private float _nextSquadCreateTime;
    private int _squadsSent;

    /// <summary>The order being carried out; a new one always replaces it.</summary>
    public CreateSquadsTask currentCreateSquadsTask => _currentCreateSquadsTask;

    public bool TrySendSquadsTo(ClickableUnit target, Player selectorsPlayer) =>
        TrySend(target.Position.XY, target, selectorsPlayer);

    public bool TrySendSquadsTo(Vector2 targetPosition, Player selectorsPlayer) =>
        TrySend(targetPosition, null, selectorsPlayer);

    /// <summary>Where squads step out: just outside the building, on the side that faces their target.</summary>
    public Vector2 GetInitSquadPosition(Vector2 target)
    {
        var centre = _arrivalCollider.Position.XY;
        // The distance is a share of the length of the whole bounds: a size of 4 by 4 by 2 has
        // length 6, so squads start 1.8 from the centre.
        return centre + (target - centre).Normalized * arrivalColliderBounds.Size.Length() * DoorstepShare;
    }

    private bool TrySend(Vector2 targetPosition, ClickableUnit? target, Player selectorsPlayer)
    {
        var owner = _controller.playerModel;
        // An order to exactly the same point while one is running is refused, so it neither starts
        // over nor costs stamina again.
        var isRepeatedOrder =
            _currentCreateSquadsTask.isValid && _currentCreateSquadsTask.targetPosition == targetPosition;
        if (owner.stamina.Value < 1 || isRepeatedOrder)
            return false;
        if (!PopSquads(GetInitSquadPosition(targetPosition), targetPosition, selectorsPlayer, target))
            return false;

        // PopSquads has only stored the order, and warriors leave in the update, so this still
        // counts the whole garrison. An empty building accepts the order without charge.
        if (_model.squads.Count > 0)
            owner.TryRemoveStamina(logicalPosition.XY, 1);
        return true;
    }

    private bool PopSquads(Vector2 source, Vector2 targetPosition, Player selectorsPlayer, ClickableUnit? target)
    {
        if (_controller.player != selectorsPlayer)
            return false;

        _currentCreateSquadsTask = new CreateSquadsTask(_model, source, target?.Position.XY ?? targetPosition, target);
        // Due at once, so the first warrior leaves at the next run of the update.
        _nextSquadCreateTime = Time.Now;
        _squadsSent = 0;
        _updateCreateSquadsAsync.enabled = true;
        return true;
    }

    private void ResetCreateSquadsAsync()
    {
        _updateCreateSquadsAsync.enabled = false;
        _currentCreateSquadsTask.Clear();
        _nextSquadCreateTime = 0;
    }

    private void UpdateCreateSquadsAsync(UpdateToken update)
    {
        // Catches up after a long frame: when the due time is 0.5 s past, three warriors leave,
        // for the times 0, 0.2 and 0.4 s after it.
        for (; update.timeNow >= _nextSquadCreateTime; _nextSquadCreateTime += SQUAD_CREATE_DELAY)
        {
            if (_currentCreateSquadsTask.GetSquadModel() is not { } warriors)
            {
                ResetCreateSquadsAsync();
                // The reset puts the due time back to 0, so going on with the loop would run
                // through all the time since then.
                return;
            }

            var squad = SquadPresenter.Create(
                _damageManager,
                warriors,
                _poolRepository,
                _controller,
                _currentCreateSquadsTask.sourcePosition,
                _battleState,
                _parentProxy
            );
            // The counter starts at 0 with each order, so the lanes run 0, 1.1, -1.1, 0 and so on.
            squad.moveAgent.navMeshAgent.lane = Files[_squadsSent++ % Files.Length];
            squad.PlayGetOutOfBuilding();
            _currentCreateSquadsTask.Dispatch(squad);
            _battleEventListener.OnBuildingCreatedSquad(squad);
        }
    }

    /// <summary>An order to send the garrison somewhere, one warrior at a time.</summary>
    public struct CreateSquadsTask(
        BuildingModel building,
        Vector2 sourcePosition,
        Vector2 targetPosition,
        ClickableUnit? target
    )
    {
        public readonly Vector2 sourcePosition = sourcePosition;
        public readonly Vector2 targetPosition = targetPosition;

        /// <summary>Null when the squads go to a bare point.</summary>
        public readonly ClickableUnit? target = target;
        private BuildingModel? building = building;
        private IEnumerator<SquadModel>? squadsEnumerator;

        public readonly bool isValid => building is not null;

        /// <summary>Takes the next warrior out of the building; null ends the order.</summary>
        public SquadModel? GetSquadModel()
        {
            // PopSquads is first called when the first warrior is needed, so a garrison moved in
            // after the order was stored still goes.
            squadsEnumerator ??= building?.PopSquads().GetEnumerator();
            if (squadsEnumerator?.MoveNext() == true)
                return squadsEnumerator.Current;
            // Makes isValid false, so the same destination can be ordered again.
            Clear();
            return null;
        }

        public readonly void Dispatch(SquadPresenter squad)
        {
            // When the target is gone or inactive, the squad marches to the position that was
            // stored with the order.
            if (target.IsAlive() && target.Object.IsActive)
                squad.SetDestination(target);
            else
                squad.SetDestination(targetPosition);
        }

        public void Clear()
        {
            building = null;
            squadsEnumerator = null;
        }
    }
}
