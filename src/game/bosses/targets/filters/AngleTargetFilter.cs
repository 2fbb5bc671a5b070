namespace Hexhold.Bosses;

/// <summary>Accepts units within a fixed range of bearings; write one that crosses 0° as, say, −30 to 30.</summary>
public sealed class AngleTargetFilter : TargetFilterBase
{
    public float AngleFrom;
    public float AngleTo;

    public override bool CanUse(ICombatUnitPresenter? attacker, ICombatUnitPresenter? target)
    {
        if (attacker == null || target == null)
            return false;
        var bearing = AAMathf.WrapTo360(Bearing(attacker, target));
        var from = AAMathf.WrapTo360(AngleFrom);
        var to = AAMathf.WrapTo360(AngleTo);
        return AngleFrom < AngleTo && to < from ? bearing >= from || bearing <= to : bearing >= from && bearing <= to;
    }
}
