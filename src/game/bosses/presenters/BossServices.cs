namespace Hexhold.Bosses;

/// <summary>What a boss is wired with.</summary>
public sealed record BossServices(
    BossModel Model,
    PlayerController Controller,
    BattleState BattleState,
    DamageManager DamageManager,
    AtlasAnimator Animator,
    BehaviorTreeBridge Tree,
    BossPresenter Presenter,
    ParametersBlackboard Parameters
);
