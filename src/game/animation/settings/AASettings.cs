/*
 * Holds one scene's animation settings and lets other classes read them through static properties.
 * OnCreate registers the component as instance, and OnEnable runs Initialize, which checks the
 * logical space, the shadow texture and the material effects before it resets the global flags and
 * empties the pool. Properties such as TPS and LogicalSpace go through Current and so throw while
 * no settings exist. OnDisable empties the pool again and turns pooling off until an Initialize
 * that succeeds.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>The animation engine's choices for one scene, and its logical space.</summary>
public sealed partial class AASettings : AABase
{
    public int TicksPerSecond = 25;

    /// <summary>Seconds that a spawned object lives when it has no life time of its own.</summary>
    public float DefaultLifeTime = DefaultLifeTimeForSpawnedObject;
    public ShadowTypes DefaultShadowType;
    public Template? SpriteShadow;
    public Template? SpotShadow;
    public float AltitudeScaleFactor;
    public float ShadowFadeLimit;
    public Template?[] PlayerHealthBars = [];
    public Template?[] EnemyHealthBars = [];
    public HBAnimParams HBAnimationParameters = new();
    public Material? ColorizeAndOutlineMaterial;

    /// <summary>One entry a <see cref="MaterialFXTypes"/> value, in order.</summary>
    public MaterialFXParams[] MaterialEffects = [];
    public Template<DeploymentTimer>? DeploymentTimer;
    public float DeployAltitude = 4;
    public float DeployFallSpeed = 5;
    public float DeployFallTime;
    internal AALogicalSpace? _logicalSpace;

    public static AASettings? instance
    {
        get => field.OrNull();
        set;
    }

    /// <summary>While set, nothing is spawned and no effect or smoothed move plays.</summary>
    public static bool recalculationMode { get; set; }

    /// <summary>While set, animators, movers and spawned objects stand still.</summary>
    public static bool globalPause { get; set; }

    public static int TPS => Current.TicksPerSecond;
    /// <summary>
    /// Returned by reference, so an assignment through it writes into the settings component
    /// itself.
    /// </summary>
    public static ref float defaultLifeTime => ref Current.DefaultLifeTime;
    public static ref float altitudeScaleFactor => ref Current.AltitudeScaleFactor;
    public static ref Template?[] playerHealthBars => ref Current.PlayerHealthBars;
    public static ref Template?[] enemyHealthBars => ref Current.EnemyHealthBars;
    public static Template? spriteShadow => Current.SpriteShadow;
    public static Template? spotShadow => Current.SpotShadow;
    public static HBAnimParams hbAnimationParams => Current.HBAnimationParameters;
    public static AALogicalSpace LogicalSpace => Current._logicalSpace!;
    /// <summary>
    /// Set in cells of altitude and read in scene units: a limit of 3 with cells of 0.33 gives
    /// 0.99.
    /// </summary>
    public static float shadowFadeLimit => Current.ShadowFadeLimit * LogicalSpace.CellSize.Z;

    public static ShadowTypes defaultShadowType
    {
        // Reading without settings gives OFF, while writing goes through Current and throws.
        get => instance?.DefaultShadowType ?? ShadowTypes.OFF;
        set => Current.DefaultShadowType = value;
    }

    internal static AASettings Current =>
        instance ?? throw new InvalidOperationException("AASettings component not found in the scene.");

    public static bool Initialize()
    {
        if (instance is not { } settings)
            return false;
        settings.isError = false;
        if (settings._logicalSpace == null)
            settings.RaiseError("Logical Space component not specified.");
        else if (!settings._logicalSpace.Initialize())
            settings.RaiseError("Logical Space initialization failed.");
        // A failure here returns before the flags are reset, and a failed shadow camera keeps the
        // material effects from being initialised.
        if (settings.UseShadowTexture && !settings.InitShadowCamera() || !settings.InitMaterialEffects())
            return false;

        // These flags are static and can outlast a scene, so a pause or a disabled pool left by
        // the last one has to be undone.
        globalPause = recalculationMode = AAObjectPool.disablePooling = false;
        AAObjectPool.ClearPool();
        return true;
    }

    public bool InitMaterialEffects()
    {
        if (ColorizeAndOutlineMaterial == null)
            return RaiseError("Colorize And Outline Material not specified.");
        for (var i = 0; i < MaterialEffects.Length; i++)
            if (!MaterialEffects[i].Initialize((MaterialFXTypes)i))
                return false;
        return true;
    }

    protected override void OnCreate()
    {
        // The first settings stay in charge; a second one destroys its own object and leaves
        // instance alone.
        if (instance != null && instance != this)
        {
            Object.DestroyNow();
            return;
        }
        instance = this;
        if (DefaultShadowType == ShadowTypes.DEFAULT)
            DefaultShadowType = ShadowTypes.SPRITE;
    }

    protected override void OnEnable() => Initialize();

    protected override void OnDisable()
    {
        // Pooling goes off as well, so objects that come back during teardown are destroyed and
        // not kept.
        AAObjectPool.ClearPool();
        AAObjectPool.disablePooling = true;
    }

    protected override void OnDestroy() => ReleaseShadowTexture();
}
