/*
 * Remembers the model of the last building to arrive, then writes each arriving value into its
 * chosen property and signals completion with that value. A value that comes before any building
 * is dropped.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Sets one property of the building that arrived before, and passes the value on.</summary>
public sealed class SetBuildingProperty : GraphNode
{
    public NodeData? build;
    public NodeData? value;
    public BuildingProperty buildProp;
    public NodeData? complete;

    private BuildingModel? _buildingModel;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        // Data that is no building leaves the earlier one in place as the target.
        if (fieldName == nameof(build) && data.value is IBuildingPresenter building)
            (build, _buildingModel) = (data, building.concreteModel);
        if (fieldName != nameof(value) || _buildingModel is null)
            return;

        if (buildProp == BuildingProperty.ProduceTimer)
            _buildingModel.produceTime = (value = data).valueFloat;
        else if (buildProp == BuildingProperty.Defence)
            _buildingModel.defence.unclamped = (value = data).valueFloat;
        if (value != null)
            SendData(nameof(complete), complete = value);
    }
}
