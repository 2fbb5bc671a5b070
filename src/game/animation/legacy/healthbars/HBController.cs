/*
 * Keeps the health, shield and level of an animator and manages the bar that displays them.
 * Initialize takes a bar from the object pool, or reuses the present one while type and owner are
 * unchanged, then places it and sets its sorting order. Damage goes to the stored value first and
 * to the bar second, since the bar reads the values back when it redraws. AnimationUpdate drives
 * the bar's clock and must be called for it to fold, unfold or flash. The values work without a
 * bar too.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>An animator's health and shield, and the pooled bar that shows them.</summary>
public sealed class HBController : ILoggable
{
    /// <summary>Which of the scene's bar templates to use; none when negative.</summary>
    public int Type;
    public Vector2 Position;

    /// <summary>Zero puts an enemy's bar where a friend's would be.</summary>
    public Vector2 PositionForEnemy;
    public Vector2 CustomPosition;

    /// <summary>The bar's parent, when that is not the animator's own object.</summary>
    public SceneObject? Parent;
    public int Level = 1;
    public float MaxHealth;
    public float MaxShield;

    /// <summary>
    /// Type and owner for which the present bar was set up; a difference from the current ones
    /// makes Initialize exchange it.
    /// </summary>
    private int _hbInstanceType = UninitializedInt;
    private OwnerTypes _hbInstanceOwner;

    public AAHealthBar? hbInstance { get; set; }
    public AtlasAnimator? RootAnimator { get; private set; }

    /// <summary>
    /// Clamped only when it is set, so a later change of MaxHealth does not touch it by itself.
    /// </summary>
    public float ActualHealth
    {
        get;
        set => field = Maths.Clamp(value, 0, MaxHealth);
    }

    public float ActualShield
    {
        get;
        set => field = Maths.Clamp(value, 0, MaxShield);
    }

    public Vector2 positionDependingOnOwner =>
        RootAnimator?.owner == OwnerTypes.ENEMY && PositionForEnemy != Vector2.Zero ? PositionForEnemy : Position;

    public bool Initialize(AtlasAnimator? rootAnimator, bool useCustomPosition = false)
    {
        // Having no bar is a valid choice, so this counts as success.
        if (Type < 0)
        {
            DestroyHBInstance();
            return true;
        }
        RootAnimator = rootAnimator;
        if (rootAnimator == null)
        {
            LOG.LogError(this, "RootAnimator not specified.");
            return false;
        }

        if (_hbInstanceType != Type || _hbInstanceOwner != rootAnimator.owner)
            DestroyHBInstance();
        else if (hbInstance != null)
        {
            // The reset leaves the bar switched off, and it needs a Play to show again. With a
            // custom position the code goes on, to place and initialize the same bar anew.
            hbInstance.ResetComponent();
            hbInstance.sortingOrder = rootAnimator.sortingOrder;
            if (!useCustomPosition)
                return true;
        }
        if ((hbInstance ??= TakeBar(rootAnimator)) is not { } bar)
            return false;

        var place = useCustomPosition ? CustomPosition : positionDependingOnOwner;
        // Set before the bar's Initialize, whose reset moves the bar to this place. The animator's
        // altitude is added only when the bar hangs on the animator's own object.
        bar.basePosition = new(place.X, place.Y + (Parent == null ? rootAnimator.AltitudeProjectedToY : 0), 0);
        if (!bar.Initialize(rootAnimator))
        {
            DestroyHBInstance();
            return LOG.Refuse(rootAnimator, "AAHealthBar init failed.");
        }
        // Follows Initialize, which collects the renderers that this order is applied to.
        bar.sortingOrder = rootAnimator.sortingOrder;
        _hbInstanceOwner = rootAnimator.owner;
        _hbInstanceType = Type;
        return true;
    }

    /// <summary>
    /// With the type unset, the next Initialize cannot mistake an old type for a match, as negative
    /// types have returned before the comparison.
    /// </summary>
    public void DestroyHBInstance()
    {
        AAObjectPool.PutObject(hbInstance?.Object, hbInstance, this);
        _hbInstanceType = UninitializedInt;
        hbInstance = null;
    }

    public void ResetComponent()
    {
        ActualHealth = MaxHealth;
        ActualShield = MaxShield;
        hbInstance?.ResetComponent();
    }

    public void Stop() => hbInstance?.Stop();

    /// <summary>A negative maximum keeps the present one.</summary>
    public void SetHealth(float newActualHealth, float newMaxHealth)
    {
        // The maximum goes first, because the actual value is clamped to it: going from 100 of 100
        // to 150 of 150 the other way round would stop at 100.
        if (newMaxHealth >= 0)
            MaxHealth = newMaxHealth;
        ActualHealth = newActualHealth;
    }

    public void SetShield(float newActualShield, float newMaxShield)
    {
        if (newMaxShield >= 0)
            MaxShield = newMaxShield;
        ActualShield = newActualShield;
    }

    public void DamageHealth(float amount, bool highlight)
    {
        // Stops at 0 however large the amount is; a negative amount heals, up to MaxHealth.
        ActualHealth -= amount;
        hbInstance?.OnDamageHealth(highlight);
    }

    public void DamageShield(float amount, bool highlight)
    {
        ActualShield -= amount;
        hbInstance?.OnDamageShield(highlight);
    }

    public void AnimationUpdate(int deltaTime)
    {
        // Time moves first, so that the bar judges its state and flashes by the new time.
        hbInstance?.Advance(deltaTime);
        hbInstance?.AnimationUpdate();
    }

    /// <summary>
    /// Uses Type as an index into the owner's templates; Initialize has already turned negative
    /// ones away. Each failure is raised on the animator and gives null, which makes Initialize
    /// return false.
    /// </summary>
    private AAHealthBar? TakeBar(AtlasAnimator root)
    {
        var isEnemy = root.owner == OwnerTypes.ENEMY;
        var templates = isEnemy ? AASettings.enemyHealthBars : AASettings.playerHealthBars;
        var which = $"for owner={root.owner} Type={Type}";
        if (Type >= templates.Length)
            return Fail($"{(isEnemy ? "Enemy" : "Player")} healthBarType is out of range.");
        if (!AAObjectPool.GetObject(templates[Type], typeof(AAHealthBar), null, out var obj, out var part, out _))
            return Fail("HealthBar template is missing " + which);
        if (part is not AAHealthBar bar)
        {
            // An object without the component is destroyed here, as it could not serve as a bar.
            obj.Destroy();
            return Fail("AAHealthBar component not found in prefab " + which);
        }
        obj.SetParent(Parent ?? root.Object);
        return bar;

        AAHealthBar? Fail(string message)
        {
            root.RaiseError(message);
            return null;
        }
    }
}
