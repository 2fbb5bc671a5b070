namespace Hexhold.Units;

/// <summary>Trains warriors up to the garrison's capacity, and beyond it under a bought buff.</summary>
public sealed class UnitsProducerBehaviour : ProduceBuildingBehaviour
{
    internal WarriorType warriorType;

    public WarriorType producedType => warriorType;

    protected override void Produce()
    {
        if (buildingPresenter.hasUserBuff || buildingModel.warriorsAmount.Value < buildingModel.warriorsCapacity)
            buildingModel.IncreaseSquadUnits(warriorType, buildingModel.produceAmount);
    }
}
