/*
 * Runs the production timer and calls Produce, which subclasses define; a change of owner starts
 * the interval again.
 */
namespace Hexhold.Units;

/// <summary>A building that yields something at intervals while a side owns it.</summary>
public abstract class ProduceBuildingBehaviour : BuildingBehaviour
{
    private IncrementalTimer produceTimer;

    protected virtual bool CanProduce() => TutorGameAgent.IsEnabledProducingOfUnitsAndResources();

    protected abstract void Produce();

    protected override void OnOwnerChanged()
    {
        base.OnOwnerChanged();
        produceTimer.Reset();
    }

    protected override void UpdateState(UpdateToken update)
    {
        base.UpdateState(update);
        // The order matters: the timer stands still under a neutral owner, but keeps running while
        // CanProduce forbids production.
        if (
            buildingModel.owner.Value.player != Player.Neutral
            && produceTimer.IsTriggered(buildingModel.produceTime, update.deltaTime)
            && CanProduce()
        )
            Produce();
    }
}
