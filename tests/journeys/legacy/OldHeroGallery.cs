/*
 * Shows hero and item popups, kit offers that run out, and loose panels and parameter lines,
 * checking their texts, counts and timers. Show repeats it all in each language: three steps open
 * popups over the map, and two receive a board from OnBoard and lay parts on it themselves.
 * ShowSidePanels passes its board on to ShowSupport, which takes the picture of both and waits for
 * the award timer. The hero's equipment and the arsenal carry over between languages, so the
 * equipping step compares with what it found.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.LegacyBoard;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The earlier screens of heroes and items, and the kit offers.</summary>
public sealed class OldHeroGallery() : LegacyGallery("heroes")
{
    private const int Helmet = 31;

    private static Sprite Icon(int itemID) => DataManager.GetItemBase(itemID)!.icon!;

    protected override void Show()
    {
        StartOnMap();
        InEveryLanguage(() =>
        {
            ShowHeroInfo();
            ShowSparePopups();
            ShowKits();
            OnBoard(ShowSidePanels);
            OnBoard(ShowLines);
        });
    }

    private static void ShowHeroInfo()
    {
        // The camera's distance, positive and rounded to a whole number: a Z of -20.3 gives 20.
        // Rounding lets the last line compare with == even if the camera stops a little off its
        // old place.
        float Zoom() => MathF.Round(-MapCamera.Object.LocalPosition.Z);
        var before = Zoom();
        var popup = PopupManager.ShowPopup<PopupHeroInfo1>();
        // Sent before Init on purpose: the popup already listens but has no hero yet, and has to
        // bear the update.
        InventoryEvents.InventoryUpdate.Send();
        popup.Init(CurrentHero);
        WaitForCamera();
        Shoot(popup.Name);
        Assert.True(Zoom() < before);
        // Compares names in order, so a missing, extra or misplaced line fails. Hidden parameters
        // must not appear, and the first text of each line is its name.
        Assert.Equal(
            CurrentHero
                .GetHeroParams()
                .Values.Where(param => !param.baseParam!.hidden)
                .Select(param => param.baseParam!.name),
            popup.GetAllInChildren<UIParamItem>().Select(line => TextsIn(line)[0])
        );
        // One cell is expected for each slot of the hero's base, whether or not something is worn
        // there.
        Assert.Equal(CurrentHero.heroBase.slots.Count, popup.GetAllInChildren<UIItemHero>().Length);
        PressKey(Key.Escape);
        WaitUntil(() => Zoom() == before, "the camera to come back");
    }

    private static void ShowSparePopups()
    {
        var bag = PopupManager.ShowPopup<PopupHeroInventoryBag>();
        Shoot(bag.Name);
        Click("PopupHeroInventoryBag/Info");
        Click("PopupItemInfo/Sell");
        Click("PopupHeroInventoryBag/Unlock");
        Shoot(nameof(PopupHeroInventoryUnlockSlot));
        Click("PopupHeroInventoryUnlockSlot/Equip");

        // The second language finds the helmet of the first on the hero.
        var displaced = CurrentHero.GetItemBySlot(SlotType.Head);
        Bestow(Helmet, RarenessType.Rare);
        // Relies on the helmet just bestowed being the last entry of the arsenal.
        var helmet = Arsenal[^1];
        var chooser = WaitFor<PopupHeroInventoryItemSelectHero>();
        chooser.Init(helmet, null);
        // Init alone must not show the heroes; they appear on ShowHeroes, and only then can one be
        // clicked.
        Assert.False(IsShown("Heroes/Hero0"));
        chooser.ShowHeroes();
        Shoot(chooser.Name);
        Click("Heroes/Hero0");
        WaitUntil(() => !chooser.IsAlive(), "the chooser to close");
        Assert.Equal(helmet, Assert.Single(CurrentHero.equipments, item => item.slot == SlotType.Head));
        // What the helmet pushed off the head must be back in the arsenal. If the head was bare,
        // both sides are null. SingleOrDefault also throws if more than one head item lies there,
        // so a copy of the new helmet left behind would be noticed.
        Assert.Equal(displaced?.baseID, Arsenal.SingleOrDefault(item => item.slot == SlotType.Head)?.baseID);

        // What a hero wears can be chosen too.
        chooser = PopupManager.ShowPopup<PopupHeroInventoryItemSelectHero>();
        chooser.Init(helmet, CurrentHero);
        // Equipping the hero with the very helmet he wears must leave it on his head rather than
        // take it off or lose it.
        chooser.EquipItem(CurrentHero, helmet);
        Assert.Equal(RarenessType.Rare, CurrentHero.GetItemBySlot(SlotType.Head)?.rarenessType);
        PopupManager.CloseAll();

        var notice = PopupManager.ShowPopup<PopupMinLevelHero>();
        Shoot(notice.Name);
        Click("PopupMinLevelHero/Ok");
        WaitUntil(() => !notice.IsAlive(), "the notice to close");
    }

    private static void ShowKits()
    {
        static Item Some(int itemID, int amount) => DataManager.CreateItem(itemID, amount)!;
        var look = new AbilityKitInfo
        {
            color = Color.Hex("#8a5ad0"),
            ribbon = Sprites.Get("ui/ribbon_purple"),
            mainImage = Icon(ItemIds.Dragon),
        };
        var abilities = PopupManager.ShowPopup<PopupKitAbilities>();
        abilities.Init(PremiumType.None, Some(ItemIds.Dragon, 1).baseObj, 3, 1, look, 30, new KitManager());
        // Read before ShowAbilities to prove that the kit's colour arrives with that call and not
        // with Init.
        var back = Find("Kit/Back").Require<Image>();
        Assert.NotEqual(look.color, back.Color);
        abilities.ShowAbilities(Some(ItemIds.Mercenaries, 5), Some(ItemIds.Arrows, 5), Some(ItemIds.Dragon, 2));
        Assert.Equal(look.color, back.Color);
        WatchRunOut(abilities);

        // Opens a new offer that lasts the given seconds and hands it to watch. With 3 seconds it
        // is left to run out; with 60 there is time to open a recipe and close the offer by hand.
        void OfferItems(float seconds, Action<PopupKitItems> watch)
        {
            var popup = PopupManager.ShowPopup<PopupKitItems>();
            popup.Init(PremiumType.None, Some(ItemIds.BoxItems, 1).baseObj, seconds, 1, 30, new KitManager());
            popup.ShowContents(
                [Some(ItemIds.Iron, 50), Some(ItemIds.Wood, 200), Some(ItemIds.Stone, 120)],
                [Some(SteelSword, 1), Some(Helmet, 1)],
                2500
            );
            watch(popup);
        }
        OfferItems(3, WatchRunOut);
        OfferItems(
            60,
            popup =>
            {
                Click("Recipes/Entry");
                Dismiss(WaitFor<PopupInfoRecipe>());
                Dismiss(popup);
            }
        );
    }

    /// <summary>
    /// Follows a kit offer to its end and needs one of about 3 seconds. The bonus shows at first
    /// and is gone a second later while the offer is still open; then the offer must end by itself
    /// with its clock at zero. A much longer offer would outlast the 1.5 second limit.
    /// </summary>
    private static void WatchRunOut(PopupKit popup)
    {
        popup.ShowBonus(DataManager.CreateItem(ItemIds.Arrows, 3)!);
        Shoot(popup.Name);
        Assert.True(IsShown("Bonus/Entry"));
        WaitSeconds(1);
        Assert.Equal((false, false), (IsShown("Bonus/Entry"), popup.IsClosing));
        WaitUntil(() => popup.IsClosing, "the offer to end", 1.5f);
        Assert.Equal("00:00:00", TextOf("Offer/Timer"));
        WaitUntil(() => !popup.IsAlive(), "the offer to close");
    }

    private static void ShowSidePanels(RectObject board)
    {
        var forces = UIPlayerForceInfo.Template.Instantiate(board).At(-560, 250);
        var hero = CurrentHero.heroBase.info;
        forces.SetData(new(Player.None, hero.name, hero.avatar, Sprites.Get("ui/shield_white"), [3, 3, 3]));
        foreach (var unit in (int[])[ItemIds.Pikeman, ItemIds.Archer, ItemIds.Cavalry])
            forces.AddFigure(Icon(unit), 3);
        // The keys are the places of the figures in the order they were added, each with a force
        // of 3. Against 5 the arrow points down, against 2 it points up, and against an equal 3
        // there is none.
        forces.SetArrows(
            new Dictionary<int, int>
            {
                [0] = 5,
                [1] = 2,
                [2] = 3,
            }
        );
        // SingleOrDefault gives null for a figure without an arrow and throws if both arrows are
        // active at once.
        Assert.Equal(
            ["Down", "Up", null],
            forces.listForceParam.Select(figure =>
                figure.Object.Children.SingleOrDefault(part => part is { IsActive: true, Name: "Up" or "Down" })?.Name
            )
        );

        var sword = Make(SteelSword, RarenessType.Epic);
        var row = board.AddRow("States", 24, 116).At(-560, 0);
        // Three slots hold the same sword: one plain, one selected and one turned off. The last
        // loses its picture and reports no item, so 2 icons and 1 selection remain.
        var slots = Enumerable.Range(0, 3).Select(_ => UIHeroItemSlot.AddTo(row, SlotType.RightHand)).ToList();
        slots.ForEach(slot => slot.SetUpSlot(sword));
        slots[1].SelectSlot();
        slots[2].TurnSlotOff();
        Assert.Equal(
            (2, 1, false),
            (FindAll("States/Icon").Count(), FindAll("States/Selection").Count(), slots[2].SlotHasItem())
        );

        UIItemView_Old.AddTo(board).At(-660, -230).Set(sword);
        var place = UIItem.Template.Instantiate(board).At(-440, -210);
        place.SetData(sword.data);
        var target = place.Object.Add<DropTarget>();
        target.AnimateDropTarget();
        // Catches the slot while it is swollen. The check after ShowSupport, whose waits give the
        // punch time to end, wants the scale back at exactly one.
        WaitUntil(() => place.Object.LocalScale.X > 1.1f, "the punch", 1);

        var rares = UIPanelRare.AddTo(board).At(0, 250);
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, shown as "01:02:05".
        rares.SetData(new CraftObject { data = { timeTotal = 3725 } });
        // Colours are asked for from 1 up, hence i + 1. A chance of 52 passes 52 / 70, about 0.74,
        // as its last value. The fifth chance is 0 and must show no text, so four percentages are
        // expected.
        foreach (var (i, chance) in ((int[])[52, 26, 14, 8, 0]).Index())
            rares.listRares[i].SetData(GameSettings.GetCellColorRare(i + 1), chance, chance / 70f);
        Assert.Equal(["52 %", "26 %", "14 %", "8 %", "01:02:05"], TextsIn(rares));

        var viewer = PopupAbilityViewer.AddTo(board).At(60, 0);
        // The amount joins both items: 4 arrows and 1 free one make 5. Of the 3 charges drawn, 1
        // is stored.
        viewer.SetItems(DataManager.CreateItem(ItemIds.Arrows, 4)!, Charges(ItemIds.ArrowsFree, 1, 3, 45));
        Assert.Equal(
            ("5", 3, 1),
            (TextOf("Viewer/Amount"), FindAll("Viewer/Charge").Count(), FindAll("Viewer/Stored").Count())
        );

        UIPanelItems.AddTo(board).At(60, -210).Init(CurrentHero);
        // The marker is added with none of its properties set, and the board has to go on working
        // with it.
        board.AddChild("Lesson").Add<TutorSetupMarkerForHeroSlot>();
        ShowSupport(board);
        Assert.Equal(Vector3.One, place.Object.LocalScale);
        Click("Viewer/Plus");
        Dismiss(WaitFor<PopupBuyAbility>());
    }

    private static void ShowSupport(RectObject board)
    {
        var view = SupportTimerView.Template.Instantiate(board).At(560, 250);
        // The award does not carry the Reward parameter yet, so its completion must not make the
        // view ready, and the click must open nothing.
        var award = Charges(ItemIds.Dragon, 1, 1, 3);
        InventoryEvents.TimerItemComplete.Send(award);
        Click("Support/Award");
        Assert.Equal((false, false), (view.isReady, PopupManager.IsAnyPopupOpen()));

        award.AddParam(ParamType.Reward);
        InventoryEvents.TimerItemComplete.Send(award);
        InventoryEvents.InventoryUpdate.Send();
        // Counts the award's 3 seconds down and sends the completion again at the end, which is
        // what lights the shine. The picture is taken after 1.5 seconds, when the clock reads 1
        // and the shine is still off.
        view.Object.Add<ItemTimer>()
            .SetData(award.GetParam(ParamType.Timer)!, () => InventoryEvents.TimerItemComplete.Send(award));
        Shoot("side-panels", 1.5f);
        Assert.Equal(("00:00:01", false), (TextOf("Support/Time"), IsShown("Support/Shine")));
        WaitUntil(() => IsShown("Support/Shine"), "the award to ripen", 2);
        Click("Support/Award");
        Dismiss(WaitFor<PopupBattleSupport>());
    }

    private static void ShowLines(RectObject board)
    {
        var (weak, strong) = (Make(IronSword, RarenessType.Normal), Make(IronSword, RarenessType.Epic));
        var left = board.AddColumn("Left", 16, MapKit.PageWidth).Anchor(Align.Top).At(-340, -70);
        var (level, next) = (CurrentHero.heroBase.levels[0].listParams, CurrentHero.heroBase.levels[5].listParams);
        // Four parameters meet three from the later level, so the last line has nothing to be
        // compared with.
        UIListParams_Old.AddTo(left).SetData(level[..4], next[..3]);
        var group = UIParamGroupItem.Template.Instantiate(left);
        group.SetData(Sprites.Get("icons/sword"), "Attack");
        level[..3].ForEach(group.AddParam);
        UIParam.DescribedTemplate.Instantiate(left).SetData(level[0]);
        var sum = UIParam.Template.Instantiate(left);
        sum.SetData(level[0]);
        sum.AddValue(level[0].valueFloat, isChange: false, isSubtract: false);
        sum.AddValue(3, isChange: true, isSubtract: true);
        sum.RedrawParam();

        var right = board.AddColumn("Right", 16, MapKit.PageWidth).Anchor(Align.Top).At(340, -70);
        UIParamsController.AddTo(right).SetData(strong.data.listParams, weak.data.listParams);
        var brief = UIParamsController.AddTo(right);
        brief.SetData(level, null);
        // Init comes after SetData on the same controller. Exactly two lines may remain in all, so
        // lines of the earlier call must not pile up.
        brief.Init(level, next);
        var ranges = UIParamsController.AddTo(right);
        List<ItemParamSetting> settings =
        [
            new() { paramType = ParamType.Attack, valueRanges = ["0", "2..4", "5", "6", "7", "9..12"] },
        ];
        // Called twice with the same settings: the single line expected below proves that the
        // second call replaces the first one's.
        ranges.Init(settings);
        ranges.Init(settings);
        Shoot("parameter-lines");
        Assert.Equal(2, brief.GetAllInChildren<UIParamView_Old>().Length);
        // The ranges are joined into one span. The "0" is passed over, the lowest bound left is 2
        // and the highest is 12.
        Assert.Equal("2 .. 12", TextsIn(Assert.Single(ranges.GetAllInChildren<UIParamView_Old>()))[^1]);
        // Three different X positions show that the group sets its parameters side by side and not
        // on top of each other.
        Assert.Equal(3, group.GetAllInChildren<UIParamItem>().DistinctBy(line => line.Position.X).Count());
    }
}
