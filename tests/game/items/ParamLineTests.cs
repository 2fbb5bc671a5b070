/*
 * Checks the texts that the parameter views write into their labels, reading them back with TextOf
 * by the name of the child object. The constructor initialises DataManager and GameSettings before
 * it instantiates the line from its template. Lists and sums are built on canvases of their own
 * inside their tests.
 */
using Hexhold.Tests.UI;

namespace Hexhold.Tests.Items;

public sealed class ParamLineTests : UiTest
{
    private readonly UIParamItem _line;

    public ParamLineTests()
    {
        var data = DataSettingsObject.Load();
        DataManager.Init(data);
        GameSettings.Init(data.gameSettings);
        _line = UIParamItem.Template.Instantiate(NewCanvas());
    }

    /// <summary>
    /// A decimal appears only where it is small and not zero: 15.4 becomes 15 and 2.24 becomes 2.2,
    /// but 3 stays 3.
    /// </summary>
    [Theory]
    [InlineData(12, "12")]
    [InlineData(15.4f, "15")]
    [InlineData(2.24f, "2.2")]
    [InlineData(3, "3")]
    public void OnlySmallValuesShowADecimal(float value, string expected)
    {
        _line.SetData(new ItemParam(ParamType.Attack, value));

        Assert.Equal(expected, TextOf(_line, "Value"));
    }

    /// <summary>
    /// A zero value with a change leaves a blank in front of the change, while zero without a
    /// change is written as 0. Colour 2 marks a rise and colour 1 a fall.
    /// </summary>
    [Theory]
    [InlineData(7, 0, "7", "", 0)]
    [InlineData(0, 0, "0", "", 0)]
    [InlineData(0, 4, " ", "(+4)", 2)]
    [InlineData(7, -2, "7 ", "(-2)", 1)]
    public void AChangeFollowsItsValueInColour(int value, int delta, string plain, string colored, int color)
    {
        _line.SetData("Squads", value, delta, null);

        var change = delta == 0 ? "" : Helper.TextToColor(colored, GameSettings.GetCellColorText(color));
        Assert.Equal(plain + change, TextOf(_line, "Value"));
    }

    [Fact]
    public void BuffsArePairedByPlaceAndTheLastMayStandAlone()
    {
        var list = UIListParams_Old.AddTo(NewCanvas());

        // Pairs form by index: 1.5 with 1.75. The second buff has no partner, so its change stays
        // empty.
        list.SetData([new ItemBuff { value = 1.5f }, new ItemBuff { value = 2 }], [new ItemBuff { value = 1.75f }]);

        Assert.Equal(
            [("1.5", "1.75"), ("2", "")],
            list.GetAllInChildren<UIParamItem>().Select(line => (TextOf(line, "Value"), TextOf(line, "Change")))
        );
    }

    [Fact]
    public void ASumStartsAfreshWithEachParameter()
    {
        var sum = UIParam.Template.Instantiate(NewCanvas());
        // Without a reset in SetData the second round would show 10 and -6. The parameter's own 99
        // does not enter the sum.
        for (var i = 0; i < 2; i++)
        {
            sum.SetData(new ItemParam(ParamType.Attack, 99));
            // The subtract flag has no effect on a plain value, which still shows as 5; for a
            // change it gives -3.
            sum.AddValue(5, isChange: false, isSubtract: true);
            sum.AddValue(3, isChange: true, isSubtract: true);
        }
        sum.RedrawParam();

        Assert.Equal(("5", "", "-3"), (TextOf(sum, "Value"), TextOf(sum, "Positive"), TextOf(sum, "Negative")));
    }

    private static string TextOf(Component view, string label) => view.Object.Find(label)!.Require<Label>().Text;
}
