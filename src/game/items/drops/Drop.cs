namespace Hexhold.Items;

/// <summary>One icon flying in an arc from where an item was won to where it is kept.</summary>
public sealed class Drop : Component
{
    /// <summary>A flight across this many pixels takes twice as long as a short one.</summary>
    private const float SlowingDistance = 600;
    private const float TrailSeconds = 2;

    public static readonly Template<Drop> Template = new(Build);

    /// <summary>Progress per second.</summary>
    public float valueSpeed = 0.5f;

    /// <summary>The height of the arc in pixels.</summary>
    public float valueDeform = 100;

    private readonly Curve _curvePosition = new((0, 0), (0.9f, 1), (1, 1));
    private readonly Curve _curveSize = new((0, 0.6f), (0.3f, 1.2f), (1, 0));
    private Image _icon = null!;
    private SceneObject? _startPoint;
    private SceneObject? _endPoint;
    private AudioClip? _soundEnd;

    public DropStatus dropStatus { get; private set; }

    /// <summary>The flight's progress from 0 to 1.</summary>
    public float distance { get; private set; }

    public void SetData(
        Sprite? sprite,
        SceneObject? startPoint,
        SceneObject? endPoint,
        AudioClip? soundStart,
        AudioClip? soundEnd
    )
    {
        _icon.Sprite = sprite;
        (_startPoint, _endPoint, _soundEnd, distance) = (startPoint, endPoint, soundEnd, 0);
        if (!startPoint.IsAlive() || !endPoint.IsAlive())
        {
            Object.Destroy();
            return;
        }
        dropStatus = DropStatus.Prepare;
        Play(soundStart);
    }

    protected override void OnCreate() => _icon.Enabled = false;

    protected override void Update()
    {
        if (!_startPoint.IsAlive() || !_endPoint.IsAlive() || dropStatus == DropStatus.Complete)
            return;
        _icon.Enabled = true;
        if (dropStatus == DropStatus.Prepare)
            dropStatus = DropStatus.Move;

        // Read afresh each frame, so that the flight follows points that scroll.
        var (start, end) = (OnScreen(_startPoint), OnScreen(_endPoint));
        var slowing = dropStatus == DropStatus.Move ? Vector2.Distance(start, end) / SlowingDistance + 1 : 1;
        distance += Time.Delta * valueSpeed / slowing;
        if (distance > 1)
        {
            Complete();
            return;
        }

        var along = _curvePosition.Evaluate(distance);
        if (along >= 1 && dropStatus == DropStatus.Move)
            Arrive(_endPoint);
        var point =
            Vector2.Lerp(start, end, Maths.Clamp01(along))
            + Bend(start, end) * MathF.Sin(along * MathF.PI) * valueDeform;
        _icon.Object.Position = point.ToVector3();
        _icon.Object.LocalScale = new Vector3(_curveSize.Evaluate(distance));
    }

    private static Drop Build()
    {
        var root = new RectObject(nameof(Drop));
        return root.Add(new Drop { _icon = root.AddImage("Icon", "icons/coin").Sized(72, 72) });
    }

    private static Vector2 OnScreen(SceneObject point) => (point as RectObject)?.ScreenRect.Center ?? point.Position.XY;

    /// <summary>The side to which the arc bends: down from the upper half of the screen, up from the lower.</summary>
    private static Vector2 Bend(Vector2 start, Vector2 end)
    {
        var back = start - end;
        var turnsLeft = start.Y > Screen.Height / 2 ? back.X < 0 : back.X > 0;
        return (turnsLeft ? new Vector2(-back.Y, back.X) : new Vector2(back.Y, -back.X)).Normalized;
    }

    private static void Play(AudioClip? sound)
    {
        if (sound != null)
            SoundManager.PlaySound(SoundTypes.UI, sound);
    }

    private void Arrive(SceneObject endPoint)
    {
        dropStatus = DropStatus.MoveEnd;
        endPoint.GetInParent<UIViewer>()?.RestoreReservePoints();
        Play(_soundEnd);
    }

    private void Complete()
    {
        dropStatus = DropStatus.Complete;
        foreach (var particles in GetAllInChildren<ParticleSystem>())
            particles.Stop();
        Object.Destroy(TrailSeconds);
    }
}
