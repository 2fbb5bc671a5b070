/*
 * Plays battles around a hero who is dragged from his button onto the field. Every scenario begins
 * with StartWith, which equips the chosen hero, starts a battle and turns the computer's play off,
 * so that the enemy moves just when the test sends it. DropReserves covers the cavalry, Steer and
 * CallBack cover dragging the hero about, and the generic Fight runs once for each of three hero
 * types, from landing to the end of the cooldown. Positions are given in field coordinates and
 * turned into screen points for the input steps.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Each hero is dragged onto the field in its equipment, is steered, fights in its own way and leaves; reserves fall in.</summary>
internal sealed class HeroJourney : Journey
{
    private const string HeroButton = "Abilities/Hero/Button";
    private const int Reserves = 10;
    /// <summary>
    /// Health for both buildings in Fight, high enough that neither falls while the hero is being
    /// watched.
    /// </summary>
    private const int Unbreakable = 1_000_000;
    /// <summary>
    /// Lies between the two buildings at -19 and 19, on the way of the garrison that Fight sends
    /// across.
    /// </summary>
    private static readonly Vector2 DropPoint = new(6, 0);

    public override string Name => "hero";

    protected override Action[] Launches => [Play];

    /// <summary>
    /// Looks the controller up on each read, so it can serve as a wait condition; it needs a battle
    /// scene that has one.
    /// </summary>
    private static bool CanSummon => Scenes.Find<HeroAbilityUIController>()!.IsReady;

    private static void Play()
    {
        DropReserves();
        Steer();
        CallBack();
        Fight<HeroAoeImpactor>(HeroType.Warrior);
        Fight<AASpawnedProjectile>(HeroType.Archer);
        Fight<SectorDamageSpawner>(HeroType.Necromancer);
    }

    /// <summary>Plays a hero's whole stay; <typeparamref name="TAttack"/> is what only its kind of attack puts on the field.</summary>
    private static void Fight<TAttack>(HeroType type)
        where TAttack : Component
    {
        // Runs in a strict order: the button must be ready before the drag, the landing is checked
        // before the enemy is sent, and the cooldown can be judged only once the hero has gone.
        StartWith(type);
        var (home, enemy) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        WaitUntil(() => CanSummon, "the hero to be ready", seconds: 60);

        Drag(PlaceOf(HeroButton), ScreenOf(DropPoint));
        var hero = Assert.Single(Field.Heroes);
        // Serves both the picture names and the sprite path: Archer becomes "archer", and so
        // "figures/hero_archer_helmet".
        var name = hero.concreteModel.ttx.heroType.ToString().ToLowerInvariant();
        // Read straight after the drop, while he is still in the air; 1.2 seconds later he must
        // stand within 1 of the drop point.
        Assert.True(hero.atlasAnimator.logicalAltitude > 0);
        WaitSeconds(1.2f);
        Picture($"{name}-landed");
        Assert.True(Vector2.Distance(DropPoint, hero.Position.XY) < 1);
        // The helmet on the figure proves that the equipment chosen in Equip has reached the hero
        // on the field.
        Assert.Contains(
            hero.GetAllInChildren<SpriteRenderer>(),
            part => part.Sprite?.Name.StartsWith($"figures/hero_{name}_helmet") == true
        );

        // Staged: the computer's garrison sets out for the player's barracks, past the hero, and neither can fall.
        home.concreteModel.SetHealth(Unbreakable);
        enemy.concreteModel.SetHealth(Unbreakable);
        enemy.TrySendSquadsTo(home.clickableUnit, Player.Player2);
        WaitFor<TAttack>();
        WaitFor<DeadSoul>();
        WaitFrames(10);
        Picture($"{name}-fighting");

        WaitUntil(() => !hero.Object.IsActive, "the hero to leave", seconds: 60);
        WaitSeconds(2);
        // Two seconds after he has left, the button must still be cooling down, which gives the
        // following wait something to prove.
        Assert.False(CanSummon);
        Assert.Null(Scenes.Find<UndeadPresenter>());
        WaitUntil(() => CanSummon, "the cooldown to run out", seconds: 60);
    }

    /// <summary>He is picked up beside a building, goes where he is dragged instead of to the enemy, and waits there.</summary>
    private static void Steer()
    {
        StartWith(HeroType.Warrior);
        WaitUntil(() => CanSummon, "the hero to be ready", seconds: 60);
        var home = BuildingAt(-19, 0);
        // The two points are about 6.5 apart (2.5 across, 6 up), so he has to walk to come within
        // 1 of his post.
        var (beside, post) = (home.Position.XY + new Vector2(3.5f, 0), home.Position.XY + new Vector2(1, 6));
        Drag(PlaceOf(HeroButton), ScreenOf(beside));
        var hero = Assert.Single(Field.Heroes);
        WaitUntil(() => hero.token.enabled, "the hero to land");

        // Pressed, moved and released step by step, unlike a plain drag, so that the picture can
        // be taken while he is still held.
        Press(ScreenOf(hero.Position.XY + Vector2.UnitY));
        MoveTo(ScreenOf(post));
        WaitSeconds(0.3f);
        Picture("steering");
        Release();
        WaitUntil(() => Vector2.Distance(hero.Position.XY, post) < 1, "the hero to go there", seconds: 8);
        // Arriving is not enough: he must still be there two seconds later, and leave by himself
        // within eight seconds after that.
        WaitSeconds(2);
        Assert.True(Vector2.Distance(hero.Position.XY, post) < 1, $"He wandered off to {hero.Position}.");
        // The drag began close to the building, and must not have sent out its garrison.
        Assert.Empty(SquadsOf(Player.Player1));
        WaitUntil(() => Vector2.Distance(hero.Position.XY, post) > 2, "the hero to go on by himself", seconds: 8);
    }

    /// <summary>He is taken by the head, which is nearer to the building that he storms than to his feet.</summary>
    private static void CallBack()
    {
        StartWith(HeroType.Warrior);
        WaitUntil(() => CanSummon, "the hero to be ready", seconds: 60);
        // The hero lands 2.5 below the enemy building, so the point 2.5 above his feet, where he
        // is grabbed later, falls on the building itself. The retreat lies 8 to the left.
        var gate = BuildingAt(19, 0).Position.XY - new Vector2(0, 2.5f);
        var retreat = gate - new Vector2(8, 0);
        Drag(PlaceOf(HeroButton), ScreenOf(gate));
        var hero = Assert.Single(Field.Heroes);
        // Waits for his blow, so that he is called back out of a fight and not while idle.
        WaitFor<HeroAoeImpactor>();
        Drag(ScreenOf(hero.Position.XY + new Vector2(0, 2.5f)), ScreenOf(retreat));
        WaitUntil(() => Vector2.Distance(hero.Position.XY, retreat) < 1, "the hero to fall back", seconds: 8);
    }

    private static void DropReserves()
    {
        StartWith(HeroType.Warrior);
        var home = BuildingAt(-19, 0);
        Drag(PlaceOf("PocketSquads/Cavalry"), ScreenOf(home));
        // Caught at the moment of the drop and kept, so the same riders are followed through three
        // stages: inactive, in the air after 1.25 seconds, and counted in the garrison.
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

    private static void StartWith(HeroType type)
    {
        StartBattle(new BattlePlan { EmptySites = true, Adjust = battle => Equip(battle.playerHero!, type) });
        Battle.DisableAI(true);
    }

    private static void Equip(HeroPreset preset, HeroType type)
    {
        // Throws if the settings hold no hero of this type, so a missing hero stops the test
        // before the battle.
        preset.heroBase = DataManager.DataSettings.heroes.First(hero => hero.heroType == type);
        preset.numCavalry = Reserves;
        // Takes the first item of every slot among those with a template set for this hero type.
        // Two helmets that both fit would yield just the first.
        preset.equipment =
        [
            .. DataManager
                .DataSettings.items.Where(item => item.GetTemplateSet(type) != null)
                .DistinctBy(item => item.info.slot)
                .Select(item => DataManager.CreateItem(item.ID)!),
        ];
    }
}
