/*
 * Walks through the campaign map in five launches that build on one another: FollowTheBranches
 * stages missions 0 to 7 as won, and the later launches rely on that progress and its score. The
 * checks read what the player would see, such as lights on towers, dots along roads and even the
 * alpha of single pixels in the baked veil. Leaderboards are answered by a scripted backend, which
 * can also refuse, to tell downloaded rows from cached ones. Small helpers open and close popups
 * and wait until they are gone, so that the next click reaches the map.
 */
using static Hexhold.Journeys.CampaignSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The way to the campaign's map and back, how the map follows the progress, and its leaderboards.</summary>
public sealed class CampaignMapJourney : Journey
{
    public override string Name => "campaign-map";

    protected override Action[] Launches =>
        [GoInAndOut, FollowTheBranches, LookAtTheBoards, FreeTheDragon, SignInAndInvite];

    /// <summary>
    /// Judges by the light shown on the tower and not by the stored progress, and sorts the indices
    /// so that the order of objects in the scene does not matter.
    /// </summary>
    private static IEnumerable<int> OpenTowers =>
        Scenes
            .FindAll<MissionController>()
            .Where(tower => IsShown($"{tower.Name}/Light"))
            .Select(tower => tower.MissionIndex)
            .Order();

    private static void GoInAndOut()
    {
        OldSave.Start();
        // Compared again after the return: a visit to the campaign must leave the realm, the money
        // and the hero's level as they were.
        var realm = (WorldStatic.LiberatedHexsCount, GameManager.User.money, HeroSteps.CurrentHero.level);
        OpenMenu();
        PressKey(Key.Escape);
        WaitUntil(() => Scenes.Find<MainMenuController>() is null, "the menu to close");
        WaitForMap();
        OpenMenu();
        DoubleClick(PlaceOf("Campaign1/Picture"));
        WaitSeconds(0.4f);
        // After two quick clicks the details must have come to rest at their zero position.
        Assert.Equal(Vector2.Zero, ((RectObject)Find("Campaign1/Picture/Details")).AnchoredPosition);
        Click("Campaign1/Start");
        CloseClosedCampaign();
        Click("Campaign0/Start");
        WaitForCampaignMap();

        Assert.Equal([0], OpenTowers);
        // With the one open tower, 13 locks make 14 towers; the 42 crowns in the next check are
        // three for each.
        Assert.Equal(13, FindAll("Towers/View/Lock").Count());
        Assert.Equal(("0 / 42", "1810"), (TextOf("CampaignHud/Crowns"), TextOf("CampaignHud/Money")));
        // An open tower keeps a faint veil of 1 to 40, while the ground of distant locked ones
        // stays at 180 or more out of 255.
        Assert.InRange(VeilOver(0), 1, 40);
        Assert.All([3, 6, 8, 39], index => Assert.InRange(VeilOver(index), 180, 255));
        var glow = Find(ZoneBakeGraph.GlowName).Require<Renderer>().Bounds;
        Assert.Equal((true, false), (glow.Contains(Tower(0).Position), glow.Contains(Tower(39).Position)));
        Picture("start");

        var before = CampaignCamera.Position;
        Drag(new Vector2(1100, 120), new Vector2(700, 120));
        WaitForCampaignCamera();
        // Dragging 400 pixels to the left has to move the camera to the right.
        Assert.True(CampaignCamera.Position.X > before.X + 5, "The map follows a drag.");
        ZoomOut();
        Assert.True(CampaignCamera.Position.Z < before.Z - 10, "The wheel lifts the camera.");

        // A locked tower opens its popup too, but without the button to fight.
        Assert.Equal((false, true), (OffersAFight(1), OffersAFight(0)));
        // The next campaign's place on the map leads to the same closed offer as the menu does.
        ClickOnMap(CampaignGeography.NextCampaign.ToVector3());
        CloseClosedCampaign();

        ReturnToRealm();
        Assert.Equal(realm, (WorldStatic.LiberatedHexsCount, GameManager.User.money, HeroSteps.CurrentHero.level));
        Click("HUD/Town");
        WaitFor<Town>();
        WaitFrames(2);
        Assert.False(IsShown("HUD/Campaign"));
    }

