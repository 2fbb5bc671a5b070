/*
 * Lays out the construction timer with the video button and the crystal button side by side
 * beneath it, and hands the component those parts that change as time runs.
 */
namespace Hexhold.WorldScreens;

public sealed partial class SpeedUpPanel
{
    public static SpeedUpPanel AddTo(RectObject parent)
    {
        var root = parent.AddPanel("SpeedUp", "ui/navy", MapKit.PageWidth, 222);
        // Added before its buttons, because their handlers are methods of this instance.
        var panel = root.Add<SpeedUpPanel>();
        root.AddText("Title", "Map.Construction", TextStyle.Light, 540).At(0, 76);
        panel._progressTimer = root.AddColorBar("Timer", UIColor.Green, 516, 42).At(12, 28);
        panel._progressTimer.icon = Sprites.Get("icons/clock");

        var video = root.AddButton("Video", "", panel.SkipTimerByAds, UIColor.Blue, 274, 84).At(-142, -50);
        video.Face.AddIcon("Icon", "icons/ad", 48).Anchor(Align.Left).At(16, 4);
        // The icon takes up 16 + 48 = 64 at the left, so an inset of 68 keeps the text clear of
        // it.
        video.Label.Stretch(68, 8, 14, 16).Styled(TextStyle.Light with { Size = 24 }).Wrap = true;
        panel._buttonAds = video.View;
        panel._videoRest = VideoRest.AddTo(video);
        panel._labelSpeedUpCrystals = root.AddPriceButton(
                "Crystals",
                "Map.Finish",
                "icons/crystal",
                panel.SkipTimerByCrystals,
                UIColor.Purple,
                274,
                84
            )
            .At(142, -50)
            .Price;
        return panel;
    }
}
