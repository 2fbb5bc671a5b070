/*
 * Fills two score lists, one for everyone and one for friends, from the streams of
 * LeaderboardsManager, for a whole campaign or for one mission. Both overloads of SetContent
 * subscribe to both boards at once, whichever tab is open, and the tabs only switch which list is
 * visible. The subscriptions gather in one list that SetContent never empties, so Reset belongs
 * between two contents. Destroying the component ends them too.
 */
namespace Hexhold.Campaigns;

/// <summary>A campaign's or a mission's scores, in two tabs: everyone and friends.</summary>
public sealed partial class RatingPresenter : Component
{
    private readonly List<IDisposable> _disposables = [];

    private Tab _globalTab;
    private Tab _friendsTab;
    private SceneObject _corner = null!;
    private SceneObject _loading = null!;
    private SceneObject _noConnection = null!;
    private Label _missionInfoText = null!;

    public RatingPoolScroller GlobalRatingScroller { get; private set; } = null!;
    public RatingPoolScroller FriendsRatingScroller { get; private set; } = null!;

    public void SetContent(int campaignIndex)
    {
        if (LeaderboardsManager.Require() is not { } boards)
            return;
        // A campaign's board belongs to no single mission, so null and -1 stand where a mission
        // and its index would go.
        ShowGlobal(boards.GetMainLeaderboard(campaignIndex), null, -1);
        _disposables.Add(
            boards
                .GetMainFriendsLeaderboard(campaignIndex)
                .Subscribe(result => FriendsRatingScroller.SetContent(result.Model, null, -1))
        );
    }

    public void SetContent(MissionModelObject mission, int campaignIndex, int missionIndex)
    {
        if (LeaderboardsManager.Require() is not { } boards)
            return;
        _missionInfoText.Text = mission.missionBase?.GetLocalizedMissionName() ?? "";
        // This comes before the subscriptions, because a stream that answers at once would hide
        // the sign during Subscribe, and showing it afterwards would leave it on.
        _loading.SetActive(true);
        ShowGlobal(boards.GetMissionLeaderboard(campaignIndex, missionIndex, false), mission, missionIndex);
        _disposables.Add(
            boards
                .GetMissionFriendsLeaderboard(campaignIndex, missionIndex, false)
                .Subscribe(result =>
                {
                    FriendsRatingScroller.SetContent(result.Model, null, -1);
                    // Whichever comes first, this answer or the global list's OnRatingShowed,
                    // takes the loading sign away.
                    _loading.SetActive(false);
                })
        );
    }

    public void Reset()
    {
        GlobalRatingScroller.Reset();
        FriendsRatingScroller.Reset();
        // The campaign overload of SetContent does not show the sign itself, so it relies on this.
        _loading.SetActive(true);
        _noConnection.SetActive(false);
        Dispose();
    }

    public void Dispose()
    {
        _disposables.ForEach(subscription => subscription.Dispose());
        // Emptying the list lets Reset be followed by OnDestroy without ending a subscription
        // twice.
        _disposables.Clear();
    }

    public void OnButtonTabGlobalRatingClicked() => SelectTab(isGlobal: true);

    public void OnButtonTabFriendsRatingClicked() => SelectTab(isGlobal: false);

    public void OnButtonInviteFriendsClicked()
    {
        // With a linked account the invitation goes out at once. Otherwise the popup hands its
        // answer to Invite, which does nothing on false.
        if (CoreManager.Instance.LoginStorage.IsFacebookLinked)
            Invite(true);
        else
            PopupManager
                .ShowPopup<PopupAcceptable>()
                .Init("Leaderboard.SignInToInvite", "Popup.SignIn", localize: true, Invite);
    }

    protected override void OnCreate() => SelectTab(isGlobal: true);

    protected override void OnDestroy() => Dispose();

    private static void Invite(bool isWanted)
    {
        if (isWanted)
            CoreManager.Instance.ServerManager.InviteFriends(ReportInvitation);
    }

    private static void ReportInvitation(bool isSent)
    {
        if (!isSent)
            PopupManager.ShowPopup<PopupMessage>(false).Init(Texts.Get("Leaderboard.NobodyInvited"));
    }

    private void ShowGlobal(Observable<LeaderboardBuilder.Result> board, MissionModelObject? mission, int missionIndex)
    {
        // The listener is in place before the board is subscribed to, so a board that delivers at
        // once cannot show its rating unheard.
        _disposables.Add(GlobalRatingScroller.OnRatingShowed.Subscribe(_ => _loading.SetActive(false)));
        _disposables.Add(
            board.Subscribe(result =>
            {
                // Set anew with each result, so a later one that is not cached takes the sign away
                // again.
                _noConnection.SetActive(result.IsCashed);
                GlobalRatingScroller.SetContent(result.Model, mission, missionIndex);
            })
        );
    }

    private void SelectTab(bool isGlobal)
    {
        _globalTab.Show(isGlobal);
        _friendsTab.Show(!isGlobal);
        _corner.SetActive(isGlobal);
        GlobalRatingScroller.Object.SetActive(isGlobal);
        FriendsRatingScroller.Object.SetActive(!isGlobal);
    }

    private readonly record struct Tab(Button Button, Image Image, Label Text)
    {
        public void Show(bool isSelected)
        {
            // The open tab cannot be pressed again.
            Button.Interactable = !isSelected;
            Image.Sprite = Sprites.Get(isSelected ? "ui/tab_on" : "ui/tab_off");
            Text.Color = isSelected ? Theme.Cream : Theme.Ink;
            if (isSelected)
                Image.Object.SetAsLastSibling();
        }
    }
}
