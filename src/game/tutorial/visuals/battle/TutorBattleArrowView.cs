/*
 * Stretches a sprite from Position towards a head point, which is projected through the main
 * camera onto the arrow's plane. The public methods set the state and the positions, and
 * LateUpdate advances the trailing head and the hiding. Both redraw through
 * SetEndPositionInternal, which asks VisualizeArrowToPoint for the geometry. A hide waits for
 * hidingDelay, shrinks the arrow over hidingEase and ends in Hidden; SetEndPosition makes it
 * Visible again from any state.
 */
namespace Hexhold.Tutoring;

/// <summary>An arrow on the battlefield from this object's position to a point. It shrinks away to either end.</summary>
public sealed class TutorBattleArrowView : Component
{
    private const float Width = 2.2f;

    public static readonly Template<TutorBattleArrowView> Template = new(Build);

    /// <summary>The gaps behind the tail and before the head.</summary>
    public float startArrowOffset;
    public float endArrowOffset;

    /// <summary>No limit unless positive.</summary>
    public float maxArrowLength;
    public float hidingDelay;

    /// <summary>A shorter arrow is that much fainter.</summary>
    public float fadeOutLength;
    public EaseParameters hidingEase = new();

    /// <summary>The head trails its target, catching up at <see cref="decelerationRate"/> a second.</summary>
    public bool inertia;
    public float decelerationRate = 20;

    /// <summary>Its position and its up give the plane that the arrow lies in.</summary>
    private SceneObject _projectionPlane = null!;
    private SceneObject _rotationObject = null!;
    private SpriteRenderer _arrowSprite = null!;
    private Camera? _cam;
    private Color _initialColor;
    private Vector3 _targetEndPosition;
    private Vector3 _lastSetEndPosition;
    private float _hidingStartTime;
    /// <summary>
    /// The gap kept before the head's target: endArrowOffset while visible, the gap last drawn
    /// while hiding.
    /// </summary>
    private float _currentEndOffset;
    private float _lastEndOffset;
    private State _state;

    public enum State
    {
        Visible,
        HidingToStart,
        HidingToEnd,
        Hidden,
    }

    public TutorBattleArrowView SetStartPosition(Vector3 worldPos)
    {
        SetStartPositionInternal(worldPos);
        // The head joins the tail while hidden, so under inertia the arrow next grows out of its
        // start and not from where the head was last.
        if (_state == State.Hidden)
            SetEndPositionInternal(worldPos);
        return this;
    }

    public TutorBattleArrowView SetEndPosition(Vector3 worldPos)
    {
        (_state, _targetEndPosition, _currentEndOffset) = (State.Visible, worldPos, endArrowOffset);
        if (!inertia)
            SetEndPositionInternal(worldPos);
        return this;
    }

    public TutorBattleArrowView HideToStart() => BeginHiding(State.HidingToStart);

    public TutorBattleArrowView HideToEnd() => BeginHiding(State.HidingToEnd);

    public TutorBattleArrowView HideImmediately()
    {
        (_state, _arrowSprite.Enabled) = (State.Hidden, false);
        return this;
    }

    protected override void OnCreate()
    {
        (_cam, _initialColor) = (Camera.Main, _arrowSprite.Color);
        // The state starts out as Visible, so hiding has to come first for SetStartPosition to
        // place the head as well.
        HideImmediately().SetStartPosition(Position);
    }

    protected override void LateUpdate()
    {
        if (_state is State.HidingToStart or State.HidingToEnd)
            Shrink(Time.Real - _hidingStartTime - hidingDelay);
        // HidingToStart is left out, as trailing would pull the head back to its target while
        // Shrink draws it in.
        if (inertia && _state is State.Visible or State.HidingToEnd)
        {
            // At a rate of 20, a frame of 0.02 s closes 0.4 of the gap, and one of 0.05 s or more
            // closes it fully.
            var share = Maths.Clamp01(Time.UnscaledDelta * decelerationRate);
            SetEndPositionInternal(Vector3.Lerp(_lastSetEndPosition, _targetEndPosition, share));
        }
    }

