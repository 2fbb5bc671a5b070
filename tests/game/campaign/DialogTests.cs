/*
 * Checks how a list of speeches is cut into sub-dialogs and how DialogPlayer plays a list with
 * faults in it. The second test puts its own settings into the player, drives it by clicks and
 * reads the avatars from the one open panel through Portraits.
 */
using Hexhold.Tests.Backend;

namespace Hexhold.Tests.Campaigns;

public sealed class DialogTests : StartedGameTest
{
    /// <summary>
    /// A plus opens a new range and both ends are inclusive: "-+-+-" splits into 0 to 0, 1 to 2 and
    /// 3 to 4. An empty string means that no range was found.
    /// </summary>
    [Theory]
    [InlineData("-+-+-", 0, "(0, 0)")]
    [InlineData("-+-+-", 1, "(1, 2)")]
    [InlineData("-+-+-", 2, "(3, 4)")]
    [InlineData("-+-+-", 3, "")]
    [InlineData("+-", -1, "(0, 1)")]
    [InlineData("", 0, "")]
    public void AFlagStartsTheNextSubDialog(string flags, int number, string range)
    {
        List<DialogItem> items = [.. flags.Select(flag => new DialogItem("", false, flag == '+', null))];
        Assert.Equal(range, DialogsSettings.FindSubDialog(items, number).ToString());
    }

    [Fact]
    public void FaultySpeechesAreLeftOutAndTheListenerKeepsTheirPortrait()
    {
        Start();
        // The dialog has to play while game time stands still.
        Time.Scale = 0;
        var player = DialogPlayer.Template.Instantiate();
        var cast = DataManager.DataSettings.dialogs.DialogCharacters;
        DialogItem Speech(string who, bool right) => new(who, right, false, DialogPanel.Template);
        List<DialogItem> items =
        [
            Speech(cast[0].id, false),
            Speech("nobody", true),
            Speech(cast[1].id, true),
            Speech(cast[0].id, false) with
            {
                panelTemplate = null,
            },
        ];
        // There is only mission 0, so asking for mission 1 logs an error and returns false.
        player._settings = new() { DialogCharacters = cast, DialogsForCampaigns = [new("", [new("", items)])] };
        ExpectError("Can't get dialog items: campaign=0, mission=1");
        ExpectError("Invalid character id for dialog item: campaign=0, mission=0, item=1, id=nobody");
        ExpectError("Missing panel template for dialog item: campaign=0, mission=0, item=3");
        var completions = 0;
        Assert.False(player.Show(0, 1, null, true, 0));
        Assert.True(player.Show(0, 0, () => completions++, true, 0));

        Until(() => Scenes.Find<DialogPanel>() is not null, "the first speech");
        // The first click on a panel does not move on: a second later the same speech is still
        // shown.
        player.OnScreenMaskClicked();
        Seconds(1);
        Assert.Equal((cast[0].avatar, null), Portraits());

        // Clicks on a panel that is already closing do not hold it up.
        for (var clicks = 0; clicks < 3; clicks++)
        {
            player.OnScreenMaskClicked();
            Seconds(0.1f);
        }
        Assert.Equal((cast[0].avatar, cast[1].avatar), Portraits());
        Seconds(1);
        // Two clicks finish the speech of cast[1]. Item 3 has no panel, so the dialog completes
        // here, once, and the mask stops catching clicks.
        player.OnScreenMaskClicked();
        player.OnScreenMaskClicked();
        Seconds(1);
        Assert.Equal((1, false), (completions, player._screenMask.raycastTarget));
    }

    private static (Sprite?, Sprite?) Portraits()
    {
        var panel = Assert.Single(Scenes.FindAll<DialogPanel>());
        return (panel.leftAvatar, panel.rightAvatar);
    }
}
