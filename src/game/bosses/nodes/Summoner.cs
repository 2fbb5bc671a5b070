namespace Hexhold.Bosses;

/// <summary>The necromancer that raised a creature, as the creature's tree sees it.</summary>
internal readonly record struct Summoner(HeroPresenter? Hero, MageAnimationTimeScaleAttackStrategy Strategy)
{
    /// <summary>False once the hero has left the field; its attack object is then back in a pool.</summary>
    public bool IsPresent => Hero is { IsActiveAndEnabled: true };
    public ICombatUnitPresenter? Target => Strategy.CurrentTarget;
    public uint TargetLiveID => Target?.liveID ?? 0;

    // Looked up afresh each time: a pooled creature may serve another summoner in its next life.
    public static Summoner From(VariableDictionary variables, string key)
    {
        var obj = variables.Get<SceneObject>(key);
        return new(
            obj.GetInParent<HeroPresenter>(includeInactive: true),
            obj.Require<MageAnimationTimeScaleAttackStrategy>()
        );
    }
}
