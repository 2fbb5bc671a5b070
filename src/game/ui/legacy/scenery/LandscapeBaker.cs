namespace Hexhold.UI;

/// <summary>
/// Draws static scenery once into a texture and shows that in its place. The picture does not follow a moving camera;
/// the game's own scenes use <see cref="Renderer.IsBackdrop"/> instead.
/// </summary>
public sealed class LandscapeBaker : Component
{
    private const string TextureProperty = "_RenderTex";

    internal bool _runWhenEnabled;
    internal SceneObject?[] _landscapeRootObjects = [];
    internal HaltConditions _bakingHaltCondition;
    internal SortingLayer _haltOnSortingLayer;
    internal Shading _haltIfShaderEquals;
    internal Shading _haltIfShaderNotEquals;
    internal bool _bakeAdditionalSprites;
    internal bool _killParentYSorter;

    /// <summary>Baked even when they come after the halt.</summary>
    internal SpriteRenderer[] _additionalSprites = [];
    internal Camera _renderingCamera = null!;

    /// <summary>A layer that nothing else in the scene uses.</summary>
    internal int _renderingLayer;

    /// <summary>Shows the bake. It needs a plain material of its own.</summary>
    internal SpriteRenderer _targetLandscapeSprite = null!;
    internal bool _setDontClearForMainCamera;

    private List<SpriteInfo> _spriteInfos = [];
    private RenderTexture? _texture;
    private Camera? _mainCamera;
    private Color? _initialBackground;
    private bool _isRun;

    /// <summary>Which sprite, in drawing order, is the first to be left as it is.</summary>
    public enum HaltConditions
    {
        NoHalt = 0,
        HaltOnSortingLayer = 1,
        HaltIfShaderEquals = 10,
        HaltIfShaderNotEquals = 11,
    }

    /// <summary>Bakes, unless it has done so before. A failure is logged and leaves the scenery as it was.</summary>
    public void Run()
    {
        if (_landscapeRootObjects.Length == 0)
        {
            LogError("No root objects specified.");
            return;
        }
        if (_isRun)
            return;
        _isRun = true;
        _mainCamera = Camera.Main;
        _initialBackground = _mainCamera?.Background;
        _spriteInfos = CollectSprites();
        MoveToRenderingLayer();
        if (Bake() && _killParentYSorter)
            foreach (var info in _spriteInfos.Where(info => info.IsAdditionalSprite))
                info.SceneObject.Parent?.Get<YSorter>()?.Destroy();
    }

    /// <summary>Puts the sprites back in place of the bake, for good.</summary>
    public void RestoreSpriteParameters()
    {
        _spriteInfos.ForEach(info => info.Restore());
        _targetLandscapeSprite.Enabled = false;
        if (_setDontClearForMainCamera)
            _mainCamera?.Background = _initialBackground;
        _texture?.Release();
        _texture = null;
    }

    protected override void OnCreate() => _renderingCamera.Enabled = _targetLandscapeSprite.Enabled = false;

    // Not on enabling itself: sprites further down the scene are not drawn yet by then.
    protected override void OnStart()
    {
        if (_runWhenEnabled)
            Run();
    }

    protected override void LateUpdate()
    {
        if (_texture != null && _mainCamera!.PixelSize != new Vector2Int(_texture.Width, _texture.Height))
            Bake();
    }

    protected override void OnDestroy() => _texture?.Release();

    private static void LogError(string text) => Log.Error($"{nameof(LandscapeBaker)}: {text}");

    private List<SpriteInfo> CollectSprites()
    {
        var additional = _bakeAdditionalSprites ? _additionalSprites : [];
        return
        [
            .. _landscapeRootObjects
                .Where(root => root is { IsDestroyed: false, IsActive: true })
                .SelectMany(root => root!.GetAllInChildren<SpriteRenderer>())
                .Except([.. additional, _targetLandscapeSprite])
                .Concat(additional)
                .Select((sprite, index) => new SpriteInfo(sprite, (uint)index, additional.Contains(sprite)))
                .Order(),
        ];
    }

    private void MoveToRenderingLayer()
    {
        var isHalted = false;
        foreach (var info in _spriteInfos)
        {
            isHalted |= HaltsAt(info);
            if (!isHalted || info.IsAdditionalSprite)
                info.MoveToLayer(_renderingLayer);
        }
    }

    private bool HaltsAt(SpriteInfo info) =>
        _bakingHaltCondition switch
        {
            HaltConditions.HaltOnSortingLayer => info.SortingLayerValue >= _haltOnSortingLayer,
            HaltConditions.HaltIfShaderEquals => info.SpriteDrawer.Shading == _haltIfShaderEquals,
            HaltConditions.HaltIfShaderNotEquals => info.SpriteDrawer.Shading != _haltIfShaderNotEquals,
            _ => false,
        };

    private bool Bake()
    {
        if ((PrepareTexture() ?? ShowTarget()) is { } failure)
        {
            LogError(failure);
            RestoreSpriteParameters();
            return false;
        }
        _spriteInfos.ForEach(info => info.SetShown(true));
        Graphics.DrawIntoTarget(_renderingCamera);
        _spriteInfos.ForEach(info => info.SetShown(false));

        // The target covers the whole screen, background included.
        if (_setDontClearForMainCamera)
            _mainCamera!.Background = null;
        return true;
    }

    /// <summary>Aims the rendering camera at a new texture, as the main camera sees the scene. Returns what went wrong.</summary>
    private string? PrepareTexture()
    {
        var size = _mainCamera?.PixelSize ?? default;
        if (_mainCamera is null || size.X < 1 || size.Y < 1)
            return $"Can't create texture with size=({size.X},{size.Y}) format=Default";
        if (_targetLandscapeSprite.Material is not { } material)
            return "Missing material on target sprite.";
        if (material.Shading == Shading.MultiTexture)
            return "Can't assign rendert texture to target sprite.";

        _texture?.Release();
        _texture = new RenderTexture(size.X, size.Y);
        material.SetTexture(TextureProperty, _texture);
        _targetLandscapeSprite.Sprite = Sprite.FromTexture(_texture);

        _renderingCamera.TargetTexture = _texture;
        _renderingCamera.Position = _mainCamera.Position;
        _renderingCamera.Orthographic = true;
        _renderingCamera.OrthographicSize = _mainCamera.OrthographicSize;
        _renderingCamera.Background = _setDontClearForMainCamera ? _initialBackground : _mainCamera.Background;
        _renderingCamera.CullingMask = 1 << _renderingLayer;
        return null;
    }

    /// <summary>Stretches the target over what the camera sees. Returns what went wrong.</summary>
    private string? ShowTarget()
    {
        var view = Engine.Rect.Between(
            _renderingCamera.ViewportToWorldPoint(Vector3.Zero).XY,
            _renderingCamera.ViewportToWorldPoint(Vector3.One).XY
        );
        var target = _targetLandscapeSprite;
        var size = target.Bounds.Size.XY;
        if (size.X == 0 || size.Y == 0)
            return "The target sprite has no size.";
        target.Object.LocalScale *= (view.Size / size).ToVector3(1);
        target.Position += (view.Center - target.Bounds.Center.XY).ToVector3();
        target.Enabled = true;
        return null;
    }
}
