/*
 * Checks how ItemRareSetting reads ranges written as text and draws values from them, and what its
 * level queries give for short or empty lists.
 */
namespace Hexhold.Tests.Items;

public sealed class ParamSettingTests : EngineTest
{
    /// <summary>
    /// Comma and point both serve as decimal sign, a missing bound counts as 0, and unreadable text
    /// gives 0.
    /// </summary>
    [Theory]
    [InlineData("1,5", 1.5f, 1.5f)]
    [InlineData("1.5..2,5", 1.5f, 2.5f)]
    [InlineData("7..", 0, 7)]
    [InlineData("many", 0, 0)]
    public void AValueIsDrawnAnewFromAllOfItsRange(string text, float least, float most)
    {
        var setting = new ItemRareSetting
        {
            listParams = [new() { paramType = ParamType.Health, valueRanges = ["99", text] }],
        };
        // Over 500 draws both ends of the range should come up within 0.1.
        var draws = Enumerable
            .Range(0, 500)
            .Select(_ => setting.GetParamValue(ParamType.Health, RarenessType.Normal))
            .ToList();

        Assert.InRange(draws.Min(), least, least + 0.1f);
        Assert.InRange(draws.Max(), most - 0.1f, most);
        Assert.Equal(0, setting.GetParamValue(ParamType.Timer, RarenessType.Normal));
    }

    [Fact]
    public void LevelsBeyondTheListAreZero()
    {
        var setting = new ItemRareSetting { levels = [4, 2, 9] };
        Assert.Equal((9, 0), (setting.GetLevel(RarenessType.Enchanted), setting.GetLevel(RarenessType.Legendary)));
        Assert.Equal((2, 9), (setting.GetMinLevel(), setting.GetMaxLevel()));
        // An empty list gives a minimum of 1000 and a maximum of 0, so the minimum exceeds the
        // maximum.
        Assert.Equal((1000, 0), (new ItemRareSetting().GetMinLevel(), new ItemRareSetting().GetMaxLevel()));
    }
}
