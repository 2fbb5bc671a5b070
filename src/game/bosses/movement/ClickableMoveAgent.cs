/*
 * Turns a swipe into a hero's order. Both swipe overloads come down to a point and an optional
 * target, which Order hands first to the move agent, then to the controller, before it reports the
 * swipe to the battle listener.
 */
namespace Hexhold.Bosses;

/// <summary>The handle by which the player swipes a hero to a place or at a target.</summary>
public sealed class ClickableMoveAgent : ClickableUnit, IDependencyReceiver<IBattleEventListener>
{
    internal Collider2D _sizeCollider = null!;
    internal CharacterMoveAgent? _moveAgent;
    internal HeroCharacterController _controller = null!;

    private IBattleEventListener _battleEventListener = null!;

    public override Vector2 enterPoint => moveAgent.Position();
    public override Collider2D sizeCollider => _sizeCollider;

    private CharacterMoveAgent moveAgent => _moveAgent ??= Require<CharacterMoveAgent>();

    public void Inject(IBattleEventListener listener) => _battleEventListener = listener;

    public override bool OnSwipeTo(Vector2 position, Player selectorsPlayer) => Order(position, null);

    public override bool OnSwipeTo(ClickableUnit clickable, Player selectorsPlayer) =>
        Order(clickable.enterPoint, clickable);

    public override void OnSelect(Player selectorsPlayer) { }

    public override void OnDeselect(Player selectorsPlayer) { }

    public override void OnClick(Player selectorsPlayer) { }

    /// <summary>Always accepted, since a refusal tells the player that stamina is short.</summary>
    private bool Order(Vector2 point, ClickableUnit? target)
    {
        // Here the swipe is swallowed: nothing moves and the listener hears nothing.
        if (!_controller.takesOrders)
            return true;
        // Must come before the call below, because moving to a point clears the followed object.
        moveAgent.MoveTo(point);
        // A boss is followed as it moves; for other targets the hero heads for the enter point
        // read at the swipe.
        if (target is ClickableBoss)
            moveAgent.MoveTo(target.Object);
        _controller.Obey(point, target?.unit);
        _battleEventListener.OnHeroSwiped();
        return true;
    }
}
