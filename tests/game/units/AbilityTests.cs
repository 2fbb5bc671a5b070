/*
 * Exercises the three battle abilities, mercenaries, arrows and the dragon, in a running battle.
 * The constructor shortens their cooldowns to 2 seconds through the shared Blue stats, and each
 * test sets its remaining stats before StartBattle. An ability is then created with RemoveArea as
 * its callback, so the counter tells both that the ability has finished with its area and that it
 * said so once.
 */
namespace Hexhold.Tests.Units;

public sealed class AbilityTests : ArenaTest
{
    private readonly AbilitiesTTX _stats;
    private int _areasRemoved;

    public AbilityTests()
    {
        _stats = Army(Blue).abilitiesTTX;
        _stats.mercenariesCooldown = _stats.arrowsCooldown = _stats.dragonCooldown = 2;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void MercenariesLandAndTheirAreaGoesOnce(int count)
    {
        _stats.mercenariesCount = count;
        Place(BuildType.House, Blue, 8);
        StartBattle();
        var factory = Ability(AbilityType.Mercenaries);
        factory.CreateAbility(Vector2.Zero, RemoveArea);
        Seconds(0.1f);
        // Only 0.1 s of the 2 s cooldown has gone by, so a second use has to throw rather than
        // queue.
        Assert.Throws<InvalidOperationException>(() => factory.CreateAbility(Vector2.Zero));

        Seconds(8);
        Assert.Equal((count, 1), (BuildingAt(8).concreteModel.GetUnitsAmount(WarriorType.Mercenaries), _areasRemoved));
    }

    [Fact]
    public void EachVolleyHitsEveryEnemyInTheArea()
    {
        (_stats.arrowsShotCount, _stats.arrowsShotDamage) = (3, 4);
        StartBattle();
        SquadPresenter[] squads = [Squad(Red, 10, 5), Squad(Red, 11, 5), Squad(Blue, 9, 5), Squad(Red, 0)];
        Ability(AbilityType.Arrows).CreateAbility(new Vector2(10, 5), RemoveArea);
        Until(() => _areasRemoved == 1, "the last volley");
        Seconds(3);
        // Three volleys of 4 take 12 from the 30 armor of both Red squads near the target, leaving
        // 18. The friend at 9 and the Red squad at the origin keep 30.
        Assert.Equal([18, 18, 30, 30], squads.Select(Armor));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    public void SlowFramesSwallowNoVolley(float frameSeconds)
    {
        (_stats.arrowsShotCount, _stats.arrowsShotDamage) = (3, 4);
        StartBattle();
        var target = Squad(Red, 10, 5);
        Ability(AbilityType.Arrows).CreateAbility(new Vector2(10, 5), RemoveArea);
        for (var seconds = 0f; seconds < 15; seconds += frameSeconds)
            Runtime.Step(frameSeconds);
        Assert.Equal((18, 1), (Armor(target), _areasRemoved));
    }

    [Theory]
    [InlineData(-10, 3)]
    [InlineData(0, -6)]
    [InlineData(18, 8)]
    public void TheDragonBurnsWhatIsInItsAreaAndFliesHome(float x, float y)
    {
        (_stats.dragonActionTime, _stats.dragonDamage) = (12, 10);
        StartBattle();
        var (inside, outside, friend) = (Squad(Red, x + 1, y), Squad(Red, x - 9, y), Squad(Blue, x, y));
        var dragon = (DragonPresenter)Ability(AbilityType.Dragon).CreateAbility(new Vector2(x, y), RemoveArea);
        // The dragon enters from the side its target lies on, and x = 0 counts as the right, so it
        // starts at 25.
        Assert.Equal(x < 0 ? -25 : 25, dragon.Position.X);

        Until(() => _areasRemoved == 1, "its time to end");
        Assert.Equal((0, 30, 30), (Armor(inside), Armor(outside), Armor(friend)));
        Until(() => !dragon.Object.IsActive, "it to be gone");
    }

    private void RemoveArea() => _areasRemoved++;
}
