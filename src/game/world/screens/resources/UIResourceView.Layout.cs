/*
 * Lays out the item card and wires it to its component, which is added first so that the button
 * can call its ClickOnResource.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIResourceView
{
    public static readonly Vector2 CardSize = new(144, 148);
    public static readonly Template<UIResourceView> Template = new(Build);

    private static UIResourceView Build()
    {
        var root = new RectObject("Card").Sized(CardSize);
        var card = root.Add<UIResourceView>();
        root.AddImage("Back", "ui/card").Stretch();
        root.Solid().Add<Button>().Clicked += card.ClickOnResource;
        root.Add<TutorMarkedObject>();
        card._resName = root.AddParagraph("Name", "", TextStyle.Small, 134, 50).At(0, 44);
        card._resIcon = root.AddIcon("Icon", null, 62).At(0, -5);

        var amount = TextStyle.Body with { Size = 26 };
        card._resValue = root.AddValue("Amount", "", amount, 136).At(0, -50);
        // This panel sits where the plain amount does and carries a second label in the warning
        // colour; ShowAmounts fills both and switches the panel on when stock falls short.
        var lacking = root.AddPanel("Lacking", "ui/pill_dark", 140, 34).At(0, -50);
        card._panelNotReady = lacking;
        card._resValueRed = lacking.AddValue("Amount", "", amount with { Color = Theme.Bad }, 136);
        return card;
    }
}
