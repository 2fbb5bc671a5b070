/*
 * Tests the target's logical position against one collider, which is either set directly or
 * fetched by key from a variable dictionary.
 */
namespace Hexhold.Bosses;

/// <summary>Accepts units that stand inside a collider.</summary>
public sealed class ColliderTargetFilter : TargetFilterBase
{
    internal bool _useVariables;
    internal VariableDictionary _variables = null!;
    internal string _colliderKey = "";
    internal Collider2D? _collider;

    public override bool CanUse(ICombatUnitPresenter attacker, ICombatUnitPresenter target)
    {
        // The lookup fills the field only while it is null. Without variables, the collider must
        // already be set.
        if (_useVariables)
            _variables.GetIfNull(_colliderKey, ref _collider);
        return _collider!.OverlapPoint(target.logicalPosition.XY);
    }
}
