namespace Hexhold.Bosses;

/// <summary>Lets a boss be the end of a swipe; it takes no orders itself.</summary>
public sealed class ClickableBoss : ClickableUnit
{
    internal BossPresenter? _boss;

    public override Vector2 enterPoint => boss.Position.XY;
    public override Collider2D sizeCollider => boss.sizeCollider;

    private BossPresenter boss => _boss ??= (BossPresenter)unit;

    public override bool OnSwipeTo(Vector2 position, Player selectorsPlayer) => true;

    public override bool OnSwipeTo(ClickableUnit clickable, Player selectorsPlayer) => true;

    public override void OnSelect(Player selectorsPlayer) { }

    public override void OnDeselect(Player selectorsPlayer) { }

    public override void OnClick(Player selectorsPlayer) { }
}
