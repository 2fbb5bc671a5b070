/*
 * Sets up a crowded battle on a rewritten field and keeps it going. The constructor replaces the
 * field's buildings, starts the battle and gathers the boss and two summoned heroes as champions.
 * The caller then sets Warriors and calls Sustain before each frame, which restores the champions
 * and buildings and sends at most one column.
 */
using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>The heaviest battle there can be: 32 buildings, towers, both heroes, a boss and fog, kept from ever ending.</summary>
internal sealed class FullBattle
{
    private const string FieldName = "giant_crag";
    private const int ColumnLength = 10;

    private static readonly BuildType[] Types =
    [
        BuildType.Barracks,
        BuildType.Tower,
        BuildType.Archery,
        BuildType.Stable,
        BuildType.Tower,
        BuildType.House,
        BuildType.Trebushet,
        BuildType.Mill,
    ];
    private static readonly WarriorType[] Kinds = [WarriorType.Swordsman, WarriorType.Archer, WarriorType.Cavalry];

    private readonly List<HeroModel> _champions = [];
    private int _orders;

    public FullBattle()
    {
        var field = BattleField.Named(FieldName);

        // The list must be in place before StartBattle. Plots gives the left and right place of a
        // pair in turn, so i / 2 puts the same type on both sides: 2 and 3 are both towers, and 16
        // begins Types again.
        field.buildings =
        [
            .. Plots(field)
                .Select(
                    (at, i) =>
                        new BattleField.Building
                        {
                            type = Types[i / 2 % Types.Length],
                            owner = at.X < 0 ? Player.Player1 : Player.Player2,
                            at = at,
                        }
                ),
        ];
        StartBattle(
            new BattlePlan(FieldName)
            {
                Fog = true,
                Minutes = 60,
                EmptySites = true,
                Adjust = _ => field.sites.Clear(),
            }
        );
        // Fails if too few mirrored pairs of places were walkable to fill the field.
        Assert.Equal(CombatUnitRegistry.MAX_BUILDINGS_CAPACITY, Field.Buildings.Count);

        _champions.Add(Scenes.Find<BossPresenter>()!.concreteModel!);
        _champions.Add(Summon(Player.Player1, new Vector2(-4, -3)));
        _champions.Add(Summon(Player.Player2, new Vector2(4, -3)));
    }

    /// <summary>How many warriors are to be on the field.</summary>
    public int Warriors { get; set; }

    /// <summary>Mends what must not fall and sends another column when the field thins out. Call it before every frame.</summary>
    public void Sustain()
    {
        foreach (var champion in _champions)
        {
            champion.SetHealth(champion.MaxHealth);
            champion.lifeTime.Value = 60;
        }

        foreach (var building in Field.Buildings)
            building.concreteModel.SetHealth(int.MaxValue / 2);
        // One column goes out per call, so a field that has thinned out fills up over several
        // frames.
        if (Field.SquadsOnField.Count < Warriors)
            SendColumn();
    }

    private static IEnumerable<Vector2> Plots(BattleField field)
    {
        // Offers 20 places, the outermost columns first, and keeps those that are walkable on both
        // sides until half the capacity is reached; the mirrored twins make up the other half.
        var spots = (
            from x in new[] { 22, 17, 12, 7 }
            from y in new[] { -10, -5, 0, 5, 9 }
            where field.IsWalkable(new Vector2(x, y)) && field.IsWalkable(new Vector2(-x, y))
            select new Vector2(x, y)
        ).Take(CombatUnitRegistry.MAX_BUILDINGS_CAPACITY / 2);
        return spots.SelectMany(spot => new[] { spot.WithX(-spot.X), spot });
    }

    private static HeroModel Summon(Player side, Vector2 point)
    {
        var controller = Battle.playerControllersRepository.GetPlayerController(side);
        var army = controller.playerModel.armyConfig;
        // A side without hero values gets a clone, so that raising its health below does not
        // change the human's own.
        army.heroTTX ??= Human.armyConfig.heroTTX!.Clone();
        army.heroTTX.health *= 100;
        var factory = new HeroFactory(
            AbilityType.Hero,
            controller,
            Battle.battleEventsObserver,
            Battle.battleState,
            Battle.damageManager,
            Battle.poolRepository,
            isAvailableAtStart: true
        );
        // The factory may not be ready at once, and the hero can only be created when it is.
        Hands.WaitUntil(() => factory.canProduceOne.Value, "the hero to be ready");
        return ((HeroPresenter)factory.CreateAbility(point)).concreteModel;
    }

    private void SendColumn()
    {
        var buildings = Field.Buildings;
        // The counter moves on even if the order is dropped below, so the next call tries another
        // building. It also picks the kind: with 32 buildings, orders 1 and 33 leave from the same
        // one, first as archers, then as swordsmen.
        var from = buildings[++_orders % buildings.Count];
        var to = buildings[Rng.Range(0, buildings.Count)];
        // Covers two buildings of one side, and also a building drawn as its own target.
        if (from.controller == to.controller)
            return;

        Reinforce(from, ColumnLength - from.warriorsAmount.Value, Kinds[_orders % Kinds.Length]);
        from.controller.playerModel.SetMaxStamina();
        // The result is ignored, since a refused order is made up for by later calls.
        from.TrySendSquadsTo(to.clickableUnit, from.controller.player);
    }
}
