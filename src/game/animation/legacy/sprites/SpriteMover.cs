namespace Hexhold.Animation;

/// <summary>Rocks or spins its object along a curve of full turns.</summary>
public sealed class SpriteMover : SpriteCycle
{
    internal Curve _curveRotate = RiseAndFall;

    protected override void Show(float phase) => Object.LocalAngle = _curveRotate.Evaluate(phase) * 360;
}
