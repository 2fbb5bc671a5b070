namespace Hexhold.Animation;

/// <summary>Base of every animation component: a millisecond clock, a play state and a pending command.</summary>
public abstract partial class AABase : Component, ILoggable
{
    /// <summary>An object whose name begins with this is left out of an animator, with all below it.</summary>
    protected const char CommentMark = '#';

    private static readonly Type[] SupportedComponentTypes =
    [
        typeof(AAShadow),
        typeof(AASprite),
        typeof(AASpriteAlphaFader),
        typeof(AATransform),
        typeof(AASpawner),
        typeof(AATracker),
    ];

    protected AABase() => cachedDelegate_UpdateAnimationState = UpdateAnimationState;

    /// <summary>The component's period in milliseconds.</summary>
    public int Duration { get; set; }
    public bool isError { get; set; }
    public bool isInitialized { get; protected set; }
    public bool isReady => isInitialized && !isError;

    /// <summary>Whether the component plays on when another state takes over.</summary>
    public bool isAutonomous { get; internal set; }
    public int globalIndex { get; internal set; }
    public AtlasAnimator Animator { get; protected set; } = null!;
    public PlayStates State { get; private set; }
    public PlayCommands Command { get; set; } = PlayCommands.none;
    public int Time { get; protected set; }
    public int LastTime { get; protected set; }
    public int DeltaTime { get; protected set; }

    public float LocalAltitudeProjectedToY { get; protected set; }
    public float LocalAltitudeProjectedToX { get; protected set; }
    public float LocalAltitudeScale { get; protected set; } = 1;
    public Vector3 LocalOffsetForShadow { get; protected set; }

    /// <summary>How far up the screen the component's altitude lifts it.</summary>
    public float AltitudeProjectedToY { get; protected set; }
    protected float lastAltitudeProjectedToY { get; set; }

    public AnimationUpdateDelegate cachedDelegate_UpdateAnimationState { get; }

    public virtual string? logObjectName
    {
        get
        {
            var root = Animator == null ? "" : Animator.Name + " >> ";
            var own = Animator == this ? "" : Name + ": ";
            return $"{root}{own}{GetType().Name}: ";
        }
    }

    public virtual bool logEnableVerbose => Animator is { VerboseLog: true };

    /// <summary>Milliseconds into the current period.</summary>
    protected int Phase => Duration > 0 ? Time % Duration : 0;

    public virtual bool Play()
    {
        if (!isReady)
            return RaiseError("Not ready to Play.");
        Rewind(PlayStates.PLAYING);
        return true;
    }

    public virtual bool Stop()
    {
        Rewind(PlayStates.STOPPED);
        return true;
    }

    /// <summary>Draws the component for its current time.</summary>
    public virtual void AnimationUpdate() => RaiseError("Oops. Method not implemented: " + nameof(AnimationUpdate));

    public virtual bool Initialize(AtlasAnimator root)
    {
        Animator = root;
        isError = false;
        Rewind(PlayStates.STOPPED);
        if (AASettings.instance == null)
            return RaiseError("AASettings component not found in the scene.");
        if (AATime.instance == null)
            return RaiseError("AATime component not found in the scene.");
        isInitialized = true;
        return true;
    }

    public virtual bool ResetComponent()
    {
        Rewind(PlayStates.STOPPED);
        return true;
    }

    /// <summary>Appends the animation components of one object, not of its children.</summary>
    public bool GetAnimationComponents(SceneObject? obj, List<AABase> list, string name, bool checkZeroCount)
    {
        if (obj == null)
            return RaiseError($"{name}: Game object not specified.");
        if (obj.Name.StartsWith(CommentMark))
            return RaiseError(
                $"{name}: Game object cannot be used because it's commented out with # symbol: {obj.Name}"
            );

        var before = list.Count;
        var attached = obj.GetAll<AABase>();
        foreach (var kind in SupportedComponentTypes)
        {
            // No query here: a battle runs this some fifty times for every new warrior.
            var first = list.Count;
            foreach (var component in attached)
                if (kind.IsInstanceOfType(component))
                    list.Add(component);
            if (list.Count > first + 1)
                return RaiseError($"{name}: Duplicate components not allowed: {kind.Name} attached to {obj.Name}");
        }
        if (checkZeroCount && list.Count == before)
            return RaiseError($"{name}: No animation components attached to {obj.Name}");
        return true;
    }

    /// <summary>Marks the component failed and logs why. Always false, so that a caller can return it.</summary>
    public bool RaiseError(string message)
    {
        isError = true;
        LogError(message);
        return false;
    }

    public void LogWarning(string message) => LOG.LogWarning(this, message);

    public void LogError(string message) => LOG.LogError(this, message);

    /// <summary>Moves the clock on; a negative step changes nothing.</summary>
    internal void Advance(int delta)
    {
        if (delta < 0)
            return;
        LastTime = Time;
        Time += delta;
        DeltaTime = delta;
    }

    /// <summary>Plays from the phase that the animator chose for this start.</summary>
    protected bool PlayFromAnimatorStart()
    {
        if (!isReady)
            return RaiseError("Not ready to Play.");
        Rewind(PlayStates.PLAYING);
        Time = LastTime = Animator.StartTimeForComponents;
        return true;
    }

    /// <summary>Takes the new height, and has paused components redrawn when it changed.</summary>
    protected void SetProjectedAltitude(float height, AtlasAnimator root)
    {
        AltitudeProjectedToY = height;
        if (height == lastAltitudeProjectedToY)
            return;
        lastAltitudeProjectedToY = height;
        root.forceUpdatePaused = true;
    }

    private void Rewind(PlayStates state)
    {
        Time = LastTime = DeltaTime = 0;
        State = state;
        Command = PlayCommands.none;
    }
}
