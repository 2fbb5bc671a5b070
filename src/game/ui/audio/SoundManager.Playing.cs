/*
 * Takes a request through a series of checks, fills an idle channel and starts it. The checks
 * cover the manager's state, the clip, a free channel and source, the sound type and the number of
 * near-simultaneous starts; a refusal returns 0 and leaves the channels as they were. Playing
 * sounds are found again by id, clip or type through the shared channel array, and stopping them
 * goes through SoundChannel.Stop, which also runs the completion callback.
 */
namespace Hexhold.UI;

// Starting and stopping sounds.
public sealed partial class SoundManager
{
    /// <summary>
    /// Starts a sound. A <paramref name="maxPlayTime"/> of 0 is the clip's length; a negative one lets a loop run until
    /// it is stopped.
    /// </summary>
    public static uint PlaySound(
        SoundTypes soundType,
        AudioClip? clip,
        ISpawner? spawner = null,
        bool stopOnSpawnerStop = false,
        bool loop = false,
        float maxPlayTime = 0f,
        float volume = 1f,
        AudioSource? externalAudioSource = null,
        Action<uint>? onComplete = null
    )
    {
        // Comes before the checks, so the external source falls silent even if the request is then
        // refused.
        externalAudioSource?.Stop();
        // A null or zero-length clip is refused without a log entry, while ReadyManager reports a
        // manager that isn't ready.
        if (ReadyManager(clip, spawner) is not { } manager || clip is not { Length: > 0f })
            return 0;
        if (manager.FindIdleChannel(needsSource: externalAudioSource == null) is not { } channel)
            return 0;
        if (ConfigOf(soundType) is not { } config)
        {
            LOG.LogWarning(manager, "Sound type properties not defined: " + soundType);
            return 0;
        }

        // Bound means that the end of the spawner ends the sound. That is why a bound loop may
        // have a maxPlayTime of 0, while an unbound one is turned into a single play below.
        var isBound = spawner != null && stopOnSpawnerStop;
        if (loop && maxPlayTime == 0f && !isBound)
        {
            LOG.LogWarning(manager, "Infinite sound loop prevented: " + Describe(clip, spawner));
            loop = false;
        }
        var ownerNameHash = spawner?.objectNameHash ?? 0;
        if (!manager.CanPlayConcurrent(clip, soundType, ownerNameHash))
            return 0;

        // A tolerance of 0.05 gives a pitch between 0.95 and 1.05, so that repeats of one clip
        // differ slightly.
        var pitch = config.PitchTolerance == 0f ? 1f : 1f + Rng.Range(-config.PitchTolerance, config.PitchTolerance);
        // A higher pitch shortens the clip: 2.1 s at pitch 1.05 lasts 2 s. Only a positive
        // maxPlayTime limits this, so a loop with -1 gets float.MaxValue and runs until it is
        // stopped.
        var playTime = MathF.Min(
            loop ? float.MaxValue : clip.Length / pitch,
            maxPlayTime > 0f ? maxPlayTime : float.MaxValue
        );

        // The fields must be filled before Start, which reads the clip, loop flag, type, volume
        // and mute state from them.
        channel.IsExternalSource = externalAudioSource != null;
        channel.Clip = clip;
        channel.IsLooped = loop;
        channel.ClipVolume = volume;
        channel.SoundType = soundType;
        // Start and end are taken from the type's own clock, the same one that IsOver checks.
        channel.StartPlayTime = GetCurrentTimeForSoundType(soundType);
        channel.EndPlayTime = channel.StartPlayTime + playTime;
        channel.Spawner = spawner;
        channel.StopOnSpawnerStop = isBound;
        channel.SpawnerNameHash = ownerNameHash;
        channel.OnComplete = onComplete;
        // A sound of a muted type still starts and runs its time at volume 0, so unmuting makes it
        // heard midway.
        channel.IsMuted = config.IsMuted;
        // The stack can't be empty at this Pop, because FindIdleChannel has checked it for
        // requests without an external source.
        return channel.Start(externalAudioSource ?? manager._freeSources.Pop(), pitch);
    }

    /// <summary>Plays one of the clips, chosen at random.</summary>
    public static uint PlayRandomSound(
        SoundTypes soundType,
        IReadOnlyList<AudioClip>? clips,
        ISpawner? spawner = null,
        bool stopOnSpawnerStop = false,
        bool loop = false,
        float maxPlayTime = 0f,
        float volume = 1f,
        AudioSource? externalAudioSource = null,
        Action<uint>? onComplete = null
    )
    {
        if (clips is not { Count: > 0 })
            return 0;
        var clip = clips[Rng.Range(0, clips.Count)];
        return PlaySound(
            soundType,
            clip,
            spawner,
            stopOnSpawnerStop,
            loop,
            maxPlayTime,
            volume,
            externalAudioSource,
            onComplete
        );
    }

