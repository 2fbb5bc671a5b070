using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Each hero is dragged onto the field in its equipment, fights in its own way and leaves; reserves fall in.</summary>
internal sealed class HeroJourney : Journey
{
    private const string HeroButton = "Abilities/Hero/Button";
    private const int Reserves = 10;
    private static readonly Vector2 DropPoint = new(6, 0);

    public override string Name => "hero";

    protected override Action[] Launches => [Play];

    private static AbilityFactory? Summons => Scenes.Find<HeroAbilityUIController>()!.factory;

    private static void Play()
    {
        Fight<HeroAoeImpactor>(HeroIds.Warrior);
        DropReserves();
        Fight<AASpawnedProjectile>(HeroIds.Archer);
        Fight<SectorDamageSpawner>(HeroIds.Necromancer);
    }

    /// <summary>Plays a hero's whole stay; <typeparamref name="TAttack"/> is what only its kind of attack puts on the field.</summary>
    private static void Fight<TAttack>(int heroId)
        where TAttack : Component
    {
        StartBattle(new BattlePlan { EmptySites = true, Adjust = battle => Equip(battle.input.playerHero!, heroId) });
        Battle.DisableAI(true);
        var (home, enemy) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        WaitUntil(() => Summons!.canProduceOne.Value, "the hero to be ready", seconds: 60);

        Drag(PlaceOf(HeroButton), ScreenOf(DropPoint));
        var hero = Assert.Single(Field.Heroes);
        var name = hero.concreteModel.ttx.heroType.ToString().ToLowerInvariant();
        Assert.True(hero.atlasAnimator.logicalAltitude > 0);
        WaitSeconds(1.2f);
        Picture($"{name}-landed");
        Assert.True(Vector2.Distance(DropPoint, hero.Position.XY) < 1);
        Assert.Contains(
            hero.GetAllInChildren<SpriteRenderer>(),
            part => part.Sprite?.Name.StartsWith($"figures/hero_{name}_helmet") == true
        );

        // Staged: the computer's garrison sets out for the player's barracks, past the hero.
        Reinforce(enemy, 25);
        enemy.TrySendSquadsTo(home.clickableUnit, Player.Player2);
        WaitFor<TAttack>();
        WaitFor<DeadSoul>();
        WaitFrames(10);
        Picture($"{name}-fighting");

        WaitUntil(() => !hero.Object.IsActive, "the hero to leave", seconds: 60);
        Assert.InRange(Summons!.cooldownProgress.Value, 0, 0.01f);
        WaitSeconds(2);
        Assert.True(Summons.cooldownProgress.Value > 0.02f);
        Assert.Null(Scenes.Find<UndeadPresenter>());
    }

    private static void DropReserves()
    {
        var home = BuildingsOf(Player.Player1)[0];
        WaitUntil(() => SquadsOf(Player.Player1).Count == 0, "the field to clear");
        Drag(PlaceOf("PocketSquads/Cavalry"), ScreenOf(home));
        var riders = SquadsOf(Player.Player1);
        Assert.NotEmpty(riders);
        Assert.All(riders, rider => Assert.False(rider.Object.IsActive));

        WaitSeconds(1.25f);
        Picture("reserves");
        Assert.All(riders, rider => Assert.True(rider.logicalAltitude > 0));
        WaitUntil(
            () => home.concreteModel.GetUnitsAmount(WarriorType.Cavalry) == riders.Count,
            "the riders to walk in",
            seconds: 5
        );
    }

    private static void Equip(HeroPreset preset, int heroId)
    {
        preset.heroBase = DataManager.GetHeroBase(heroId)!;
        preset.numCavalry = Reserves;
        preset.equipment =
        [
            .. DataManager
                .items.Where(item => item.templateSetting.Any(look => look.heroType == preset.heroBase.heroType))
                .DistinctBy(item => item.slot)
                .Select(item => DataManager.CreateItem(item.ID)!),
        ];
    }
}
