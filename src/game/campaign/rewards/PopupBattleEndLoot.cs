/*
 * Deals a card for each loot item except experience and opens them in turn through a sequence of
 * routines. Init reads the battle result, creates the cards and starts the sequence; Skip jumps to
 * its end, and a click that a card reports does the same. ClosePopup sends the whole list on,
 * experience included, because the next screen takes its gain from there.
 */
namespace Hexhold.Campaigns;

/// <summary>Deals a mission's loot, which is already paid, as cards that flip open one after another.</summary>
public sealed class PopupBattleEndLoot : PopupBase
{
    public static readonly Template<PopupBattleEndLoot> Template = new(Build);

    private readonly Template<UICardController> _cardTemplate = UICardController.Template;
    private readonly float _delayToOpenCard = 0.45f;
    private readonly List<UICardController> _controllers = [];
    private RectObject _cardParent = null!;
    private Button _skipButton = null!;
    private DelayCloseButton _closeButton = null!;
    private Label _title = null!;
    private SceneObject _advice = null!;
    private List<Item> _items = [];
    private RoutineSequence? _sequence;
    private BattleMissionModel _battleMissionModel = null!;

    public void Init(BattleMissionModel battleMissionModel)
    {
        _battleMissionModel = battleMissionModel;
        var result = battleMissionModel.mission?.battleResult;
        _items = result?.missionItems ?? [];
        _title.Key = result.IsVictory() ? "Battle.Finish.Rewards" : "Battle.Finish.Defeat";
        _advice.SetActive(!result.IsVictory());
        // The cards must exist before AnimateCards, which builds its sequence from the list of
        // controllers.
        InstantiateCards();
        AnimateCards();
    }

    /// <summary>
    /// For a VIP the last card gets the badge, which relies on the bonus standing last in the list;
    /// with no cards nothing is marked. Others get one more card without an item, which offers a
    /// video: three items make four cards.
    /// </summary>
    public void InstantiateCards()
    {
        foreach (var item in _items.Where(item => !MissionRewards.IsExperience(item)))
            Deal(item);
        if (GameManager.User.vip)
            _controllers.LastOrDefault()?.SetVip();
        else
            Deal(null);
    }

    public void AnimateCards()
    {
        _sequence = new RoutineSequence();
        // Each routine begins after the one before it, so the cards open at about 0.45 s, 0.9 s,
        // 1.35 s and so on, and the close button follows after one more such wait.
        foreach (var card in _controllers)
            _sequence.awaitRoutine(OpenCard(card, _delayToOpenCard));
        _sequence.awaitRoutine(_closeButton.SetActive(_delayToOpenCard)).action(HideSkip).RunOn(this);
    }

    public IEnumerator OpenCard(UICardController controller, float delay)
    {
        yield return Wait.RealSeconds(delay);
        // Looked up after the wait, as the card may have been destroyed meanwhile.
        controller.OrNull()?.StartAnimation();
    }

    /// <summary>
    /// May run again after the cards are open, since clicks on them lead here: CompleteAnimation
    /// returns at once for an open card, and a video card stays face down.
    /// </summary>
    public void Skip()
    {
        _sequence?.Stop();
        _controllers.ForEach(card => card.CompleteAnimation());
        _closeButton.SetActiveImmediately();
        HideSkip();
    }

    public void ClosePopup()
    {
        Close();
        CampaignEvents.BattleEndShowInfo.Send(_battleMissionModel, _items);
    }

    public void CallBackBonusItem(Item item) => _items.Add(item);

    protected override void OnCreate() => _attributes.IsCloseByTap = false;

    private static PopupBattleEndLoot Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupBattleEndLoot>(silent: true);
        root.Solid().AddImage("Vignette", "ui/vignette").Stretch(-200);
        var ribbon = root.AddRibbon("Ribbon", "Battle.Finish.Rewards", 680).At(0, 350);
        ribbon.Object.LocalScale = new Vector3(1.2f);
        popup._title = ribbon.GetInChildren<Label>()!;
        popup._cardParent = root.AddRow("Cards", 24, RewardCardParts.Height).At(0, 60);
        var advice = root.AddPanel("Advice", "ui/navy", 1100, 130).At(0, -210);
        advice.AddParagraph("Text", "BattleEndLoot.Advice", TextStyle.Light, 1020, 100);
        popup._advice = advice;
        popup._skipButton = root.AddButton("Skip", "Button.Skip", popup.Skip, UIColor.Blue, 420).At(0, -370);
        var close = root.AddButton("Continue", "Battle.Finish.Continue", popup.ClosePopup, width: 420).At(0, -370);
        // The button starts hidden in the place of Skip, and appears through this component,
        // either after the delay or at once.
        popup._closeButton = root.Add(new DelayCloseButton { buttonObject = close.Hidden().Object });
        return popup;
    }

    private void Deal(Item? item)
    {
        // A null item is what makes a video card. Its clicks are tied to Skip, so that opening a
        // description or a video also ends the dealing.
        var card = _cardTemplate.Instantiate(_cardParent);
        card.Init(item, isAds: item is null);
        card.onClickCard += Skip;
        _controllers.Add(card);
    }

    private void HideSkip() => _skipButton.Object.SetActive(false);
}
