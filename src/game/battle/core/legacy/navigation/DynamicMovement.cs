namespace Hexhold.BattleCore;

/// <summary>Seeks a destination in fixed steps, for something that flies.</summary>
public sealed class DynamicMovement
{
    public float speed { get; set; } = 0.5f;
    public float acceleration { get; set; } = 0.1f;
    public Vector2 direction { get; set; }
    public Vector2 destination { get; set; }

    public void Update(Vector2 currentPosition) =>
        direction = Vector2.Zero.MoveTowards(
            direction + (destination - currentPosition).Normalized * acceleration,
            speed
        );
}
