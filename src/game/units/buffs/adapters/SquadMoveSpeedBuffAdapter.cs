namespace Hexhold.Units;

/// <summary>Changes how fast a squad marches.</summary>
public sealed class SquadMoveSpeedBuffAdapter : BuffAdapter<SquadModel>
{
    public override BuffType buffType => BuffType.MoveSpeed;

    protected override void Change(SquadModel model, float share) => model.movePace.Add(share);
}
