/*
 * Lets squads march, fight, besiege and garrison in full battles, and lets the computer player
 * command them. Tests place buildings before StartBattle, give orders through TrySendSquadsTo or
 * SetDestination, and wait with Until for a visible result such as a garrison count or a squad's
 * armour. A squad that enters a building leaves the Squads list and adds to that building's
 * warriorsAmount, which is how arrivals are recognised.
 */
namespace Hexhold.Tests.Units;

public sealed class SquadTests : ArenaTest
{
    [Fact]
    public void ColumnsThatMeetFightUntilOneIsGoneAndLeaveSouls()
    {
        Place(BuildType.House, Blue, -12, swordsmen: 8);
        Place(BuildType.Ruin, Red, 12, swordsmen: 3);
        StartBattle();
        var souls = 0;
        // Only Red deaths are counted, so 3 means that the whole smaller column has fallen.
        BattleEvents.OnUnitDead.Subscribe((squad, _) => souls += squad.controller.player == Red ? 1 : 0);
        BuildingAt(-12).TrySendSquadsTo(BuildingAt(12).clickableUnit, Blue);
        BuildingAt(12).TrySendSquadsTo(BuildingAt(-12).clickableUnit, Red);

        Until(() => souls == 3, "the smaller column to fall");
        // Both columns started 12 from the centre; survivors within 5 of it show that they met
        // halfway and did not slip past each other.
        Assert.All(Squads, squad => Assert.InRange(squad.Position.X, -5, 5));
        Until(() => BuildingAt(12).controller.player == Blue && Squads.Count == 0, "the survivors to take the ruin");

        // Souls and bodies outlast the fight for a moment, so they get three seconds to disappear
        // before the scene is checked.
        Seconds(3);
        Assert.Null(Scenes.Find<DeadSoul>());
        Assert.Null(Scenes.Find<UnitPresenter>());
        Assert.Empty(Side(Red).playerModel.squads);
    }

    [Fact]
    public void ASquadPassesEnemyBuildingsThatAreNotItsDestination()
    {
        Place(BuildType.House, Blue, -12, swordsmen: 1);
        // The house stands just 1 off the straight route, close enough to tempt the squad.
        Place(BuildType.House, Red, 0, 1);
        Place(BuildType.House, Blue, 12);
        StartBattle();
        BuildingAt(-12).TrySendSquadsTo(BuildingAt(12).clickableUnit, Blue);
        Until(() => BuildingAt(12).warriorsAmount.Value == 1, "the arrival");
        Assert.Equal(1, BuildingAt(0, 1).concreteModel.Health01);
    }

    [Theory]
    [InlineData(Red)]
    [InlineData(Player.Neutral)]
    public void OnlyAnEnemyWithoutBuildingsIsNoticedFromAfar(Player keeper)
    {
        // With Red as keeper, Red still has a building and its squad at (0, 3) keeps all 30
        // armour. With a neutral keeper Red has none, and the passing Blue squad turns aside to
        // kill it.
        Place(BuildType.House, keeper, -20, 8);
        Place(BuildType.House, Blue, 10);
        StartBattle();
        var aside = Squad(Red, 0, 3);
        Squad(Blue, -8).SetDestination(BuildingAt(10).clickableUnit);
        Until(() => BuildingAt(10).warriorsAmount.Value == 1, "the arrival");
        Assert.Equal(keeper == Red ? 30 : 0, Armor(aside));
    }

    [Fact]
    public void BesiegersWhoArePushedFromTheDoorComeBack()
    {
        Place(BuildType.House, Red, 5);
        StartBattle();
        var squad = Squad(Blue, 0);
        squad.SetDestination(BuildingAt(5).clickableUnit);
        Until(() => BuildingAt(5).concreteModel.Health01 < 1, "the siege");
        // The squad is moved away in mid-siege without a new order, so it must find its own way
        // back to capture the house.
        squad.moveAgent.ForceSetPosition(new Vector2(0, 4));
        Until(() => BuildingAt(5).warriorsAmount.Value == 1, "the capture");
    }

    [Fact]
    public void ArchersKillFromADistance()
    {
        StartBattle();
        var (archer, target) = (Squad(Blue, -10, type: WarriorType.Archer), Squad(Red, 0));
        // The destination lies beyond the target, so an archer who did not stop to shoot would
        // walk right up to it.
        archer.SetDestination(new Vector2(10, 0));
        Until(() => Armor(target) == 0, "the target to fall");
        Assert.True(archer.Position.X < -3);
    }

