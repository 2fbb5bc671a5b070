/*
 * Shows the earlier town overlays, the panels of the building popup and the recipe screens, mostly
 * with data made up on the spot, and checks their texts, clicks and effects. Show sets up the
 * tavern and a stock of mercenaries before entering the town, then plays five scenes in every
 * language. The scenes share the player's bag, store and buildings across passes, so they compare
 * amounts with a reading taken just before and clear away their overlays and popups. Attach and
 * OpenInfoOf do the common setup.
 */
using static Hexhold.Journeys.LegacyBoard;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The earlier overlays and popups of the town, and the recipe screens that they open.</summary>
public sealed class OldTownGallery() : LegacyGallery("town")
{
    private static RectObject TownCanvas => UICastleManager.instance!.mainRectTransform;

    /// <summary>
    /// Read afresh on each use, so a test must keep the old amount in a local before it acts.
    /// </summary>
    private static int Mercenaries => GameManager.User.GetAbilityAmount(ItemIds.Mercenaries);

    protected override void Show()
    {
        StartOnMap();
        WorldStatic.GetTownHex(BuildType.Tavern)!.SetProject(BuildType.Tavern, 1);
        // ShowCharges takes this item from the bag and relies on it being there.
        GameManager.User.PutBagItem(DataManager.CreateItem(ItemIds.Mercenaries, 2));
        GoToTown();
        InEveryLanguage(() =>
        {
            ShowOverlays();
            ShowUpgrade();
            ShowCharges();
            ShowAward();
            ShowForge();
            SkipTime(TimeSpan.FromHours(1));
        });
    }

    /// <summary>
    /// Single makes this fail unless the loaded scenes hold exactly one view of the type.
    /// </summary>
    private static BuildTown Building(BuildType type) =>
        Scenes.FindAll<BuildTown>().Single(view => view._buildType == type);

    /// <summary>
    /// Opens the popup for a building and picks its layout by hand. The panels come from the
    /// argument, not from the building's type, so any building with level data can show any layout.
    /// </summary>
    private static PopupUnlockInfo OpenInfoOf(BuildType type, UnlockInfoPanels panels)
    {
        var popup = UICastleManager.ShowPopup<PopupUnlockInfo>()!.Init(Building(type));
        popup.SetLevelData(Building(type).Data!.buildLevel, null);
        popup.Arrange(panels);
        return popup;
    }

    /// <summary>
    /// Names the overlay after its building, which is how the steps find it: the tavern's becomes
    /// "OverTavern", and its clock is read at "OverTavern/Time".
    /// </summary>
    private static UIBuildingOver Attach(BuildType type)
    {
        var overlay = UIBuildingOver.Template.Instantiate(TownCanvas);
        overlay.Object.Name = $"Over{type}";
        overlay.SetData(Building(type));
        return overlay;
    }

