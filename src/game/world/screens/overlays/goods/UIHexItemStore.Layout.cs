/*
 * Builds the bubble from its pin, dial, icon and amount tag, and wires a button over it to the
 * store's press, release and exit handlers.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIHexItemStore
{
    public static UIHexItemStore AddTo(RectObject parent)
    {
        var root = parent.AddRect("Store").Sized(124, 148);
        var store = root.Add(new UIHexItemStore { _shine = root.AddShine(250).At(0, 12) });
        root.AddImage("Pin", "ui/pin").Stretch();

        var face = root.AddRect("Face").At(0, 12);
        face.AddDisc("Track", 100, Theme.Parchment);
        store._progress = face.AddDial("Dial", 100, Color.Hex("#5cb82e"));
        // At 82 against the dial's 100, the plate covers the middle and leaves a rim to show the
        // fill.
        face.AddDisc("Plate", 82, Theme.Cream);
        store._icon = face.AddIcon("Icon", null, 68).At(0, 6);

        // Within the bubble's own width, where it cannot run into a neighbour's.
        store.labelAmount = root.AddPanel("Tag", "ui/pill_dark", 116, 40)
            .At(0, -34)
            .AddValue("Amount", "", TextStyle.Button, 106);

        var button = root.AddRect("Button").Sized(124, 124).At(0, 12).WithHint("Map.Store.Hint");
        // HUDHexItems finds this marker among the children and names it for the tutorial.
        button.Add<TutorMarkedObject>();
        var pointer = button.Add<PointerRelay>();
        pointer.Down += _ => store.PressOnResource();
        pointer.Up += _ => store.UpOnResource();
        pointer.Exit += _ => store.ExitFromButton();
        return store;
    }
}
