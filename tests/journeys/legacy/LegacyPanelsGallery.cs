using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The hex menus, panels and counters that the map does not place, over the real map.</summary>
public sealed class LegacyPanelsGallery() : LegacyGallery("panels")
{
    protected override void Show()
    {
        StartOnMap();
        var sawmill = Raise(BuildType.Sawmill, Forest, level: 3);
        var recruiting = Raise(BuildType.RecruitingHouse, Barrens);
        recruiting.PutItem(ItemIds.Food, 60);
        InEveryLanguage(() =>
        {
            UseTheHexMenu(sawmill);
            PickAPath();
            OnAStage(stage => ShowABuilding(stage, sawmill, recruiting));
            OnAStage(LoadACaravan);
            OnAStage(ShowCounters);
            OnAStage(stage => ShowCards(stage));
        });
        OnAStage(OrderFromACard);
    }

    private static void UseTheHexMenu(Hex sawmill)
    {
        PopupManager.ShowPopup<PopupHexMenu>().Init(sawmill);
        Shoot("hex-menu", 0.2f);
        Assert.InRange(PlaceOf("PopupHexMenu/Move").X - ScreenPointOf(Forest).X, -2, 2);
        Click("PopupHexMenu/Info");
        Dismiss(WaitFor<PopupHexProduce>());
        EventDispatcher.SendEvent(EventName.HexUnselect);

        PopupManager.ShowPopup<PopupHexMenu>().Init(HexAt(Meadow));
        Assert.Equal((true, false), (IsShown("PopupHexMenu/Build"), IsShown("PopupHexMenu/Info")));
        PressKey(Key.Escape);
        Assert.False(IsShown("PopupHexMenu"));
    }

    private static void PickAPath()
    {
        WaitForCamera();
        var height = MapCamera.Position.Y;
        var popup = PopupManager.ShowPopup<PopupCaravanPath>();
        EventDispatcher.SendEvent(EventName.PopupConstructionSetData, HexAt(Hills), Sawmill, true);
        WaitForCamera();
        Shoot("caravan-path");
        ClickAt(PlaceOf("PopupCaravanPath/Refused"));
        Assert.False(popup.IsClosing);

        Press(PlaceOf("PopupCaravanPath/Move"));
        Assert.False(Find("PopupCaravanPath/Move").Require<Button>().Interactable);
        Release();
        Assert.True(Find("PopupCaravanPath/Move").Require<Button>().Interactable);
        Click("PopupCaravanPath/Cancel");
        WaitForCamera();
        Assert.Equal(height, MapCamera.Position.Y, 1f);
    }

    private static void ShowABuilding(RectObject stage, Hex sawmill, Hex recruiting)
    {
        UIPanelTitleInfo.Template.Instantiate(stage).At(-350, 330).Init(sawmill);
        UIPanelUpgrade.Template.Instantiate(stage).At(310, 250).Init(sawmill);
        var products = UIPanelSelectProduce.Template.Instantiate(stage).At(0, -100);
        products.Init(recruiting);
        Click("Stage/Title/Info");
        Shoot("building", 3);
        var bars = products.Object.GetAllInChildren<UIProgressBar>();
        Assert.Equal([true, false, false], bars.Select(bar => bar.value > 0));

        Click("Stage/Description");
        Assert.False(IsShown("Stage/Description"));
        Click("UpgradePanel/Upgrade");
        Dismiss(WaitFor<PopupBuildUpgrade>());
    }

    private static void LoadACaravan(RectObject stage)
    {
        List<Item> goods = [DataManager.CreateItem(ItemIds.Wood, 130)!, DataManager.CreateItem(ItemIds.Stone, 40)!];
        var store = UIPanelStore_Old.Template.Instantiate(stage).At(0, 110);
        store.Init(goods);
        var cards = store.Object.GetAllInChildren<UIResourceItem>().ToList();
        var caravan = UIPanelCaravan.Template.Instantiate(stage).At(0, -110);
        caravan.Init(cards);

        Click(cards[0]);
        Click(cards[1]);
        Shoot("caravan", 0.1f);
        Assert.Equal(["30"], AmountsIn("Store"));
        Assert.Equal(["100", "40"], AmountsIn("Caravan"));

        Click(caravan.GetInChildren<UIResourceItem>()!);
        goods[0].amount += 5;
        WaitFrames(2);
        Assert.Equal(["135"], AmountsIn("Store"));
    }