    /// <summary>Starts the menu's music, unless it is playing already.</summary>
    public static void KeepMenuMusicPlaying()
    {
        // The -1 gets the loop past the check against endless loops in PlaySound.
        if (Instance is { } sounds && !IsPlaying(sounds.MenuMusic))
            PlaySound(SoundTypes.Music, sounds.MenuMusic, loop: true, maxPlayTime: -1f);
    }

    public static bool IsPlaying(uint soundId) => ChannelOf(soundId) != null;

    public static bool IsPlaying(AudioClip? clip)
    {
        foreach (var channel in Channels)
        {
            if (channel.IsBusy && channel.Clip == clip)
                return true;
        }
        return false;
    }

    /// <summary>Battle effects follow the game's clock and so wait out a pause; the rest run on real time.</summary>
    public static float GetCurrentTimeForSoundType(SoundTypes type) =>
        type <= SoundTypes.Ambient ? Time.Real : Time.Now;

    public static void StopSound(uint soundId) => ChannelOf(soundId)?.Stop();

    public static void StopSound(AudioClip? clip) => StopWhere(channel => channel.Clip == clip);

    public static void StopAllSounds() => StopWhere(_ => true);

    public static void StopAllSounds(SoundTypes type) => StopWhere(channel => channel.SoundType == type);

    public static void StopAllSounds(SoundGroups group) => Array.ForEach(TypesOf(group), StopAllSounds);

    /// <summary>
    /// A condition may also match idle channels, which keep the clip and type of their last sound;
    /// Stop returns at once for those.
    /// </summary>
    private static void StopWhere(Func<SoundChannel, bool> condition)
    {
        foreach (var channel in Channels.Where(condition))
            channel.Stop();
    }

    /// <summary>
    /// The busy check keeps an id of 0 from matching an idle channel, so 0 can be passed to the
    /// methods that look up by id.
    /// </summary>
    private static SoundChannel? ChannelOf(uint soundId)
    {
        foreach (var channel in Channels)
        {
            if (channel.IsBusy && channel.SoundId == soundId)
                return channel;
        }
        return null;
    }

    private static SoundManager? ReadyManager(AudioClip? clip, ISpawner? spawner)
    {
        if (Instance is { isInitialized: true, isError: false } ready)
            return ready;
        if (Instance is { } manager)
            LOG.RaiseError(manager, "Can't PlaySound while not ready: " + Describe(clip, spawner));
        else
            LOG.LogError(nameof(SoundManager), "not instantiated.");
        return null;
    }

    private static string Describe(AudioClip? clip, ISpawner? spawner) =>
        $"{clip?.Name ?? "n/a"}, spawner: {(spawner as ILoggable)?.logObjectName ?? "n/a"}";

    /// <summary>
    /// Channels and pooled sources run out separately: a sound on an external source occupies a
    /// channel but takes no source. With 50 of both, two such sounds leave 48 channels and 50
    /// sources.
    /// </summary>
    private SoundChannel? FindIdleChannel(bool needsSource)
    {
        if (needsSource && _freeSources.Count == 0)
        {
            LOG.LogWarning(this, "Can't PlaySound, all audio sources are busy: " + MaxAudioSources);
            return null;
        }
        var idle = Array.Find(Channels, static channel => !channel.IsBusy);
        if (idle == null)
            LOG.LogWarning(this, "Can't PlaySound, all audio channels are busy: " + MaxAudioSources);
        return idle;
    }

    /// <summary>
    /// Counts busy channels begun within the last ConcurrentTime seconds that share the clip, or
    /// both owner and type. With a limit of 1 and a window of 0.2 s, the same clip is refused 0.1 s
    /// after its first start but allowed after 0.3 s, even if the first is still playing.
    /// </summary>
    private bool CanPlayConcurrent(AudioClip clip, SoundTypes soundType, int ownerNameHash)
    {
        var windowStart = GetCurrentTimeForSoundType(soundType) - ConcurrentTime;
        var count = 0;
        foreach (var channel in Channels)
        {
            if (!channel.IsBusy || channel.StartPlayTime < windowStart)
                continue;
            // A hash of 0 means no spawner, so sounds without an owner are compared by clip alone.
            var sameOwner = ownerNameHash != 0 && channel.SpawnerNameHash == ownerNameHash;
            if (channel.Clip == clip || (sameOwner && channel.SoundType == soundType))
                count++;
        }
        return count < Configs[(int)soundType].MaxConcurrents;
    }
}
