/*
 * Builds the current hero's button, a hidden drawer of entries and the animator that slides the
 * drawer. AddTo returns the controller with its entry list, portrait and animator assigned, which
 * its handlers rely on. Lengths are mostly multiples of the size passed in, so the whole control
 * scales with it.
 */
namespace Hexhold.Items;

public sealed partial class UIHeroButtonController
{
    private const int HeroCount = 3;
    private const float SlideSeconds = 0.18f;

    public static UIHeroButtonController AddTo(RectObject parent, float size)
    {
        var root = parent.AddRect("HeroButton").Sized(size, size);
        var controller = root.Add<UIHeroButtonController>();

        // Three heroes and two buttons of 0.7 with four gaps of 0.05 take 3.7 of the drawer's 4.45
        // sizes, so a change to HeroCount needs a new drawer width.
        var entrySize = size * 0.7f;
        // The pivot on the left edge makes the horizontal scaling unroll the drawer to the right
        // instead of from its middle.
        var drawer = root.AddPanel("Drawer", "ui/navy", size * 4.45f, size * 1.26f)
            .Pivoted(0, 0.5f)
            .At(0, -4)
            .Solid()
            .Hidden();
        var entries = drawer.AddRow("Entries", size * 0.05f, entrySize).Anchor(Align.Right).At(-size * 0.16f, 8);
        for (var i = 0; i < HeroCount; i++)
            controller._heroButtons.Add(UIHeroButton.AddTo(entries, $"Hero{i}", entrySize));
        void AddEntry(string name, string icon, Action onClick, string key) =>
            entries
                .AddRoundButton(name, icon, onClick, entrySize, UIColor.Blue, key)
                .Label.Sized(entrySize * 1.06f, 30);
        AddEntry("Army", "icons/army", controller.OnClickArmy, "Map.Hero.Army");
        AddEntry("Gear", "icons/helmet", controller.OnClickInventory, "Map.Hero.Gear");

        var button = root.AddPictureButton("Current", "ui/round_blue", controller.OnClickPortrait, size, size);
        controller.Portrait = UIHeroAvatar.AddTo(button.Face, size);

        // The drawer starts at the closed scale, flat in x only, so that the first opening also
        // grows from zero width.
        var closed = drawer.LocalScale = new Vector3(0, 1, 1);
        controller._controller = root.Add(new Animator { Unscaled = true })
            .AddState(
                "Open",
                () =>
                {
                    // The drawer is activated before its tween so that the growth can be seen;
                    // closing deactivates it only on completion, or it would vanish before
                    // shrinking.
                    drawer.SetActive(true);
                    return drawer.TweenScale(1, SlideSeconds);
                }
            )
            .AddState("Closed", () => drawer.TweenScale(closed, SlideSeconds).OnComplete(() => drawer.SetActive(false)))
            .OnTrigger(OPEN_TRIGGER, "Open")
            .OnTrigger(CLOSE_TRIGGER, "Closed");
        return controller;
    }
}
