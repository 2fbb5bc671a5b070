/*
 * Choose puts on a frame and an avatar in the popup and compares the HUD with the Chosen pair;
 * FindItKept makes the same comparison after another start. That second launch picks nothing
 * itself, so it holds only if Choose has run before it.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>Another avatar and frame show on the HUD at once and after a restart.</summary>
public sealed class AvatarJourney : Journey
{
    private static readonly (string, string) Chosen = ("portraits/avatar_2004", "portraits/frame_3003");

    public override string Name => "avatar";

    protected override Action[] Launches => [Choose, FindItKept];

    private static (string, string) OnHud => (SpriteOf("HUD/Avatar/Picture"), SpriteOf("HUD/Avatar/Frame"));

    private static string SpriteOf(string path) => Find(path).Require<Image>().Sprite!.Name;

    private static void Choose()
    {
        StartOnMap();
        // With its model unfollowed, this second view must still show avatar_2000 at the end, when
        // the HUD has moved on to 2004.
        var frozen = UIPlayerAvatar.AddCurrentPlayer(new RectObject("Frozen"), 100);
        frozen._unfollowModel = true;
        frozen.Object.KeepAcrossScenes();

        Click("HUD/Avatar");
        var chooser = WaitFor<PopupAvatarChange>();
        Click("FrameTab");
        Assert.Equal(6, Scenes.FindAll<AvatarInfoItem>().Length);
        Click("Card3003");
        // Counted with the frame tab open: a switch of tabs that subscribed anew without
        // unsubscribing would raise it.
        var listeners = EventDispatcher.ListenerCount;
        Click("AvatarTab");
        Assert.Equal(listeners, EventDispatcher.ListenerCount);
        Click("Card2004");
        Dismiss(chooser);

        Assert.Equal(Chosen, OnHud);
        Assert.Equal("portraits/avatar_2000", frozen._avatar!.Sprite!.Name);
    }

    private static void FindItKept()
    {
        StartOnMap();
        WaitSeconds(1);
        Assert.Equal(Chosen, OnHud);
    }
}
