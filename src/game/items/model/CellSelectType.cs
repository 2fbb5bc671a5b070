namespace Hexhold.Items;

/// <summary>How an item cell is highlighted.</summary>
public enum CellSelectType
{
    None = 0,
    Select = 1,
    TargetReady = 2,
    TargetWrong = 3,
}
