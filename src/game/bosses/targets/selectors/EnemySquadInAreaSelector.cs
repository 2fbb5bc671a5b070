namespace Hexhold.Bosses;

/// <summary>Prefers a smaller squad, and else a farther one. It may offer the same squad again.</summary>
public sealed class EnemySquadInAreaSelector : IterableTargetSelector, IDependencyReceiver<BossPresenter>
{
    public BossPresenter bossPresenter = null!;

    public void Inject(BossPresenter boss) => bossPresenter = boss;

    protected override ICombatUnitPresenter? FindTarget(IEnumerable<ICombatUnitPresenter> candidates)
    {
        ResetTarget();
        return Choose(
            candidates.OfType<SquadPresenter>(),
            (chosen, later) => Warriors(later) < Warriors(chosen) || !IsNearer(later, chosen, bossPresenter)
        );
    }
}
