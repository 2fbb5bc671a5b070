namespace Hexhold.WorldMap;

/// <summary>Paints an enemy squad's hero in the enemy's colours.</summary>
public sealed class SquadColours : Component
{
    protected override void OnStart()
    {
        if (GetInParent<Squad>()?.data.playerID > Owners.Human && GetInChildren<ModelAnimator>() is { } body)
            body.Sheet = FigureSheet.Of(body.Kind, Player.Player2);
    }
}
