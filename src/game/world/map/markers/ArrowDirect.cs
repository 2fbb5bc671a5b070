/*
 * On fixes the starting hex and shows the trail, LateUpdate redraws it towards the pointer each
 * frame, and Off clears it. While it is shown, flags on the camera and input managers are set, so
 * each On needs its Off.
 */
namespace Hexhold.WorldMap;

/// <summary>The trail of chevrons that runs from a squad or a store to the hex under the pointer.</summary>
public sealed class ArrowDirect : Component
{
    private const float ChevronScale = 1.5f;
    private const float ChevronSpacing = 2.4f;
    private const float ChevronsPerSecond = 4;

    internal QuadRenderer _trail = null!;
    internal Sprite _chevron = null!;
    private float _offset;
    private Vector2Int _startPoint;
    private Vector2Int _currentPoint;

    public Color Color { get; set; } = Color.White;

    /// <summary>How far the arrow reaches; 0 while the pointer is on the starting hex.</summary>
    public float Length { get; private set; }

    public void On(Vector3 startPosition)
    {
        Object.Position = startPosition;
        _startPoint = _currentPoint = WorldStatic.GetPosition(startPosition);
        SetShown(true);
    }

    public void Off() => SetShown(false);

    protected override void LateUpdate()
    {
        _currentPoint = WorldStatic.GetPosition(InputManager.CurrentPoint);
        // Hexes are compared rather than points, so small movements within the starting hex give
        // no arrow. The reach ends at the position of the pointer's hex, not at the pointer.
        var reach =
            _currentPoint == _startPoint ? Vector2.Zero : (WorldStatic.GetPosition(_currentPoint) - Position).XZ;
        Length = reach.Length();
        // The offset is a share of one spacing. When it wraps from 1 to 0, each chevron stands
        // where the next one stood, so the trail seems to flow on without a jump.
        _offset = Maths.Repeat(_offset + ChevronsPerSecond * Time.Delta, 1);

        _trail.Clear();
        for (var along = _offset * ChevronSpacing; along < Length; along += ChevronSpacing)
        {
            // Chevrons fade within one spacing of either end: with a length of 10, one at 1.2 has
            // alpha 0.5 and one at 9.4 has 0.25.
            var alpha = Maths.Clamp01(MathF.Min(along, Length - along) / ChevronSpacing);
            _trail.AddGround(
                _chevron,
                (reach.Normalized * along).ToXZ(),
                ChevronScale,
                Color.WithAlpha(alpha),
                reach.Angle
            );
        }
    }

    private void SetShown(bool isShown)
    {
        Length = 0;
        _trail.Clear();
        Object.SetActive(isShown);
        CameraManager.isSlide = InputManager.isFreeze = isShown;
    }
}
