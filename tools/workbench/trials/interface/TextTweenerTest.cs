namespace Hexhold.Workbench;

/// <summary>Counts a number up, slowly enough to watch each change.</summary>
internal sealed class TextTweenerTest : Component
{
    private readonly Signal _animation = new();

    public required NumberTextTweener tweener;

    /// <summary>Completes with the count.</summary>
    public Observable<Nothing> animation => _animation;

    protected override void OnStart() =>
        tweener.TweenTo(30, 270, delay: 0, duration: 40).OnComplete(_animation.OnCompleted);
}
