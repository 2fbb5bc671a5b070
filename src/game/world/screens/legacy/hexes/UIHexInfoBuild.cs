/*
 * Adds a highlight and pointer handling to the building card. A press shows the highlight, and a
 * release or the end of a drag hides it. Leaving the card with the mouse held marks it as chosen
 * and starts the construction move.
 */
namespace Hexhold.WorldScreens;

/// <summary>A building card that can also be dragged out onto the map.</summary>
public sealed class UIHexInfoBuild : UIHeroUnitInfo
{
    public static new readonly Template<UIHexInfoBuild> Template = new(Build);

    private SceneObject _selection = null!;

    public bool IsChosen { get; private set; }

    public void ClickDown() => _selection.SetActive(true);

    public void ClickUp() => _selection.SetActive(false);

    public void DragEnd() => ClickUp();

    public void Click() => IsChosen = true;

    public void BuildingStart()
    {
        // A pointer that merely passes over the card also leaves it, and must not start a move.
        if (!Input.MouseHeld)
            return;
        IsChosen = true;
        BuildingEvents.BuildingConstructionMoveStart.Send();
    }

    /// <summary>
    /// Coming back with the mouse held takes the choice back; otherwise it stays as it was.
    /// </summary>
    public void SquadPathCancel() => IsChosen &= !Input.MouseHeld;

    private static UIHexInfoBuild Build()
    {
        var card = BuildCard<UIHexInfoBuild>();
        card._selection = card.AddImage("Selection", "ui/card_selected").Stretch(-10).Hidden().Object;
        card._selection.SetAsFirstSibling();
        var pointer = card.Object.Add<PointerRelay>();
        pointer.Down += _ => card.ClickDown();
        pointer.Up += _ => card.ClickUp();
        pointer.Click += _ => card.Click();
        pointer.Exit += _ => card.BuildingStart();
        pointer.Enter += _ => card.SquadPathCancel();
        pointer.EndDrag += _ => card.DragEnd();
        return card;
    }
}
