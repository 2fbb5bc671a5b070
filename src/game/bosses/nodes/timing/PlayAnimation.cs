/*
 * Looping or single play is chosen by _cyclePlaying.
 */
namespace Hexhold.Bosses;

/// <summary>Starts an animation, which goes on by itself.</summary>
public sealed class PlayAnimation(string animation) : BehaviorNode, IDependencyReceiver<AtlasAnimator>
{
    internal float _timeScale = 1;
    internal bool _cyclePlaying;
    internal bool _checkAlreadyPlaying;

    private AtlasAnimator _animator = null!;

    public void Inject(AtlasAnimator animator) => _animator = animator;

    protected override void StartAction()
    {
        // Leaving here also skips the time scale, so an animation that is already playing keeps
        // its present speed and isn't restarted.
        if (_checkAlreadyPlaying && _animator.IsPlaying(animation))
            return;
        if (_cyclePlaying)
            _animator.Play(animation);
        else
            _animator.PlayOnce(animation);
        _animator.timeScale = _timeScale;
    }
}