    private static void FollowTheBranches()
    {
        StartOnMap();
        StageVictories(0, 1, 2, 3);
        OpenCampaign();
        // The road forks after mission 3, so two towers are open at once.
        Assert.Equal([4, 5], OpenTowers);
        Assert.Equal(0, VeilOver(0));
        Assert.Equal(
            (true, true, false),
            (IsShown("Mission0/Own"), IsShown("Mission0/CrownLeft"), IsShown("Mission0/CrownRight"))
        );
        WaitSeconds(1);
        Assert.All(LightOf("Road0-1"), alpha => Assert.Equal(1, alpha));
        Assert.All(LightOf("Road5-6"), alpha => Assert.Equal(0, alpha));
        // The pattern asks for a first dot fully lit and a last one dark, which holds only while
        // the light is on its way, hence the repeated look for up to 5 seconds.
        Assert.True(
            TryWaitUntil(() => LightOf("Road3-5") is [1, .., 0], 5),
            "Light runs along the road to an open tower."
        );

        ComeBackWith(5, 6);
        Assert.Equal([4, 7, 40], OpenTowers);
        // A won tower is not cleared at once: 5 still has the faint veil here, while 0 had none
        // when 0 to 3 were won.
        Assert.InRange(VeilOver(5), 1, 40);
        Click("PopupFacebookReminder/Close");

        ComeBackWith(4, 7);
        Assert.Equal([8, 40, 41], OpenTowers);
        Assert.Equal(5, Scenes.Find<CampaignMapBaking.CampaignMapBaker>()!.ActiveZonesCount);
        Assert.Equal(0, VeilOver(3));
        // Goes through all boss types, so a second figure shown beside the knight would fail as
        // well.
        Assert.Equal(["Knight"], Enum.GetNames<BossType>().Where(boss => IsShown($"Mission40/{boss}")));
        Assert.True(IsShown("Mission8/Dragon"));
        // The reminder was closed on the visit before and must not return.
        Assert.Null(Scenes.Find<PopupFacebookReminder>());

        // A bake that fails leaves a map that can be played.
        ExpectError("Execution stopped.");
        // Adds a job that breaks the veil's bake, then bakes again with the manager's usual
        // callback. The expected error is announced beforehand, and afterwards the ground must
        // show and tower 8 still offer its fight.
        Find("Bake/BakeVeil").Add<CampaignMapBaking.Job_Break>();
        var manager = Scenes.Find<CampaignMapManager>()!;
        manager.BakeMapZones(manager.OnBaked);
        Assert.True(IsShown("Ground") && OffersAFight(8));
    }

    private static void LookAtTheBoards()
    {
        var backend = new ScriptedBackend(Outside);
        StartOnMap();
        OpenCampaign();
        // Eight missions won with two crowns each make 16. The score of 3600 is used again by
        // AssertOwnRow and FreeTheDragon.
        Assert.Equal(("16 / 42", "3600"), (TextOf("CampaignHud/Crowns"), TextOf("CampaignHud/Score")));
        Assert.Equal((true, false), (HasPortrait(0), HasPortrait(8)));

        backend.Answer = request =>
            request is GetLeaderboardRequest ? new LeaderboardResult([.. Enumerable.Range(0, 40).Select(RowAt)]) : null;
        Click("CampaignHud/Leaders");
        AssertOwnRow(isCached: false);
        Picture("scores");
        Click("PopupRating/Friends");
        Assert.Equal("1", TextOf("FriendsList/Row0/Place"));
        Click("PopupRating/Close");

        // Signing in anew starts without rows in memory, so these must come from the file.
        Click("CampaignHud/Options");
        Click("Account/Native");
        WaitUntil(() => IsShown("Account/NativeConnected"), "the sign-in");
        Dismiss(WaitFor<PopupOptionsTown>());
        // Signing in must not cost any progress: the same towers and zones as before are expected.
        Assert.Equal([8, 40, 41], OpenTowers);
        Assert.Equal(5, Scenes.Find<CampaignMapBaking.CampaignMapBaker>()!.ActiveZonesCount);

        ExpectError("No connection");
        // From here on leaderboard requests fail, so rows that still appear come from the cache,
        // together with the sign for no connection.
        backend.Refuse<GetLeaderboardRequest>();
        Click("CampaignHud/Leaders");
        AssertOwnRow(isCached: true);
        Picture("scores-offline");
    }

