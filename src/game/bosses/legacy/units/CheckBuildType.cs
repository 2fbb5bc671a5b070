namespace Hexhold.DataFlowGraph;

/// <summary>Tells buildings of one type from everything else.</summary>
public sealed class CheckBuildType : BranchNode
{
    public NodeData? build;
    public BuildType buildingType;

    public override void ReceiveData(NodeData data, string fieldName) =>
        Branch(build = data, (data.value as IBuildingPresenter)?.concreteModel.buildingType == buildingType);
}
