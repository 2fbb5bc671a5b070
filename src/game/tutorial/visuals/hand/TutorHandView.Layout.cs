/*
 * Builds the hand in code and works out which part of the screen it covers. Build nests a body
 * with glove and ripple under an unsized root, then gives the animator one clip per AnimStates
 * value. The clips' end callbacks lead back into the view, which decides what follows. Mirroring
 * is set on the root and the play's scale on the body, so the two multiply without overwriting
 * each other.
 */
namespace Hexhold.Tutoring;

public sealed partial class TutorHandView
{
    private const float FadeSeconds = 0.2f;
    private const float PressSeconds = 0.22f;
    private const float RippleSeconds = 0.45f;

    /// <summary>Where the fingertip hovers before it presses.</summary>
    private static readonly Vector2 Lifted = new(20, -26);

    public static readonly Template<TutorHandView> Template = new(Build);

    /// <summary>What the upright hand covers round its fingertip, in pixels.</summary>
    private static readonly Rect Reach = new(-50, -180, 210, 220);

    /// <summary>All of the screen that the hand passes over.</summary>
    public Rect SweptArea
    {
        get
        {
            // Mirroring can swap the corners: at an X scale of -1 the left reach of -50 becomes
            // 50, a right-hand bound, so the rectangle is rebuilt from both corners.
            var (from, to, mirror) = (ToScreen(FromPosition), ToScreen(ToPosition), Object.LocalScale.XY);
            var reach = Engine.Rect.Between(Reach.Min * mirror, Reach.Max * mirror);
            return Engine.Rect.Between(Vector2.Min(from, to) + reach.Min, Vector2.Max(from, to) + reach.Max);
        }
    }

    /// <summary>Near the right or the bottom edge the hand comes from the other side.</summary>
    public void KeepOnScreen()
    {
        var tip = ToScreen(FromPosition);
        // A tip at Y 100 gives 100 - 180 = -80, below the screen, so the hand is flipped to reach
        // upwards.
        Object.LocalScale = new Vector3(tip.X + Reach.XMax > Screen.Width ? -1 : 1, tip.Y + Reach.YMin < 0 ? -1 : 1, 1);
    }

    private static TutorHandView Build()
    {
        var root = new RectObject("Hand").Sized(0, 0);
        // Only this child is hidden and shown, so the view on the root can go on watching its
        // owner.
        var body = root.AddRect("Body").Sized(0, 0).Hidden();
        var ripple = body.AddIcon("Ripple", "ui/tutor_ripple", 130);
        var glove = body.AddImage("Glove", "ui/tutor_hand");
        glove.Rect.Pivot = glove.Sprite!.Pivot;

        var view = root.Add(
            new TutorHandView
            {
                _scaleTransform = body,
                _animator = root.Add(new Animator { Unscaled = true }),
                _executeBeforePlay = () => body.SetActive(true),
                _executeAfterHide = () => body.SetActive(false),
            }
        );

        // Leaves the glove's alpha alone, so a repeating click hand stays visible between rounds.
        Tween? Rest()
        {
            glove.At(Lifted).Object.LocalScale = Vector3.One;
            ripple.Alpha = 0;
            return null;
        }

        TweenSequence Finger(TweenSequence clip, bool isDown, float seconds) =>
            clip.Append(glove.Rect.TweenAnchoredPosition(isDown ? Vector2.Zero : Lifted, seconds))
                .Join(glove.Object.TweenScale(isDown ? 0.9f : 1f, seconds));

        // The ripple grows from scale 0.2 to 1.2 while its alpha falls from 1 to 0.
        void Spread(float share) => (ripple.Object.LocalScale, ripple.Alpha) = (new Vector3(0.2f + share), 1 - share);

        Tween Clicks(int count, Action onEnd)
        {
            var clip = Tween.Sequence().Append(glove.TweenAlpha(1, FadeSeconds));
            // Dividing by the count keeps the length equal: two clicks of 0.11 + 0.225 seconds
            // take 0.67, as one does. The ripple is joined to the lift, so it spreads as the
            // finger rises.
            for (var i = 0; i < count; i++)
                Finger(Finger(clip, isDown: true, PressSeconds / count), isDown: false, RippleSeconds / count)
                    .Join(Tween.Value(0, 1, RippleSeconds / count, Spread));
            return clip.OnComplete(onEnd);
        }

        void Add(AnimStates state, Func<Tween?> clip) =>
            view._animator.AddState($"{state}", clip).OnInteger(StateParameter, (int)state, $"{state}");

        glove.Alpha = 0;
        Add(AnimStates.Reset, Rest);
        Add(AnimStates.Click, () => Clicks(1, view.OnClickCompleted));
        Add(AnimStates.DoubleClick, () => Clicks(2, view.OnDoubleClickCompleted));
        Add(
            AnimStates.Show,
            () =>
                Finger(Tween.Sequence().Append(glove.TweenAlpha(1, FadeSeconds)), isDown: true, PressSeconds)
                    .Append(Tween.Value(0, 1, PressSeconds, Spread))
                    .OnComplete(view.OnShowAnimationCompleted)
        );
        Add(
            AnimStates.Hide,
            () =>
                Finger(Tween.Sequence(), isDown: false, PressSeconds)
                    .Append(glove.TweenAlpha(0, FadeSeconds))
                    .OnComplete(view.OnHideAnimationCompleted)
        );
        return view;
    }
}