    private static void FreeTheDragon()
    {
        StartOnMap();
        OpenCampaign();
        MissionSteps.FightAt(8);
        MissionSteps.Begin();
        MissionSteps.Decide(isVictory: true, score: 500);
        MissionSteps.SkipToTheFigures();
        Click("PopupBattleEndInfo/Continue");
        Click("PopupBattleEndRating/Friends");
        Find("FriendsList/Row0");
        Click("PopupBattleEndRating/Map");

        var feature = WaitFor<PopupUnlockableFeature>();
        // The dragon stays until the popup is closed; only then come the fireworks, the drops and
        // its departure.
        Assert.True(IsShown("Mission8/Dragon"));
        Dismiss(feature);
        WaitSeconds(0.3f);
        Assert.True(IsShown("Fireworks"));
        Picture("victory");
        WaitSeconds(1.5f);
        Picture("drops");
        Assert.Contains(("ScoreDrop", 500), CollectDrops());
        WaitUntil(() => !IsShown("Mission8/Dragon") && !IsShown("Fireworks"), "the dragon to leave");
        // The badge of mission 8 was still empty in LookAtTheBoards; this victory fills it.
        Assert.True(HasPortrait(8));

        Click("CampaignHud/Leaders");
        // The 3600 points from before and the 500 of this victory.
        Assert.Equal("4100", TextOf("GlobalList/Row0/Score"));
        Assert.Contains(Logged, line => line.Contains("UpdatePlayerStatisticsResult ok"));
    }

    private static void SignInAndInvite()
    {
        var backend = new ScriptedBackend(Outside);
        StartOnMap();
        OpenMenu();
        Click("Campaigns/Back");
        WaitSeconds(1);
        Assert.Equal((true, false), (IsShown("Logins/Native/Connected"), IsShown("Logins/Social/Connected")));
        Click("Logins/Social");
        WaitUntil(() => IsShown("Logins/Social/Connected"), "the sign-in");
        Assert.False(Find("Logins/Social").Require<Button>().Interactable);
        // Set after the sign-in and before the map opens, so the boards loaded there hold a single
        // row, that of Rival 0.
        backend.Answer = request => request is GetLeaderboardRequest ? new LeaderboardResult([RowAt(0)]) : null;
        Click("Buttons/ShowCampaigns");
        Click("Campaign0/Start");
        WaitForCampaignMap();

        // The dragon's board was cached with only the player on it, and must not replace the download.
        string? leader = null;
        MapLeaderboardsManager
            .OnLoadLeaderboards.Where(board => board.missionIndex == 8)
            .Subscribe(board => leader = board.model.Value![0].Username);
        // Checked without a wait, so the board must be handed over at the moment of subscribing.
        Assert.Equal("Rival 0", leader);
        Click("CampaignHud/Leaders");
        Click("PopupRating/Invite");
        WaitFor<PopupMessage>();
        Assert.Equal(Texts.Get("Leaderboard.NobodyInvited"), TextOf("PopupMessage/Message"));
        Click("PopupMessage/Ok");
    }

    /// <summary>Rivals from 6000 points down, and the player last, with a score that the backend has not caught up with.</summary>
    private static LeaderboardEntry RowAt(int place) =>
        new(
            place == 39 ? PlayFabWrapper.PlayFabId! : $"rival{place}",
            $"Rival {place}",
            place,
            6000 - place * 110,
            $" &{place % 5}&0",
            new Dictionary<string, int>()
        );

