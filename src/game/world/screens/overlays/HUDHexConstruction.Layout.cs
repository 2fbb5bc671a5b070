namespace Hexhold.WorldScreens;

public sealed partial class HUDHexConstruction
{
    public static readonly Template<HUDHexConstruction> Template = new(Build);

    private static HUDHexConstruction Build()
    {
        var (hud, root) = BuildOverlay<HUDHexConstruction>();
        hud._labelBuildType = root.AddValue("Name", "", TextStyle.Title, 640).At(0, 250);

        // The whole hex is the handle, so that the building itself can be picked up.
        var handle = root.AddRect("Move").Sized(260, 190).At(0, 10).Solid();
        handle.AddPanel("Badge", "ui/round_navy", 84, 84).At(0, -30).AddIcon("Icon", "icons/move", 54);
        handle.Add<PointerRelay>().Down += _ => hud.StartMove();

        root.AddRoundButton("Cancel", "icons/close", hud.ClickCancel, 124, UIColor.Red).At(-84, -170);
        var ok = root.AddRoundButton("Ok", "icons/check", hud.ClickOk, 124, UIColor.Green).At(84, -170);
        var refused = ok.Face.AddPanel("Refused", "ui/round_grey", 124, 124);
        refused.AddIcon("Icon", "icons/lock", 70);
        hud._buttonOkFail = refused;
        hud._labelAdvice = root.AddCallout("Advice", "", 640, 92);
        hud._labelAdvice.Rect.Parent!.At(0, -300);
        return hud;
    }
}
