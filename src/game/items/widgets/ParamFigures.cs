using System.Globalization;

namespace Hexhold.Items;

/// <summary>A parameter's value as a player reads it: rounded, scaled to whole numbers where it can be, with its unit.</summary>
public static class ParamFigures
{
    private const string Plain = "0.##;-0.##;0";
    private const string Signed = "+0.##;-0.##;0";

    /// <summary>The number that is shown. Changes are taken between such numbers, so that they add up on the screen.</summary>
    public static double Of(ItemParam param)
    {
        var (scale, decimals) = param.paramType switch
        {
            _ when param.isPercent => (1, 0),
            ParamType.MoveSpeed or ParamType.FireshotDamage => (100, 0),
            ParamType.AttackInterval or ParamType.ProduceInterval => (1, 2),
            ParamType.AttackDistance => (1, 1),
            _ => (1, 0),
        };
        return Math.Round(param.value * scale, decimals, MidpointRounding.AwayFromZero);
    }

    public static string Write(double figure, bool withSign) =>
        figure.ToString(withSign ? Signed : Plain, CultureInfo.InvariantCulture);

    /// <summary>The value by itself, beside no other that it changes or is changed by.</summary>
    public static string Describe(this ItemParam param) => param.WithUnit(Write(Of(param), withSign: param.isPercent));

    public static string WithUnit(this ItemParam param, string figure) =>
        param.isPercent || param.paramType is ParamType.Crit or ParamType.FireshotDamage ? figure + "%"
        : IsTime(param.paramType) ? Texts.Format("Param.Seconds", figure)
        : figure;

    public static bool IsLessBetter(ParamType type) =>
        type is ParamType.CombatConstructionCost || (IsTime(type) && type != ParamType.TimeActive);

    private static bool IsTime(ParamType type) =>
        type
            is ParamType.AttackInterval
                or ParamType.ProduceInterval
                or ParamType.TimeActive
                or ParamType.TimeRecovering;
}
