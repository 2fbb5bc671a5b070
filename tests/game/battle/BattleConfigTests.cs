/*
 * Checks the battle's design data and the figures derived from it. The tests on faults, copies and
 * stamina work on a freshly loaded default config, mostly through Player1's army, while those on
 * power and rating levels build their own input. Init is the step that validates a config, so a
 * fault has to be planted before it runs.
 */
namespace Hexhold.Tests.Battle;

public sealed class BattleConfigTests : EngineTest
{
    private readonly BattleConfig _config = BattleData.LoadDefaultConfig();

    /// <summary>
    /// Pairs a part of the expected message with the change to Player1's army that provokes it. The
    /// Mill and the Ruin clash because both are left at their default coordinates.
    /// </summary>
    public static TheoryData<string, Action<ArmyConfig>> Faults =>
        new()
        {
            { "Duplicate army ArmyConfig(Player2)", army => army.player = Player.Player2 },
            {
                "Duplicate UnitTTX(Archer) in ArmyConfig(Player1)",
                army => army.unitsTTX.Add(UnitTTX.Create(WarriorType.Archer))
            },
            { "Missing TTX for building=Tavern", army => army.buildings.Add(new() { type = BuildType.Tavern }) },
            {
                "Duplicate building coords",
                army =>
                    army.buildings.AddRange(
                        new BuildingConfig { type = BuildType.Mill },
                        new BuildingConfig { type = BuildType.Ruin }
                    )
            },
            {
                "Missing TTX for unit=Swordsman",
                army => army.unitsTTX.RemoveAll(unit => unit.type == WarriorType.Swordsman)
            },
            { "Power not assigned", army => army.unitsTTX.ForEach(unit => unit.attackDamage = 0) },
        };

    private ArmyConfig Army => _config.GetArmyConfig(Player.Player1);

    [Theory]
    [MemberData(nameof(Faults))]
    public void AFaultyArmyIsRefusedByName(string message, Action<ArmyConfig> spoil)
    {
        spoil(Army);
        Assert.Contains(message, Assert.ThrowsAny<Exception>(_config.Init).Message);
    }

    [Fact]
    public void ABattleCannotChangeTheDesignDataThroughItsCopy()
    {
        // Describe reads the numbers out into a tuple, so this is a snapshot that compares by
        // value and does not follow later changes to the army.
        var before = Describe(Army);
        var copy = _config.Clone().GetArmyConfig(Player.Player1);
        Assert.Equal(before, Describe(copy));

        // The changes reach into list items, nested objects, a dictionary and a list itself. A
        // copy that shared one of these with its source would alter the second description.
        copy.GetBuildingTTX(BuildType.Tower).buffs[0].cost++;
        copy.GetUnitTTX(WarriorType.Archer).health++;
        copy.heroTTX!.PocketSquads[0].UseCount++;
        copy.heroTTX.stamina.maxStamina++;
        copy.abilitiesTTX.cooldowns[AbilityType.Hero]++;
        copy.constructibleBuildTypes.Clear();
        Assert.Equal(before, Describe(Army));

        static object Describe(ArmyConfig army) =>
            (
                army.GetBuildingTTX(BuildType.Tower).buffs[0].cost,
                army.GetUnitTTX(WarriorType.Archer).health,
                army.heroTTX!.PocketSquads[0].UseCount,
                army.heroTTX.stamina.maxStamina,
                army.abilitiesTTX.GetCooldown(AbilityType.Hero),
                army.constructibleBuildTypes.Count
            );
    }

    [Fact]
    public void AnArmysPowerWeighsItsWarriorsAgainstTheSwordsman()
    {
        var army = new ArmyConfig
        {
            buildingsTTX =
            [
                new() { type = BuildType.Barracks, produceInterval = 2 },
                new() { type = BuildType.Archery, produceInterval = 4 },
            ],
            unitsTTX =
            [
                new()
                {
                    type = WarriorType.Swordsman,
                    health = 10,
                    attackDamage = 4,
                    moveSpeed = 1,
                },
                new()
                {
                    type = WarriorType.Archer,
                    health = 5,
                    attackDamage = 2,
                    attackDistance = 3,
                    moveSpeed = 4,
                    attackInterval = 0.5f,
                },
                new() { type = WarriorType.Cavalry },
            ],
        };
        army.Init();
        // The Swordsman gives 10 * 4 = 40 over the Barracks' interval of 2, which is 20; the
        // Archer gives 120 over the Archery's 4, which is 30. The sum is 50, and the Cavalry,
        // which has no stats, adds nothing.
        Assert.Equal(40 / 2 + 2 * 10 * 3 * 2 / 4, army.CalcHeroPower());
    }

    [Fact]
    public void StaminaReturnsAWholePeriodAfterItWasSpentInEveryBattleWithTheSameSettings()
    {
        // A staminaCooldown of 0.5 means half a point a second, so one point takes 2 seconds. Both
        // battles share this object, so the second pass fails if the first model changes it.
        var settings = new StaminaSettings(maxStamina: 2, staminaCooldown: 0.5f);
        Streams.EveryUpdate.Subscribe(_ => BattleManager.updater.InvokeUpdate(UpdateRank.Stamina, Time.Delta));
        for (var battle = 0; battle < 2; battle++)
        {
            using var model = new PlayerModel(Player.Player1, Army, settings, 0, 0, 0);
            // Idling at full stamina must not count towards the next point. If the period ran on,
            // 3 seconds would leave it half done and the point would be back after 1 second
            // instead of 2.
            Seconds(3);
            // Asking for more than there is takes nothing, which leaves both points for the next
            // call.
            Assert.False(model.TryRemoveStamina(Vector2.Zero, 3));
            Assert.True(model.TryRemoveStamina(Vector2.Zero, 2));
            Seconds(1.9f);
            Assert.Equal(0, model.stamina.Value);
            Seconds(0.2f);
            Assert.Equal(1, model.stamina.Value);
        }
    }

    [Theory]
    [InlineData(3.5f, 13)]
    [InlineData(3.9f, 15)]
    [InlineData(3, 12)]
    public void ARatingOpponentsLevelsStayJustBelowTheLeaguesAverage(float average, int sum)
    {
        // Four buildings at an average of 3.5 would add up to 14, but the result is 13: one level
        // 4 and three level 3. For 3.9 it is 15 out of 15.6, and a whole average of 3 is kept
        // exactly at 12.
        var levels = RatingBattleConfigBuilder.SpreadLevels(
            [BuildType.Barracks, BuildType.Archery, BuildType.Stable, BuildType.Tower],
            average
        );
        Assert.Equal(sum, levels.Values.Sum());
        Assert.All(levels.Values, level => Assert.InRange(level, 3, 4));
    }
}
