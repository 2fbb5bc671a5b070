using System.Globalization;

namespace Hexhold.Items;

/// <summary>One parameter: its icon, name and value, and how an upgrade or a buff changes it.</summary>
public sealed partial class UIParamView : Component
{
    private const string Plain = "0.###;-0.###;0";
    private const string Signed = "+0.###;-0.###;0";
    private const int Thousand = 1000;

    private Image _paramIcon = null!;
    private Label _paramName = null!;
    private Label _paramValueBase = null!;
    private Label _paramValueUp = null!;
    private Label _paramValueDown = null!;
    private SceneObject _paramBuffVillage = null!;

    public void Init(ItemParam itemParam) =>
        Show(itemParam, itemParam.isPercent ? Format(itemParam.value, Signed) + "%" : Format(itemParam.value, Plain));

    public void InitMinMax(ItemParam? min, ItemParam max) =>
        Show(max, $"{Format(min?.value ?? 0, Signed)} .. {Format(max.value, Signed)}");

    public void InitUpgrade(ItemParam? current, ItemParam? next, bool isBuffs)
    {
        Show(current ?? next!, current == null ? "" : Compact(current.value, "#K;-#K;0") + PercentSign(current));
        _paramBuffVillage.SetActive(isBuffs && next != null);
        if (next == null)
            return;

        // A buff comes on top, as does a percentage of a flat value; only a like value of another level is compared.
        var comesOnTop = isBuffs || (next.isPercent && current is not { isPercent: true });
        var change = next.value - (comesOnTop ? 0 : current?.value ?? 0);
        if (change != 0)
            (change > 0 ? _paramValueUp : _paramValueDown).Text = Compact(change, "+#K;-#K;0") + PercentSign(next);
    }

    private static string Format(double value, string pattern) => value.ToString(pattern, CultureInfo.InvariantCulture);

    private static string Compact(double value, string thousandsPattern) =>
        value >= Thousand ? Format(value / Thousand, thousandsPattern) : Format(value, Signed);

    private static string PercentSign(ItemParam param) => param.isPercent ? "%" : "";

    private void Show(ItemParam param, string value)
    {
        Object.Name = $"{param.paramType}";
        _paramIcon.Sprite = param.baseParam?.iconParam;
        // A bare "Output 0%" would read as a building that has stopped.
        _paramName.Text = param is { paramType: ParamType.ProduceAmount, isPercent: true }
            ? Texts.Get("Map.OutputBonus")
            : param.baseParam?.name ?? "";
        _paramValueBase.Text = value;
        _paramValueUp.Text = _paramValueDown.Text = "";
        _paramBuffVillage.SetActive(false);
    }
}
