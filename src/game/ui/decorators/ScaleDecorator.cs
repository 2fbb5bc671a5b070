/*
 * Sets or tweens the local scale of its object and passes the same target along a chain of linked
 * decorators, which must not lead back to itself.
 */
namespace Hexhold.UI;

/// <summary>Scales its object and a linked one, at once or smoothly.</summary>
public sealed class ScaleDecorator : Component
{
    public ScaleDecorator? anotherScaleDecorator;
    public float tweenDuration = 0.5f;

    private Tween<Vector3>? _tween;

    public void Scale(Vector3 scale)
    {
        // A tween still running would overwrite the new scale at its next step.
        _tween?.Pause();
        Object.LocalScale = scale;
        anotherScaleDecorator.OrNull()?.Scale(scale);
    }

    public void ScaleWithTween(Vector3 scale)
    {
        _tween ??= KeptTween.Of(this, () => Object.LocalScale, value => Object.LocalScale = value);
        _tween.Run(Object.LocalScale, scale, tweenDuration);
        anotherScaleDecorator.OrNull()?.ScaleWithTween(scale);
    }
}
