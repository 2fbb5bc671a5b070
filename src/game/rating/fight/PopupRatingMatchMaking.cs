/*
 * Shows a search that is only a matter of time, since Init makes the opponent up at once and keeps
 * the card hidden. A sequence waits for a random delay and for the network check, reveals the
 * opponent through ShowState and, after a short pause, calls StartBattle. Closing the popup stops
 * that sequence, whether the player closes it, the season changes or the connection is lost. The
 * static methods make a believable opponent and depend on no popup.
 */
namespace Hexhold.Rating;

/// <summary>Stages the search for an opponent, who is made up to suit the player's score, and starts the fight.</summary>
public sealed class PopupRatingMatchMaking : PopupBase
{
    public static readonly Template<PopupRatingMatchMaking> Template = new(Build);

    private const int ScoreSpread = 200;
    private const int MostDraws = 100;
    private const float ShortestSearch = 1;
    private const float LongestSearch = 5;
    private const float _delayBeforeBattle = 2;
    private const string _findEnemyKey = "Popup.RatingMatchMaking.Find";
    private const string _foundEnemyKey = "Popup.RatingMatchMaking.Found";

    private Label _ribbonText = null!;
    private UIViewerPlayer _viewerEnemy = null!;
    private SceneObject _findAnimation = null!;
    private SceneObject _findPlayerPanel = null!;
    private SceneObject _foundIndicator = null!;
    private SceneObject _foundPlayerPanel = null!;
    private Button _closeButton = null!;
    private ProfileModel _enemyProfile = null!;
    private Action? _onFightStarted;
    /// <summary>
    /// Set once by the network check and not cleared; a later loss of connection closes the popup
    /// instead.
    /// </summary>
    private bool _isNetworkConnected;

    public static ProfileModel CreateRandomPlayerProfile()
    {
        // The opponent's score lies within 200 points of the player's, so a player at 1000 meets
        // somebody between about 800 and 1200.
        var rating =
            (int)CoreManager.Instance.ServerManager.ProfileController.Model.RatingPoints.Value
            + Rng.Range(-ScoreSpread, ScoreSpread);
        // A score below zero is mirrored and cut to less than one division: a player at 50 who
        // draws -130 gets -80, which becomes 80 % SCORE_PER_DIVISION. Weak players thus meet
        // opponents from the bottom of the ladder.
        if (rating < 0)
            rating = -rating % RatingFightsManager.SCORE_PER_DIVISION;

        return new ProfileModel(
            avatarId: new(GenerateBotAvatarOrFrame(ItemGroup.Avatars, rating)?.ID ?? 0),
            frameId: new(GenerateBotAvatarOrFrame(ItemGroup.Frames, rating)?.ID ?? 0),
            username: new(DataManager.DataSettings.gameSettings.GetRandomName()),
            ratingPoints: new(rating)
        );
    }

    /// <summary>One that a player with these points could have earned.</summary>
    public static ItemBase? GenerateBotAvatarOrFrame(ItemGroup group, int ratingPoints)
    {
        var league = DataManager.GetLeagueFromPoints(ratingPoints);
        var candidates = DataManager.GetItemList(group);
        if (candidates.Count == 0)
        {
            // The caller turns the null into the ID 0, so an empty list costs the picture but not
            // the fight.
            GameDesignError.Log($"Empty list of items={group}");
            return null;
        }

        // Draws at random until an item suits the league. The limit keeps a list without a
        // suitable item from looping forever.
        for (var draw = 0; draw < MostDraws; draw++)
        {
            var item = candidates.GetRandomElement();
            // League numbers count down, so for an opponent in league 3 an item given for league 2
            // is refused (2 < 3), while one for league 4 passes.
            if (CheckListEventNodes(DataManager.awardEventSetting.FindEventNodesFromAwardItem(item.info), league))
                return item;
        }
        // Reached when no draw has suited; the first item is taken even if it lies beyond the
        // league.
        return candidates[0];
    }

    /// <summary>False if one of the feats lies beyond the league.</summary>
    public static bool CheckListEventNodes(List<AwardEventNode> eventNodes, RatingLeague league) =>
        !eventNodes.Exists(node =>
            (node.type == AwardEventType.LeagueInRating && node.leagueNumber < league.leagueNumber)
            || (node.type == AwardEventType.BuildingLevel && node.buildingLevel > league.midLevelsBuilding)
        );

