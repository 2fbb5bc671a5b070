/*
 * Passes the player's points to a tweened counter through a subscription that ends with this
 * component.
 */
namespace Hexhold.BattleInterface;

/// <summary>Shows the human side's points.</summary>
public sealed class PointsController : Component
{
    internal NumberTextTweener pointsText = null!;

    public void Init(PlayerModel playerModel, BattleRepository battleRepository) =>
        playerModel.points.Subscribe(pointsText.TweenTo).AddTo(this);
}
