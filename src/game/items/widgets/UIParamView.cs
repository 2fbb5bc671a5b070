namespace Hexhold.Items;

/// <summary>One parameter: its icon, name and value, and how an upgrade or a buff changes it.</summary>
public sealed partial class UIParamView : Component
{
    private Image _paramIcon = null!;
    private Label _paramName = null!;
    private Label _paramValueBase = null!;
    private Label _paramValueUp = null!;
    private Label _paramValueDown = null!;
    private SceneObject? _paramBuffVillage;

    public void Init(ItemParam itemParam) => Show(itemParam, itemParam.Describe());

    public void InitMinMax(ItemParam? min, ItemParam max) =>
        Show(max, max.WithUnit($"{(min == null ? "0" : Figure(min, true))} .. {Figure(max, true)}"));

    public void InitUpgrade(ItemParam? current, ItemParam? next, bool isBuffs)
    {
        Show(current ?? next!, current?.WithUnit(Figure(current, false)) ?? "");
        _paramBuffVillage?.SetActive(isBuffs && next != null);
        if (next == null)
            return;

        // A buff comes on top, as does a percentage of a flat value; only a like value of another level is compared.
        var comesOnTop = isBuffs || (next.isPercent && current is not { isPercent: true });
        var change = Math.Round(
            ParamFigures.Of(next) - (comesOnTop || current == null ? 0 : ParamFigures.Of(current)),
            2
        );
        if (change == 0)
            return;
        var isGain = change < 0 == ParamFigures.IsLessBetter(next.paramType);
        (isGain ? _paramValueUp : _paramValueDown).Text = next.WithUnit(ParamFigures.Write(change, withSign: true));
    }

    private static string Figure(ItemParam param, bool withSign) =>
        ParamFigures.Write(ParamFigures.Of(param), withSign);

    private void Show(ItemParam param, string value)
    {
        Object.Name = $"{param.paramType}";
        _paramIcon.Sprite = param.baseParam?.iconParam;
        // A bare "Output 0%" would read as a building that has stopped.
        _paramName.Text = param switch
        {
            { paramType: ParamType.ProduceAmount, isPercent: true } => Texts.Get("Map.OutputBonus"),
            { paramType: ParamType.ProduceInterval, isPercent: true } => Texts.Get("Param.WaitingTime"),
            _ => param.baseParam?.name ?? "",
        };
        _paramValueBase.Text = value;
        _paramValueUp.Text = _paramValueDown.Text = "";
        _paramBuffVillage?.SetActive(false);
    }
}
