/*
 * Presents an award either as a running timer or as a message with a usable button. Init fills in
 * the award and picks the state through ShowReadiness, and the timer event later switches to the
 * ready one. LateUpdate refreshes the timer text, and taking the award sends the save and
 * inventory events and closes the popup.
 */
namespace Hexhold.BattleInterface;

/// <summary>An award that can be taken once its timer has run out.</summary>
public sealed class PopupBattleSupport : PopupBase
{
    public static readonly Template<PopupBattleSupport> Template = new(Build);

    public const AdLocation MY_AD_LOCATION = AdLocation.KingSupport;

    private Label _labelMessage = null!;
    private Label _labelTimer = null!;
    private SceneObject _panelAwards = null!;
    private SceneObject _panelTime = null!;
    private Image _icon = null!;
    private ImprovedButton _buttonTake = null!;
    /// <summary>
    /// Stays null before Init and for an award without a timer, and LateUpdate then leaves the text
    /// alone.
    /// </summary>
    private ItemParam? _param;

    protected override void OnCreate() => InventoryEvents.TimerItemComplete.Subscribe(OnTimerComplete);

    protected override void LateUpdate()
    {
        if (_param != null)
            _labelTimer.Text = SupportTimerView.ConvertToTimer(_param.valueFloat);
    }

    public void Init(Item? award)
    {
        // With no award the popup keeps its built state, with the timer hidden.
        if (award == null)
            return;
        _param = award.GetParam(ParamType.Timer);
        _icon.Sprite = award.itemInfo.icon;
        _labelMessage.Text = $"{Texts.Get("Popup.BattleSupport.YourReward")} {award.itemInfo.name} +{award.amount}";
        // The pattern fails both for a missing timer and for one at 0 or below, so either counts
        // as ready.
        ShowReadiness(_param is not { value: > 0f });
    }

    public void OnTimerComplete() => ShowReadiness(true);

    public void OnPlayAdClicked() => TakeSupportItem();

    public void TakeSupportItem()
    {
        AppEvents.UserDataSave.Send();
        InventoryEvents.InventoryUpdate.Send();
        Close();
    }

    private void ShowReadiness(bool isReady)
    {
        // The two panels swap, so exactly one is active after this call, and the button works only
        // beside the award.
        _panelTime.SetActive(!isReady);
        _panelAwards.SetActive(isReady);
        _buttonTake.interactable = isReady;
    }

    private static PopupBattleSupport Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBattleSupport>("Popup.BattleSupport.Title", 860f, 560f);
        popup._icon = body.AddIcon("Icon", null, 180f).Anchor(Align.Top);
        popup._labelMessage = body.AddParagraph("Award", "", TextStyle.Heading, 720f, 100f).At(0f, -40f);
        // The message label itself serves as the award panel, so the text is hidden while the
        // timer runs.
        popup._panelAwards = popup._labelMessage.Object;
        // Placed where the message is, since the two are not shown together.
        var timer = body.AddCounter("Timer", "icons/clock", 260f).At(0f, -40f).Hidden();
        (popup._panelTime, popup._labelTimer) = (timer.Object, timer.label);
        popup._buttonTake = body.AddButton("Take", "Battle.Finish.Collect", popup.OnPlayAdClicked).Anchor(Align.Bottom);
        return popup;
    }
}
