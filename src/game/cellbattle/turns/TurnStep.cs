namespace Hexhold.CellBattle;

/// <summary>Actions that the replay shows at the same moment. There may be none.</summary>
public sealed class TurnStep
{
    public int stepNumber;
    public List<TurnStepAction> listActions = [];
}
