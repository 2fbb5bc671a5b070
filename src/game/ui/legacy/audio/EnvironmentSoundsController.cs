/*
 * Runs one endless routine while enabled, which waits a random number of seconds between the two
 * bounds before each sound.
 */
namespace Hexhold.UI;

/// <summary>Plays an environment sound now and then.</summary>
public sealed class EnvironmentSoundsController : Component
{
    internal Audio.SoundPlayer _player = null!;
    internal float _minRandomTime;
    internal float _maxRandomTime;

    private Routine? _routine;

    protected override void OnEnable() => _routine ??= StartRoutine(PlayForever());

    protected override void OnDisable()
    {
        _routine?.Stop();
        // OnEnable starts a routine only while this is null.
        _routine = null;
    }

    private IEnumerator PlayForever()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(_minRandomTime, _maxRandomTime));
            _player.Play();
        }
    }
}
