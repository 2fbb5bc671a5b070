/*
 * Presents one town building in a popup whose parts Arrange switches on and off, so that one
 * layout serves mills, forges, producers, ability buildings and awards. Init has to come first,
 * because the click handlers use the building and the level it stores. SetUpgrade and SetAward
 * then hand over ItemParam timers that the popup shares with its opener, and LateUpdate reads them
 * to draw the countdowns. Finished videos, upgrades of the building and clicks change that state
 * or leave as events for other code to act on.
 */
namespace Hexhold.WorldScreens;

/// <summary>All about one town building. Its opener chooses the panels, and gives it the timers, the award and the flags.</summary>
public sealed partial class PopupUnlockInfo : PopupBase, IAdListener
{
    /// <summary>A video never finishes an upgrade by itself.</summary>
    private const double LastSecond = 1;

    /// <summary>
    /// Set while a speed-up video is under way and cleared by the ad callbacks, so that a second
    /// click cannot start another.
    /// </summary>
    public bool isClickSpeedUp;
    /// <summary>
    /// Init copies this to the VIP mark, so a change made later shows only when Init runs again.
    /// </summary>
    public bool isVipMode;
    public bool isEnoughMoney;

    private BuildTown? _buildTown;
    /// <summary>
    /// Missing stands in until Init, so that Arrange can fill the figures before a building is
    /// known.
    /// </summary>
    private BuildLevel _levelObject = BuildLevel.Missing;
    private bool _isInfo;
    private Item? _awardItem;
    private ItemParam? _awardParam;
    private ItemParam? _upgradeParam;
    private ItemParam? _speedUpParam;
    /// <summary>
    /// The whole length of the upgrade, in the unit of its timer; the progress bar divides by it.
    /// </summary>
    private float _timerMax;
    private Countdown _awardLeft;
    private Countdown _upgradeLeft;

    /// <summary>
    /// Without an award or a timer this is false; a timer at 0 is ripe, one at 1 is not.
    /// </summary>
    private bool IsAwardRipe => _awardItem is not null && _awardParam is { value: <= 0 };

    public static bool IsAbilityBuilding() => false;

    /// <summary>
    /// Runs again after each upgrade, so everything here must bear repeating. A building without
    /// data is refused with an exception.
    /// </summary>
    public PopupUnlockInfo Init(BuildTown buildTown)
    {
        _buildTown = buildTown;
        var data =
            buildTown.Data ?? throw new ArgumentException($"{buildTown.Name} has no building", nameof(buildTown));
        var building = data.buildBase;
        _levelObject = data.buildLevel;
        (_ribbon.Text, _infoText.Text, _produceBuildingImage.Sprite) = (building.name, building.desc, building.image);
        _mainLevelText.Text = Numerals.Of(data.level);
        // The last level in the list serves as the bar's maximum, so the list must not be empty
        // and must end with the highest level.
        _progressBar.SetData(data.level, building.levels[^1].level);
        // The price is that of the next level: at level 3 the money needed for level 4 is looked
        // up. On the last level, or where no money is asked, the chain ends in null and 0 is
        // shown.
        _costText.Text = Numerals.Of(
            building.GetBuildByLevel(data.level + 1)?.GetItemInConstruction(ItemIds.Money)?.amount ?? 0
        );
        _upgradeVip.SetActive(isVipMode);
        _millPanel.SetText(building.name, building.desc, building.icon);
        _forgeInfo.SetText(building.name, building.desc, Sprites.Get("icons/forge"));
        ShowFigures();
        return this;
    }

    /// <summary>Shows a running upgrade, of which a video takes <paramref name="speedUp"/> seconds off.</summary>
    public void SetUpgrade(ItemParam timer, ItemParam speedUp, float timerMax)
    {
        (_upgradeParam, _speedUpParam, _timerMax) = (timer, speedUp, timerMax);
        // The running upgrade takes the place of the offer to start one.
        _panelUpgrade.SetActive(false);
        _panelSpeedUp.SetActive(true);
    }

