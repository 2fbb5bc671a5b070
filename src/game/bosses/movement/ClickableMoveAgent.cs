namespace Hexhold.Bosses;

/// <summary>The handle by which the player swipes a hero to a place or at a target.</summary>
public sealed class ClickableMoveAgent : ClickableUnit, IDependencyReceiver<IBattleEventListener>
{
    internal Collider2D _sizeCollider = null!;
    internal CharacterMoveAgent? _moveAgent;

    private IBattleEventListener _battleEventListener = null!;

    public override Vector2 enterPoint => moveAgent.Position();
    public override Collider2D sizeCollider => _sizeCollider;

    private CharacterMoveAgent moveAgent => _moveAgent ??= Require<CharacterMoveAgent>();

    public void Inject(IBattleEventListener listener) => _battleEventListener = listener;

    public override bool OnSwipeTo(Vector2 position, Player selectorsPlayer)
    {
        moveAgent.MoveTo(position);
        _battleEventListener.OnHeroSwiped();
        return true;
    }

    public override bool OnSwipeTo(ClickableUnit clickable, Player selectorsPlayer)
    {
        if (clickable is not ClickableBoss)
            return OnSwipeTo(clickable.enterPoint, selectorsPlayer);
        moveAgent.MoveTo(clickable.Object);
        _battleEventListener.OnHeroSwiped();
        return true;
    }

    public override void OnSelect(Player selectorsPlayer) { }

    public override void OnDeselect(Player selectorsPlayer) { }

    public override void OnClick(Player selectorsPlayer) { }
}
