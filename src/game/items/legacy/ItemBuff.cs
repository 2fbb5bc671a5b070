namespace Hexhold.Items;

/// <summary>A buff of some strength on a building level.</summary>
public sealed class ItemBuff
{
    public ItemBuffBaseObject baseBuff = new();

    /// <summary>The combat buff that was last made from this.</summary>
    public Buff buff;
    public float value;

    /// <summary>The cost in food, then the duration in seconds.</summary>
    public float[] values = [];

    public ParamType paramType => baseBuff.paramType;

    public float GetValue() => value;

    public int GetCostInFood() => (int)values[0];

    public float GetDuration() => values[1];

    /// <summary>Runs the definition's graph on a building. A failure is logged, and undoes nothing that came before it.</summary>
    public void ApplyToBuilding(BuildingPresenterProxy? buildingPresenter)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(buildingPresenter);
            if (RunAction(buildingPresenter)?.value is not Buff made)
                return;
            buff = made;
            baseBuff.buffVisualizer?.Instantiate(buildingPresenter.buffFXPivot).Init(buff, buildingPresenter);
        }
        catch (Exception e)
        {
            Log.Warning($"[{nameof(ItemBuff)}] Can't apply '{baseBuff.objectName}': {e}");
        }
    }

    /// <summary>The graph lives on an object of its own under the building, until one of its nodes destroys that.</summary>
    private NodeData? RunAction(BuildingPresenterProxy building)
    {
        var action = baseBuff.action ?? throw new GameDesignException("The buff has no graph");
        var runner = Lib.AddObject<Obj>(building.Object);
        try
        {
            return runner.StartGraph(action).Run(building, value, GetCostInFood(), GetDuration());
        }
        catch
        {
            runner.Object.DestroyNow();
            throw;
        }
    }
}
