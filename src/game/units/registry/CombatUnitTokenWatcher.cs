namespace Hexhold.Units;

/// <summary>Mirrors the life of a unit's scene object in its token.</summary>
public sealed class CombatUnitTokenWatcher : Component
{
    private CombatUnitToken? _token;

    public void Init(CombatUnitToken token) => _token = token;

    protected override void OnEnable() => _token?.enabled = true;

    protected override void OnDisable() => _token?.enabled = false;

    protected override void OnDestroy() => _token?.destroyed = true;
}
