namespace Hexhold.Tutoring;

/// <summary>A bag panel, as a lesson sees it.</summary>
public interface IBagCells
{
    UIInventoryCell? GetCellByItemBaseID(int baseID, RarenessType rareness);
}
