/*
 * Tests the battle models and a few pure calculations directly, without waiting for anything to
 * move. StartBattle still comes first wherever a model is made, since the Warriors and House
 * helpers take the owner's playerModel from the running battle. Damage, garrison order and entry
 * rules are then read from return values and model state.
 */
namespace Hexhold.Tests.Units;

public sealed class UnitModelTests : ArenaTest
{
    [Theory]
    [InlineData(0, 0, 3, 30)]
    [InlineData(30, 30, 2, 30)]
    [InlineData(75, 75, 1, 15)]
    [InlineData(int.MaxValue, 90, 0, 0)]
    public void AHitWorksThroughASquadFromItsLastWarrior(int damage, int used, int warriors, int lastArmor)
    {
        StartBattle();
        var squad = Warriors(Red, WarriorType.Swordsman, 3);
        var fallen = 0;
        squad.onWarriorDead += () => fallen++;

        // The call returns the damage absorbed, not the damage offered. Of 75, two warriors take
        // 60 and the third keeps 30 - 15 = 15; a huge hit is capped at 3 * 30 = 90.
        Assert.Equal(used, squad.TakeHit(Blue, damage, DamageEmitter.None));
        Assert.Equal(
            (warriors, lastArmor, 3 - warriors),
            (squad.warriorsCount.Value, squad.lastWarriorArmor.Value, fallen)
        );
        // A squad that has lost its last warrior must also leave its owner's list.
        Assert.Equal(warriors > 0, Side(Red).playerModel.squads.Contains(squad));
    }

    [Fact]
    public void AGarrisonLeavesNewestSquadAndWoundedWarriorFirst()
    {
        StartBattle();
        var house = House(Red);
        house.IncreaseSquadUnits(WarriorType.Swordsman, 2);
        house.IncreaseSquadUnits(WarriorType.Archer, 2);
        // The archers came in last, so one of them takes the 7 points and is left with 23.
        // PopSquads then returns single warriors, the wounded one first.
        house.TakeHit(Blue, 7, DamageEmitter.None);

        Assert.Equal(
            [
                (WarriorType.Archer, 23),
                (WarriorType.Archer, 30),
                (WarriorType.Swordsman, 30),
                (WarriorType.Swordsman, 30),
            ],
            house.PopSquads().Select(squad => (squad.warriorType, squad.armorPoints.Value))
        );
        Assert.Empty(house.squads);
    }

    [Fact]
    public void ABuildingLetsEnemiesInOnlyWithoutWarriorsAndHitPoints()
    {
        StartBattle();
        var house = House(Red);
        Assert.True(house.TryReceiveSquad(Warriors(Red, WarriorType.Swordsman, 1)));
        Assert.True(house.TryReceiveSquad(Warriors(Red, WarriorType.Swordsman, 1)));
        // Two arrivals of the same owner and kind merge into one squad.
        Assert.Equal(2, Assert.Single(house.squads).warriorsCount.Value);

        // The garrison absorbs the first 60 points and the house the other 39. That leaves one hit
        // point, which is enough to keep the enemy out.
        house.TakeHit(Blue, 2 * 30 + 39, DamageEmitter.None);
        Assert.False(house.TryReceiveSquad(Warriors(Blue, WarriorType.Archer, 1)));
        house.TakeHit(Blue, 1, DamageEmitter.None);
        Assert.True(house.TryReceiveSquad(Warriors(Blue, WarriorType.Archer, 1)));
        // A house with no hit points left is open to capture but does not count as dead.
        Assert.False(house.isDead.Value);
    }

    [Theory]
    [InlineData(WarriorType.Swordsman, 600)]
    [InlineData(WarriorType.Cavalry, 960)]
    [InlineData(WarriorType.Archer, 12000)]
    public void TheComputerWeighsWarriorsByKind(WarriorType type, int power)
    {
        StartBattle();
        Assert.Equal(power, Warriors(Red, type, 2).AttackPower());
    }

    [Theory]
    [InlineData(0, 0, 90, 90)]
    [InlineData(2, 90, 100, 100)]
    [InlineData(2, 90, 170, 115)]
    [InlineData(2, 170, -100, -165)]
    public void TurnsAreLimitedFromTheOldHeadingButNotFromRest(float speed, float heading, float wanted, float expected)
    {
        // A turn is limited to 25 degrees: from 90 towards 170 it reaches 115. From 170 towards
        // -100 the short way crosses 180, so 195 comes out as -165. At speed 0 there is no old
        // heading to limit against.
        var velocity = MovementAliasing.Limit(Maths.Direction(heading) * speed, Maths.Direction(wanted) * 2);
        Assert.Equal(expected, velocity.Angle, tolerance: 0.01);
        // Only the direction is limited; the length is that of the wanted velocity.
        Assert.Equal(2, velocity.Length(), tolerance: 0.001);
    }

    /// <summary>
    /// The names stand in the order of the calls below: damage, armour, attack speed, move speed,
    /// then ability cooldown.
    /// </summary>
    [Theory]
    [InlineData(WarriorType.Cavalry, AbilityType.Dragon, "Attack Health AttackInterval MoveSpeed TimeRecovering")]
    [InlineData(WarriorType.Bear, AbilityType.Hero, "None None None None None")]
    public void ItemParametersImproveOnlyWarriorsAndAbilities(WarriorType warrior, AbilityType ability, string names) =>
        Assert.Equal(
            names.Split().Select(Enum.Parse<ParamType>),
            [
                HeroParamsEnumAdapter.GetDamageForWarriorSkillEnumValue(warrior),
                HeroParamsEnumAdapter.GetArmorForWarriorSkillEnumValue(warrior),
                HeroParamsEnumAdapter.GetAttackSpeedForWarriorSkillEnumValue(warrior),
                HeroParamsEnumAdapter.GetMoveSpeedForWarriorSkillEnumValue(warrior),
                HeroParamsEnumAdapter.GetAbilityCooldownParamEnumValue(ability),
            ]
        );

    private static SquadModel Warriors(Player owner, WarriorType type, int count) =>
        CombatUnitModelFactory.MakeSquadModel(Side(owner).playerModel, type, count);

    private static BuildingModel House(Player owner) =>
        CombatUnitModelFactory.MakeBuildingModel(Side(owner).playerModel, BuildType.House, 1);
}
