using Hexhold.Tests.UI;

namespace Hexhold.Tests.Items;

public sealed class InventoryCellTests : UiTest
{
    private const int IronSword = 11;

    private readonly UIInventoryCell _cell;

    public InventoryCellTests()
    {
        DataManager.Init(DataSettingsObject.Load());
        _cell = UIInventoryCell.Template.Instantiate(NewCanvas());
    }

    [Theory]
    [InlineData(IronSword, 1, "")]
    [InlineData(IronSword, 2, "2")]
    [InlineData(ItemIds.Wood, 1, "1")]
    public void OnlyASinglePieceThatCannotBeStackedShowsNoAmount(int itemID, int amount, string expected)
    {
        _cell.SetData(DataManager.CreateItem(itemID, amount), null);
        Assert.Equal(expected, _cell.labelAmount.Text);
    }

    [Theory]
    [InlineData(null, "0/5", true)]
    [InlineData(3, "3/5", true)]
    [InlineData(5, "5/5", false)]
    public void AMaterialThatIsShortShowsAPlus(int? held, string expected, bool isShort)
    {
        var stock = held is { } amount ? DataManager.CreateItem(ItemIds.Wood, amount) : null;
        _cell.SetDataMaterial(stock, DataManager.CreateItem(ItemIds.Wood, 5), RarenessType.Normal);
        Assert.Equal(
            (expected, isShort),
            (_cell.labelAmount.Text, _cell.Object.Find("Plus")!.Require<Image>().Enabled)
        );
    }

    [Fact]
    public void ADraggedIconStaysHiddenThroughARepaint()
    {
        var wood = DataManager.CreateItem(ItemIds.Wood, 4);
        _cell.OnDragBegin();
        _cell.SetData(wood, null);
        Assert.False(_cell.icon.Object.ActiveSelf);

        _cell.OnDragEnd();
        Assert.True(_cell.icon.Object.ActiveSelf);
    }
}
