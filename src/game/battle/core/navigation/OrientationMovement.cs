namespace Hexhold.BattleCore;

/// <summary>Flies along a heading, gathering speed.</summary>
public sealed class OrientationMovement
{
    private float _currentVelocity;

    public float speed { get; set; } = 0.2f;
    public float acceleration { get; set; } = 0.1f;
    public Vector2 destination { get; set; }

    /// <summary>The displacement of the last update.</summary>
    public Vector2 direction { get; set; }

    /// <summary>A heading of 0 points along +y.</summary>
    public void Update(float orientationDeg, float deltaTime)
    {
        _currentVelocity += (_currentVelocity > speed ? -acceleration : acceleration) * deltaTime;
        direction = Vector2.UnitY.Rotated(orientationDeg) * _currentVelocity * deltaTime;
    }
}
