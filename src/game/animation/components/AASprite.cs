namespace Hexhold.Animation;

/// <summary>Draws the sprite for the animator's view direction and the component's time.</summary>
public sealed class AASprite : AABase
{
    /// <summary>Seconds for one cycle of frames.</summary>
    public float PlayTime = 1;
    public string AtlasName = "";
    public bool AllowColorize = true;
    public bool AllowOutline = true;

    /// <summary>The sprite keeps its own sorting order instead of the animator's.</summary>
    public bool freeOrderInLayer;
    public int TotalDir = 1;
    public int TotalFrames = 1;

    /// <summary>Indexed by direction × frames + frame, as are the three arrays after it.</summary>
    public Sprite[] MainSprites = [];
    public bool[] MainFlipX = [];
    public Sprite[] ShadowSprites = [];
    public bool[] ShadowFlipX = [];

    private SpriteRenderer? ShadowRend;
    private Material? _initialMaterial;
    private Color _initialColor;
    private float _lastAngle;
    private int _lastDir;
    private int _lastSpriteID;
    private bool _isColorizeAndOutlineMaterialApplied;

    public SpriteRenderer MainRend { get; private set; } = null!;
    public float Angle { get; private set; }

    private bool AllowsEffects => AllowColorize || AllowOutline;

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        if (Get<SpriteRenderer>() is not { } renderer)
            return RaiseError("Sprite Renderer not attached.");
        MainRend = renderer;
        _initialMaterial = renderer.Material;
        _initialColor = renderer.Color;
        Duration = AATime.ToInt(PlayTime);

        var shadow = Get<AAShadow>();
        shadow?.Duration = Duration;
        ShadowRend = shadow is { ActualShadowType: ShadowTypes.SPRITE, UseFixedSprite: null }
            ? shadow.ShadowRend
            : null;
        ShadowRend?.SortingOrder = AATools.GetSortingOrderForAtlas(AtlasName);
        renderer.Enabled = false;
        return ResetComponent();
    }

    public override bool Play()
    {
        if (!PlayFromAnimatorStart())
            return false;
        MainRend.Enabled = true;
        _lastAngle = _lastDir = _lastSpriteID = -1;
        AnimationUpdate();
        return true;
    }

    public override bool Stop()
    {
        MainRend?.Enabled = false;
        return base.Stop();
    }

    public override bool ResetComponent()
    {
        if (isInitialized && MainRend.IsAlive())
            RestoreLook();
        return base.ResetComponent();
    }

    public override void AnimationUpdate()
    {
        Angle = Animator.angle;
        if (Angle != _lastAngle)
        {
            _lastAngle = Angle;
            _lastDir = AAMathf.Angle2DirectionUnclamped(Angle, TotalDir);
        }
        var frame = Duration > 0 ? TotalFrames * Phase / Duration : 0;
        var index = _lastDir * TotalFrames + frame;
        // Compared by place, not by picture: mirrored directions share their pictures and differ only in the flip.
        if (index == _lastSpriteID)
            return;
        _lastSpriteID = index;
        MainRend.Sprite = MainSprites[index];
        MainRend.FlipX = MainFlipX[index];
        if (ShadowRend == null)
            return;
        ShadowRend.Sprite = ShadowSprites[index];
        ShadowRend.FlipX = ShadowFlipX[index];
    }

    /// <summary>Swaps in other pictures of the same layout, such as those of another side.</summary>
    public void SetSprites(Sprite[] sprites)
    {
        MainSprites = sprites;
        _lastSpriteID = -1;
        if (State != PlayStates.STOPPED)
            AnimationUpdate();
    }

    public void SetColorizeAndOutlineMaterial(Material material)
    {
        if (!AllowsEffects)
            return;
        MainRend.Material = material;
        _isColorizeAndOutlineMaterialApplied = true;
    }

    /// <summary>Red, green and blue are the tint, alpha the strength of the outline.</summary>
    public void ColorizeAndOutline(Color color)
    {
        if (!_isColorizeAndOutlineMaterialApplied)
            return;
        var tint = AllowColorize ? color : MaterialController._zeroColor;
        MainRend.Color = tint.WithAlpha(AllowOutline ? color.A : 0);
    }

    public void RestoreMaterialAndColor()
    {
        if (AllowsEffects)
            RestoreLook();
    }

    private void RestoreLook()
    {
        MainRend.Material = _initialMaterial;
        MainRend.Color = _initialColor;
    }
}