    private static void ShowOverlays()
    {
        var (tavern, archery, forge) = (Attach(BuildType.Tavern), Attach(BuildType.Archery), Attach(BuildType.Forge));
        var charges = Charges(ItemIds.MercenariesFree, 2, 3, 4);
        tavern.timerProduce.SetData(charges);
        // Only the tavern gets an ItemTimer. Its 4 seconds therefore run, reading 00:00:03 at the
        // first check and an empty text later, while the archery's 20 stand still at 00:00:20.
        tavern
            .Object.Add<ItemTimer>()
            .SetData(charges.GetParam(ParamType.Timer)!, () => InventoryEvents.InventoryUpdate.Send());
        archery.timerUpgrade.SetData(Charges(ItemIds.Time, 1, 1, 20));
        // A hand-made job in progress gives the forge's timer something to show, and something to
        // click further down, without ordering a real craft.
        var job = new CraftObject();
        job.SetData(
            new()
            {
                itemBaseID = HeroSteps.IronSword,
                isProgress = true,
                timeTotal = 120,
                timeLeft = 50,
            }
        );
        forge.timerProduce.SetData(job);
        var castle = UICastleOver.Template.Instantiate(TownCanvas);
        castle.SetData(Building(BuildType.Castle));
        InventoryEvents.StateNewItemChanged.Send(2);
        var hud = PopupManager
            .ShowPopup<HUDTownBuild>()
            .Init(WorldStatic.GetTownHex(BuildType.Barracks)!, Building(BuildType.Barracks).Object);
        var info = UIBuildingInfo.Template.Instantiate(TownCanvas).At(0, -390);
        info.SetData(Building(BuildType.Ballista));
        Shoot("town-overlays");
        Assert.Equal(
            ("00:00:03", "00:00:20", true),
            (TextOf("OverTavern/Time"), TextOf("OverArchery/UpgradeTimer"), IsShown("NewItems"))
        );
        Assert.Equal(Numerals.Level(1), TextOf("UIBuildingInfo/Level"));
        Click("UIBuildingInfo/Close");
        Assert.False(info.IsAlive());

        Click("OverForge/ProduceTimer");
        Dismiss(WaitFor<PopupCraftNew>());
        WaitUntil(() => TextOf("OverTavern/Time") == "", "the timer to run out");

        // Remembered to prove that the zoom and drag below really moved the overlay; otherwise the
        // distance checks would pass on a view that never changed.
        var before = tavern.Rect.AnchoredPosition;
        MoveTo(new(960, 300));
        Wheel(3);
        Drag(new(960, 300), new(1100, 300));
        Shoot("town-overlays-near", 2);
        Assert.NotEqual(before, tavern.Rect.AnchoredPosition);
        // After the camera moved, the overlay must lie within 2 units of its building's projected
        // place.
        Assert.True(
            Vector2.Distance(
                UICastleManager.GetScreenPosition(Building(BuildType.Tavern).Position).XY,
                tavern.Rect.AnchoredPosition
            ) < 2
        );
        // The projected place counts from the middle of the screen, while this overlay's position
        // counts from a corner, so half the screen size is added before comparing. A building
        // projected to (0, 0) belongs at the screen's centre.
        Assert.True(
            Vector2.Distance(
                UICastleManager.GetScreenPosition(Building(BuildType.Barracks).Position).XY + Screen.Size / 2,
                hud.Position.XY
            ) < 2
        );
        // More steps out than the three taken in, so the following scenes do not start zoomed in.
        Wheel(-10);
        hud.Close();
        // The next pass attaches overlays under the same names; any left here could be found in
        // their place.
        foreach (var overlay in TownCanvas.GetAllInChildren<TownOverlay>())
            overlay.Object.DestroyNow();
    }

    private static void ShowUpgrade()
    {
        var popup = OpenInfoOf(BuildType.Barracks, UnlockInfoPanels.ProduceBuilding);
        Shoot("PopupUnlockInfo-produce");
        // News of another building's upgrade must leave this popup alone: the ribbon still names
        // the barracks.
        BuildingEvents.TownBuildUpgraded.Send(Building(BuildType.Tavern));
        Assert.Equal(Building(BuildType.Barracks).Data!.buildBase.name, TextOf("PopupUnlockInfo/Ribbon"));
        Click("Central/Upgrade");
        Dismiss(WaitFor<PopupNotEnoughMoney>());
        // Both flags are forced on the popup, and the player's purse stays as it was. This click
        // then brings up the Vip part, and the barracks must remain at level 1.
        popup.isEnoughMoney = popup.isVipMode = true;
        Click("Central/Upgrade");
        Assert.Equal((true, 1), (IsShown("Upgrade/Vip"), Building(BuildType.Barracks).Data!.level));

        var timer = new ItemParam(ParamType.Timer, 400);
        popup.SetUpgrade(timer, new ItemParam(ParamType.Time, 600), 1000);
        Click("PopupUnlockInfo/Info");
        Shoot("PopupUnlockInfo-building");
        Click("Central/SpeedUp");
        // Skipping the advertisement earns nothing, so the timer stays at 400. Only the second
        // one, left to run to its end, cuts it to 1.
        Click("AdInterlude/Skip");
        Assert.Equal(400, timer.value);
        Click("Central/SpeedUp");
        WaitSeconds(AdInterlude.Seconds + 1);
        Assert.Equal(1, timer.value);

        var barracks = Building(BuildType.Barracks).Data!;
        var firstLevel = barracks.buildLevel;
        // Swaps in the level 2 data directly and announces it, so the popup's refresh can be
        // checked without a real upgrade. The first level is put back below because this data
        // outlives the popup and serves the next pass.
        barracks.buildLevel = barracks.buildBase.GetBuildByLevel(2)!;
        BuildingEvents.TownBuildUpgraded.Send(Building(BuildType.Barracks));
        Assert.Equal("2", TextOf("Showcase/Level"));
        barracks.buildLevel = firstLevel;
        Dismiss(popup);
    }

