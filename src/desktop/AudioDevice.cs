/*
 * Mirrors the engine's list of sounding sources in native voices, once per Update. The device
 * opens on another thread, and until that succeeds Update plays nothing. Each later Update stamps
 * the voice of every source it follows with a running number, then releases the voices whose stamp
 * is old. Voice decides when to start, pause and resume; its two subclasses do so for samples in
 * memory and for streamed files.
 */
using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>Makes the engine's sounding sources audible. Without a device it does nothing.</summary>
internal sealed class AudioDevice : IDisposable
{
    // Longer clips are streamed from their files instead of being held in memory.
    private const float LongestHeldClip = 6;
    /// <summary>
    /// Streams are refilled only once per Update, so a buffer must outlast the gap between two: at
    /// 32,000 Hz, 8192 frames last about 0.26 seconds.
    /// </summary>
    private const int StreamBufferFrames = 8192;

    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    // A sound server that has stopped or hangs may never answer, so the game doesn't wait for it.
    private readonly Task<bool> _opening = Task.Run(Open);
    private readonly Dictionary<AudioClip, Sound> _held = [];
    private readonly Dictionary<AudioSource, Voice> _voices = [];
    /// <summary>
    /// Null while the device is still opening, then its final answer.
    /// </summary>
    private bool? _isReady;
    private int _update;

    public void Update()
    {
        if (_isReady is null && _opening.IsCompleted)
        {
            _isReady = _opening.Result;
            if (_isReady == false)
                Log.Info("[Audio] No device: the game is silent.");
        }
        if (_isReady != true)
            return;
        _update++;
        Raylib.SetMasterVolume(AudioSource.MasterVolume);
        for (var i = 0; i < AudioSource.Sounding.Count; i++)
            Follow(AudioSource.Sounding[i]);
        foreach (var (source, voice) in _voices)
        {
            // Removing the current entry doesn't disturb a Dictionary's enumeration. A source that
            // stopped sounding or lost its clip kept an older stamp.
            if (voice.LastUpdate != _update && _voices.Remove(source))
                voice.Release();
        }
    }

    public void Dispose()
    {
        foreach (var voice in _voices.Values)
            voice.Release();
        // The closing is chained to the opening, so a device that opens late is still closed if
        // the process lives that long. The wait ends after a second either way.
        _opening.ContinueWith(Close, TaskScheduler.Default).Wait(LongestClosing);
    }

    private static bool Open()
    {
        Alsa.Silence();
        Raylib.InitAudioDevice();
        Raylib.SetAudioStreamBufferSizeDefault(StreamBufferFrames);
        return Raylib.IsAudioDeviceReady();
    }

    private static void Close(Task<bool> opening)
    {
        if (opening.Result)
            Raylib.CloseAudioDevice();
    }

    private void Follow(AudioSource source)
    {
        if (source.Clip is not { Path: { } path } clip)
            return;
        // A changed PlayCount means the source was played anew, so its old voice gives way to one
        // that starts from the beginning. A clip of exactly 6 seconds that doesn't loop is still
        // held.
        if (!_voices.TryGetValue(source, out var voice) || voice.PlayCount != source.PlayCount)
        {
            voice?.Release();
            _voices[source] = voice =
                source.Loop || clip.Length > LongestHeldClip
                    ? new StreamedVoice(path)
                    : new HeldVoice(Hold(clip, path));
            voice.PlayCount = source.PlayCount;
        }
        voice.LastUpdate = _update;
        voice.Follow(source, source.IsPlaying && !Application.IsPaused);
    }

    /// <summary>
    /// Loaded once per clip and kept, because the aliases share these samples.
    /// </summary>
    private Sound Hold(AudioClip clip, string path) =>
        _held.TryGetValue(clip, out var sound) ? sound : _held[clip] = Raylib.LoadSound(NativePath.Of(path));

    private abstract class Voice
    {
        private bool? _isPlaying;

        public int PlayCount { get; set; }

        public int LastUpdate { get; set; }

        public void Follow(AudioSource source, bool shouldPlay)
        {
            Adjust(source.Mute ? 0 : source.Volume, source.Pitch, source.Loop);
            if (_isPlaying is null)
                Start();
            // A voice just started counts as playing, so null stands for true: a source first met
            // while paused is started and paused at once.
            if ((_isPlaying ?? true) != shouldPlay)
                SetPaused(!shouldPlay);
            _isPlaying = shouldPlay;
        }

        public abstract void Release();

        protected abstract void Start();

        protected abstract void SetPaused(bool isPaused);

        protected abstract void Adjust(float volume, float pitch, bool loops);
    }

    /// <summary>Plays shared samples through an alias of its own, so that a clip can overlap itself.</summary>
    private sealed class HeldVoice(Sound samples) : Voice
    {
        private readonly Sound _alias = Raylib.LoadSoundAlias(samples);

        public override void Release() => Raylib.UnloadSoundAlias(_alias);

        protected override void Start() => Raylib.PlaySound(_alias);

        protected override void SetPaused(bool isPaused)
        {
            if (isPaused)
                Raylib.PauseSound(_alias);
            else
                Raylib.ResumeSound(_alias);
        }

        /// <summary>
        /// Looping sources get a StreamedVoice when their voice is made, so loops has no use here.
        /// </summary>
        protected override void Adjust(float volume, float pitch, bool loops)
        {
            Raylib.SetSoundVolume(_alias, volume);
            Raylib.SetSoundPitch(_alias, pitch);
        }
    }

    private sealed class StreamedVoice(string path) : Voice
    {
        /// <summary>
        /// Not readonly, since Adjust sets a field of this struct.
        /// </summary>
        private Music _stream = Raylib.LoadMusicStream(NativePath.Of(path));

        public override void Release() => Raylib.UnloadMusicStream(_stream);

        protected override void Start() => Raylib.PlayMusicStream(_stream);

        protected override void SetPaused(bool isPaused)
        {
            if (isPaused)
                Raylib.PauseMusicStream(_stream);
            else
                Raylib.ResumeMusicStream(_stream);
        }

        protected override void Adjust(float volume, float pitch, bool loops)
        {
            _stream.Looping = loops;
            Raylib.SetMusicVolume(_stream, volume);
            Raylib.SetMusicPitch(_stream, pitch);
            // Decodes the next stretch of the file; without this call in each Update the stream
            // would run dry.
            Raylib.UpdateMusicStream(_stream);
        }
    }
}
