/*
 * Tests the flights that carry dropped goods across the screen to a landing point. The constructor
 * puts a DropManager on a fresh screen, and AddPoint registers the places where goods start and
 * land. The tests then count the Drop objects in the scene or ask the manager for a point.
 */
namespace Hexhold.Tests.WorldScreens;

public sealed class DropTests : EngineTest
{
    private readonly RectObject _screen = Canvas.Build("Screen").Rect;

    public DropTests()
    {
        _screen.Add<DropManager>();
        _screen.SetParent(SceneObject.Create("Scene"));
    }

    /// <summary>
    /// The group is not simply the size of a flight: 10 wood with group 5 makes 3 flights, not 10 /
    /// 5 = 2.
    /// </summary>
    [Theory]
    [InlineData(ItemIds.Money, 1000, 0, 5)]
    [InlineData(ItemIds.Money, 4, 0, 1)]
    [InlineData(ItemIds.Wood, 10, 5, 3)]
    public void ADropStartsAFlightForEachGroupAndFinishingEndsThemAll(int itemID, int amount, int group, int flights)
    {
        AddPoint(DropPointType.Chest, -600);
        AddPoint(DropPointType.Money, 600);
        AddPoint(DropPointType.BuildMaterial, 500);

        DropManager.Drop(Goods(itemID, amount), DropPointType.Chest, 0, group);
        Seconds(1.2f);
        Assert.Equal(flights, Scenes.FindAll<Drop>().Count());

        DropManager.FinishingAllDrops();
        Step();
        Assert.Empty(Scenes.FindAll<Drop>());
    }

    [Fact]
    public void APointKeptForOneItemWinsForThatItemOnly()
    {
        var general = AddPoint(DropPointType.BuildMaterial, 0);
        // The match on the item outweighs the type: this point is of type `Build`, yet wins a
        // request for `BuildMaterial`.
        var woodpile = AddPoint(DropPointType.Build, 100, ItemIds.Wood);

        Assert.Same(woodpile, DropManager.GetPoint(DropPointType.BuildMaterial, Goods(ItemIds.Wood, 1)));
        Assert.Same(general, DropManager.GetPoint(DropPointType.BuildMaterial, Goods(ItemIds.Stone, 1)));
    }

    [Fact]
    public void MoneyWithNowhereToLandIsNotSeenToFly()
    {
        DropManager.Drop(Goods(ItemIds.Money, 100), DropPointType.Chest, 0, 0);
        Seconds(1.2f);
        Assert.Empty(Scenes.FindAll<Drop>());
    }

    private static Item Goods(int itemID, int amount) =>
        new(
            new ItemBase
            {
                info = new() { ID = itemID, group = ItemGroup.Materials },
            },
            1
        )
        {
            amount = amount,
        };

    /// <summary>
    /// An itemID of 0 leaves the point open to any item. The returned object is the one GetPoint
    /// hands back, so tests can compare by identity.
    /// </summary>
    private SceneObject AddPoint(DropPointType type, float x, int itemID = 0)
    {
        var place = _screen.AddRect("Point").At(x, 0);
        DropManager.RegisterPoint(
            place.Add(
                new DropPoint
                {
                    dropPointType = type,
                    point = place,
                    itemBaseID = itemID,
                }
            )
        );
        return place;
    }
}
