/*
 * Creates one shadow object under the component's own object and shows it while the component
 * plays. Initialize builds it through CreateShadow and leaves its renderer off; Play and Stop
 * switch the renderer, and AnimationUpdate reapplies place and colour. ActualShadowType, settled
 * in CreateShadow, decides which set of authored values the other methods read. When it is OFF,
 * ShadowRend stays null and they draw nothing.
 */
namespace Hexhold.Animation;

/// <summary>A shadow on the ground, of the kind that both the animator and this component allow.</summary>
public sealed class AAShadow : AABase
{
    private const float LyingAngle = 90;
    private static readonly Vector3 LyingScale = new(0.8f, 1.25f, 1);

    public bool SpriteShadow;
    public float SpriteAlpha = 1;
    public ObjectTypes ObjectType;
    /// <summary>
    /// When this is set, AASprite leaves the shadow's picture alone instead of changing it along
    /// with its own frames.
    /// </summary>
    public Sprite? UseFixedSprite;
    public TransformData SpriteTransformData = new();
    public Vector3[] SpriteOffsets = [];
    public bool SpotShadow;
    public float SpotAlpha = 1;
    public TransformData SpotTransformData = new();
    public Vector3[] SpotOffsets = [];

    public ShadowTypes ActualShadowType { get; private set; }
    public SceneObject? ShadowTrans { get; private set; }
    public SpriteRenderer? ShadowRend { get; private set; }
    public TransformData ShadowTransformData => IsSprite ? SpriteTransformData : SpotTransformData;
    /// <summary>
    /// While true, AnimationUpdate leaves the shadow's position and scale to other code and sets
    /// only the colour.
    /// </summary>
    public bool IsAATransformControlsPosition { get; set; }
    public Color ActualColor { get; private set; }

    private bool IsSprite => ActualShadowType == ShadowTypes.SPRITE;
    private string KindName => IsSprite ? "Sprite" : "Spot";

    public bool CreateShadow()
    {
        // The animator picks the kind and this component must allow it: SPRITE with SpriteShadow
        // off gives OFF, not a spot.
        ActualShadowType = Animator.actualShadowType switch
        {
            ShadowTypes.SPRITE when SpriteShadow => ShadowTypes.SPRITE,
            ShadowTypes.SPOT when SpotShadow => ShadowTypes.SPOT,
            _ => ShadowTypes.OFF,
        };
        // An earlier shadow goes first, so that a second call does not leave two.
        DeleteShadow();
        if (ActualShadowType == ShadowTypes.OFF)
            return true;

        ShadowTrans = (IsSprite ? AASettings.spriteShadow : AASettings.spotShadow)?.InstantiateObject(Object);
        if (ShadowTrans == null)
            return RaiseError($"Cannot instantiate {KindName} Shadow.");
        if (IsSprite && ObjectType != ObjectTypes.FLYING)
        {
            ShadowTrans.LocalAngle = LyingAngle;
            // Written back to the authored data because AnimationUpdate places the shadow from it
            // again and would otherwise undo the lying scale. An authored scale other than one is
            // kept.
            if (SpriteTransformData.scale == Vector3.One)
                SpriteTransformData.scale = LyingScale;
        }
        Place(ShadowTrans);

        ShadowRend = ShadowTrans.Get<SpriteRenderer>();
        if (ShadowRend == null)
            return RaiseError(
                "Sprite Renderer component not attached to AASettings." + (IsSprite ? "SpriteShadow." : "SpotShadow")
            );
        ShadowTrans.SetActive(true);
        if (IsSprite && UseFixedSprite != null)
            ShadowRend.Sprite = UseFixedSprite;
        // The renderer's alpha is multiplied by the authored one, so 0.5 and 0.6 give 0.3, and
        // clamped to 0 to 1. AnimationUpdate applies the result.
        var color = ShadowRend.Color;
        ActualColor = color.WithAlpha(Maths.Clamp01(color.A * (IsSprite ? SpriteAlpha : SpotAlpha)));
        return true;
    }

    public void DeleteShadow()
    {
        AATime.SafeDestroy(ShadowTrans);
        ShadowTrans = null;
        ShadowRend = null;
    }

    /// <summary>One offset a view direction, or null when there is no shadow or the authored table does not fit.</summary>
    public Vector3[]? GetShadowOffsets(int numDir)
    {
        if (ShadowRend == null)
            return null;
        // Taken by reference, so that an empty table is replaced in the field itself by numDir
        // zero offsets, and later calls return that same array.
        ref var offsets = ref IsSprite ? ref SpriteOffsets : ref SpotOffsets;
        if (offsets.Length == 0)
            offsets = new Vector3[numDir];
        if (offsets.Length == numDir)
            return offsets;
        RaiseError($"{KindName} Offsets array must consist of {numDir} elements.");
        return null;
    }

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        if (!CreateShadow())
            return false;
        ShadowRend?.Enabled = false;
        return true;
    }

    public override bool Play()
    {
        if (!base.Play())
            return false;
        ShadowRend?.Enabled = true;
        // Places and colours the shadow at once instead of waiting for the next update.
        AnimationUpdate();
        return true;
    }

    public override bool Stop()
    {
        ShadowRend?.Enabled = false;
        return base.Stop();
    }

    public override void AnimationUpdate()
    {
        if (ShadowRend == null)
            return;
        if (!IsAATransformControlsPosition)
            Place(ShadowRend.Object);
        ShadowRend.Color = ActualColor;
    }

    protected override void OnDestroy() => DeleteShadow();

    private void Place(SceneObject shadow)
    {
        shadow.LocalPosition = ShadowTransformData.position;
        shadow.LocalScale = ShadowTransformData.scale;
    }
}
