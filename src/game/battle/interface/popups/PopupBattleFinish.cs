/*
 * Drives the end-of-battle screen as three panels, of which ShowOnly leaves one active.
 * InitVictory or InitDefeat comes first and stores the rewards; TransitionToRewards then deals
 * that stored list onto cards. A victory with experience to show also starts SmoothExp, which
 * feeds a progress from 0 to 1 into ShowExp so that the bar and its texts move together.
 * CollectRewards and RestartBattle both close the popup before handing control on.
 */
namespace Hexhold.BattleInterface;

/// <summary>The end of a battle for a hex: victory or defeat, then the rewards, then back to the world.</summary>
public sealed partial class PopupBattleFinish : PopupBase
{
    private const float ExpDelay = 2f;
    private const float ExpFillTime = 2f;

    private readonly float _delayForRewardCardAnimation = 0.25f;
    private readonly List<UIRewardScreenItem> _rewardUIItems = [];
    private UIRewardScreenItem _bonusRewardUIItem = null!;
    private SceneObject _victoryScreenPanel = null!;
    private SceneObject _loseScreenPanel = null!;
    private SceneObject _rewardScreenPanel = null!;
    private SceneObject _victoryNewTerritoryOpened = null!;
    private Slider _expNewBarSlider = null!;
    private Image _expOldBarFill = null!;
    private Label _expBarText = null!;
    private Label _expAddedText = null!;
    private Image _heroAvatar = null!;
    private Label _heroLevelText = null!;

    private List<Item> _rewardItems = [];
    private Hero.AddExpResult _heroExp;
    /// <summary>
    /// Where the animated bar starts, set by InitVictory before ShowExp first reads it.
    /// </summary>
    private float _expFrom;

    protected override void OnCreate() => _attributes.IsCloseByTap = false;

    public void InitVictory(List<Item> rewardItems, Hero.AddExpResult heroExp)
    {
        (_rewardItems, _heroExp) = (rewardItems, heroExp);
        ShowOnly(_victoryScreenPanel);
        _victoryNewTerritoryOpened.SetActive(true);

        // A hex that gives no experience reports a result of zeros, the level included.
        var hero = BattleManager
            .instance.OrNull()
            ?.playerControllersRepository.GetHumanController()
            .playerModel.armyConfig.heroTTX;
        _heroAvatar.Sprite = BattleIcons.Of(hero?.heroType ?? HeroType.Warrior);
        _heroLevelText.Text = (heroExp.levelNew > 0 ? heroExp.levelNew : hero?.level ?? 1).ToString();

        // Without a positive requirement the bar stays hidden and the method stops early, which
        // also keeps zero out of the divisions by expNeededToLvlUp.
        var hasBar = heroExp.expNeededToLvlUp > 0;
        _expNewBarSlider.Object.SetActive(hasBar);
        _expAddedText.Object.SetActive(hasBar);
        if (!hasBar)
            return;
        // After a level-up the bar starts empty, otherwise at the old amount. With expOld 30,
        // expNew 80 and expNeededToLvlUp 100, the old fill stands at 0.3 while the slider moves
        // from 0.3 to 0.8.
        _expFrom = heroExp.isLevelUp ? 0f : heroExp.expOld;
        _expOldBarFill.FillAmount = _expFrom / heroExp.expNeededToLvlUp;
        // Draws the starting state at once, because SmoothExp touches nothing during its first two
        // seconds.
        ShowExp(0f);
        StartRoutine(SmoothExp());
    }

    public void InitDefeat(List<Item> rewardItems)
    {
        _rewardItems = rewardItems;
        ShowOnly(_loseScreenPanel);
        _victoryNewTerritoryOpened.SetActive(false);
    }

    /// <summary>The last reward goes on the bonus card, which a video turns over.</summary>
    public void TransitionToRewards()
    {
        ShowOnly(_rewardScreenPanel);
        foreach (var (i, item) in _rewardItems.Index())
        {
            // Of four rewards, the first three take list cards 0 to 2 and the fourth the bonus
            // card; a single reward goes straight to the bonus card. The list needs at least Count
            // - 1 cards.
            var card = i == _rewardItems.Count - 1 ? _bonusRewardUIItem : _rewardUIItems[i];
            card.Init(item, _delayForRewardCardAnimation * i, false);
        }
    }

    /// <summary>The world hands the rewards out as it loads.</summary>
    public void CollectRewards()
    {
        Close();
        SceneLoader.LoadWorldScene(true);
    }

    public void RestartBattle()
    {
        Close();
        BattleManager.instance?.levelParameters.battleMissionModel.battleRunner.RestartBattle();
    }

    public IEnumerator SmoothExp()
    {
        yield return Wait.RealSeconds(ExpDelay);
        for (var elapsed = 0f; elapsed < ExpFillTime; )
        {
            // Time is added before drawing and clamped, so the last pass draws exactly 1 however
            // long the frame was.
            elapsed += Time.UnscaledDelta;
            ShowExp(Maths.Clamp01(elapsed / ExpFillTime));
            yield return null;
        }
    }

    /// <summary>Hands the rewards out from this screen's own list, for a caller that keeps no reward file.</summary>
    public IEnumerator CollectRewardsAfterWorldIsLoaded()
    {
        yield return Wait.Until(() => WorldStatic.instance is { isInitialized: true });
        // Leaves out the last reward, the one on the bonus card, unless that card was collected.
        foreach (var item in _rewardItems.SkipLast(_bonusRewardUIItem.IsBonusRewardCollected() ? 0 : 1))
            ShopEvents.RewardItem.Send(item);
    }

    private void ShowExp(float progress)
    {
        var shown = Maths.Lerp(_expFrom, _heroExp.expNew, progress);
        _expBarText.Text = Numerals.Experience(shown, _heroExp.expNeededToLvlUp);
        _expNewBarSlider.Value = shown / _heroExp.expNeededToLvlUp;
        _expAddedText.Text = Texts.Format("Battle.Finish.Exp", $"{progress * _heroExp.expAdd:F0}");
    }

    private void ShowOnly(SceneObject shown)
    {
        foreach (var panel in new[] { _victoryScreenPanel, _loseScreenPanel, _rewardScreenPanel })
            panel.SetActive(panel == shown);
    }
}
