namespace Hexhold.UI;

/// <summary>Tweens a float decorator in whenever its object is enabled.</summary>
public sealed class FloatTwenWhenEnabled : Component
{
    internal FloatTweenDecorator _decorator = null!;

    protected override void OnEnable() => _decorator.TweenIn();
}
