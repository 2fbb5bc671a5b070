/*
 * Lays out the panel for one speech: a text bubble with a name plate, and a portrait on either
 * side. Build fills the panel's fields with these parts and with the callbacks and fades for
 * opening and closing. The bubble fades by tween, while each portrait scales through its own
 * animator. ShowPortrait sets a side's picture and dims whoever is not speaking.
 */
namespace Hexhold.Campaigns;

public sealed partial class DialogPanel
{
    public static readonly Template<DialogPanel> Template = new(Build);

    private const float PortraitSize = 300;
    /// <summary>
    /// Half the bubble is 580 wide and half a portrait 150, so 750 leaves a gap of 20, or 8 beside
    /// the wider rim.
    /// </summary>
    private const float PortraitX = 750;
    private const float NameX = 310;
    private const float Height = 250;

    /// <summary>Avatars leave a margin for a frame around their medallion, which the heroes' portraits fill.</summary>
    private const float AvatarZoom = 1.16f;

    private static readonly Color Listening = new(0.55f, 0.55f, 0.66f);

    private static DialogPanel Build()
    {
        var root = new RectObject("Speech").Sized(Screen.Width, 0).Anchor(Align.Bottom).At(0, 150);
        var panel = root.Add<DialogPanel>();
        var bubble = root.AddPanel("Bubble", "ui/window_small", 1160, Height);
        // The fades made by AddFade act on this group, so the bubble's contents fade together.
        bubble.Add<AlphaGroup>();
        var plate = bubble.AddPanel("Plate", "ui/navy", 460, 72).At(0, Height / 2 + 10);
        panel._name = plate.AddValue("Name", "", TextStyle.Gold, 420);
        panel._text = bubble.AddParagraph("Text", "", TextStyle.Heading, 1060, 140).At(0, 4);
        var next = bubble.AddIcon("Next", "icons/arrow_right", 48).Anchor(Align.BottomRight).At(-26, 18).Hidden();
        next.Rect.AddText("Hint", "MissionDialog.Next", TextStyle.Small, 420, Align.Right)
            .Anchor(Align.Right)
            .At(-56, 0);
        (panel._leftAvatar, panel._leftAnimator) = AddPortrait(root, "Left", -PortraitX);
        (panel._rightAvatar, panel._rightAnimator) = AddPortrait(root, "Right", PortraitX);

        // Reads the side each time the panel opens, since one panel serves speakers on both. The
        // plate's centre sits at 250 / 2 + 10 = 135, just above the bubble's top edge.
        panel._beforeOpenAnimation = () => plate.At(panel._onRight ? NameX : -NameX, Height / 2 + 10);
        // The arrow starts hidden and appears only when the opening has finished.
        panel._afterOpenAnimation = () => next.Object.SetActive(true);
        panel._openAnimation = AddFade(bubble, from: 0, to: 1, seconds: 0.25f);
        panel._closeAnimation = AddFade(bubble, from: 1, to: 0, seconds: 0.12f);
        return panel;
    }

    private static TweenWrapper AddFade(RectObject bubble, float from, float to, float seconds) =>
        bubble.Add(
            new TweenWrapper
            {
                DefaultDuration = seconds,
                TweenList =
                [
                    new()
                    {
                        SceneObject = bubble,
                        TweenEffect = TweenEffects.UI_CanvasGroup_Fade,
                        UseInitialValue = true,
                        InitialFloat = from,
                        Float = to,
                    },
                ],
            }
        );

    private static (Image, Animator) AddPortrait(RectObject root, string side, float x)
    {
        // The holder has no size of its own; it is the point around which portrait and rim scale
        // together.
        var holder = root.AddRect(side).Sized(0, 0).At(x, 20);
        // Unscaled time keeps the portraits moving at full speed when the game's time scale is
        // lowered.
        var animator = holder
            .Add(new Animator { Unscaled = true })
            .AddState(OpenTrigger, () => holder.TweenScale(1, 0.25f).From(new Vector3(0.5f)).SetEase(Ease.OutBack))
            .AddState(CloseTrigger, () => holder.TweenScale(0.5f, 0.12f).SetEase(Ease.InQuad))
            .OnTrigger(OpenTrigger, OpenTrigger)
            .OnTrigger(CloseTrigger, CloseTrigger);
        var portrait = holder.AddIcon("Portrait", null, PortraitSize);
        holder.AddIcon("Rim", "ui/round_rim", PortraitSize * 1.08f);
        return (portrait, animator);
    }

    private static void ShowPortrait(Image image, Sprite? portrait, bool speaks)
    {
        // Switches the holder rather than the image, so that no empty rim stays behind when there
        // is no portrait.
        image.Object.Parent!.SetActive(portrait is not null);
        (image.Sprite, image.Color) = (portrait, speaks ? Color.White : Listening);
        // An avatar grows from 300 to 348, pushing its margin outwards. Only the image is scaled,
        // because the animator owns the holder's scale. A null portrait gets 1.
        image.Object.LocalScale = new Vector3(portrait?.Name.Contains("/avatar_") == true ? AvatarZoom : 1);
    }
}
