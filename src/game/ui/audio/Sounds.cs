/*
 * Starts one random clip of a list through SoundManager, on enable, on call or after a delay, and
 * keeps the id of the latest start for Stop.
 */
namespace Hexhold.UI;

/// <summary>Holds the random-clip player.</summary>
public static class Sounds
{
    /// <summary>Plays a random clip of its list, once. Endless loops need <see cref="Audio.SoundPlayer"/>.</summary>
    public sealed class SoundPlayer : Component
    {
        public List<AudioClip> sounds = [];
        public SoundTypes soundType;
        public bool isLoop;
        public bool playWhenEnabled;
        public float volume = 1f;
        internal bool _allowDuplicateSounds = true;

        private uint _soundId;

        protected override void OnEnable()
        {
            if (playWhenEnabled)
                Play();
        }

        public void Play()
        {
            // With duplicates refused, the call ends here and _soundId still names the earlier
            // start.
            if (!_allowDuplicateSounds && IsPlaying())
                return;
            _soundId = SoundManager.PlayRandomSound(soundType, sounds, loop: isLoop, volume: volume);
        }

        /// <summary>
        /// Asks by clip and not by _soundId, so one playing clip of the list is enough; an empty
        /// list gives false.
        /// </summary>
        public bool IsPlaying() => sounds.Exists(SoundManager.IsPlaying);

        public void Stop() => SoundManager.StopSound(_soundId);

        public void PlayWithDelay(TimeSpan delay) =>
            Streams.Timer((float)delay.TotalSeconds).Subscribe(_ => Play()).AddTo(this);
    }
}
