/*
 * Checks the rewards thrown on the campaign map: how a value is split and scattered, how a tap
 * picks a drop up, and when a timeline clip reports. Time is advanced by hand, so drops are looked
 * at only after they have had time to land.
 */
namespace Hexhold.Tests.Campaigns;

public sealed class MapDropTests : EngineTest
{
    private static readonly Template<DropOnMap> Coin = new(() => DropOnMap.Build("Coin", "campaign/drop_gold"));

    /// <summary>
    /// The count is value over part, rounded up and capped, at 0.1 seconds a drop: 130 by 50 gives
    /// 3, while 2000 by 50 would give 40 and is held to 20. The parts still add up to the whole
    /// value.
    /// </summary>
    [Theory]
    [InlineData(2500, 1000, 1, 1, 0.1f)]
    [InlineData(400, 1000, 1, 1, 0.1f)]
    [InlineData(2000, 50, 20, 20, 2f)]
    [InlineData(130, 50, 20, 3, 0.3f)]
    public void ATowerThrowsAValueInFewPartsThatLandRoundItsFoot(
        int value,
        int part,
        int mostParts,
        int count,
        float seconds
    )
    {
        // Placed off the origin, so that drops scattered round the origin would fail the distance
        // check.
        var tower = MissionPresenter.Template.Instantiate(new Vector3(10, 5, 0));
        Assert.Equal(seconds, tower.DropSequence(Coin, value, part, mostParts), 0.001f);
        Seconds(seconds + 1);

        var drops = Scenes.FindAll<DropOnMap>().ToList();
        Assert.Equal((count, value), (drops.Count, drops.Sum(drop => drop.value)));
        Assert.All(
            drops,
            drop =>
                Assert.InRange(
                    Vector3.Distance(drop.Position, tower.Position),
                    drop.radMin - 0.01f,
                    drop.radMax + 0.01f
                )
        );

        MessageBroker.Publish("FinishingAllDrops");
        Step();
        Assert.Null(Scenes.Find<DropOnMap>());
    }

    [Fact]
    public void ATapTakesADropEvenBehindAnotherLayersShape()
    {
        var root = SceneObject.Create("Map");
        var manager = root.Add(new DropManager { _layerDrops = DropOnMap.Layer });
        // Lies nearer to the ray's start than the drop, and is wide enough to be hit by both rays.
        // Only the drop layer may count.
        root.AddChild(new SceneObject("Cover") { LocalPosition = -Vector3.UnitZ })
            .Add(new CircleCollider2D { Radius = 50 });
        var drop = Coin.Instantiate();
        drop.SetData(root, root, 5, root.Add<Camera>());
        Seconds(1);

        Assert.False(manager.TryCollectDropOnMap(new Ray(new Vector3(0, 0, -9), Vector3.UnitZ)));
        Assert.True(manager.TryCollectDropOnMap(new Ray(drop.Position.WithZ(-9), Vector3.UnitZ)));
        Step();
        Assert.True(drop.IsDestroyed);
    }

    [Fact]
    public void AClipReportsItsStateWhenTheTimelineReachesIt()
    {
        List<DropPlayableState> states = [];
        // The handler is attached after the clip is created but before the timeline reaches it at
        // one second.
        new DropPlayable(DropPlayableState.End).CreatePlayable(Tween.Sequence().AppendInterval(1)).animationState =
            states.Add;
        Seconds(0.9f);
        Assert.Empty(states);
        Seconds(0.2f);
        Assert.Equal([DropPlayableState.End], states);
    }
}
