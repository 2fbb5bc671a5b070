namespace Hexhold.WorldScreens;

public sealed partial class UIResourceView
{
    public static readonly Vector2 CardSize = new(112, 140);
    public static readonly Template<UIResourceView> Template = new(Build);

    private static UIResourceView Build()
    {
        var root = new RectObject("Card").Sized(CardSize);
        var card = root.Add<UIResourceView>();
        root.AddImage("Back", "ui/card").Stretch();
        root.Solid().Add<Button>().Clicked += card.ClickOnResource;
        root.Add<TutorMarkedObject>();
        card._resName = root.AddParagraph("Name", "", TextStyle.Small with { Size = 17 }, 98, 34).At(0, 45);
        card._resIcon = root.AddIcon("Icon", null, 62).At(0, 0);

        var amount = TextStyle.Body with { Size = 23 };
        card._resValue = root.AddValue("Amount", "", amount, 98).At(0, -44);
        var lacking = root.AddPanel("Lacking", "ui/pill_dark", 108, 32).At(0, -44);
        card._panelNotReady = lacking;
        card._resValueRed = lacking.AddValue("Amount", "", amount with { Color = Theme.Bad }, 98);
        return card;
    }
}
