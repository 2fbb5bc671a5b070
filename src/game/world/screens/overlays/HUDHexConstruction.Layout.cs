/*
 * Builds the placement overlay: the building's name on top, a drag handle over the hex, the cancel
 * and confirm buttons below it and a line of advice at the bottom.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexConstruction
{
    public static readonly Template<HUDHexConstruction> Template = new(Build);

    private static HUDHexConstruction Build()
    {
        var (hud, root) = BuildOverlay<HUDHexConstruction>();
        hud._labelBuildType = root.AddValue("Name", "", TextStyle.Title, 640).At(0, 230);

        // The whole hex is the handle, so that the building itself can be picked up.
        var handle = root.AddRect("Move").Sized(340, 230).At(0, 10).Solid();
        handle.AddIcon("Left", "icons/arrow_left", 64).At(-150, -10);
        handle.AddIcon("Right", "icons/arrow_right", 64).At(150, -10);
        // Reacts to the press and not to a finished click, so that the move begins while the
        // pointer is still down.
        handle.Add<PointerRelay>().Down += _ => hud.StartMove();

        root.AddRoundButton("Cancel", "icons/close", hud.ClickCancel, 124, UIColor.Red).At(-84, -196).OnEscape();
        var ok = root.AddRoundButton("Ok", "icons/check", hud.ClickOk, 124, UIColor.Blue).At(84, -196);
        // Lies over the face of the confirm button and doubles as state: IsRefused reads whether
        // it is active.
        var refused = ok.Face.AddPanel("Refused", "ui/round_grey", 124, 124);
        refused.AddIcon("Icon", "icons/lock", 70);
        hud._buttonOkFail = refused;
        hud._labelAdvice = root.AddCallout("Advice", "", 800, 104);
        // The label sits inside its callout, so the parent is moved to take the frame along.
        hud._labelAdvice.Rect.Parent!.At(0, -330);
        return hud;
    }
}
