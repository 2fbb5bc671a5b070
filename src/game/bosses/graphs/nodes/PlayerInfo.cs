/*
 * Keeps the player that SetPlayerController takes from a controller, so that Filter and
 * SelectorBuilds can test an owner against it.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Tells the other nodes whose graph this is.</summary>
public sealed class PlayerInfo : GraphNode
{
    public PlayerModel? playerModel;
    public Player player;

    public void SetPlayerController(PlayerController controller)
    {
        playerModel = controller.playerModel;
        player = playerModel.player;
    }

    /// <summary>
    /// Neutral owners are no enemies, and asking for Neutral or Friend yields false whoever the
    /// owner is.
    /// </summary>
    public bool CheckSide(Player other, PlayerSide side) =>
        side switch
        {
            PlayerSide.My => other == player,
            PlayerSide.Enemy => other != player && other != Player.Neutral,
            _ => false,
        };
}
