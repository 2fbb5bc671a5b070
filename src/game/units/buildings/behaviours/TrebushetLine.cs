/*
 * Draws a trebuchet's aiming line. SetTarget measures and colours it and restarts the cycle for a
 * new target; SetLineProgress then turns reload progress into position, rotation and width. They
 * share _lastProgress and _isInvert, which tell a growing pass from a shrinking one.
 */
namespace Hexhold.Units;

/// <summary>A dotted line that grows toward the target over one reload and shrinks into it over the next.</summary>
public sealed class TrebushetLine : Component
{
    public const float EPSILON = 0.05f;

    internal SpriteRenderer _dottedLine = null!;
    internal BuildingPresenterImplementation _trebushet = null!;
    private float _length;
    private float _lastProgress;
    private BuildingPresenterProxy? _lastTarget;
    private bool _isInvert;

    public void SetTarget(BuildingPresenterProxy? target, PlayerController player)
    {
        if (target is not null)
        {
            // Width is in the sprite's own units, so both scales are divided out: a distance of 6
            // with scales 1 and 0.5 gives 12.
            _length =
                Vector3.Distance(_trebushet.logicalPosition, target.logicalPosition)
                / (Object.LocalScale.X * _dottedLine.Object.LocalScale.X);
            _dottedLine.Color = player.playerColor;
            if (target == _lastTarget)
                return;

            _isInvert = false;
            _lastProgress = 0;
            _lastTarget = target;
        }
        SetLineProgress(target, 0);
    }

    public void SetLineProgress(BuildingPresenterProxy? target, float progress)
    {
        if (target is null)
        {
            SetWidth(0);
            return;
        }

        if (progress is not (>= 0 and <= 1))
            progress = 0;
        // A drop from above 0.95 to below 0.05 marks a new reload and swaps direction.
        // Out-of-range progress is already 0 here, so 0.97 followed by 1.02 swaps too.
        if (progress < EPSILON && _lastProgress > 1 - EPSILON)
            _isInvert = !_isInvert;
        _lastProgress = progress;

        var (from, to) = (_trebushet.logicalPosition, target.logicalPosition);
        Object.Position = _isInvert ? to : from;
        ToTargetRotator.RotateToTarget(Object, _isInvert ? from : to, 0);
        // At length 12 and progress 0.25 a growing line is 3 wide, a shrinking one 9 and anchored
        // at the target.
        SetWidth((_isInvert ? 1 - progress : progress) * _length);
    }

    protected override void OnEnable() => SetWidth(0);

    // The dots are drawn around their centre and must start at this object.
    private void SetWidth(float width)
    {
        _dottedLine.Size = _dottedLine.Size.WithX(width);
        _dottedLine.Object.LocalPosition = new Vector3(width * _dottedLine.Object.LocalScale.X / 2, 0, 0);
    }
}
