namespace Hexhold.Bosses;

/// <summary>Whose units a filter accepts, seen from the attacker's side.</summary>
public enum TargetFilterOptions
{
    None,
    Enemy,
    EnemyExceptNeutral,
    NeutralOnly,
    Ally,
    Any,
}
