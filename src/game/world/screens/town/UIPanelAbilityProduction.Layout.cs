/*
 * Builds the charges panel: a dial with the icon and timer on the left, the counts of owned and
 * free charges in the middle, and the buttons on the right. Buying goes to the panel's own
 * BuyAbility, while the video button runs the action that the caller passes in.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelAbilityProduction
{
    public static UIPanelAbilityProduction AddTo(RectObject parent, Action onVideo)
    {
        var root = parent.AddPanel("Ability", "ui/navy", MapKit.PageWidth, 170);
        var panel = root.Add<UIPanelAbilityProduction>();
        var dial = root.AddRect("Next").At(-220, 4);
        dial.AddDisc("Track", 120, Theme.Outline);
        panel._progress = dial.AddDial("Dial", 114, Theme.Good);
        // Covers the middle of the dial, so that a ring (114 - 98) / 2 = 8 wide stays in view.
        dial.AddDisc("Plate", 98, Theme.Navy);
        panel._icon = dial.AddIcon("Icon", null, 84);
        panel._labelTimer = dial.AddValue("Timer", "", TextStyle.LightSmall, 130).At(0, -56);

        root.AddText("Title", "Town.Charges", TextStyle.LightSmall with { Color = Theme.Mist }, 220, Align.Left)
            .At(-34, 50);
        panel._labelAmount = root.AddValue("Owned", "", TextStyle.Title, 70, Align.Left).At(-109, 4);
        panel._labelAmountFree = root.AddValue(
                "Free",
                "",
                TextStyle.LightSmall with
                {
                    Color = Theme.Good,
                },
                166,
                Align.Left
            )
            .At(12, 0);
        // The pivot on the left edge lets the row of marks grow to the right from a fixed point.
        panel._rootAbilityFree = root.AddRow("Stored", 6, 26).Pivoted(0, 0.5f).At(-144, -44);

        root.AddButton("Buy", "Map.Buy", panel.BuyAbility, UIColor.Green, 180, 62).At(188, 34);
        var video = root.AddButton("Video", "", onVideo, UIColor.Blue, 180, 62).At(188, -32);
        video.Face.AddIcon("Icon", "icons/ad", 40).At(-52, 3);
        video.Label.Stretch(70, 4, 20, 12).Text = "+1";
        panel._videoRest = VideoRest.AddTo(video);
        return panel;
    }
}
