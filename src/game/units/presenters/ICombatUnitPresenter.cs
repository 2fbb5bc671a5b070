namespace Hexhold.Units;

/// <summary>The face that every unit on the battlefield shows to searches and attacks.</summary>
public interface ICombatUnitPresenter : IPositionable
{
    CombatUnitToken token { get; }
    SceneObject transform { get; }

    /// <summary>Null before the unit's first life and once a fallen unit has let go of it.</summary>
    CombatUnitModel? model { get; }
    PlayerController controller { get; }
    bool IsEnemy(ICombatUnitPresenter? target, bool checkIsDead = true);
    bool IsAlly(ICombatUnitPresenter? target, bool checkIsDead = true);
}

/// <summary>A unit whose model type is known.</summary>
public interface ICombatUnitPresenter<out T> : ICombatUnitPresenter
    where T : CombatUnitModel
{
    T? concreteModel { get; }
}
