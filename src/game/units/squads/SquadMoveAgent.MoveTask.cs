/*
 * Describes where a squad is heading, as a value that SquadMoveAgent copies between its current,
 * interrupted and queued tasks. A task is a bare point, a clickable unit or a prey; the agent
 * moves the destination along with a living target, and clears the target but keeps the point when
 * the unit is lost.
 */
namespace Hexhold.Units;

public sealed partial class SquadMoveAgent
{
    /// <summary>One leg of a march: to a point, or after a unit.</summary>
    public struct MoveTask
    {
        public bool isValidTask;
        public Vector2 destination;
        public ClickableUnit? target;
        /// <summary>
        /// Set for clickable targets and prey alike, while target stays null for prey. It tells one
        /// life of a pooled unit from the next, which a plain reference could not.
        /// </summary>
        public LiveToken liveTarget;
        public BuildingPresenterProxy? destinationBuilding;

        public readonly bool hasTarget => target is not null || !liveTarget.IsEmpty();

        public static MoveTask CreateForPosition(Vector2 point) => new() { isValidTask = true, destination = point };

        public static MoveTask CreateForTarget(ClickableUnit target)
        {
            var task = CreateForPosition(target.unit.token.position);
            task.SetTarget(target);
            return task;
        }

        /// <summary>For a unit that nobody can be sent to, such as another squad.</summary>
        public static MoveTask CreateForPrey(ICombatUnitPresenter prey) =>
            CreateForPosition(prey.token.position) with
            {
                liveTarget = new LiveToken(prey),
            };

        public void SetTarget(ClickableUnit clickable)
        {
            target = clickable;
            // Null when the unit is not a building, which is how the agent tells following a unit
            // from going to a door.
            destinationBuilding = clickable.unit as BuildingPresenterProxy;
            liveTarget = new LiveToken(clickable.unit);
        }

        /// <summary>
        /// A bare point cannot be lost. The hasTarget test is needed because an empty LiveToken
        /// counts as dead.
        /// </summary>
        public readonly bool IsTargetLost() =>
            hasTarget && (liveTarget.IsDead() || (target is not null && !target.IsAlive()));

        public void ClearTarget()
        {
            target = null;
            liveTarget = LiveToken.Empty;
            destinationBuilding = null;
        }

        public void Clear()
        {
            ClearTarget();
            // The destination keeps its old value, so check isValidTask before relying on it.
            isValidTask = false;
        }

        public override readonly string ToString() =>
            $"MoveTask:P={destination},TGT={liveTarget.token},DB={destinationBuilding}";
    }
}
