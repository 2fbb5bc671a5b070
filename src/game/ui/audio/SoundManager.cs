/*
 * Owns the pool: as many audio sources as channels, with the unused sources in a stack that the
 * channels take from and return to. The static methods reach it through the single instance.
 * Enabling builds the pool and applies the stored mute choices, Update stops sounds that are over,
 * and disabling releases everything.
 */
namespace Hexhold.UI;

/// <summary>Plays every sound of the game on a fixed pool of sources. A sound id of 0 means "not played".</summary>
public sealed partial class SoundManager : Component, ILoggable, IInitializable
{
    public const string SFX_ENABLED = "sfx_enabled";
    public const string MUSIC_ENABLED = "music_enabled";

    private static SoundManager? _instance;

    public int MaxAudioSources = 50;

    /// <summary>Sounds started within this many seconds of each other count as simultaneous.</summary>
    public float ConcurrentTime = 0.2f;
    public AudioClip? MenuMusic;
    public AudioClip? BattleStartSound;
    public AudioClip? BattleMusic;

    private readonly Stack<AudioSource> _freeSources = new();
    private SceneObject? _holder;
    private SoundChannel[]? _channels;

    public event EventHandler? InitCompleted;

    public static SoundManager? Instance => _instance.OrNull();
    public string logObjectName => nameof(SoundManager);
    public bool logEnableVerbose => false;
    public bool isInitialized { get; private set; }
    public bool isError { get; set; }

    /// <summary>
    /// Empty when there is no manager or pool, so loops over it simply do nothing.
    /// </summary>
    private static SoundChannel[] Channels => Instance?._channels ?? [];

    protected override void OnCreate()
    {
        // The first manager stays, and a later one destroys itself.
        if (Instance != null)
            DestroyNow();
        else
            _instance = this;
    }

    protected override void OnEnable()
    {
        Initialize();
        // Needs the pool built just before, because MuteAllSounds returns early while there are no
        // channels.
        ApplyStoredChoices();
    }

    protected override void Update()
    {
        // The pool may sit on another object, which can be destroyed before this component; it is
        // then rebuilt on this one.
        if (!_holder.IsAlive())
            Initialize();
        if (isError || !isInitialized)
        {
            Enabled = false;
            return;
        }
        foreach (var channel in Channels)
        {
            if (channel.IsBusy && channel.IsOver)
                channel.Stop();
        }
    }

    protected override void OnDisable()
    {
        ReleasePool();
        isInitialized = false;
    }

    public bool Initialize() => ChangeAudioSourceHolder(Object);

    /// <summary>Stops everything and builds the pool anew on another object.</summary>
    public bool ChangeAudioSourceHolder(SceneObject? newAudioSourcesHolder)
    {
        // Empties the stack first, so that it ends up holding only sources of the new holder.
        Clear();
        isInitialized = false;
        if (!newAudioSourcesHolder.IsAlive())
            return LOG.RaiseError(this, "New audio sources holder is null!");

        _holder = newAudioSourcesHolder;
        _channels = new SoundChannel[MaxAudioSources];
        for (var i = 0; i < MaxAudioSources; i++)
        {
            _freeSources.Push(newAudioSourcesHolder.Add<AudioSource>());
            _channels[i] = new SoundChannel(_freeSources);
        }
        isInitialized = true;
        // Raised after the flag is set, so a handler can play sounds right away.
        InitCompleted?.Invoke(this, EventArgs.Empty);
        return true;
    }

    public void Clear()
    {
        if (Instance == null)
            LOG.LogError(nameof(SoundManager), "not instantiated.");
        else
            ReleasePool();
    }

    private void ReleasePool()
    {
        isError = false;
        var channels = _channels ?? [];
        // Detached before the channels are stopped, so a completion callback that asks for another
        // sound finds no idle channel and gets 0.
        _channels = null;
        _holder = null;
        foreach (var channel in channels)
            channel.Stop();
        // Must follow the stops, which push the pooled sources back here to be destroyed.
        while (_freeSources.TryPop(out var source))
            source.OrNull()?.Destroy();
    }
}
