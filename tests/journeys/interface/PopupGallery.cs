/*
 * Opens popups, the finish screens and the loading screen over the map and takes pictures of them
 * in each language. Popups that need one picture go through Show, which fills, shoots and closes
 * them. Steps that need clicks, a picture name of their own or several pictures call ShootPopup or
 * ShowPopup themselves and then CloseAll. A step has to clear what it opened, or it would stand in
 * the next picture.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The popups that any scene may open, the finish screen and the loading screen, in both languages.</summary>
public sealed class PopupGallery : Gallery
{
    public override string Name => "popups";

    protected override Action[] Launches => [ShowAll];

    private static void ShowAll()
    {
        StartOnMap();
        InEveryLanguage(() =>
        {
            ShowMessages();
            ShowMessagesOfSaves();
            ShowAccountPopups();
            ShowFinishScreens();

            var loading = CoreManager.Instance.SplashScreen;
            loading.Show();
            loading.SetProgress(0.62f);
            Shoot("loading", 0.1f);
            loading.Hide();
        });
    }

    private static void ShowMessages()
    {
        Show<PopupMessage>(popup => popup.Init(Texts.Get("Popup.190")));
        Show<PopupAcceptable>(popup => popup.Init("Popup.ConfirmationBattleExit", "Popup.Yes", true, null));
        Show<PopupNoInternet>(popup => popup.OverrideTextForLogin(LoginType.Native));
        Show<PopupWait>();
        Show<PopupBattleInfo>(popup =>
        {
            // The mission is built anew at each call, because its name and description are looked
            // up in the language of the moment.
            var design = new MissionBaseObject
            {
                missionVisibleId = 3,
                goalType = MissionGoalType.WinByTaking,
                name = Texts.Get("BuildType.Mill"),
                desc = Texts.Get("Battle.Finish.Advice"),
                dropRequiredItems = Rewards(),
            };
            var mission = new MissionModelObject { missionBase = design };
            popup.Init(
                CoreManager.Instance.UserData,
                null,
                Sprites.Get("battle/mill_1_red"),
                mission,
                2,
                3,
                null,
                false
            );
            // Runs inside the fill action, straight after Init, so Init itself has to set the name
            // and may not leave it to a later frame.
            Assert.Equal(design.name, TextOf("PopupBattleInfo/Content/Name"));
        });
    }

    private static void ShowMessagesOfSaves()
    {
        Application.DataDirectory = "/home/robert.longfellow/.local/share/Hexhold";
        // One message for each SaveCondition except Sound, and two more keys. A value added to the
        // enum gets its picture without a change here.
        string[] messages =
        [
            .. Enum.GetNames<SaveCondition>().Except([nameof(SaveCondition.Sound)]),
            "Failing",
            "Unspared",
        ];
        foreach (var message in messages)
        {
            // The message also names the picture, since the same popup is shot several times.
            ShootPopup<PopupNoInternet>(
                popup => popup.Explain(message, Clock.UtcNow, new UnauthorizedAccessException()),
                message
            );
            CloseAll();
        }
        // Puts the journey's own directory back. Otherwise the later steps and the next language
        // would go on with the path set above.
        Application.DataDirectory = DataDirectory;
    }

    private static void ShowAccountPopups()
    {
        Show<PopupOptionsTown>();
        Show<PopupOptionsBattle>();
        Show<PopupChangeName>(popup => popup.Init(false));
        Show<PopupLinkSite>(popup => popup.OnCopyToClipboardClicked());
        Show<PopupFacebookReminder>();
        PopupManager.instance.ShowFacebook(toast => toast.Init("Aldric the Bold", null));
        Shoot("toast", 1f);
        // Show and CloseAll are not used for the toast, so this wait gives it time to pass before
        // the finish screens.
        WaitSeconds(2.2f);
    }

    private static void ShowFinishScreens()
    {
        PopupManager
            .ShowPopup<PopupBattleFinish>()
            .InitVictory(Rewards(), Hero.AddExp(DataManager.DataSettings.heroes[0].ID, 3, 1, 2));
        // The text is read as soon as it appears, because the figure must start from +0 and count
        // up; the picture is taken 4.2 s later, with the count further on.
        WaitUntil(() => IsShown("Victory/Added"), "the hero's experience");
        Assert.StartsWith("+0 ", TextOf("Victory/Added"));
        Shoot("victory", 4.2f);
        Click("Victory/Continue");
        Shoot("spoils", 2f);
        CloseAll();

        // Money is put first in Rewards, so the range [..1] leaves a defeat with 25 money and no
        // materials.
        PopupManager.ShowPopup<PopupBattleFinish>().InitDefeat(Rewards()[..1]);
        Shoot("defeat", 1.2f);
        CloseAll();
    }

    /// <summary>
    /// Returns money and the first three materials of the settings, 25 of each. The items are
    /// created at each call, so no two screens share them.
    /// </summary>
    private static List<Item> Rewards()
    {
        var materials = DataManager.DataSettings.items.Where(item => item.info.group == ItemGroup.Materials).Take(3);
        List<Item> rewards =
        [
            .. materials.Select(item => item.ID).Prepend((int)BaseItem.Money).Select(id => DataManager.CreateItem(id)!),
        ];
        rewards.ForEach(item => item.amount = 25);
        return rewards;
    }

    private static void Show<T>(Action<T>? fill = null)
        where T : PopupBase
    {
        ShootPopup(fill);
        CloseAll();
    }

    private static void CloseAll()
    {
        PopupManager.CloseAll();
        // Gives the closing windows time to leave before the next picture.
        WaitSeconds(0.3f);
    }
}