    private static void ShowCharges()
    {
        var popup = OpenInfoOf(BuildType.Tavern, UnlockInfoPanels.AbilityBuilding);
        popup.abilityViewer.SetItems(
            GameManager.User.GetBagItem(ItemIds.Mercenaries)!,
            Charges(ItemIds.MercenariesFree, 0, 2, 30)
        );
        // The viewer is filled by hand here, so the place of its advertisement has to be set by
        // hand too, before the reward button is clicked.
        popup.abilityViewer.adLocation = AdLocation.Town_Tavern_GiveMercenaries;
        var before = Mercenaries;
        Shoot("PopupUnlockInfo-ability");
        Click("PopupUnlockInfo/Rewarded");
        WaitSeconds(AdInterlude.Seconds + 3);
        // Bag and label must agree: from 2 mercenaries the reward leads to 3 and the text "3".
        Assert.Equal((before + 1, $"{before + 1}"), (Mercenaries, TextOf("Viewer/Amount")));
        Dismiss(popup);
    }

    private static void ShowAward()
    {
        var popup = OpenInfoOf(BuildType.Tavern, UnlockInfoPanels.Award);
        var timer = new ItemParam(ParamType.Timer, 90);
        popup.SetAward(DataManager.CreateItem(ItemIds.Mercenaries, 3)!, timer);
        var before = Mercenaries;
        Shoot("PopupUnlockInfo-award");
        // With 90 still on the timer the award is not due, so this call must give nothing.
        popup.TakeSupportItem();
        Assert.Equal(before, Mercenaries);
        timer.value = 0;
        Click("Award/Take");
        // The click has already taken the award, and asking again must not pay twice: 2
        // mercenaries become 5, not 8.
        popup.TakeSupportItem();
        Assert.Equal(before + 3, Mercenaries);
        WaitUntil(() => !popup.IsAlive(), "the popup to close");

        var mill = OpenInfoOf(BuildType.House, UnlockInfoPanels.Mill);
        Shoot("PopupUnlockInfo-mill");
        Dismiss(mill);
    }

    private static void ShowForge()
    {
        var popup = OpenInfoOf(BuildType.Forge, UnlockInfoPanels.Forge);
        Shoot("PopupUnlockInfo-forge");
        Click("PopupUnlockInfo/Craft");
        var craft = WaitFor<PopupCraftNew>();
        craft.Init();
        craft.panelCraft.Init(WorldStatic.GetTownForges(active: false));
        var iron = DataManager.CreateItem(ItemIds.Iron, 20)!;
        var entries = new List<UIRecipeItem_Old>();
        foreach (var itemID in (int[])[11, 12, 13])
        {
            entries.Add(craft.panelRecipesOld.AddEntry(iron));
            // Each entry is filled twice, locked first and then with its final state. Items 11 and
            // 12 go from locked to unlocked, so a grey left over from the first filling would
            // show; item 13 stays locked.
            entries[^1].SetData(DataManager.GetItemBaseObject(itemID)!, 3, unlock: false);
            entries[^1].SetData(DataManager.GetItemBaseObject(itemID)!, 3, unlock: itemID != 13);
        }
        Click("Recipes/RightHand");
        Click(entries[0]);
        Click(entries[1]);
        Shoot(craft.Name);
        Assert.Equal(SlotType.RightHand, craft.panelRecipesOld.slotType);
        // The second click takes the selection from the first entry, so only the middle card is
        // selected, and only the locked third one is grey.
        Assert.Equal(
            [("ui/card", false), ("ui/card_selected", false), ("ui/card", true)],
            entries
                .Select(entry => entry.GetInChildren<Image>()!)
                .Select(card => (card.Sprite!.Name, card.Material == Material.Grey))
        );

        Click("Recipe/Info");
        Shoot(nameof(PopupInfoRecipe));
        Dismiss(WaitFor<PopupInfoRecipe>());
        var steps = PopupManager.ShowPopup<PopupInfoRecipeMaterial>();
        steps.Init(iron);
        // A second Init with the same item must replace the lines, not add to them; the count of
        // five below would otherwise come out higher.
        steps.Init(iron);
        Shoot(steps.Name);
        Assert.Equal(5, steps.GetAllInChildren<UIInfoMaterialRecipeLine>().Length);
        Dismiss(steps);
        // The store carries over between passes, so the ten iron are checked as a difference from
        // this reading.
        var stock = InStore(ItemIds.Iron);
        craft.Test();
        Assert.Equal(stock + 10, InStore(ItemIds.Iron));
        Dismiss(craft);
        Dismiss(popup);
    }
}