    [Fact]
    public void TheFallenCryOnce()
    {
        StartBattle();
        var cry = AudioClips.Get("warrior_fall");
        for (var fall = 0; fall < 40; fall++)
        {
            var squad = Squad(Red, 0);
            squad.concreteModel!.Suicide();
            Until(() => SoundManager.IsPlaying(cry), "the cry");
            Until(() => !SoundManager.IsPlaying(cry), "its end");
            // This also ends on a second cry, because one that began and finished before the body
            // went would otherwise be missed. The assertion then tells which of the two happened.
            Until(() => !squad.Object.IsActive || SoundManager.IsPlaying(cry), "the body to go");
            Assert.False(SoundManager.IsPlaying(cry), $"Number {fall} cried again.");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASquadSentToACrowdedPointGoesOnToTheNearestBuilding(bool fog)
    {
        Place(BuildType.House, Blue, -15, swordsmen: 2);
        Place(BuildType.House, Blue, 9, 4);
        StartBattle(fog);
        // Ten bystanders already fill the point. From there the house at (9, 4) is about 10 away
        // and the starting house about 17, so the newcomers must go on to the former. Exactly 2
        // also means that no bystander joined them.
        for (var bystander = 0; bystander < 10; bystander++)
            Squad(Blue, 2, -3);
        BuildingAt(-15).TrySendSquadsTo(new Vector2(2, -3), Blue);
        Until(() => BuildingAt(9, 4).warriorsAmount.Value == 2, "the arrival");
    }

    [Fact]
    public void ASquadWithNowhereToGoStands()
    {
        StartBattle();
        var squad = Squad(Blue, -3);
        squad.SetDestination(new Vector2(3, 0));
        // There is no building to move on to, so the squad has to stop near 3; two more steps let
        // the idle animation take over.
        Until(() => !squad.moveAgent.IsBusy(), "the march to end");
        Step(2);
        Assert.InRange(squad.Position.X, 2, 4);
        Assert.True(squad.squadUnit._atlasAnimator.IsPlaying("IDLE"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheComputerFinishesABeatenEnemyOffWithItsStrongestGarrison(int towers)
    {
        Army(Blue).GetBuildingTTX(BuildType.Tower).health = 600;
        var archery = Army(Red).GetBuildingTTX(BuildType.Archery);
        (archery.produceAmount, archery.produceInterval) = (1, 2);
        for (var tower = 0; tower < towers; tower++)
            Place(BuildType.Tower, Blue, -5 * tower);
        Place(BuildType.Archery, Red, 7);
        Place(BuildType.Ruin, Red, 12, 4, swordsmen: 20);
        StartBattle();
        // The computer player is switched on only once the whole position is set up.
        Battle.DisableAI(false);
        Until(() => BuildingAt(12, 4).warriorsAmount.Value == 0, "the garrison to march");
    }

    [Fact]
    public void TheComputerBuildsInsteadOfBuyingBuffsOnceTheEnemyIsAtItsEnd()
    {
        Place(BuildType.Tower, Blue, 0);
        Place(BuildType.Archery, Red, 7);
        Place(BuildType.Ruin, Red, 12, 4, swordsmen: 20);
        StartBattle();
        // Red gets exactly the price of a stable, so money spent on a buff first would leave too
        // little to build it.
        Side(Red).playerModel.food.Value = Army(Red).GetBuildingTTX(BuildType.Stable).constructionCost;
        Battle.DisableAI(false);
        Until(() => BuildingAt(12, 4).buildingType != BuildType.Ruin, "the construction");
    }

    [Fact]
    public void TheComputerHuntsAnEnemyWithoutBuildingsDown()
    {
        Place(BuildType.House, Red, 0, swordsmen: 20);
        StartBattle();
        var straggler = Squad(Blue, 5, type: WarriorType.Archer);
        Battle.DisableAI(false);
        Until(() => Armor(straggler) == 0, "the hunt", 60);
    }

    [Fact]
    public void APocketSquadFallsASecondLaterAndWalksIn()
    {
        Place(BuildType.House, Red, 0);
        StartBattle();
        var reserve = new HeroTTX.PocketSquad
        {
            WarriorType = WarriorType.Cavalry,
            WarriorCount = 4,
            UseCount = 2,
        };
        new PocketSquadGenerating(Battle, Side(Red)).Spawn(null, reserve, BuildingAt(0));
        Seconds(0.9f);
        Assert.Null(Scenes.Find<SquadPresenter>());
        Seconds(0.2f);
        // Each of the four warriors arrives as a squad of its own, still in the air 1.1 seconds
        // after the call.
        Assert.Equal(4, Squads.Count(squad => squad.logicalAltitude > 1));

        Until(() => BuildingAt(0).warriorsAmount.Value == 4, "them to walk in");
        // One call costs one use, 2 to 1, however many warriors it brings.
        Assert.Equal(1, reserve.UseCount);
    }
}
