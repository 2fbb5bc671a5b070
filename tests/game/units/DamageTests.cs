/*
 * Pins down how damage is delayed, scaled, carried over, spread and remembered. Single blows go
 * through Battle.damageManager, either with a delay or at once through Strike, while the sector
 * and the repeating area find their targets with a search area. Squads have 30 armor per warrior
 * and buildings 40 health, so the remaining armor shows exactly how much damage landed.
 */
namespace Hexhold.Tests.Units;

public sealed class DamageTests : ArenaTest
{
    [Fact]
    public void ABlowLandsAfterItsDelayAndItsRestGoesIntoTheNext()
    {
        StartBattle();
        var (attacker, first, second) = (Squad(Blue, 0), Squad(Red, 5), Squad(Red, 9));
        // The blow of 37 kills a squad of 30 and leaves 7. That rest joins the attacker's next
        // blow: 10 + 7 = 17.
        Damage_Melee.Create(Battle.damageManager, 37, attacker, first, delay: 0.5f);
        Seconds(0.45f);
        Assert.Equal(30, Armor(first));
        Seconds(0.1f);
        Assert.Equal(0, Armor(first));

        Strike(attacker, second, 10);
        Assert.Equal(30 - 17, Armor(second));
        // Landed blows must leave the manager, or they would go on taking up room.
        Assert.Equal(0, Battle.damageManager.Count);
    }

    [Fact]
    public void AKillAllBlowCarriesNothingOver()
    {
        StartBattle();
        var (attacker, first, second) = (Squad(Blue, 0), Squad(Red, 5, warriors: 9), Squad(Red, 9));
        Strike(attacker, first, CombatUnitModel.KillingBlow);
        // A blow of zero would still hurt if anything of the killing blow had been kept, so full
        // armor proves that nothing was.
        Strike(attacker, second, 0);
        Assert.Equal((0, 30), (Armor(first), Armor(second)));
    }

    [Fact]
    public void ABlowMissesTheNextLifeOfItsPooledTarget()
    {
        StartBattle();
        var (attacker, target) = (Squad(Blue, 0), Squad(Red, 5));
        Damage_Melee.Create(Battle.damageManager, 10, attacker, target, 0.5f, _ => Assert.Fail("The blow landed."));
        target.DestroySquad();
        Seconds(0.1f);
        // The new squad is the very object the blow was aimed at, now in its next life. The
        // pending blow must tell the two lives apart, and its callback fails the test if it lands.
        Assert.Same(target, Squad(Red, 5));
        Seconds(1);
        Assert.Equal(30, Armor(target));
    }

    [Fact]
    public void TheTableScalesByKindAndLeavesUnlistedKindsAlone()
    {
        StartBattle();
        static DamageModifier.Participant Kind(WarriorType type) =>
            new() { type = DamageModifier.ParticipantType.Warrior, warriorType = type };
        var manager = new DamageManager(
            4,
            new DamageModifier
            {
                _emitters = [Kind(WarriorType.Swordsman), Kind(WarriorType.Archer)],
                _recievers = [Kind(WarriorType.Archer), Kind(WarriorType.Cavalry)],
                _modifiers = [2, 3, 4, 5],
            }
        );
        float Scaled(WarriorType attacker, WarriorType target) =>
            manager.GetModifiedDamage(Squad(Blue, 0, type: attacker).token, Squad(Red, 5, type: target).token, 10);

        Assert.Equal(30, Scaled(WarriorType.Archer, WarriorType.Archer));
        Assert.Equal(40, Scaled(WarriorType.Swordsman, WarriorType.Cavalry));
        // Cavalry is listed as a target but not as an attacker, so the damage stays at 10.
        Assert.Equal(10, Scaled(WarriorType.Cavalry, WarriorType.Archer));
    }