    private static void ShowCounters(RectObject stage)
    {
        var wood = GlobalStoreController.GetItem(ItemIds.Wood)!;
        var chest = DataManager.CreateItem(ItemIds.BuildParts, 1)!;
        chest.data.AddParam(ParamType.Timer, 3725);
        UIViewerUser.Template.Instantiate(stage).At(-360, 260);
        HUDDebug.Template.Instantiate(stage).At(130, 260);
        UISettingMap.Template.Instantiate(stage).At(440, 260);
        UIViewerResource.AddTo(stage, wood.baseObj, wood).At(-400, 80);
        UIViewerWorkers.AddTo(stage, null).At(-100, 80);
        UIViewerScore.AddTo(stage).At(200, 80).ChangeReservedPoints(450);
        UIViewerAbility.AddTo(stage, DataManager.CreateItem(ItemIds.Dragon)!).At(-400, -120);
        UIViewerChest.AddTo(stage, chest, mostChests: 2).At(-180, -120);
        var kits = UIViewQuests.Template.Instantiate(stage).At(40, -120);
        UITargetPoint.Template.Instantiate(stage);
        Assert.False(IsShown("Stage/Quest") || IsShown("Target/Arrow"));

        kits._questKitNoob.Object.SetActive(true);
        kits._questKitNoob.SetData(chest);
        EventDispatcher.SendEvent(EventName.BuildShowTarget, new Vector3(300, -180, 0));
        Shoot("counters");
        string[] counters = ["Resource", "Workers", "Score", "Chest", "Quest"];
        Assert.Equal([$"{wood.amount}", "0", "450", "62:05", "01:02:05"], counters.Select(name => TextOf($"Stage/{name}")));
        Assert.Equal(Helper.ConvertDateTo_HHMMSS((int)World.timeGame), TextOf("Stage/WorldClock"));
        Assert.Equal(new Vector2(300, -180), Find("Target/Arrow").Parent!.LocalPosition.XY);

        chest.amount = 2;
        WaitUntil(() => !IsShown("Chest/Timer"), "the timer of a full stock to go", 1.1f);
        Click("Stage/Ability");
        Dismiss(WaitFor<PopupBuyAbility>());
        Click("MapSettings/Open");
        Dismiss(WaitFor<PopupOptionsTown>());
    }

    private static (UIHexInfoBuild Cheap, UIHeroUnitInfo Dear) ShowCards(RectObject stage)
    {
        var cheap = UIHexInfoBuild.Template.Instantiate(stage).At(-230, 0);
        var dear = UIHeroUnitInfo.Template.Instantiate(stage).At(230, 0);
        cheap.Init(HexAt(SouthForest), Sawmill);
        dear.Init(HexAt(Meadow), DataManager.GetBuildBase(BuildType.AlchemyLaboratory)!);
        Press(PlaceOf(cheap.Object));
        Shoot("cards", 0.1f);
        MoveTo(new Vector2(400, 540));
        Assert.True(cheap.IsChosen);
        Release();
        Assert.False(IsShown("Stage/Selection"));
        return (cheap, dear);
    }

    private static void OrderFromACard(RectObject stage)
    {
        var (cheap, dear) = ShowCards(stage);
        Click(dear.GetInChildren<KitButton>()!);
        Click(cheap.GetInChildren<KitButton>()!);
        Assert.Equal((BuildStatus.None, BuildStatus.Project), (HexAt(Meadow).buildStatus, HexAt(SouthForest).buildStatus));
    }

    private static BuildBase Sawmill => DataManager.GetBuildBase(BuildType.Sawmill)!;

    private static IEnumerable<string> AmountsIn(string panel) =>
        FindAll($"Stage/{panel}/Amount").Select(amount => amount.Require<Label>().Text);

    /// <summary>Lays a sheet of parchment over the map for as long as the steps take.</summary>
    private static void OnAStage(Action<RectObject> show)
    {
        var stage = Scenes.Find<HUDCanvas>()!.Rect.AddPanel("Stage", "ui/window", 1400, 880).Solid();
        show(stage);
        stage.DestroyNow();
    }
}
