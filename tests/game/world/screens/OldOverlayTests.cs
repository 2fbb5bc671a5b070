/*
 * Checks three overlays by the objects they leave in the scene: an item flying along an arc, the
 * level badge of a building, and the production timer. The constructor loads the game data first,
 * because the timer test creates items from it.
 */
using Hexhold.Tests.UI;

namespace Hexhold.Tests.WorldScreens;

public sealed class OldOverlayTests : UiTest
{
    public OldOverlayTests() => DataManager.Init(DataSettingsObject.Load());

    /// <summary>
    /// Halfway from x = 0 to 10 the item is at x = 5 with scale 2, midway between 1 and 3. The bend
    /// of 3 is full there and zero at both ends, and its sign is opposite to the arc's own height.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 0, 0, 1)]
    [InlineData(0.5f, -1, 5, 3, 2)]
    [InlineData(0.5f, 1, 5, -3, 2)]
    [InlineData(1, -1, 10, 0, 3)]
    public void AnArcBendsTowardsTheMiddle(float distance, float ownY, float x, float y, float scale)
    {
        var load = SceneObject.Create("Load");
        SceneObject
            .Create("Arc")
            .At(0, ownY)
            .Add(
                new UIDroper
                {
                    _root = load,
                    _startPoint = SceneObject.Create("Start"),
                    _endPoint = SceneObject.Create("End").At(10, 0),
                    _sizeCurve = Curve.Linear((0, 1), (1, 3)),
                    _distance = distance,
                    _valueDeformation = 3,
                }
            );

        Step(2);

        Assert.True(Vector2.Distance(new(x, y), load.Position.XY) < 0.001f, $"{load.Position}");
        Assert.Equal(scale, load.LocalScale.X);
    }

    /// <summary>
    /// The tiers follow (level - 1) / 5 in whole numbers: 5 gives 0, 6 gives 1 and 15 gives 2.
    /// </summary>
    [Theory]
    [InlineData(0, "Tier0")]
    [InlineData(5, "Tier0")]
    [InlineData(6, "Tier1")]
    [InlineData(15, "Tier2")]
    public void FiveLevelsMakeATier(int level, string tier)
    {
        var overlay = UIBuildingOver.Template.Instantiate(NewCanvas());

        overlay.ShowLevel(level);

        Assert.Equal(tier, Assert.Single(overlay.GetAllInChildren<Image>()).Name);
    }

    [Theory]
    [InlineData(3, 0, true)]
    [InlineData(3, 5, false)]
    [InlineData(1, 0, false)]
    public void AFullStockAtRestShinesAndAForgeJobLeavesNoTrace(int amount, float secondsLeft, bool shines)
    {
        var timer = UIBuildingProduceTimer.AddTo(NewCanvas());
        // The same timer first shows a forge job, whose icon and click handler must be gone once
        // the charges replace it.
        timer.SetData(new CraftObject { item = DataManager.CreateItem(11) });
        var charges = DataManager.CreateItem(ItemIds.ArrowsFree, amount)!;
        charges.data.AddParam(ParamType.Max, 3);
        charges.data.AddParam(ParamType.Timer, secondsLeft);

        timer.SetData(charges);

        var shown = timer.GetAllInChildren<Image>().ToLookup(image => image.Name);
        Assert.Equal((3, amount, shines), (shown["Empty"].Count(), shown["Stored"].Count(), shown["Shine"].Any()));
        Assert.Equal((charges.itemInfo.icon, null), (shown["Icon"].Single().Sprite, timer.onClick));
    }
}
