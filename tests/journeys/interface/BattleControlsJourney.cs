/*
 * One battle is loaded without focus and then put through menus, sending, reserves, a pause and a
 * victory screen, with the AI switched off so that only these steps give orders. Prepare lays the
 * ground for the later steps: the ruins for the construction menus, the reserves for the drags and
 * the hero's level for the last check. The steps share the battle's state, so each sets the food
 * or stamina it depends on, or waits for it.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>
/// The battle's controls under awkward handling: menus tapped in a row, drags across cooldowns, a pause while slowed.
/// </summary>
internal sealed class BattleControlsJourney : Journey
{
    public override string Name => "battle-controls";

    protected override Action[] Launches => [Play];

    /// <summary>
    /// Looked up afresh on each use. The type has to be checked, because Prepare gives the player
    /// two ruins as well.
    /// </summary>
    private static BuildingPresenterProxy Home =>
        BuildingsOf(Player.Player1).First(site => site.buildingType == BuildType.Barracks);

    private static void Play()
    {
        LoadBehindAnotherWindow();
        StartBattle(new BattlePlan { Goal = WinCondition.KillAllInTime, Adjust = Prepare });
        Battle.DisableAI(true);
        WaitSeconds(1f);
        Picture("briefing");

        TapMenusInARow();
        SendUntilOutOfStamina();
        DragReservesAcrossCooldowns();
        PauseWhileSlowed();
        WinWithoutExperience();
    }

    private static void LoadBehindAnotherWindow()
    {
        ReachWorld();
        Application.SetFocused(false);
        WorldEvents.SceneBattleLoad.Send(NearestEnemyHex(), null);
        WaitFor<PopupOptionsBattle>();
        WaitSeconds(2);
        Application.SetFocused(true);
        // Two seconds have passed in the background, but the battle's clock must hardly have
        // moved; it runs only after Resume.
        Assert.InRange(Elapsed, 0, 0.1);
        Click("PopupOptionsBattle/Resume");
        WaitUntil(() => Elapsed > 1, "the battle to begin");
    }

    private static void Prepare(BattleGeneratorData battle)
    {
        var hero = battle.inputData.playerHero!;
        hero.numArcher = hero.numCavalry = 40;
        hero.numArrows = 3;
        hero.level = 2;
        // The two neutral sites furthest to the left become the player's ruins. OrderBy has read
        // the whole list before the first change of owner, so the changes do not disturb the
        // choice.
        foreach (
            var site in battle
                .buildings.Where(site => site.owner == Player.Neutral)
                .OrderBy(site => site.coords.X)
                .Take(2)
        )
            (site.owner, site.buildType) = (Player.Player1, BuildType.Ruin);
    }

    private static void TapMenusInARow()
    {
        var ruins = BuildingsOf(Player.Player1).FindAll(site => site.buildingType == BuildType.Ruin);
        Human.food.Value = 35;
        ClickAt(ScreenOf(Home));
        // Assert.Single also rules out a menu left open, here and after each ruin: a new menu has
        // to replace the one before.
        Assert.IsType<UIMenuBuffs>(Assert.Single(Scenes.FindAll<RadialMenu>()));
        WaitSeconds(0.6f);
        Picture("buffs");

        foreach (var ruin in ruins.Take(2))
        {
            // Asked directly, as the open menu may lie over the next ruin.
            HUDBattle.instance!.ShowMenu(ruin);
            Assert.IsType<UIMenuConstruction>(Assert.Single(Scenes.FindAll<RadialMenu>()));
            Assert.Equal(6, Scenes.FindAll<RadialMenuItem>().Count());
            WaitSeconds(0.6f);
        }
        Picture("construction");

        // Without food the open menu must recolour its cost by the next frame, and a click on the
        // item must start no building.
        Human.food.Value = 0;
        WaitFrames(1);
        Assert.Equal(Theme.Bad, Find("UIMenuConstruction/Barracks/Cost").GetInChildren<Label>()!.Color);
        Click("UIMenuConstruction/Barracks/Panel");
        Assert.DoesNotContain(ruins, ruin => ruin.TryGetFactory(out var factory) && factory.isAlreadyBuilding);

        ClickAt(ScreenOf(new Vector2(10f, 10f)));
        ClickAt(ScreenOf(new Vector2(10f, 10f)));
        Assert.Empty(Scenes.FindAll<RadialMenu>());
    }

    private static void SendUntilOutOfStamina()
    {
        // The neutral site nearest to the middle, x = 0.
        var target = BuildingsOf(Player.Neutral).MinBy(site => MathF.Abs(site.Position.X))!;
        var arrow = Scenes.Find<SelectionArrowView>()!;
        Press(ScreenOf(Home));
        // Too short a pull to count as aiming, so no arrow may show yet.
        MoveTo(ScreenOf(Home) + new Vector2(14f, 0f));
        Assert.False(arrow.isShowed);
        // Well off the site's centre, yet the arrow must end near it, 1 to 2.5 units away, and the
        // release must still send.
        MoveTo(ScreenOf(target) + new Vector2(30f, 50f));
        WaitSeconds(0.4f);
        Assert.InRange(Vector2.Distance(arrow.arrowEndPosition, target.Position.XY), 1f, 2.5f);
        Picture("arrow");
        Release();
        Assert.Equal(Human.staminaSettings.maxStamina - 1, Human.stamina.Value);
        Assert.Empty(Scenes.FindAll<RadialMenu>());

        WaitUntil(() => Human.stamina.Value == Human.staminaSettings.maxStamina, "full stamina");
        // Makes sure that warriors are there to go, so that stamina alone can hold them back.
        Reinforce(Home, 5);
        var garrison = Home.warriorsAmount.Value;
        Human.stamina.Value = 0;
        Send(Home, target);
        WaitSeconds(0.5f);
        // Not an exact comparison, as the garrison may grow during the half second.
        Assert.True(Home.warriorsAmount.Value >= garrison, "Warriors left without stamina.");
        Assert.True(IsShown("NoStamina"));
        Picture("no-stamina");
    }

    private static void DragReservesAcrossCooldowns()
    {
        var reserves = Human.armyConfig.heroTTX!.PocketSquads;
        var (archers, riders) = (
            reserves.First(r => r.WarriorType == WarriorType.Archer),
            reserves.First(r => r.WarriorType == WarriorType.Cavalry)
        );
        var (archerUses, riderUses) = (archers.UseCount, riders.UseCount);
        // The resting place of the cavalry's icon; each refused drag has to bring it back exactly
        // here.
        var rest = PlaceOf("PocketSquads/Cavalry");

        Drag(PlaceOf("PocketSquads/Archer"), ScreenOf(Home));
        Assert.Equal(archerUses - 1, archers.UseCount);
        Assert.Null(Scenes.Find<UIHint>());

        // Begun while cooling, and held until the cooldown is over.
        Press(rest);
        MoveTo(rest + new Vector2(-60f, 200f));
        // The archers' drop cools the cavalry too. By now that cooldown is over, but a drag begun
        // during it must still be refused.
        WaitSeconds(archers.Cooldown + 0.5f);
        MoveTo(ScreenOf(Home));
        Release();
        Assert.Equal((riderUses, rest), (riders.UseCount, PlaceOf("PocketSquads/Cavalry")));

        // Begun in time, but cooled by another drop on the way.
        Press(rest);
        MoveTo(ScreenOf(Home));
        Picture("reserve");
        // Reports an archers' drop while the cavalry is in hand, which starts the cooldown in the
        // middle of the drag.
        BattleEvents.BattlePocketSquadSpawned.Send(archers);
        Release();
        Assert.Equal((riderUses, rest), (riders.UseCount, PlaceOf("PocketSquads/Cavalry")));
        Assert.False(IsShown("Cavalry/Shine"));
    }

    private static void PauseWhileSlowed()
    {
        Press(PlaceOf("Slowdown"));
        Assert.Equal(0.2f, Time.Scale);
        Battle._battlePauseController.PauseWithPopup();
        // Letting go of the slowdown would normally bring back full speed; under the pause the
        // scale must stay at 0.
        Release();
        Assert.Equal(0f, Time.Scale);
        WaitSeconds(0.4f);
        Picture("pause");

        // The field shows beside the menu, but takes no orders.
        var stamina = Human.stamina.Value;
        Drag(ScreenOf(Home), ScreenOf(Home) + new Vector2(0f, 250f));
        ClickAt(ScreenOf(Home));
        Assert.Equal(stamina, Human.stamina.Value);
        Assert.Empty(Scenes.FindAll<RadialMenu>());

        Click("PopupOptionsBattle/Resume");
        WaitUntil(() => !PopupManager.IsAnyPopupOpen() && Time.Scale > 0f, "the battle to go on");
        // Back at 1 and not at the 0.2 that held when the pause began, since the button is no
        // longer pressed.
        Assert.Equal(1f, Time.Scale);
    }

    private static void WinWithoutExperience()
    {
        // The victory screen is opened directly, with nothing gained, so its experience must stay
        // hidden. The level 2 comes from Prepare.
        PopupManager.ShowPopup<PopupBattleFinish>().InitVictory([], default);
        Assert.Equal("2", TextOf("Victory/Hero/Level"));
        Assert.False(IsShown("Victory/Experience"));
        Picture("victory");
    }
}