    /// <summary>
    /// Finds the player's row by name, as its position in the list is not that of the download. The
    /// backend puts the player last with 1710 points, but the local 3600 must win: rivals 0 to 21
    /// have 3690 or more and rival 22 has 3580, so the player is 23rd. The cached flag decides
    /// whether the sign for no connection is expected.
    /// </summary>
    private static void AssertOwnRow(bool isCached)
    {
        WaitUntil(() => IsShown("GlobalList/Row0"), "the rows");
        WaitSeconds(1);
        var own = Find("GlobalList")
            .GetAllInChildren<RatedPlayerPresenter>()
            .Single(row => row.Object.Find("Name")!.Require<Label>().Text == StartSteps.Profile.Username.Value);
        Assert.Equal(("23", "3600"), (TextOf($"GlobalList/{own.Name}/Place"), TextOf($"GlobalList/{own.Name}/Score")));
        Assert.Equal((isCached, false), (IsShown("Rating/NoConnection"), IsShown("Board/Loading")));
    }

    private static void CloseClosedCampaign()
    {
        WaitFor<PopupBuyCampaign>();
        Assert.Equal(Texts.Get("MainMenu.Campaign.1.Name"), TextOf("PopupBuyCampaign/Ribbon"));
        // The campaign is not for sale, so the popup must not show a button to buy it.
        Assert.False(IsShown("PopupBuyCampaign/Buy"));
        Click("PopupBuyCampaign/Close");
        WaitUntil(() => Scenes.Find<PopupBuyCampaign>() is null, "the popup to close");
    }

    /// <summary>
    /// Leaves the map as it found it: the popup is closed and gone before the result is returned,
    /// so calls can follow one another.
    /// </summary>
    private static bool OffersAFight(int index)
    {
        ClickTower(index);
        var offers = IsShown("PopupBattleInfo/Fight");
        Click("PopupBattleInfo/Close");
        WaitUntil(() => Scenes.Find<PopupBattleInfo>() is null, "the popup to close");
        return offers;
    }

    /// <summary>
    /// Goes back to the realm before staging, so that the map is opened afresh with the new
    /// victories.
    /// </summary>
    private static void ComeBackWith(params int[] victories)
    {
        ReturnToRealm();
        StageVictories(victories);
        OpenCampaign();
    }

    /// <summary>
    /// Gives one alpha for each dot of the road, in the order found: 1 is lit and 0 is dark.
    /// </summary>
    private static float[] LightOf(string road) =>
        [.. FindAll($"{road}/Open").Select(dot => dot.Require<Renderer>().Alpha)];

    /// <summary>The veil's opacity at a tower, from 0 to 255.</summary>
    private static int VeilOver(int index) =>
        AlphaAt(
            Find(ZoneBakeGraph.VeilName).Require<SpriteRenderer>().Sprite!,
            Tower(index).Position.XY / CampaignGeography.Size + new Vector2(0.5f)
        );

    /// <summary>Whether the badge is filled where its portrait would be.</summary>
    private static bool HasPortrait(int index) =>
        AlphaAt(Find($"Mission{index}/Leader").Require<SpriteRenderer>().Sprite!, new Vector2(0.5f, 0.7f)) == 255;

    /// <summary>
    /// Takes a point as shares of the sprite from 0 to below 1, maps it into the sprite's part of
    /// the texture and reads the fourth of the pixel's four bytes. In a texture of 100 by 50, the
    /// uv (0.5, 0.5) is pixel (50, 25), and its alpha is at (25 * 100 + 50) * 4 + 3 = 10203. The
    /// texture must be a PixelTexture, or the cast throws.
    /// </summary>
    private static int AlphaAt(Sprite sprite, Vector2 share)
    {
        var texture = (PixelTexture)sprite.Texture;
        var uv = sprite.Uv.PointAt(share);
        return texture.Pixels[((int)(uv.Y * texture.Height) * texture.Width + (int)(uv.X * texture.Width)) * 4 + 3];
    }
}
