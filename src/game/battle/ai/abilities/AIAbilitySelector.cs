namespace Hexhold.BattleAI;

/// <summary>Waits a random number of ticks, picks a target by its own rule and aims as the human does.</summary>
public abstract class AIAbilitySelector<TFactory>(
    TFactory factory,
    SceneObjectPool selectionAreaPool,
    int maxTicksDelay,
    int abilityCount
) : IAIAbilitySelector
    where TFactory : AbilityFactory
{
    public const float SELECTION_TIME_OUT_SEC = 1f;

    private readonly PooledSceneObjectFactory<AbilitySelectionArea> selectionAreaFactory = new(selectionAreaPool);
    private int ticksToUpdate = Rng.Range(0, maxTicksDelay);
    private int _currentTicks;
    private int _abilityCount = abilityCount;

    public AbilityType abilityType => factory.abilityType;

    public static bool IsForFactory(AbilityFactory factory) => factory.GetType() == typeof(TFactory);

    /// <summary>An attempt counts even if the aiming area finds no valid ground in time.</summary>
    public bool TryUseAbility()
    {
        if (!CanUse() || !TryGetAbilityTargetPosition(out var target) || _abilityCount < 1)
            return false;

        var area = AbilitySelectionArea.Create(selectionAreaFactory);
        area.onValidPositionSelected.Select(position => (Vector2?)position)
            .Merge(Streams.Timer(SELECTION_TIME_OUT_SEC).Select(_ => (Vector2?)null))
            .Take(1)
            .Subscribe(position => UseAt(position, area))
            .AddTo(selectionAreaPool);
        area.SetPosition(target.ToVector3());
        _abilityCount--;
        return true;
    }

    protected abstract bool TryGetAbilityTargetPosition(out Vector2 position);

    /// <summary>Ticks during which the ability recharges do not count toward the wait.</summary>
    private bool CanUse() => factory.canProduceOne.Value && IsTimeOut();

    private bool IsTimeOut()
    {
        if (_currentTicks++ < ticksToUpdate)
            return false;
        ticksToUpdate = Rng.Range(0, maxTicksDelay);
        _currentTicks = 0;
        return true;
    }

    private void UseAt(Vector2? position, AbilitySelectionArea area)
    {
        if (position == null)
        {
            area.fadeAndDestroyAction?.Invoke();
            return;
        }
        area.FadeOut();
        factory.CreateAbility(position.Value, area.fadeAndDestroyAction);
    }
}
