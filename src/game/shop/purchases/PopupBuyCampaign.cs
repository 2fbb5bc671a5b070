/*
 * Fills the popup for one campaign and holds the purchase step behind its button. Open works out
 * whether the present campaign is finished and passes that to Init, which turns it into the notice
 * and its icon. BuyCampaign works on the index and the button that Init stored, so Init has to
 * come first.
 */
namespace Hexhold.Shopping;

/// <summary>Presents a campaign that is not open. None can be bought, so its button is always hidden.</summary>
public sealed partial class PopupBuyCampaign : PopupBase
{
    private const int _amountGoldsForUnlock = 10000;

    internal Label _labelName = null!;
    internal Label _labelDescription = null!;
    internal Label _labelPrice = null!;
    internal Label _labelBuyInfo = null!;
    internal Image _imageArt = null!;
    internal List<Sprite> _listAtrs = [];
    internal SceneObject _panelGolds = null!;
    internal SceneObject _panelLocked = null!;
    internal SceneObject _buttonGolds = null!;

    private int _campaignIndex;
    private CampaignButton? _campaignButton;

    public static void Open(int campaignIndex, CampaignButton? campaignButton)
    {
        // TrueForAll is also true for an empty list, so a campaign without missions counts as won.
        var isReached = DataManager.campaign.Missions.TrueForAll(mission => mission.Model.isWin);
        PopupManager.ShowPopup<PopupBuyCampaign>().Init(campaignIndex, isReached ? 1 : 0, campaignButton);
    }

    /// <param name="campaignIndex">The campaign's place in the progress record.</param>
    /// <param name="unlockCampaign">1 when every mission of the present campaign is won.</param>
    /// <param name="campaignButton">Unlocked by a purchase.</param>
    public void Init(int campaignIndex, int unlockCampaign, CampaignButton? campaignButton)
    {
        (_campaignIndex, _campaignButton) = (campaignIndex, campaignButton);
        (_labelName.Key, _labelDescription.Key) = (
            $"MainMenu.Campaign.{campaignIndex}.Name",
            $"MainMenu.Campaign.{campaignIndex}.Description"
        );
        (_labelPrice.Text, _imageArt.Sprite) = ($"{_amountGoldsForUnlock}", _listAtrs[campaignIndex]);
        // Exactly 1 counts as reached; any other number shows the lock.
        var isReached = unlockCampaign == 1;
        // The index is appended as it stands, counted from zero: for index 2 the text ends in 2.
        _labelBuyInfo.Text = isReached
            ? Texts.Get("Popup.BuyCampaign.Soon")
            : Texts.Get("Popup.BuyCampaign.BottomInfo") + campaignIndex;
        _panelGolds.SetActive(isReached);
        _panelLocked.SetActive(!isReached);
        _buttonGolds.SetActive(false);
    }

    public void BuyCampaign()
    {
        // Without a loaded model, or with less than the price, the press does nothing; exactly
        // 10000 is enough.
        if (CoreManager.Instance.UserData.Model is not { } progress || progress.Gold.Value < _amountGoldsForUnlock)
            return;
        progress.Gold.Value -= _amountGoldsForUnlock;
        progress.Campaigns[_campaignIndex].IsPurchased = true;
        // Marked after both the gold and the purchase flag have changed.
        CoreManager.Instance.UserData.CampaignProgress.SetDirty();
        _campaignButton?.Unlock();
        // Handlers get the campaign's number counted from one, so index 1 is reported as 2.
        AppEventCenter.Invoke<IBuyingEventHandler>(handler =>
            handler.BuyingCampaignEvent(_campaignIndex + 1, _amountGoldsForUnlock)
        );
        Close();
    }
}
