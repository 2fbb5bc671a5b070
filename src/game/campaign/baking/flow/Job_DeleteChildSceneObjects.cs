namespace Hexhold.CampaignMapBaking;

/// <summary>Removes what an earlier bake put under an object.</summary>
public sealed class Job_DeleteChildSceneObjects : AbstractJob
{
    internal SceneObject _parent = null!;

    protected override void Init() => CheckMissing(_parent, "Parent");

    protected override void Do() => Helper.DeleteChildSceneObjects(_parent);
}
