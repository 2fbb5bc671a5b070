/*
 * Reads the chosen property from an arriving building and pushes it in new node data. Anything
 * that is no building is kept in the input field but sends nothing on.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Pushes one property of the arriving building.</summary>
public sealed class GetBuildingProperty : GraphNode
{
    public NodeData? build;
    public BuildingProperty buildProp;
    public NodeData? value;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        build = data;
        if (data.value is not IBuildingPresenter { concreteModel: var model })
            return;
        object? property = buildProp switch
        {
            BuildingProperty.BuildType => model.buildingType,
            BuildingProperty.ProduceTimer => model.produceTime,
            BuildingProperty.Player => model.owner.Value,
            BuildingProperty.Defence => model.defence.unclamped,
            _ => null,
        };
        // A property the switch does not list gives null, and the flow ends here.
        if (property != null)
            SendData(nameof(value), value = new NodeData(property));
    }
}
