namespace Hexhold.Tutoring;

/// <summary>No window is open; the panels over hexes do not count.</summary>
public sealed class TutorCondition_AllPopupsClosed : TutorCustomCondition
{
    public override bool IsTrue() => !PopupManager.IsAnyPopupOpen(includeHUDs: false);
}
