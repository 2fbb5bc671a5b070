namespace Hexhold.WorldScreens;

/// <summary>A building card that can also be dragged out onto the map.</summary>
public sealed class UIHexInfoBuild : UIHeroUnitInfo
{
    internal SceneObject _selection = null!;

    public bool IsChosen { get; private set; }

    public void ClickDown()
    {
        _selection.Position = Position;
        _selection.SetActive(true);
    }

    public void ClickUp() => _selection.SetActive(false);

    public void DragEnd() => ClickUp();

    public void Click() => IsChosen = true;

    public void BuildingStart()
    {
        if (!Input.MouseHeld)
            return;
        IsChosen = true;
        EventDispatcher.SendEvent(EventName.BuildingConstructionMoveStart);
    }

    public void SquadPathCancel() => IsChosen &= !Input.MouseHeld;
}