    [Fact]
    public void AGarrisonStrikesBackAndDefenceSoftensTheBlow()
    {
        Place(BuildType.House, Red, 10, swordsmen: 1);
        StartBattle();
        var (attacker, house) = (Squad(Blue, 0), BuildingAt(10).concreteModel);
        house.defence.unclamped = 0.5f;

        // The result is the full 40 spent by the attacker, although defence halves what the
        // garrison feels: 30 - 20 = 10. The lone swordsman answers with his 10, leaving the
        // attacker 20.
        Assert.Equal(40, house.TakeHit(attacker.concreteModel!, 40, isMeleeHit: true, isModifiedDamage: true));
        Assert.Equal((10, 20), (house.squads[0].armorPoints.Value, Armor(attacker)));
    }

    [Fact]
    public void ACapturedBuildingRemembersItsFormerOwnersAttacks()
    {
        Place(BuildType.Mill, Red, 10);
        StartBattle();
        var (mill, red, blue) = (BuildingAt(10), Squad(Red, 0), Squad(Blue, 3));
        Strike(blue, mill, 1);
        mill.TryCaptureBy(Side(Blue));
        // The mill is Blue's by now, so this is the former owner hitting it, and only this attack
        // may be listed; Blue's own earlier one is not.
        Strike(red, mill, 1);

        List<ICombatUnitPresenter> offenders = [];
        mill.concreteModel.offencersRingBuffer.GetAliveOffencers(1, offenders);
        Assert.Equal([red], offenders);
    }

    [Fact]
    public void ASectorAimedLeftHitsBothSidesOfItsAxisOnce()
    {
        StartBattle();
        var attacker = Squad(Blue, 0);
        SquadPresenter At(float degrees, float distance) =>
            Squad(Red, Maths.Direction(degrees).X * distance, Maths.Direction(degrees).Y * distance);
        // The sector covers 165 to 195 degrees out to 8, across the point where angles wrap round.
        // The fourth target lies outside the angle and the last beyond the radius, though both are
        // within the search radius of 12.
        SquadPresenter[] targets = [At(180, 2), At(172.5f, 4), At(187.5f, 6), At(160, 5), At(180, 9)];
        Step();
        var sight = Area(radius: 12);
        sight.instance.SetTargetFilter(PlayerMask.Player2, Masks.AllUnits);

        sight
            .Object.Add<SectorDamageSpawner>()
            .Init(new Vector3(-8, 0, 0), attacker, sight, 20, angle: 30, radius: 8, damageCoefficient: 2);
        Step(5);
        // On the axis the full 20 lands. Halfway to the edge 5 does, at distance 4 and 6 alike,
        // which fits 20 × (1 - 7.5 / 15)². Several steps pass, so a second hit would show.
        Assert.Equal([10, 25, 25, 30, 30], targets.Select(Armor));
    }

    [Theory]
    [InlineData(false, 1, 20)]
    [InlineData(true, 1, 27)]
    [InlineData(true, 4, 18)]
    public void AnAreaSplitsAndRepeatsItsDamage(bool split, int repeats, int armorLeft)
    {
        StartBattle();
        var attacker = Squad(Blue, 0);
        SquadPresenter[] targets = [Squad(Red, -1), Squad(Red, 1), Squad(Red, 0, 1)];
        var area = Area(radius: 2);
        var fire = area.Object.Add(new AoeImpactorRepeater { _targetIdentifier = area });
        fire.Init(attacker, Masks.AllUnits, PlayerMask.Player2, 10, split, delay: 0.2f);
        fire.SetRepeat(repeats, 0.5f);
        // The last of four repeats comes at about 0.2 + 3 × 0.5 = 1.7 s, well within the wait.
        Seconds(4);

        // Split over three targets, 10 becomes a whole 3 each: 30 - 3 = 27 after one round and 30
        // - 12 = 18 after four. Unsplit, each loses the full 10.
        Assert.All(targets, target => Assert.Equal(armorLeft, Armor(target)));
        Assert.Equal(30, Armor(attacker));
    }

    private static CombatUnitIdentifier Area(float radius) => SceneObject.Create("Area").AddSearchArea(radius);

    private static void Strike(SquadPresenter attacker, ICombatUnitPresenter target, int damage)
    {
        Damage_Melee.Create(Battle.damageManager, damage, attacker, target, delay: 0);
        // Even without a delay the blow lands only when the battle advances.
        Step();
    }
}
