/*
 * Counts down at a position by stepping through `ClockSprites`, then plays its particles, if it
 * has them, and destroys its object. `Initialize` finds the renderers and must come first, `Play`
 * with a position and a time starts the countdown, and `Update` drives it. `_timerEndTime` marks
 * the end of the countdown and later, with `_isFadingPhase` set, the end of the particles, after
 * which `Update` calls `Stop`.
 */
namespace Hexhold.Animation;

/// <summary>A clock face that counts down where something is about to be deployed. It is used once.</summary>
public sealed class DeploymentTimer : PlayableBehaviour, IPositionable
{
    public Sprite[] ClockSprites = [];
    public float ParticlesFadeTime = 1;

    private SpriteRenderer _spriteRenderer = null!;
    private ParticleSystem? _particleSystem;
    private int _timerEndTime;
    private bool _isFadingPhase;

    public float logicalAltitude => logicalPosition.Z;
    public float logicalRadius => 0;
    public uint liveID => 0;
    public bool canDrivePosition => true;

    public Vector3 logicalPosition
    {
        get;
        set
        {
            field = value;
            AASettings.LogicalSpace.SetObjectToLogicalPosition(this, value, pinToGround: true, useAltitude: true);
        }
    }

    public int sortingOrder
    {
        get;
        set
        {
            field = value;
            _spriteRenderer.SortingOrder = value;
            _particleSystem?.SortingOrder = value;
        }
    } = short.MaxValue;

    public override bool Initialize()
    {
        if (!base.Initialize())
            return false;
        if (ClockSprites.Length == 0)
            return LOG.RaiseError(this, "Clock Sprites not specified.");
        _spriteRenderer = Require<SpriteRenderer>();
        _particleSystem = Get<ParticleSystem>();
        Object.SetActive(false);
        return true;
    }

    public override bool ResetComponent()
    {
        if (!base.ResetComponent())
            return false;
        Object.SetActive(false);
        return true;
    }

    /// <summary>
    /// The countdown cannot start without a position and a wait time.
    /// </summary>
    public override bool Play() => LOG.RaiseError(this, "Default Play() not supported.");

    public bool Play(Vector3 logicalPosition, float waitTimeInSeconds)
    {
        if (!base.Play())
            return false;
        _timerEndTime = AATime.ToInt(waitTimeInSeconds);
        _isFadingPhase = false;
        this.logicalPosition = logicalPosition;
        _spriteRenderer.Sprite = ClockSprites[0];
        _spriteRenderer.Enabled = Enabled = true;
        Object.SetActive(true);
        return true;
    }

    public override bool Stop()
    {
        _particleSystem?.Stop();
        _spriteRenderer.Enabled = Enabled = false;
        Object.SetActive(false);
        Object.Destroy();
        return base.Stop();
    }

    // The clock's delta is a frame's, so it is added once a frame: added on fixed steps it would drift with the frame rate.
    protected override void Update()
    {
        if (!isPlaying)
            return;
        TimeUpdate(AATime.intDeltaTime);
        if (Time < _timerEndTime)
        {
            // With 12 sprites and an end at 3000, time 1000 shows index 4 and 2999 shows 11.
            // `Time` below the end keeps the index in range, and an end of 0 does not get here to
            // divide.
            if (!_isFadingPhase)
                _spriteRenderer.Sprite = ClockSprites[Time * ClockSprites.Length / _timerEndTime];
        }
        else if (_isFadingPhase || _particleSystem == null)
            Stop();
        else
        {
            _isFadingPhase = true;
            _spriteRenderer.Enabled = false;
            // Counted from the end that was due: an end at 3000 noticed at 3010, with a fade of
            // 1000, becomes 4000.
            _timerEndTime += AATime.ToInt(ParticlesFadeTime);
            _particleSystem.Clear();
            _particleSystem.Play();
        }
    }
}