    private static TutorBattleArrowView Build()
    {
        var root = new SceneObject("Tutor Arrow");
        var plane = root.AddChild("Plane");
        // Turns the plane's up from the Y axis onto the Z axis, so the plane spans X and Y, where
        // the arrow is measured.
        plane.LocalRotation = Maths.Euler(90, 0, 0);
        var pivot = root.AddChild("Pivot");
        var sprite = pivot
            .AddChild("Body")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.Get("ui/tutor_arrow"),
                    DrawMode = SpriteDrawMode.Sliced,
                    Size = new Vector2(Width, 0),
                    SortingLayer = SortingLayer.FX,
                }
            );
        return root.Add(
            new TutorBattleArrowView
            {
                _projectionPlane = plane,
                _rotationObject = pivot,
                _arrowSprite = sprite,
                fadeOutLength = 2,
                hidingEase = new(0.35f, Ease.InQuad),
                inertia = true,
            }
        );
    }

    private TutorBattleArrowView BeginHiding(State state)
    {
        // Holding on to the drawn gap lets an arrow at its length limit shrink from the first
        // moment. With 10 of room, an end offset of 1 and a limit of 6, the gap is 4; when the
        // tail has moved 2 closer, the length is 8 - 4 = 4. With the offset of 1 it would still be
        // 6.
        if (_state != State.Hidden)
            (_state, _hidingStartTime, _currentEndOffset) = (state, Time.Real, _lastEndOffset);
        return this;
    }

    private void Shrink(float seconds)
    {
        if (seconds <= 0)
            return;
        // A duration of zero ends here too, before the division.
        if (seconds >= hidingEase.duration)
        {
            HideImmediately();
            return;
        }

        var progress = seconds / hidingEase.duration;
        var share = Easing.Evaluate(hidingEase.ease, progress, hidingEase.overshootOrAmplitude, hidingEase.period);
        // The share is taken of what is left, since Position has already moved in earlier frames:
        // shares of 0.25 and then 0.5 leave 0.75 * 0.5 = 0.375 of the way.
        if (_state == State.HidingToEnd)
            SetStartPositionInternal(Vector3.Lerp(Position, _targetEndPosition, share));
        SetEndPositionInternal(
            _state == State.HidingToStart ? Vector3.Lerp(_lastSetEndPosition, Position, share) : _lastSetEndPosition
        );
    }

    private void SetStartPositionInternal(Vector3 worldPos) => Position = worldPos;

    private void SetEndPositionInternal(Vector3 worldPos)
    {
        _lastSetEndPosition = worldPos;
        // The sprite is off when the camera is gone, the ray misses the plane or no length
        // remains. The position is recorded regardless, so a later call can show the arrow again.
        _arrowSprite.Enabled =
            _cam.IsAlive()
            && _cam.ScreenPointToRay(_cam.WorldToScreenPoint(worldPos).XY)
                .HitPlane(_projectionPlane.Position, _projectionPlane.Up, out var target)
            && VisualizeArrowToPoint(target);
    }

    private bool VisualizeArrowToPoint(Vector3 targetWorldPos)
    {
        var way = (targetWorldPos - Position).XY;
        var room = way.Length() - startArrowOffset;
        var length = MathF.Min(room - _currentEndOffset, maxArrowLength > 0 ? maxArrowLength : float.MaxValue);
        if (room <= 0 || length <= 0)
            return false;

        // Includes whatever the length limit cut off, for BeginHiding to keep.
        _lastEndOffset = room - length;
        // The sprite's length runs along its own Y axis, which already stands at 90 degrees.
        _rotationObject.Angle = way.Angle - 90;
        _arrowSprite.Object.LocalPosition = Vector3.UnitY * startArrowOffset;
        _arrowSprite.Size = _arrowSprite.Size.WithY(length / _arrowSprite.Object.LocalScale.Y);
        // With a fadeOutLength of 2, a length of 0.5 gets a quarter of the alpha; with zero, the
        // division is not reached.
        _arrowSprite.Alpha = _initialColor.A * (length < fadeOutLength ? length / fadeOutLength : 1);
        return true;
    }
}
