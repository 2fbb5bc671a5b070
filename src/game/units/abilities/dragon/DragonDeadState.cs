/*
 * Sends the dragon to a fixed lair and returns it to the pool on arrival; the dragon's state
 * machine has no transition out of here.
 */
namespace Hexhold.Units;

/// <summary>A dragon that is beaten or out of time flies off the field.</summary>
public sealed class DragonDeadState(DragonPresenter dragon) : PredicatedState
{
    public const float X_DEAD_POSITION = 50;
    public const float ARRIVE_APPROXIMATION__SQR_LENGTH = 1;

    private static readonly Vector2 Lair = new(X_DEAD_POSITION, 0);

    public override void OnEnter()
    {
        dragon.moveAgent.destination = Lair;
        dragon.OnLeaving();
    }

    public override void OnUpdate(float deltaTime)
    {
        // Squared lengths are compared, so the limit of 1 means within one unit of (50, 0).
        if (Vector2.DistanceSquared(dragon.Position.XY, Lair) <= ARRIVE_APPROXIMATION__SQR_LENGTH)
            dragon.DestroyDragon();
    }

    public override void OnExit() { }
}
