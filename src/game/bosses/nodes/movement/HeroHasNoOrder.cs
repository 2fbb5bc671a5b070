namespace Hexhold.Bosses;

/// <summary>Whether the hero is left to itself, rather than on its way to where the player sent it.</summary>
public sealed class HeroHasNoOrder : ConditionNode, IDependencyReceiver<HeroPresenter>
{
    private HeroCharacterController _controller = null!;

    public void Inject(HeroPresenter hero) => _controller = hero.Require<HeroCharacterController>();

    public override bool Check() => !_controller.hasOrder;
}
