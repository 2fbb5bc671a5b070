/*
 * Plays a list of clips through SoundManager. Play picks a clip by the counter or at random, keeps
 * the returned sound id and moves the counter on. When the sound ends, the manager calls
 * OnSoundEnded, which starts the next clip unless PlayOneAndStop is set or the component is
 * disabled.
 */
namespace Hexhold.UI;

/// <summary>Holds the playlist player.</summary>
public static class Audio
{
    /// <summary>Plays its clips in order or at random, one per request or one after another.</summary>
    public sealed class SoundPlayer : Component
    {
        public bool PlayOnStart;
        public bool PlayWhenEnabled;
        public bool StopWhenDisabled;
        public SoundTypes SoundType = SoundTypes.UI;
        public float Volume = 1f;
        public bool PlayOneAndStop = true;
        public bool RandomOrder;
        public bool LoopSound;

        /// <summary>A loop needs -1 here to run until it is stopped.</summary>
        public float MaxSoundTime;
        public AudioSource? CustomAudioSource;
        public List<AudioClip> Sounds = [];

        private uint _soundId;
        private int _counter;
        private bool _isEnabled;

        protected override void OnEnable()
        {
            _isEnabled = true;
            if (PlayWhenEnabled)
                Play();
        }

        protected override void OnStart()
        {
            if (PlayOnStart)
                Play();
        }

        protected override void OnDisable()
        {
            // Cleared before Stop, because stopping calls OnSoundEnded at once, and that would
            // otherwise start the next clip.
            _isEnabled = false;
            if (StopWhenDisabled)
                Stop();
        }

        public void Play()
        {
            if (Sounds.Count == 0)
                return;
            // The counter keeps growing and wraps here: with 3 clips, a counter of 4 picks index
            // 1.
            var clip = Sounds[RandomOrder ? Rng.Range(0, Sounds.Count) : _counter % Sounds.Count];
            _soundId = SoundManager.PlaySound(
                SoundType,
                clip,
                null,
                false,
                LoopSound,
                MaxSoundTime,
                Volume,
                CustomAudioSource.OrNull(),
                OnSoundEnded
            );
            _counter++;
        }

        public void Play(int index)
        {
            _counter = index;
            Play();
        }

        public void PlayWithDelay(int index, float delay) => StartRoutine(PlayLater(index, delay));

        /// <summary>
        /// After a sound has ended the id is 0, which matches no busy channel, so nothing happens.
        /// </summary>
        public void Stop() => SoundManager.StopSound(_soundId);

        private IEnumerator PlayLater(int index, float delay)
        {
            yield return Wait.RealSeconds(delay);
            Play(index);
        }

        private void OnSoundEnded(uint soundId)
        {
            // The sound can outlast this component, since OnDisable stops it only if
            // StopWhenDisabled is set.
            if (!this.IsAlive())
                return;
            // Reset before Play, which stores the id of the next sound here.
            _soundId = 0;
            if (_isEnabled && !PlayOneAndStop)
                Play();
        }
    }
}
