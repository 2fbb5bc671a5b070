/*
 * Scripts what follows the first battle: a sawmill, the town, the forge and the army, a first
 * conquest, and the harvest. AddInRealm holds a lesson back until the world is loaded and no scene
 * change is under way; the steps around the battle and the arrival in town use Add instead. Many
 * lessons watch the state of the game and not the clicks, through messages sent in every frame or
 * through Until, so a step whose work is already done can end by itself. Small helpers turn hex
 * numbers and class names into the markers that cues point at.
 */
using static Hexhold.Tutoring.TutorTarget;

namespace Hexhold.Tutoring;

// The lessons of the map and the town.
public sealed partial class TutorScript
{
    /// <summary>Hexes, as column and row in one number.</summary>
    private const int TownHex = 706,
        ForestHex = 607,
        FirstConquestHex = 807,
        LairHex = 413;

    private const int IronSword = 11;
    private const string BackFromBattleId = "600";
    /// <summary>
    /// Given out during the battle by PrepareReserveDrop and MarkStrongestBuilding, and looked up
    /// under the same names by the cues of 540 and 550.
    /// </summary>
    private const string ReserveMarker = "Battle.Reserve";
    private const string OwnBuildingMarker = "Battle.OwnBuilding";
    private const string EnemyBuildingMarker = "Battle.EnemyBuilding";
    private const string GoodsTaken = "Tutorial.HexItemStore.SelectTargetBegin";
    private const string GoodsDropped = "Tutorial.HexItemStore.SelectTargetFail";
    private const string GoodsSent = "Tutorial.HexItemStore.SelectTargetSuccess";

    private static readonly TutorCondition_AllPopupsClosed AllPopupsClosed = new();
    private static readonly TutorCondition_CanAddSquadsToHero CanAddSquads = new();

    /// <summary>A building's way from its placing to its work. A lesson ends on its own stage or any later.</summary>
    private static readonly string[] Placed = ["CaravanStep.CaravansNotSent"],
        Supplied =

        [
            "CaravanStep.FirstCaravanMoving",
            "CaravanStep.MiddleCaravanMoving",
            "CaravanStep.LastCaravanMoving",
            "CaravanStep.ConstructionStarted",
        ],
        Built = ["CaravanStep.ConstructionFinished", "CaravanStep.BuildProducing"];

    /// <summary>The same for the sword.</summary>
    private static readonly string[] SwordStages =
    [
        "CraftStep.ItemCraftingNow",
        "CraftStep.ItemCraftCompleted",
        "CraftStep.ItemInArsenal",
        "CraftStep.ItemEquippedOrSold",
    ];

    private static bool IsRealmReady => WorldStatic.instance is { isInitialized: true } && !IsBetweenScenes;

    private static Squad Leader => User.CurrentHero!;

    /// <summary>
    /// Points at wherever the highlight is now and not at a fixed hex, so a lesson has to place the
    /// highlight before its cue can find the right spot.
    /// </summary>
    private static TutorTarget HighlightedHex => Spot(HexHighlightMarker, 300, 210);

    /// <summary>
    /// Reads 706 as column 7 and row 6. The number must name a hex of the world map, because
    /// callers use the result without a null check.
    /// </summary>
    private static Hex HexAt(int xxyy) =>
        WorldStatic.GetHexMap(MapLayers.World)!.GetHex(TutorGameAgent.GetPositionFromIntXXYY(xxyy))!;

    private static TutorTarget HudButton(string name) => Button(HudMarker, name);

    /// <summary>
    /// The class name is part of the marker, so renaming a window class changes what its lessons
    /// look for.
    /// </summary>
    private static TutorTarget ButtonOf<TPopup>(string name)
        where TPopup : PopupBase => Button(typeof(TPopup).Name, name);

    private static TutorTarget BubbleOver(int xxyy) =>
        Marked($"HUDHexItems.{xxyy}.ButtonStore") with
        {
            IsRound = true,
        };

    /// <summary>
    /// Asks for the forest's stage in every frame, so a building that is already further along ends
    /// the lesson too, provided the later stages are among those passed in.
    /// </summary>
    private static Lesson WatchForest(Lesson lesson, params string[] stages) =>
        lesson.EveryFrame(() => Agent.SendMessagesForCaravanSteps(ForestHex)).EndsOn(stages);

