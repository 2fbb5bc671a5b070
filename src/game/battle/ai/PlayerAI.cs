namespace Hexhold.BattleAI;

/// <summary>Ties a data-flow graph on a controller's object to the side it plays for.</summary>
public sealed class PlayerAI : Component
{
    public PlayerController? playerController { get; private set; }

    public void SetPlayerController(PlayerController controller) => playerController = controller;
}