    /// <summary>The award can be taken once <paramref name="timer"/> has run out.</summary>
    public void SetAward(Item award, ItemParam timer)
    {
        (_awardItem, _awardParam, _awardTitle.Text) = (award, timer, award.itemInfo.name);
        _cell.SetData(award, null);
    }

    /// <summary>Applies an arrangement on top of those before it.</summary>
    public void Arrange(UnlockInfoPanels panels)
    {
        (Entity[] Hidden, Entity[] Shown) parts = panels switch
        {
            UnlockInfoPanels.Mill => ([_counters, _mainLevel, _centralBlock], [_millPanel]),
            UnlockInfoPanels.Forge => ([_counters], [_forgePanel]),
            UnlockInfoPanels.ProduceBuilding => ([], [_produceBuildingPanel, .. _buffs, _infoButton]),
            UnlockInfoPanels.AbilityBuilding => (
                [_produceBuildingPanel],
                [_rewardedButton, _abilityPanel, _infoButton]
            ),
            UnlockInfoPanels.Award => ([_counters], [_portPanel]),
            _ => (
                [
                    .. _buffs,
                    _abilityPanel,
                    _produceBuildingPanel,
                    _forgePanel,
                    _portPanel,
                    _millPanel,
                    _infoButton,
                    _infoPanel,
                    _rewardedButton,
                ],
                []
            ),
        };
        // Hiding goes first, so a part named in both lists would end up shown. AllOff only hides,
        // so AllOff followed by Forge leaves the forge panel as the one optional panel in view.
        SetShown(parts.Hidden, false);
        SetShown(parts.Shown, true);
        // The producer panel may just have appeared, and its rows are filled only while it is
        // active.
        ShowFigures();
    }

    /// <summary>
    /// Writes the level that Init stored, so it has to follow Init.
    /// </summary>
    public void SetLevelData(BuildLevel newLevel, BuildLevel? comparableLevel)
    {
        _abilityLevelText.Text = _produceBuildingLevelText.Text = Numerals.Level(_levelObject.level);
        SetShown(_buffs, false);
    }

    /// <summary>Only plays the upgrade: paying and building are the opener's.</summary>
    public void OnClickUpgrade()
    {
        // The opener works out whether the money suffices; here the flag is only obeyed.
        if (!isEnoughMoney)
        {
            PopupManager.ShowPopup<PopupNotEnoughMoney>();
            return;
        }
        InventoryEvents.InventoryUpdate.Send();
        // Reads the building afresh, so that the labels are current when the animation starts.
        Init(_buildTown!);
        _upgradePlayer.Play();
    }

    public void OnClickSpeedUp()
    {
        // ShowVideo returns false when there is no video, which leaves the flag down and lets the
        // player try again.
        if (!isClickSpeedUp)
            isClickSpeedUp = ShowVideo(
                AdController.GetAdLocationForBuildSpeedUp(_buildTown!._buildType),
                _speedUpButton,
                SpeedUp
            );
    }

    /// <summary>
    /// The handler is looked up when the reward arrives, not at the click, so one attached in
    /// between is still called.
    /// </summary>
    public void OnClickGiveAblilities() =>
        ShowVideo(abilityViewer.adLocation, _rewardedButton, () => abilityViewer.OnRewardedComplete?.Invoke());

    public void TakeSupportItem()
    {
        if (!IsAwardRipe)
            return;
        var award = _awardItem!;
        // Clearing the award before anything is sent makes IsAwardRipe false, so a second click
        // cannot hand it out twice. The local copy keeps it for the event below.
        _awardItem = null;
        Close();
        ShopEvents.AddItem.Send(DataManager.CreateItem(award.baseID, award.amount, award.rarenessType));
        ShopEvents.RestartAward.Send(_buildTown!._buildType);
    }

