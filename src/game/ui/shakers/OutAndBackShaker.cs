/*
 * Plays a shake as two moves: out to the target that WayOut gives, then back to Origin. OnArrived
 * joins them, with _isGoingOut telling it which leg has ended, and if _repeat is set it starts
 * another round in the same direction.
 */
namespace Hexhold.UI;

/// <summary>Goes out and comes back, once or until it is stopped.</summary>
public abstract class OutAndBackShaker : VectorShaker
{
    internal bool _repeat;
    internal EaseParameters _forwardEase = new();
    internal EaseParameters _backwardEase = new();

    private bool _isPositiveShaking;
    private bool _isGoingOut;

    /// <summary>
    /// Stop also restores Origin, so an object disabled in mid-shake is not left displaced.
    /// </summary>
    protected override void OnDisable() => Stop();

    public override void ShakePositive()
    {
        base.ShakePositive();
        GoOut(isPositive: true);
    }

    public override void ShakeNegative()
    {
        base.ShakeNegative();
        GoOut(isPositive: false);
    }

    protected abstract (Vector3 From, Vector3 To) WayOut(bool isPositive);

    protected override void OnArrived()
    {
        if (_isGoingOut)
        {
            _isGoingOut = false;
            Move(Current, Origin, _backwardEase);
        }
        else if (_repeat)
            GoOut(_isPositiveShaking);
    }

    private void GoOut(bool isPositive)
    {
        _isPositiveShaking = isPositive;
        _isGoingOut = true;
        var (from, to) = WayOut(isPositive);
        Move(from, to, _forwardEase);
    }
}