    /// <summary>
    /// Passes on the named stage and the ones after it: ItemInArsenal has index 2, which leaves
    /// ItemInArsenal and ItemEquippedOrSold. The name must be in SwordStages, as IndexOf gives -1
    /// otherwise and the range cannot start there.
    /// </summary>
    private static Lesson WatchSword(Lesson lesson, string stage) =>
        lesson
            .EveryFrame(() => Agent.SendMessagesForCraftSteps())
            .EndsOn(SwordStages[Array.IndexOf(SwordStages, stage)..]);

    /// <summary>The way into the hero's drawer, from under the forge if that is still open.</summary>
    private static Lesson OpenHeroDrawer(Lesson lesson, string speech, string entry) =>
        lesson
            .Click($"{speech}Close", ButtonOf<PopupCraft>("Close"))
            .Click(speech, HudButton("Current") with { IsRound = true })
            .Click(entry, HudButton(entry));

    /// <summary>
    /// One stack of band 0 must be enough by itself, as amounts are not added up: with a squad size
    /// of 10, two stacks of 6 give false and one of 10 gives true.
    /// </summary>
    private static bool HasRecruitsForASquad()
    {
        foreach (var recruits in WorldStatic.GetGlobalFort())
        {
            if (ItemIds.UnitBand(recruits.baseID) == 0 && recruits.amount >= Leader.SquadSize)
                return true;
        }
        return false;
    }

    private void AddInRealm(string id, Action<Lesson> teach, string? after = null) =>
        Add(id, lesson => teach(lesson.StartsWhen(() => IsRealmReady)), after);

