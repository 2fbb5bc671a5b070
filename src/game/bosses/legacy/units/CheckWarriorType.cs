namespace Hexhold.DataFlowGraph;

/// <summary>Tells living squads of one type from everything else.</summary>
public sealed class CheckWarriorType : BranchNode
{
    public NodeData? squad;
    public WarriorType warriorType;

    public override void ReceiveData(NodeData data, string fieldName) =>
        Branch(squad = data, (data.value as SquadPresenter)?.concreteModel?.warriorType == warriorType);
}
