/*
 * Carries one sound from start to end. PlaySound fills the public fields and calls Start, which
 * takes a source and a fresh id; the manager's Update polls IsOver and calls Stop. Stop gives a
 * pooled source back to the stack shared by the channels, empties the slot and then reports the id
 * to the callback.
 */
namespace Hexhold.UI;

public sealed partial class SoundManager
{
    /// <summary>One slot of the pool; busy while it holds a sound id.</summary>
    private sealed class SoundChannel(Stack<AudioSource> freeSources)
    {
        public bool IsExternalSource;
        public AudioClip? Clip;
        public bool IsLooped;
        public float ClipVolume;
        public float StartPlayTime;
        public float EndPlayTime;
        public SoundTypes SoundType;
        public ISpawner? Spawner;
        public bool StopOnSpawnerStop;
        public int SpawnerNameHash;
        public Action<uint>? OnComplete;
        public bool IsMuted;

        private AudioSource? _source;

        public uint SoundId { get; private set; }
        public bool IsBusy => SoundId != 0;

        /// <summary>
        /// A sound with StopOnSpawnerStop ends with its spawner; otherwise the time or the loss of
        /// the source decides. Started at 10 with a play time of 2, it is over at 12 on its type's
        /// clock.
        /// </summary>
        public bool IsOver =>
            (StopOnSpawnerStop && (Spawner == null || Lifetime.IsDestroyed(Spawner) || Spawner.isSpawnerStopped))
            || EndPlayTime <= GetCurrentTimeForSoundType(SoundType)
            || !_source.IsAlive();

        private SoundConfig Config => Configs[(int)SoundType];

        public uint Start(AudioSource source, float pitch)
        {
            _source = source;
            SoundId = Helper.GetUniqueID();
            ApplyVolume();
            source.Clip = Clip;
            source.Pitch = pitch;
            source.Priority = Config.Priority;
            source.Loop = IsLooped;
            source.Play();
            return SoundId;
        }

        public void Mute(bool mute)
        {
            IsMuted = mute;
            ApplyVolume();
        }

        /// <summary>
        /// A clip volume of 0.5, a category of 0.8 and a master of 1 give 0.4. Muting leaves these
        /// factors untouched, so unmuting restores the level.
        /// </summary>
        public void ApplyVolume()
        {
            if (_source.IsAlive())
                _source.Volume = IsMuted ? 0f : ClipVolume * Config.CategoryVolume * Config.MasterVolume;
            else
                Stop();
        }

        public void Stop()
        {
            // Keeps a second Stop from pushing the source twice or repeating the callback.
            if (!IsBusy)
                return;
            if (_source.IsAlive())
            {
                _source.Stop();
                _source.Clip = null;
                // An external source belongs to the caller; in the stack it would be lent to other
                // sounds and destroyed with the pool.
                if (!IsExternalSource)
                    freeSources.Push(_source);
            }
            // Copied out so that the slot is already free when the callback runs, as that may
            // start a sound in this same channel.
            var (id, onComplete) = (SoundId, OnComplete);
            _source = null;
            Spawner = null;
            OnComplete = null;
            SoundId = 0;
            onComplete?.Invoke(id);
        }
    }
}
