/*
 * Checks the text of parameter rows in plain lists, upgrade comparisons and ranges. Health turns a
 * short string into a parameter, and Shown joins the labels of a row as value|gain|loss, so an
 * empty place means that no such change is shown.
 */
using Hexhold.Tests.UI;

namespace Hexhold.Tests.WorldScreens;

public sealed class ParameterListTests : UiTest
{
    private readonly UIListParams _list;

    public ParameterListTests()
    {
        DataManager.Init(DataSettingsObject.Load());
        _list = UIListParams.AddTo(NewCanvas());
    }

    /// <summary>
    /// Like units are subtracted, so 5% to 10% gives +5%. A percentage next to a flat 40 counts as
    /// a gain in itself, and several are summed: 10% and 15% give +25%. A flat 70 beside a
    /// percentage is left out.
    /// </summary>
    [Theory]
    [InlineData("100", "120", "100|+20|")]
    [InlineData("100", "80", "100||-20")]
    [InlineData("100", "100", "100||")]
    [InlineData("1500", "3600", "1500|+2100|")]
    [InlineData("100%", "97%", "100%||-3%")]
    [InlineData("40", "10%", "40|+10%|")]
    [InlineData("5%", "10%", "5%|+5%|")]
    [InlineData("40", "10% 15%", "40|+25%|")]
    [InlineData("40", "10% 70", "40|+10%|")]
    public void AComparisonShowsTheValueAndItsRiseOrFall(string current, string next, string expected)
    {
        _list.InitUpgrade([Health(current)], [.. next.Split(' ').Select(Health)], false);
        Assert.Equal(expected, Shown());
    }

    [Theory]
    [InlineData("1500", "1500||")]
    [InlineData("12%", "+12%||")]
    public void APlainListShowsExactValuesAndLeavesTheRarenessOut(string value, string expected)
    {
        _list.Init([new ItemParam(ParamType.Rareness, 3), Health(value)]);
        Assert.Equal(expected, Shown());
    }

    [Fact]
    public void ABuffSmallerThanTheBuildingsOwnBonusIsStillAGain()
    {
        // As a buff, the 50% is shown as it is; a comparison would give a loss of 250%.
        _list.InitUpgrade([Health("300%")], [Health("50%")], isBuffs: true);
        Assert.Equal("300%|+50%|", Shown());
    }

    /// <summary>
    /// The change is taken between rounded figures: 36.62 and 38.4 become 37 and 38, hence +1,
    /// although the raw difference of 1.78 would round to 2. For a cost, a fall belongs in the gain
    /// column.
    /// </summary>
    [Theory]
    [InlineData(ParamType.Attack, 36.62f, 38.4f, "37|+1|")]
    [InlineData(ParamType.MoveSpeed, 2.757f, 2.6f, "276||-16")]
    [InlineData(ParamType.FireshotDamage, 0.4f, 0.41f, "40%|+1%|")]
    [InlineData(ParamType.CombatConstructionCost, 25, 24, "25|-1|")]
    [InlineData(ParamType.CombatConstructionCost, 25, 26, "25||+1")]
    public void FiguresAreRoundedAndAGainIsGreenWhicheverWayItGoes(
        ParamType type,
        float current,
        float next,
        string expected
    )
    {
        _list.InitUpgrade([new ItemParam(type, current)], [new ItemParam(type, next)], false);
        Assert.Equal(expected, Shown());
    }

    [Fact]
    public void TheTownShowsHowMuchItsStoreHolds()
    {
        _list.Init(new BuildMap { buildData = new BuildData(BuildType.Town, 1) }, showNext: true);
        Assert.Equal("6000|+3000|", Shown(_list.Object.Find($"{ParamType.StoreCapacity}")!));
    }

    [Fact]
    public void ARangeWithoutAMinimumStartsAtZero()
    {
        _list.InitMinMax([], [Health("8")]);
        Assert.Equal("0 .. +8||", Shown());
    }

    private static ItemParam Health(string value) =>
        new(ParamType.Health, int.Parse(value.TrimEnd('%')), value.EndsWith('%'));

    /// <summary>
    /// Also requires that the list holds exactly one row.
    /// </summary>
    private string Shown() => Shown(Assert.Single(_list.Object.Children));

    private static string Shown(SceneObject row) =>
        string.Join('|', row.Find("Figures")!.GetAllInChildren<Label>().Select(label => label.Text));
}
