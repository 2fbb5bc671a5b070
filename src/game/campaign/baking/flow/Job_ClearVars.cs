namespace Hexhold.CampaignMapBaking;

/// <summary>Clears every variable on an object and below it.</summary>
public sealed class Job_ClearVars : AbstractJob
{
    internal SceneObject _varsParent = null!;

    protected override void Init() => CheckMissing(_varsParent, "VarsParent");

    protected override void Do() =>
        _varsParent.GetAllInChildren<AbstractVar>(includeInactive: true).ForEach(variable => variable.Clear());
}
