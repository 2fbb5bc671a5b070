namespace Hexhold.Tutoring;

/// <summary>Has the mask cut out its object's sprite, which is itself on a layer that nobody sees.</summary>
public sealed class TutorMaskCutout : Component
{
    private static readonly List<TutorMaskCutout> Running = [];

    private SpriteRenderer _shape = null!;

    /// <summary>An ellipse, where the plain box would be a rounded rectangle.</summary>
    public bool IsRound { get; init; }

    /// <summary>The camera in whose world the sprite lies; without one, the mask's.</summary>
    public CameraSelector? SeenBy { get; init; }

    public static IReadOnlyList<TutorMaskCutout> All => Running;

    private static Sprite Box => Sprites.Get("ui/white");

    /// <summary>The picture to cut out; null for the plain box.</summary>
    public Sprite? Picture => _shape.Sprite == Box ? null : _shape.Sprite;

    /// <summary>From 0, where it cuts nothing, to 1.</summary>
    public float Strength => _shape.Enabled ? _shape.Alpha : 0;

    public Rect ScreenRect => TutorHelper.ToScreen(_shape.Bounds, SeenBy?.GetCamera() ?? Tutor.tutorCamera);

    /// <summary>Adds an object on the mask's layer, with a plain sprite to give the cut-out its box.</summary>
    public static SpriteRenderer AddTo(SceneObject parent, string name, bool isRound, CameraSelector? seenBy = null)
    {
        var holder = parent.AddChild(new SceneObject(name) { Layer = TutorScreenMaskRenderer.MaskLayer });
        var shape = holder.Add(new SpriteRenderer { Sprite = Box });
        holder.Add(new TutorMaskCutout { IsRound = isRound, SeenBy = seenBy });
        return shape;
    }

    protected override void OnCreate() => _shape = Require<SpriteRenderer>();

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
