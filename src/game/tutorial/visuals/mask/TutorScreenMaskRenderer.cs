/*
 * Initialize creates the singleton, whose set-up prepares the camera, makes the texture and paints
 * it once. After that, SetDirty only raises a static flag; at the end of the frame RenderMask
 * gathers the cut-outs, compares them with those last painted, and paints if they differ. The
 * camera stays disabled and draws nothing: it serves as a sign of readiness and holds the layer
 * mask that others ask for.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Tutoring;

/// <summary>
/// Makes the mask's picture: white, and clear where the holes are. No shading erases, so it writes the few pixels of a
/// small texture itself, and only when a hole has changed. Stretching the texture softens the edges further.
/// </summary>
public sealed class TutorScreenMaskRenderer : AbstractTemplateSingleton<TutorScreenMaskRenderer>
{
    public const string ResourceName = "Tutorial/TutorScreenMaskRenderer";
    public const int MaskLayer = Camera.HiddenLayer;

    private const string TextureName = "_RenderTex";

    /// <summary>The screen pixels over which the dim sets in, from a hole's edge outwards.</summary>
    private const float Feather = 22;
    private const float CornerRadius = 22;

    public static readonly Template<TutorScreenMaskRenderer> Template = new(Build);

    private static Camera? _maskCamera;
    private static bool _isDirty;

    /// <summary>
    /// Screen pixels per texture pixel, along each axis: at 4, a screen of 1920 by 1080 gets a
    /// texture of 480 by 270.
    /// </summary>
    public int MaskDownscale = 4;
    public Material? MaskMaterial;
    public float MaskAlpha = 0.5f;
    public float TransitionTime = 0.2f;

    /// <summary>
    /// The cut-outs as last painted, in the order of TutorMaskCutout.All.
    /// </summary>
    private readonly List<Cut> _cuts = [];
    private PixelTexture? _texture;

    /// <summary>The texture, for the mask's image to show.</summary>
    public Sprite? Picture { get; private set; }

    public static bool Initialize()
    {
        if (instance is not null)
            return isAvailable;
        StaticConfig();
        return CreateSingleton();
    }

    public static void SetDirty() => _isDirty = true;

    public static void SetCameraSize(float orthographicSize)
    {
        _maskCamera.OrNull()?.OrthographicSize = orthographicSize;
        SetDirty();
    }

    /// <summary>
    /// Without a camera this is 0, so a hole that tests its layer's bit finds it unset.
    /// </summary>
    public static int GetCameraLayerMask() => _maskCamera.OrNull()?.CullingMask ?? 0;

    public static bool RenderMask(bool force)
    {
        // The first paint, from OnInstanceInit, passes force and so skips this test.
        if (!force && !isAvailable)
            return Error("RenderMask not available.");
        if (!_maskCamera.IsAlive() || instance is not { _texture: { } texture } renderer)
            return Error("RenderMask: No camera.");
        // GatherCuts stands first because it also fills the list; the other way round, a forced
        // paint would skip it and draw old holes.
        if (renderer.GatherCuts() || force)
            renderer.Paint(texture);
        return true;
    }

    public bool PrepareCamera()
    {
        _maskCamera = _maskCamera.OrNull() ?? Get<Camera>();
        if (_maskCamera is null)
            return Error("No camera.");
        (_maskCamera.CullingMask, _maskCamera.Enabled) = (1 << Object.Layer, false);
        return true;
    }

    public bool CreateTexture(bool updateMask)
    {
        if (MaskMaterial is null)
            return Error("Material not specified.");
        if (!_maskCamera.IsAlive())
            return Error("Camera not present.");

        var (width, height) = (ScreenResolution.width / MaskDownscale, ScreenResolution.height / MaskDownscale);
        // A missing texture already satisfies the first comparison, so the second is reached only
        // when there is one. A new size also makes a new Picture, which the mask's image must be
        // given again.
        if (_texture?.Width != width || _texture.Height != height)
            Picture = Sprite.FromTexture(_texture = new PixelTexture(width, height));
        MaskMaterial.SetTexture(TextureName, _texture);
        return !updateMask || RenderMask(force: true);
    }

    protected override void InstanceConfig() => StaticConfig();

    protected override bool OnInstanceInit()
    {
        // The order matters: CreateTexture refuses to work without a live camera.
        if (PrepareCamera() && CreateTexture(updateMask: true))
            return true;
        DisableInstance();
        return false;
    }

    // Not in the late update, where holes that came later would still be moving.
    protected override void OnStart() => Streams.EveryEndOfFrame.Subscribe(_ => RenderIfDirty()).AddTo(this);

    private static void StaticConfig() =>
        (staticConfig_templatePath, staticConfig_logClassName) = (
            TemplateResources.PathOf(ResourceName),
            nameof(TutorScreenMaskRenderer)
        );

    /// <summary>
    /// The camera goes on first and on the same object, where PrepareCamera looks for it.
    /// </summary>
    private static TutorScreenMaskRenderer Build()
    {
        var root = new SceneObject(nameof(TutorScreenMaskRenderer)) { Layer = MaskLayer };
        root.Add(new Camera { Orthographic = true, Enabled = false });
        return root.Add(new TutorScreenMaskRenderer { MaskMaterial = new Material() });
    }

    private static void RenderIfDirty()
    {
        if (_isDirty)
            RenderMask(force: false);
        // Cleared whatever RenderMask returned, so a failure is logged once per mark and not at
        // every frame's end.
        _isDirty = false;
    }

    /// <summary>Notes the holes as they are now, and tells whether they differ from those last painted.</summary>
    private bool GatherCuts()
    {
        var all = TutorMaskCutout.All;
        var hasChanged = all.Count != _cuts.Count;
        // Slots added here hold no real cut-out yet, but the differing count has already called
        // for a paint.
        CollectionsMarshal.SetCount(_cuts, all.Count);
        for (var i = 0; i < all.Count; i++)
        {
            var cut = new Cut(all[i].ScreenRect, all[i].Picture, all[i].IsRound, all[i].Strength);
            // A cut-out that looks the same keeps its old entry, so slow drift is measured from
            // what was painted and adds up until it counts.
            if (!cut.LooksLike(_cuts[i]))
                (_cuts[i], hasChanged) = (cut, true);
        }
        return hasChanged;
    }

    private void Paint(PixelTexture texture)
    {
        var pixels = texture.Pixels;
        // Opaque white everywhere; the holes then lower only the alpha.
        Array.Fill(pixels, byte.MaxValue);
        foreach (var cut in _cuts)
        {
            PixelTexture? stamp = null;
            // Drawn into a texture of the same size, so that one index serves both.
            if (cut.Picture is not null)
                Graphics.StampNow(cut.Picture, cut.Area, stamp = new PixelTexture(texture.Width, texture.Height));
            // Grown because the dim is still setting in up to 22 pixels outside the edge.
            var reach = cut.Area.Grown(Feather).Intersection(Screen.Rect);
            var (first, last) = (reach.Min / MaskDownscale, reach.Max / MaskDownscale);
            // The height caps the loop because the downscale drops a remainder: 1082 screen rows
            // make 270 texture rows, yet the reach may end at 270.5, which would let row 270 in.
            for (var y = (int)first.Y; y < Math.Min(last.Y, texture.Height); y++)
            {
                for (var x = (int)first.X; x < Math.Min(last.X, texture.Width); x++)
                {
                    // Four bytes a pixel, with alpha last: at width 480, x 2 and y 1 give 482 * 4
                    // + 3 = 1931.
                    var at = (y * texture.Width + x) * 4 + 3;
                    // 0 at the edge and 1 at the feather's end. The pixel's centre is scaled up,
                    // as the areas are in screen pixels.
                    var dim = stamp is null
                        ? cut.DistanceTo(new Vector2(x + 0.5f, y + 0.5f) * MaskDownscale) / Feather
                        : 1 - stamp.Pixels[at] / 255f;
                    // Multiplied, so that overlapping holes add up: two factors of a half leave a
                    // quarter of the dim.
                    pixels[at] = (byte)(pixels[at] * Maths.SmoothStep(1 - cut.Strength, 1, dim));
                }
            }
        }
        texture.Apply();
    }

    private readonly record struct Cut(Rect Area, Sprite? Picture, bool IsRound, float Strength)
    {
        /// <summary>A hole that follows something at rest still trembles in its last digits.</summary>
        public bool LooksLike(Cut other) =>
            (Picture, IsRound, Strength) == (other.Picture, other.IsRound, other.Strength)
            && Vector2.Distance(Area.Min, other.Area.Min) + Vector2.Distance(Area.Max, other.Area.Max) < 0.5f;

        /// <summary>How far outside the edge a point lies; negative inside.</summary>
        public float DistanceTo(Vector2 point)
        {
            // At least one pixel each way, so an empty area causes no division by zero below.
            var (offset, half) = (point - Area.Center, Vector2.Max(Area.Size / 2, Vector2.One));
            // An estimate scaled by the shorter half: with halves of 100 and 50, a point 80
            // straight above the centre gives (1.6 - 1) * 50 = 30.
            if (IsRound)
                return ((offset / half).Length() - 1) * MathF.Min(half.X, half.Y);
            // Measures from a core rectangle that lies one corner radius inside. With halves of
            // 100 and 50, a point 110 to the right gives (32, -28), clipped to (32, 0), so 32 - 22
            // = 10 outside.
            var beyondCore = Vector2.Abs(offset) - half + new Vector2(CornerRadius);
            return Vector2.Max(beyondCore, Vector2.Zero).Length() - CornerRadius;
        }
    }
}