    public void ClickInfo()
    {
        _isInfo = !_isInfo;
        _produceBuildingPanel.SetActive(!_isInfo);
        _infoPanel.SetActive(_isInfo);
        // On the way back from the info text the producer panel is active again and its rows count
        // up anew; on the way there this does nothing.
        ShowFigures();
    }

    public void OnClickForge() => _forgePanel.SetActive(true);

    public void ClickOnCraft() => PopupManager.ShowPopup<PopupCraftNew>();

    /// <summary>The popup shows one level and sells nothing, so its layout has no button for these.</summary>
    public void ClickNextLevel() { }

    /// <inheritdoc cref="ClickNextLevel"/>
    public void ClickPrevLevel() { }

    /// <inheritdoc cref="ClickNextLevel"/>
    public void ClickBuy() { }

    /// <summary>
    /// Neither the placement nor the result matters: a skipped video must free the button as well.
    /// The reward itself comes through the binding made in ShowVideo.
    /// </summary>
    public void OnAdFinished(string placementId, ShowResult result) => isClickSpeedUp = false;

    public void OnAdError(string message) => isClickSpeedUp = false;

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = _attributes.DisableCameras = false;
        BuildingEvents.TownBuildUpgraded.Subscribe(TownBuildUpgraded);
        GameStart.Services.Ads.AddListener(this);
    }

    protected override void LateUpdate()
    {
        // Polled every frame, because the timer can run out while the popup is open.
        _takeAwardButton.Interactable = IsAwardRipe;
        // The text is rewritten only when the countdown reports a change, not on every frame.
        if (_awardParam is not null && _awardLeft.Changed(_awardParam.valueFloat))
            _awardTimerText.Text = _awardLeft.Hours;
        if (_upgradeParam is null)
            return;
        // The timer holds what is left, while the bar shows what is done: with 30 of 120 seconds
        // left, the share is 0.25 and the bar stands at 0.75.
        _progressTimer.Value = 1 - Numerals.Share(_upgradeParam.valueFloat, _timerMax);
        if (_upgradeLeft.Changed(_upgradeParam.valueFloat))
            _progressTimer._label!.Text = _upgradeLeft.Hours;
    }

    /// <summary>
    /// Matches the registration in OnCreate; without it the ad service would go on calling a
    /// destroyed popup.
    /// </summary>
    protected override void OnDestroy() => GameStart.Services.Ads.RemoveListener(this);

    private static void SetShown(IEnumerable<Entity> parts, bool isShown)
    {
        // A part is either a scene object or a component, and a component is switched through the
        // object it sits on. Any other entity fails the cast.
        foreach (var part in parts)
            (part as SceneObject ?? ((Component)part).Object).SetActive(isShown);
    }

    /// <summary>False when the location has no video. The binding ends with the video, however that ends.</summary>
    private static bool ShowVideo(AdLocation location, KitButton button, Action reward)
    {
        // The reward is bound before the video starts, so that it is in place when the video ends.
        CoreManager.Instance.Advertisement.BindButton(location, button, reward);
        button.Require<VideoRest>().Location = location;
        var video = button.Get<RewardedAdsButton>();
        video?.ShowRewardedVideo();
        return video is not null;
    }

    /// <summary>The rows count up to their values, which they cannot do while hidden.</summary>
    private void ShowFigures()
    {
        if (_produceBuildingPanel.IsActive)
            _produceBuildingParamsController.SetData(_levelObject.listParams, null);
    }

    private void SpeedUp()
    {
        var left = _upgradeParam!.value - _speedUpParam!.value;
        // With 300 seconds left and 120 taken off, 180 remain; with 60 left the result is -60, and
        // one second is kept instead. The shared timer is changed in place, so its other readers
        // see it too.
        _upgradeParam.value = left > 0 ? left : LastSecond;
        AppEvents.UserDataSave.Send();
    }

    private void TownBuildUpgraded(BuildTown building)
    {
        // The event tells of any town building, and only the one on show concerns this popup.
        if (building == _buildTown)
            Init(building);
    }
}
