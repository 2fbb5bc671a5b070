/*
 * Carries a cell's icon from the pointer to that cell, a step in each LateUpdate. FlyBegin hides
 * the cell's own icon and FlyEnd brings it back, so a flight has to finish through FlyEnd.
 */
namespace Hexhold.Items;

/// <summary>The picture that flies from the pointer into a cell, whose own icon hides meanwhile.</summary>
public sealed class UICellFly : CellPicture
{
    private const float ArrivalDistance = 0.01f;
    private const float Speed = 10;

    private UIInventoryCell? _cellTo;
    private Action<Vector3>? _callBack;

    public void FlyBegin(Camera? camera, UIInventoryCell? cellTo, Action<Vector3>? callBack)
    {
        // Gives the cell of an unfinished flight its icon back before the fields are overwritten.
        FlyEnd();
        if (cellTo is null)
            return;
        (_cellTo, _callBack) = (cellTo, callBack);
        MoveToPointer(camera);
        cellTo.icon.Object.SetActive(false);
        ShowIconOf(cellTo);
    }

    public void FlyEnd()
    {
        // Emptied before the callback runs, so that a callback may begin a new flight.
        var (cell, callBack) = (_cellTo, _callBack);
        (_cellTo, _callBack) = (null, null);
        Object.SetActive(false);
        if (!cell.IsAlive())
            return;
        cell.icon.Object.SetActive(true);
        callBack?.Invoke(cell.Position);
    }

    protected override void LateUpdate()
    {
        // Covers a share of the remaining way: a delta of 0.02 gives 0.2, so a gap of 100 becomes
        // 80.
        if (!_cellTo.IsAlive() || Vector2.Distance(Position.XY, _cellTo.Position.XY) < ArrivalDistance)
            FlyEnd();
        else
            MoveTo(Vector3.Lerp(Position, _cellTo.Position, Maths.Clamp01(Time.Delta * Speed)));
    }
}