    public void Init(Action? onFightStarted)
    {
        _onFightStarted = onFightStarted;
        ShowState(isFound: false);
        _enemyProfile = CreateRandomPlayerProfile();
        _viewerEnemy.SetModel(_enemyProfile);

        // Runs alongside the search, which cannot reveal the opponent before the check has
        // succeeded. With a delay of 3 seconds and an answer after 4, the opponent appears at 4
        // and the fight starts at 6.
        CoreManager.Instance.AppActivityWatcher.ForceNetworkCheck(OnNetworkChecked);

        // On the core, so that a popup that covers this one for a moment does not end the search.
        var search = new RoutineSequence()
            .waitForSecondsRealtime(Rng.Range(ShortestSearch, LongestSearch))
            .waitUntil(() => _isNetworkConnected)
            .action(() => ShowState(isFound: true))
            .waitForSecondsRealtime(_delayBeforeBattle)
            .action(StartBattle)
            .RunOn(CoreManager.Instance.RoutineHelper);
        // Without this the sequence on the core would go on after a cancelled search and start the
        // fight anyway.
        OnCloseStart.Subscribe(_ => search.Stop());

        // A closed season would refuse the fight, and a fight in the next would cost the reward that is due for this one.
        CoreManager
            .Instance.RatingFightsManager.serverSettings.seasonChanged.TakeUntil(OnCloseStart)
            .Subscribe(_ => Close());
    }

    public void StartBattle()
    {
        // Closed first, so the popup is out of the way before the callback and the fight take
        // over.
        CloseImmediately();
        _onFightStarted?.Invoke();
        RatingFightRunner.Run(_enemyProfile);
    }

    private static PopupRatingMatchMaking Build()
    {
        var window = PopupWindow.Framed<PopupRatingMatchMaking>(_findEnemyKey, 1240, 640);
        var (popup, _, body) = window;
        (popup._ribbonText, popup._closeButton) = (window.Title, window.CloseButton);

        body.AddPlayerCard("Player").At(-RatingKit.CardOffset, 0)._setCurrentPlayer = true;
        popup._viewerEnemy = body.AddPlayerCard("Enemy").At(RatingKit.CardOffset, 0);
        popup._foundPlayerPanel = popup._viewerEnemy.Object;
        // The panel is switched off right after, so the clash is heard when ShowState switches it
        // on.
        popup._foundPlayerPanel.AddSound("sword_clash").playWhenEnabled = true;
        popup._foundPlayerPanel.SetActive(false);
        popup._foundIndicator = body.AddIcon("Found", "icons/swords", 170).Object;

        var unknown = body.AddPanel("Unknown", "ui/navy", RatingKit.CardWidth, RatingKit.CardHeight)
            .At(RatingKit.CardOffset, 0);
        unknown.AddRays("Rays", 380).Tinted(Theme.Mist.WithAlpha(0.35f)).At(0, 40);
        unknown.AddValue("Mark", "?", new TextStyle(190, Theme.Mist, 6), 300).At(0, 40);
        unknown.AddParagraph("Text", "Popup.RatingMatchMaking.Hint", TextStyle.Light, 350, 90).At(0, -170);
        popup._findPlayerPanel = unknown;
        popup._findAnimation = RatingLoading.AddTo(body, 120, Theme.Ink).Object;
        return popup;
    }

    /// <summary>
    /// Sets everything that differs between searching and found, so the two looks cannot mix. It is
    /// called for the search first, and again when the opponent is revealed.
    /// </summary>
    private void ShowState(bool isFound)
    {
        _findAnimation.SetActive(!isFound);
        _findPlayerPanel.SetActive(!isFound);
        _foundIndicator.SetActive(isFound);
        _foundPlayerPanel.SetActive(isFound);
        _ribbonText.Key = isFound ? _foundEnemyKey : _findEnemyKey;
        // Once the opponent is found the player can no longer back out, neither by a tap nor by
        // the button. A lost connection or a new season still closes the popup.
        _attributes.IsCloseByTap = _closeButton.Interactable = !isFound;
        if (isFound)
            _foundIndicator.PopIn();
    }

    private void OnNetworkChecked(bool isConnected)
    {
        if (!isConnected)
        {
            CancelWithNetworkError();
            return;
        }

        _isNetworkConnected = true;
        // The answer may come after the popup has been closed, when there is nothing left to watch
        // for.
        if (!IsClosing)
            CoreManager
                .Instance.AppActivityWatcher.networkStateChanged.Where(state => !state.isConnectedNow)
                .TakeUntil(OnCloseStart)
                .Subscribe(_ => CancelWithNetworkError());
    }

    private void CancelWithNetworkError()
    {
        // Both the check and the watcher lead here, and the popup may be closing for another
        // reason; only a popup still open is closed and followed by the notice.
        if (IsClosing)
            return;
        CloseImmediately();
        PopupManager.ShowPopup<PopupNoInternet>();
    }
}
