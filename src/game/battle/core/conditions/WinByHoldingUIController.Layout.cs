/*
 * Builds the widget behind Template: a blue bar on the left for Player1, a red one on the right
 * for Player2, and a crown. Build hands both views to the controller, whose Init later picks from
 * them by player.
 */
namespace Hexhold.BattleCore;

public sealed partial class WinByHoldingUIController
{
    public static readonly Template<WinByHoldingUIController> Template = new(Build);

    private const float BarWidth = 190f;

    private static WinByHoldingUIController Build()
    {
        var root = new RectObject("WinByHoldingUI").Sized(2f * BarWidth + 60f, 52f).Anchor(Align.Top).At(0f, -76f);
        WinByHoldingPlayerUIView[] views =
        [
            AddView(root, Player.Player1, UIColor.Blue, -1f),
            AddView(root, Player.Player2, UIColor.Red, 1f),
        ];
        root.AddIcon("Crown", "icons/crown", 56f);
        return root.Add(new WinByHoldingUIController { _views = views });
    }

    private static WinByHoldingPlayerUIView AddView(RectObject root, Player player, UIColor color, float side)
    {
        // The offset is 190 / 2 + 30 = 125 to either side. The 30 is half of the 60 added to the
        // root's width, so the two change together.
        var bar = root.AddPlainBar(player.ToString(), color, BarWidth).At(side * (BarWidth / 2f + 30f), 0f);
        var label = bar.Rect.AddValue("Share", "0%", TextStyle.LightSmall, BarWidth);
        return bar.Object.Add(new WinByHoldingPlayerUIView(player, bar, label));
    }
}
