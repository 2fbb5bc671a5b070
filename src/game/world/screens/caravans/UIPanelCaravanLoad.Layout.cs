/*
 * Builds the load panel inside a parent and binds its controls to the panel's methods. The slider
 * and the minus, plus and send buttons sit under one alpha group, so NotEnoughSpace can grey and
 * block them together. The back button and the warning stay outside that group and are not
 * affected by it.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelCaravanLoad
{
    public static UIPanelCaravanLoad AddTo(RectObject parent, Action onBack)
    {
        var root = parent.AddPanel("Load", "ui/inset", 790, 420);
        // Added before the controls, because their handlers below are bound to this instance.
        var panel = root.Add<UIPanelCaravanLoad>();
        panel._icon = root.AddIcon("Icon", null, 110).At(-200, 130);
        panel._labelName = root.AddValue("Name", "", TextStyle.Heading, 400, Align.Left).At(80, 155);
        panel._labelAmount = root.AddValue("Amount", "", TextStyle.Body, 400, Align.Left).At(80, 105);
        panel._labelWarning = root.AddText(
                "Warning",
                "Popup.Caravan.NoRoom",
                TextStyle.Body with
                {
                    Color = Theme.BadInk,
                },
                700
            )
            .At(0, -50)
            .Hidden();
        panel._buttonBack = root.AddRoundButton("Back", "icons/back", onBack).At(-310, -135).Object;

        var controls = root.AddRect("Controls").Stretch();
        panel._controls = controls.Add<AlphaGroup>();
        panel._progressBar = controls.AddSlider("Slider", 500, _ => panel.OnValueChanged()).At(0, 20);
        // OnValueChanged casts the value to int, which would cut off fractions, so the slider
        // moves in whole steps.
        panel._progressBar.WholeNumbers = true;
        controls.AddRoundButton("Minus", "icons/minus", panel.MinusOne, 76).At(-315, 20);
        controls.AddRoundButton("Plus", "icons/plus", panel.PlusOne, 76).At(315, 20);
        controls.AddButton("Send", "Popup.Caravan.Send", panel.Send).At(0, -135);
        return panel;
    }
}