    /// <summary>
    /// After the first, the lessons follow one building: choosing the forest, placing a sawmill,
    /// sending it goods, and waiting for it. The accepted stages shrink from step to step: 230 ends
    /// on any of them, 240 needs goods under way, 250 a finished building.
    /// </summary>
    private void TeachWood()
    {
        AddInRealm(
            "210",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(TownHex);
                        Agent.HexHighlight_Show(TownHex);
                    })
                    .Say("Realm", Spot(HexHighlightMarker, 720, 430))
                    .EndsOnTap()
                    .Saved()
        );
        // Ends on the open window, but also on a building that is already placed, since after a
        // restart there may be nothing left to choose.
        AddInRealm(
            "220",
            lesson =>
                lesson
                    .OnStart(() => Agent.ClickableHex_AllowOneXXYY_ShowHighlight(ForestHex))
                    .Click("Forest", HighlightedHex)
                    .Until(() => PopupManager.IsPopupOpen<HUDHexInfo>() || HexAt(ForestHex).buildMap is not null)
        );

        // The hex is no longer the only clickable one here, or the list would open on a tab that has no sawmill.
        AddInRealm(
            "230",
            lesson =>
                WatchForest(lesson, [.. Placed, .. Supplied, .. Built])
                    .Click("Build", ButtonOf<HUDHexInfo>("Build"))
                    .Click("Unlock", ButtonOf<PopupBuildingList>("Unlock"))
                    .Click("Sawmill", ButtonOf<PopupBuildingList>(nameof(BuildType.Sawmill)))
                    .Click("Place", ButtonOf<HUDHexConstruction>("Ok") with { IsRound = true })
                    .OnEnd(() =>
                    {
                        Agent.ClosePopupHUDHexInfo();
                        Agent.SaveHexToStorage(ForestHex);
                    })
        );
        // Sending is not itself an ending: both a failed and a successful drop bring the hint
        // back, and the caravan's stage ends the step.
        AddInRealm(
            "240",
            lesson =>
                WatchForest(lesson, [.. Supplied, .. Built])
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(TownHex);
                        Agent.TargetHex_AllowOneXXYY(ForestHex);
                        Agent.HexHighlight_Show(ForestHex);
                    })
                    .Drag("Supply", BubbleOver(TownHex), HighlightedHex)
                    .WithCrate()
                    .Suspends(GoodsTaken, GoodsDropped, GoodsSent)
        );
        AddInRealm(
            "250",
            lesson =>
                WatchForest(lesson, Built)
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(TownHex);
                        Agent.HexHighlight_Show(ForestHex);
                    })
                    .Say("Construction", HighlightedHex)
                    .Saved()
        );
    }

    private void TeachTheTown()
    {
        AddInRealm(
            "300",
            lesson => lesson.Click("Town", HudButton("Town")).EndsOn(TutorSceneLoader.TownIsReady).Saved()
        );

        // After a restart, this is the step whose scene is loaded.
        Add(
            "310",
            lesson =>
                lesson
                    .OnStart(lesson.Root.Add<TutorStepActions>().StopStepIfNotFirst)
                    .Undimmed()
                    .EndsOn(TutorSceneLoader.TownIsReady)
        );

        var townCamera = new CameraSelector(CameraSelector.CameraTypes.MarkedCamera)
        {
            CameraMarker = TownCameraMarker,
        };
        // The level decides the ending, not the click on Pay: the step goes on if the player backs
        // out, and has nothing to wait for if the barracks are already above level 1.
        AddInRealm(
            "320",
            lesson =>
                lesson
                    .OnStart(() => Agent.AllowToClickOneTownBuilding(BuildType.Barracks))
                    .Click("TownBarracks", Spot($"Town.{BuildType.Barracks}", 300, 260, lift: 0.8f, townCamera))
                    .Click("Upgrade", ButtonOf<PopupTownBuild>("Upgrade"))
                    .Click("Pay", ButtonOf<PopupBuildUpgrade>("Upgrade"))
                    .Until(() => WorldStatic.GetTownBuild(BuildType.Barracks)!.level > 1)
                    .Saved()
        );
    }

    // Both the map and the town have these buttons, so a restart may go on in either.
    private void TeachForgeAndArmy()
    {
        AddInRealm(
            "410",
            lesson =>
                WatchSword(lesson, "CraftStep.ItemCraftingNow")
                    .OnStart(() =>
                    {
                        Agent.SetCraftItemBaseID(IronSword);
                        Agent.AllowCraftWithFakeResources(true);
                    })
                    .Click("Forge", HudButton("Forge"))
                    .Click("Anvil", Marked("PopupCraft.EmptyAnvil"))
                    .Click("Craft", Marked($"PopupCraft.PanelRecipes.Item.{IronSword}"))
                    .Freezing(RecipeListMarker)
        );
        // Three endings: no more squads can be added, no stack of recruits fills a squad, or the
        // game reports the maximum. Without the second, a player short of recruits would be kept
        // at a button that cannot help him.
        AddInRealm(
            "420",
            lesson =>
                OpenHeroDrawer(lesson, "Meanwhile", "Army")
                    .Click("Squad", ButtonOf<PopupHeroArmy>("Plus") with { IsRound = true })
                    .Until(() => !CanAddSquads.IsTrue() || !HasRecruitsForASquad())
                    .EndsOn("Tutorial.PopupHeroArmy.AddedMaxSquads")
        );
        // The cues lead back from the army window to the forge. Forging speaks while the sword is
        // in the making, and Take, being later in the list, replaces it once its button is within
        // reach.
        AddInRealm(
            "430",
            lesson =>
                WatchSword(lesson, "CraftStep.ItemInArsenal")
                    .Click("ArmyDone", ButtonOf<PopupHeroArmy>("Done"))
                    .Click("BackToForge", HudButton("Forge"))
                    .Say("Forging", Marked("PopupCraft.EmptyAnvil"))
                    .Click("Take", Marked("PopupCraft.ButtonTake"))
        );
        // Equipped and sold are one stage, so a player who sells the sword is not held here.
        AddInRealm(
            "440",
            lesson =>
                OpenHeroDrawer(WatchSword(lesson, "CraftStep.ItemEquippedOrSold"), "Wear", "Gear")
                    .Click("Slot", Marked("Tutorial.Inventory.WeaponSlot"))
                    .Click("Sword", Marked("Tutorial.Inventory.Bag.CraftedItem"))
                    .Click("Equip", ButtonOf<PopupItemInfo>("Equip"))
        );
        // The realm must be ready, the town unloaded and the windows closed, or the next lesson
        // would point at a map that is still covered or not yet there.
        AddInRealm(
            "490",
            lesson =>
                lesson
                    .Click("Armed", ButtonOf<PopupHeroInventory>("Close"))
                    .Click("Map", HudButton("Map"))
                    .Until(() => IsRealmReady && !IsTownLoaded && AllPopupsClosed.IsTrue())
                    .Saved()
        );
    }

    private void TeachConquest()
    {
        // March and Marching both point at the enemy's window. Marching applies only while the
        // hero moves, and wins then because it comes later in the list; the step ends when he
        // stands on the hex.
        AddInRealm(
            "510",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(FirstConquestHex);
                        Agent.ClickableHex_AllowOneXXYY_ShowHighlight(FirstConquestHex);
                    })
                    .Click("Enemy", HighlightedHex)
                    .Click("March", ButtonOf<PopupHexEnemy>("Action"))
                    .Say("Marching", Marked(nameof(PopupHexEnemy)))
                    .While(() => Leader.isMoved)
                    .Until(() => Leader.position == HexAt(FirstConquestHex).position)
                    .Saved()
        );

        // After a restart the hex's window is gone, and the hero, who now stands on it, would take a click on it.
        AddInRealm(
            "520",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        // With the window still open, 530 can go straight on with its button, so
                        // this step drops out.
                        if (PopupManager.IsPopupOpen<PopupHexEnemy>())
                            lesson.Step.Stop();
                        else
                            Agent.MoveCameraToHex(FirstConquestHex);
                    })
                    .Say("Waiting")
                    .EndsOnTap()
                    .OnEnd(() => Agent.RunHexBattle(FirstConquestHex))
        );
        // The button that sent the hero off in 510 now starts the battle, hence the ending on the
        // message that also ends step 100.
        Add("530", lesson => lesson.Click("Attack", ButtonOf<PopupHexEnemy>("Action")).EndsOn(BattleStart).Saved());

        // A real battle from here on. Nothing later needs it won.
        Add(
            "540",
            lesson =>
                lesson
                    .StartsWhen(() => TutorGameAgent.GetBattleManager() is { isInitialized: true })
                    .OnStart(PrepareReserveDrop)
                    .Drag("Reserve", Marked(ReserveMarker) with { IsRound = true }, Building(OwnBuildingMarker))
                    .Suspends("Tutorial.PocketSquad.Selected", until: "Tutorial.PocketSquad.Aborted")
                    .EndsOn("Tutorial.PocketSquad.Used")
                    .Until(() => !TutorMarkerVerifier.VerifyState(MarkerStateTypes.Active, ReserveMarker))
        );
        // The first cue has no target, so it can still speak if no enemy building could be marked.
        // Otherwise the second one wins and shows the building; both share a key, so the speech
        // does not start over.
        Add(
            "550",
            lesson =>
                lesson
                    .StartsWhen(() => TutorGameAgent.GetBattleManager() is { isInitialized: true })
                    .Paused()
                    .OnStart(() => MarkStrongestBuilding(Player.Player2, EnemyBuildingMarker))
                    .Say("OnYourOwn")
                    .Say("OnYourOwn", Building(EnemyBuildingMarker))
                    .EndsOnTap()
                    .OnEnd(OpenGates)
                    .Step.CompleteParams.MaskParams.MaskState = ScreenMaskStates.Off
        );
    }

    private static void PrepareReserveDrop()
    {
        Agent.EnableEnemyBuildingsAI(false);
        Agent.EnableProducingOfUnitsAndResources(false);
        Agent.EnableReactiveInput(true);
        // Without the button nothing is marked, and the Until of step 540, which looks for an
        // active marker, then ends the lesson.
        Scenes.Find<PocketSquadButton>()?.Object.Add(new TutorMarkedObject { UniqueName = ReserveMarker });
        MarkStrongestBuilding(BattleManager.instance.humanPlayer, OwnBuildingMarker);
    }

    /// <summary>
    /// Strongest means most warriors: of 12, 30 and 25 the building with 30 is marked. An owner
    /// without buildings gives null, and no marker is set.
    /// </summary>
    private static void MarkStrongestBuilding(Player owner, string marker) =>
        BattleManager
            .instance.battleState.Buildings.Where(building => building.controller.player == owner)
            .MaxBy(building => building.warriorsAmount.Value)
            ?.Object.Add(new TutorMarkedObject { UniqueName = marker });

    /// <summary>
    /// Step 600 follows 530 and not 550, so the way back from the battle is open however far its
    /// lessons got; for that reason it marks 540 and 550 as completed.
    /// </summary>
    private void TeachHarvest()
    {
        // What the battle cost is charged as the world loads, so it is waived until then.
        AddInRealm(
            BackFromBattleId,
            lesson =>
                lesson
                    .OnStart(() => MarkAsCompleted(lesson, [Find("540"), Find("550")]))
                    .OnStart(() => Agent.IgnoreUnitsSpentInBattle(false))
                    .EndsAtOnce(),
            after: "530"
        );
        // Tells the two outcomes apart: Conquered comes later in the list and wins if the hex
        // belongs to the player, and Repelled remains for a lost battle.
        AddInRealm(
            "605",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(TownHex);
                        Agent.HexHighlight_Show(FirstConquestHex);
                    })
                    .Say("Repelled", HighlightedHex)
                    .Say("Conquered", HighlightedHex)
                    .While(() => HexAt(FirstConquestHex).IsBelongToHuman())
                    .EndsOnTap()
                    .Saved()
        );
        // Sawing fills the time until the store holds something; Collect then takes over. A
        // missing building makes that comparison false and also ends the step, since there is
        // nothing left to collect.
        AddInRealm(
            "610",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        Agent.MoveCameraToHex(TownHex);
                        Agent.TargetHex_AllowOneXXYY(TownHex);
                        // The drag now runs from the forest to the town, so the highlight, where
                        // it ends, lies on the town.
                        Agent.HexHighlight_Show(TownHex);

                        // A store that is nearly empty shows its bubble only while its hex is selected.
                        HexEvents.HexSelected.Send(HexAt(ForestHex));
                    })
                    .Say("Sawing")
                    .Drag("Collect", BubbleOver(ForestHex), HighlightedHex)
                    .While(() => HexAt(ForestHex).buildMap?.storeAmount > 0)
                    .WithCrate()
                    .Suspends(GoodsTaken, until: GoodsDropped)
                    .EndsOn(GoodsSent)
                    .Until(() => HexAt(ForestHex).buildMap is null)
                    .OnEnd(() => HexEvents.HexUnselect.Send())
                    .Saved()
        );
        // The camera returns to the town at the end, as the lessons that follow do not move it.
        AddInRealm(
            "620",
            lesson =>
                lesson
                    .OnStart(() =>
                    {
                        Agent.RevealEnemyHex(LairHex);
                        Agent.MoveCameraToHex(LairHex);
                        Agent.HexHighlight_Show(LairHex);
                    })
                    .Say("Goal", Spot(HexHighlightMarker, 480, 400, lift: 2))
                    .EndsOnTap()
                    .OnEnd(() => Agent.MoveCameraToHex(TownHex))
                    .Saved()
        );
        AddInRealm("625", lesson => lesson.Say("LookAround").EndsOnTap());
        AddInRealm("630", lesson => lesson.Say("Quests", HudButton("Quests"), HudButton("Shop")).EndsOnTap().Saved());
        // OnStart has to open the window first: with none open, the ending condition already
        // holds. Closing it is enough, whether or not a name was entered.
        AddInRealm(
            "640",
            lesson =>
                lesson
                    .Unmasked()
                    .OnStart(() => Agent.ShowPopupChangeName())
                    .Say("Name", Marked(nameof(PopupChangeName)))
                    .Until(AllPopupsClosed.IsTrue)
                    .Saved()
        );
        AddInRealm("650", lesson => lesson.Say("Farewell", HudButton("Quests")).EndsOnTap());
        // Skip leaves this step open too, so both ways through the tutorial finish here.
        AddInRealm(LastStepId, lesson => lesson.EndsAtOnce().Unmasked().Saved());
    }
}
