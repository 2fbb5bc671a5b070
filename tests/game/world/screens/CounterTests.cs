/*
 * Tests two small display parts: a counter that holds back points until they are released, and a
 * tier that picks one child to show. Purse stands in for a real counter, with a total the test can
 * change unannounced.
 */
namespace Hexhold.Tests.WorldScreens;

public sealed class CounterTests : EngineTest
{
    private readonly Purse _purse;

    public CounterTests()
    {
        var label = new RectObject("Purse").Add<Label>();
        _purse = label.Object.Add(new Purse { valueText = label, Coins = 1050 });
        label.Object.SetParent(SceneObject.Create("Screen"));
        Step();
    }

    /// <summary>
    /// The count climbs from 1000 towards 1050 in both cases, passing about 1025 halfway. If the
    /// total fell to 700 meanwhile, that figure appears at the end.
    /// </summary>
    [Theory]
    [InlineData(1050)]
    [InlineData(700)]
    public void ACountHoldsBackRefreshesAndEndsOnTheTrueTotal(int coinsMeanwhile)
    {
        _purse.SetReservePoints(50, changeCurrentValue: true);
        _purse.Coins = coinsMeanwhile;
        _purse.UpdateValueImmediately();
        Assert.Equal("1000", _purse.valueText.Text);

        _purse.RestoreReservePoints();
        Step(17);
        Assert.InRange(_purse.currentValue, 1020, 1030);
        Step(18);
        Assert.Equal(($"{coinsMeanwhile}", false), (_purse.valueText.Text, _purse.IsReserved));
    }

    /// <summary>
    /// The value is not a child index: 2 shows child 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(9, 2)]
    public void ATierShowsExactlyOneChild(int value, int shown)
    {
        var root = SceneObject.Create("Tiers");
        for (var i = 0; i < 3; i++)
            root.AddChild($"{i}");
        root.Add(new UITier { value = value });
        Step();
        Assert.Equal($"{shown}", Assert.Single(root.Children, child => child.ActiveSelf).Name);
    }

    private sealed class Purse : UIViewer
    {
        public int Coins;

        public override void UpdateValueImmediately() => Show(Coins);
    }
}
