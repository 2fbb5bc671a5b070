/*
 * Copies each enabled sprite renderer below a source onto a pooled object, as a flat set of
 * children under the given parent. Clones come from the pool through Clone and go back by
 * DestroyClone, which finds them by their CloneData component. OnCreate builds the pool, so it
 * must have run before any cloning. The two lists are scratch space, filled and emptied within a
 * single call.
 */
namespace Hexhold.Animation;

/// <summary>Makes pooled stills of an object's sprites, such as a building as it was last seen through the fog.</summary>
public sealed class SpriteObjectCloner : Component
{
    private const string RenderTexProperty = "_RenderTex";

    internal SceneObject? _spritePoolRoot;
    internal int _spritePoolCapacity = 64;
    internal int _spriteWarmUpCount;

    /// <summary>Clones share this material, and get a copy of any other.</summary>
    internal Material? _defaultSpriteMat;

    private readonly List<SpriteRenderer> _renderers = new(32);
    private readonly List<CloneData> _clones = new(32);
    private TemplatePool<CloneData> _clonePool = null!;

    private SceneObject PoolRoot => _spritePoolRoot ?? Object;

    /// <summary>A negative layer keeps that of each source.</summary>
    public void CreateClone(SceneObject source, SceneObject parentForClone, bool cloneRenderTextures, int objectLayer)
    {
        source.GetAllInChildren(_renderers);
        foreach (var renderer in _renderers)
            if (renderer.Enabled)
                Clone(renderer, parentForClone, cloneRenderTextures, objectLayer);
        _renderers.Clear();
    }

    public void CreateClone(
        IEnumerable<SceneObject> sources,
        SceneObject parentForClone,
        bool cloneRenderTextures,
        int objectLayer
    )
    {
        foreach (var source in sources)
            CreateClone(source, parentForClone, cloneRenderTextures, objectLayer);
    }

    /// <summary>Takes back every clone below an object.</summary>
    public void DestroyClone(SceneObject rootObject)
    {
        rootObject.GetAllInChildren(_clones);
        // The clones are listed before any is released, since shelving moves each one out from
        // under the root.
        foreach (var clone in _clones)
            _clonePool.Release(clone);
        _clones.Clear();
    }

    protected override void OnCreate()
    {
        _clonePool = new(_spritePoolCapacity, MakeClone, null, Shelve, "SpriteObjectCloner.ClonePool");
        _clonePool.WarmUp(_spriteWarmUpCount);
    }

    private CloneData MakeClone()
    {
        var obj = PoolRoot.AddChild("SpriteClone");
        obj.SetActive(false);
        return obj.Add(new CloneData(obj.Add<SpriteRenderer>()));
    }

    private void Shelve(CloneData clone)
    {
        clone.Object.SetActive(false);
        // Back under the pool root, so that destroying the former parent does not take a pooled
        // object with it.
        clone.Object.SetParent(PoolRoot);
        clone.ReleaseResources();
    }

    private void Clone(SpriteRenderer source, SceneObject parent, bool cloneRenderTextures, int layer)
    {
        var clone = _clonePool.Get();
        var obj = clone.Object;
        obj.SetParent(parent);
        obj.Position = source.Position;
        obj.Rotation = source.Object.Rotation;
        // World scale becomes local scale, so the clone matches the source's size only under a
        // parent whose own scale is 1.
        obj.LocalScale = source.Object.WorldScale;
        obj.Layer = layer < 0 ? source.Object.Layer : layer;
        obj.SetActive(true);

        var copy = clone.SpriteRenderer;
        (copy.Sprite, copy.FlipX, copy.FlipY, copy.Color) = (source.Sprite, source.FlipX, source.FlipY, source.Color);
        (copy.DrawMode, copy.Size, copy.TileOffset) = (source.DrawMode, source.Size, source.TileOffset);
        (copy.SortingLayer, copy.SortingOrder) = (source.SortingLayer, source.SortingOrder);
        copy.Material = source.Material == _defaultSpriteMat ? _defaultSpriteMat : source.Material?.Clone();
        // A copied material belongs to one clone, so its texture can be swapped; doing that to the
        // shared one would change every clone that uses it.
        if (cloneRenderTextures && copy.Material != _defaultSpriteMat)
            clone.FreezeTexture();
    }

    /// <summary>Marks an object as a clone, and holds what it owns.</summary>
    public sealed class CloneData(SpriteRenderer renderer) : Component
    {
        public SpriteRenderer SpriteRenderer { get; } = renderer;
        public PixelTexture? tempRenderTexture { get; private set; }

        /// <summary>
        /// Drops the references, so that a shelved clone keeps neither its material nor its frozen
        /// texture in use.
        /// </summary>
        public void ReleaseResources()
        {
            tempRenderTexture = null;
            SpriteRenderer.Material = null;
        }

        /// <summary>Swaps the material's live texture for a copy of it as it is now.</summary>
        internal void FreezeTexture()
        {
            // Also leaves quietly when the clone has no material or the texture is of another
            // kind.
            if (SpriteRenderer.Material?.GetTexture(RenderTexProperty) is not PixelTexture live)
                return;
            // The clone gets a texture of its own, so the still stays as it was while the live one
            // goes on changing.
            tempRenderTexture = new PixelTexture(live.Width, live.Height);
            live.Pixels.CopyTo(tempRenderTexture.Pixels);
            tempRenderTexture.Apply();
            SpriteRenderer.Material.SetTexture(RenderTexProperty, tempRenderTexture);
        }
    }
}
