/*
 * Adds the share to the model's movePace first, then gives the model's moveSpeed to the hero's
 * CharacterMoveAgent.
 */
namespace Hexhold.Units;

/// <summary>Changes how fast a hero walks.</summary>
public sealed class HeroMoveSpeedAdapter : BuffAdapter<HeroModel>
{
    public override BuffType buffType => BuffType.MoveSpeed;

    protected override void Change(HeroModel model, float share)
    {
        model.movePace.Add(share);
        Object.Require<CharacterMoveAgent>().SetSpeed(model.moveSpeed);
    }
}
