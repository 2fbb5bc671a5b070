/*
 * Slides the menu between its main and campaign panels, and keeps the sign-in marks and buttons in
 * step with the linked accounts. OnCreate must read the campaign panel's authored position before
 * OnStart moves that panel, because its X is the distance that both slides use. Login results and
 * logins established later both end in ShowLink.
 */
namespace Hexhold.UI;

/// <summary>Drives a main-menu scene: its music, two sliding panels and the sign-in buttons.</summary>
public sealed class MainMenuController : Component
{
    private const float SlideTime = 0.8f;

    internal SceneObject _main = null!;
    internal SceneObject _campaigns = null!;
    internal CampaignSelectionController _selection = null!;

    /// <summary>The connected marks; each lies inside its sign-in button.</summary>
    internal SceneObject _iconConnectFB = null!;
    internal SceneObject _iconConnectNative = null!;
    internal Image _loginButtonImage = null!;
    internal Sprite _loginGooglePlay = null!;

    private Vector2 _campaignsPosition;

    protected override void OnCreate()
    {
        _iconConnectFB.SetActive(false);
        _iconConnectNative.SetActive(false);
        _campaignsPosition = _campaigns.Position.XY;
        _loginButtonImage.Sprite = _loginGooglePlay;
        SoundManager.KeepMenuMusicPlaying();
    }

    protected override void OnStart()
    {
        var logins = CoreManager.Instance.LoginStorage;
        FollowLink(_iconConnectFB, LoginType.Facebook, logins.IsFacebookLinked);
        FollowLink(_iconConnectNative, LoginType.Native, logins.IsNativeServiceLinked);
        AppEvents.UpdateTimers.Send();

        // The player comes here by the realm's Campaign button.
        _main.Position = _main.Position.WithX(-_campaignsPosition.X);
        _campaigns.Position = _campaigns.Position.WithX(0f);
        _selection.SetActive(CoreManager.Instance.UserData.CurrentCampaignIndex);
    }

    public void ShowMain() => Slide(0f, _campaignsPosition.X);

    /// <summary>
    /// With an authored X of 1920, ShowMain rests the panels at 0 and 1920, and this rests them at
    /// -1920 and 0.
    /// </summary>
    public void ShowCampaigns() => Slide(-_campaignsPosition.X, 0f);

    public void ShowOptions() => PopupManager.ShowPopup<PopupOptionsTown>();

    public void LoginNative() => Login(_iconConnectNative, CoreManager.Instance.ServerManager.LoginNative);

    public void LoginFacebook() => Login(_iconConnectFB, CoreManager.Instance.ServerManager.LoginFacebook);

    /// <summary>The menu does not end the game; closing the window does.</summary>
    public void QuitGame() { }

    /// <summary>
    /// A campaign that is not purchased opens the buying popup and leaves the current index as it
    /// was; the index changes only past that check, just before the map is opened.
    /// </summary>
    public void LoadCampaignMap(int campaignIndex)
    {
        var userData = CoreManager.Instance.UserData;
        if (!userData.Model.Campaigns[campaignIndex].IsPurchased)
        {
            PopupBuyCampaign.Open(campaignIndex, _selection[campaignIndex]);
            return;
        }
        userData.CurrentCampaignIndex = campaignIndex;
        CampaignCutScenes.GoToMap();
    }

    private void Slide(float mainX, float campaignsX)
    {
        _main.TweenPosition(_main.Position.WithX(mainX), SlideTime).SetEase(Ease.InOutQuint);
        _campaigns.TweenPosition(_campaigns.Position.WithX(campaignsX), SlideTime).SetEase(Ease.InOutQuint);
    }

    /// <summary>
    /// An account already linked gets its mark at once. Otherwise the mark waits for an established
    /// login of its own type, through a subscription tied to this component.
    /// </summary>
    private void FollowLink(SceneObject mark, LoginType type, bool isLinked)
    {
        if (isLinked)
            ShowLink(mark, true);
        else
            PlayFabWrapper
                .EstablishedLoginType.Where(established => established == type)
                .Subscribe(_ => ShowLink(mark, true))
                .AddTo(this);
    }

    private void Login(SceneObject mark, Action<Action?, Action?> login)
    {
        // Disabled before the request goes out, so a second press cannot start another login while
        // one is pending. Success keeps it disabled, and failure enables it again.
        mark.GetInParent<Button>(true)?.Interactable = false;
        login(() => ShowLink(mark, true), () => ShowLink(mark, false));
    }

    private void ShowLink(SceneObject mark, bool isLinked)
    {
        // A login can answer after the menu has been left, and its mark and button must not be
        // touched then.
        if (!this.IsAlive())
            return;
        mark.SetActive(isLinked);
        mark.GetInParent<Button>(true)?.Interactable = !isLinked;
    }
}
