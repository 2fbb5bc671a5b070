/*
 * Credits the owner's stock each time the base timer calls Produce, and gives feedback to the
 * human player alone.
 */
namespace Hexhold.Units;

/// <summary>Adds food or gold to its owner's stock.</summary>
public sealed class ResourcesProducerBehaviour : ProduceBuildingBehaviour
{
    internal Resource producingResource;
    internal Vector2 resourceUIPosition;
    internal AudioClip[] produceSounds = [];

    protected override void Produce()
    {
        var owner = buildingModel.owner.Value;
        // Anything other than gold goes to food.
        var stock = producingResource == Resource.Gold ? owner.gold : owner.food;
        stock.Value += buildingModel.produceAmount;
        // Every owner gets the resource, but only Player1 sees the floating text and hears the
        // sound.
        if (owner.player != Player.Player1)
            return;

        var pool = poolRepository.producedResourscesUIPool;
        pool.Pop<FlyAndFadeTextView>(Position + resourceUIPosition.ToVector3(), Object)
            .Init(buildingModel.produceAmount, pool);
        SoundManager.PlayRandomSound(SoundTypes.UI, produceSounds);
    }
}
