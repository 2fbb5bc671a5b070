/*
 * Plays its animations at each Init and, when they complete, gives the view back to the pool
 * passed in last.
 */
namespace Hexhold.UI;

/// <summary>A pooled amount that flies up, fades and returns to its pool.</summary>
public sealed class FlyAndFadeTextView : Component
{
    internal TweenWrapper _animations = null!;
    internal TextRenderer _text = null!;
    public string valuePrefix = "+";

    private SceneObjectPool? _pool;
    private int _lastAmount;

    protected override void OnCreate()
    {
        // Keeps the animations for replay when the view is used again, which is why OnDestroy has
        // to kill them.
        _animations.AutoKill = false;
        _animations.OnCompleteAction += () => _pool?.ReturnBack(this);
    }

    protected override void OnDestroy() => _animations.KillTweeners();

    public void Init(int amount, SceneObjectPool pool)
    {
        _pool = pool;
        if (amount != _lastAmount)
            _text.Text = valuePrefix + amount;
        _lastAmount = amount;
        _animations.Play();
    }
}
