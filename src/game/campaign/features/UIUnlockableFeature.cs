/*
 * Keeps a badge over a tower on the screen and, for an unlocked feature, plays its flight to the
 * centre. Init binds the feature, pivot and camera, and returns a sequence that flies, waits,
 * shows the popup and waits for it to close. The value _animProgress links these steps: a tween in
 * Fly raises it from 0 to 1, LateUpdate turns it into position and colour, and the sequence waits
 * for 1. For a locked feature there is no flight, and the popup opens by a click on the badge.
 */
namespace Hexhold.Campaigns;

/// <summary>Hovers over a tower with the feature that its mission unlocks, and once unlocked flies to its popup.</summary>
public sealed class UIUnlockableFeature : Component
{
    public static readonly Template<UIUnlockableFeature> Template = new(Build);

    private const float Size = 96;

    private readonly float _animDuration = 1.4f;
    private readonly float _animEndScale = 3;
    private readonly Ease _animMoveEase = Ease.InOutQuad;
    private readonly Ease _animScaleEase = Ease.InOutQuad;

    private Image _staticIcon = null!;
    private Image _movableIcon = null!;
    private Button _button = null!;
    private RectObject _movableObject = null!;
    private bool _saturateIcon;
    private Animator _animator = null!;
    private UnlockableFeature _feature = null!;
    private Camera _camWorld = null!;
    private SceneObject _pivot = null!;
    private bool _isPopupClosed;
    private float _animProgress;

    /// <summary>Takes its place over a tower's top.</summary>
    /// <returns>The flight and the popup of a feature that is unlocked; otherwise null.</returns>
    public RoutineSequence? Init(UnlockableFeatureIds featureId, SceneObject towerTopPivot, Camera camWorld)
    {
        // The id must not be Nothing, for which GetFeature returns null; an id without a
        // definition throws there.
        _feature = CoreManager.Instance.UnlockableFeaturesManager.GetFeature(featureId)!;
        (_pivot, _camWorld) = (towerTopPivot, camWorld);
        _staticIcon.Sprite = _movableIcon.Sprite = _feature.Data.Icon;
        Object.SetActive(true);
        if (!_feature.isUnlocked)
            return null;
        // The sequence opens the popup itself, so a click during the flight must not open another.
        _button.Interactable = false;
        return new RoutineSequence()
            .action(Fly)
            .waitUntil(() => _animProgress >= 1)
            .action(ShowPopup)
            .waitUntil(() => _isPopupClosed);
    }

    public void OnButtonClick() => ShowPopup();

    protected override void OnCreate()
    {
        // The default state is the flight, so the animator stays off until Fly. The object stays
        // hidden until Init has set the pivot and camera that LateUpdate reads.
        _animator.Enabled = false;
        Object.SetActive(false);
    }

    protected override void LateUpdate()
    {
        // Computed anew in each frame, so the badge follows the tower when the camera moves, even
        // during the flight.
        var tower = _camWorld.WorldToScreenPoint(_pivot.Position).XY;
        if (_animProgress <= 0)
        {
            // Before the flight the whole object moves. Afterwards it stays where it was, and only
            // its flying child is placed.
            Place(Rect, tower);
            return;
        }
        // The bright icon lies over the dim one and fades in with the progress, so the badge gains
        // its full colour on arrival.
        if (_saturateIcon)
            _movableIcon.Color = Color.White.WithAlpha(_animProgress);
        Place(_movableObject, Vector2.Lerp(tower, ScreenPixels.center, _animProgress));
    }

    /// <summary>
    /// Converts into the space of the parent, since the anchored position is relative to it.
    /// </summary>
    private static void Place(RectObject rect, Vector2 screenPoint) =>
        rect.AnchoredPosition = ((RectObject)rect.Parent!).ScreenToLocal(screenPoint);

    private static UIUnlockableFeature Build()
    {
        var root = new RectObject("Feature").Sized(0, 0);
        var overlay = root.Add(new UIUnlockableFeature { _saturateIcon = true });
        overlay._movableObject = root.AddRect("Flying").Sized(0, 0);

        // The badge stands above the tower's top, and comes down onto the point as it flies.
        var badge = overlay._movableObject.AddRect("Badge").Sized(Size, Size).At(0, Size * 0.6f);
        var shine = badge.AddShine(Size * 2);
        badge.AddDisc("Plate", Size * 0.92f, Theme.Parchment);
        overlay._staticIcon = badge.AddIcon("Dim", null, Size * 0.76f).Tinted(new Color(0.9f, 0.9f, 0.94f));
        overlay._movableIcon = badge.AddIcon("Bright", null, Size * 0.76f).Tinted(Color.White.WithAlpha(0));
        badge.AddIcon("Rim", "ui/round_rim", Size);
        overlay._button = badge.Clickable(overlay.OnButtonClick);
        overlay._animator = root.Add(new Animator { DefaultState = "fly" })
            .AddState(
                "fly",
                () =>
                {
                    shine.SetActive(true);
                    return badge.TweenAnchoredPosition(Vector2.Zero, overlay._animDuration);
                }
            );
        return overlay;
    }

    private void Fly()
    {
        // The easing acts on the progress itself. A quarter of the way through the 1.4 seconds it
        // is 0.125, so the badge has covered an eighth of the distance.
        Tween
            .To(() => _animProgress, progress => _animProgress = progress, 1f, _animDuration)
            .SetEase(_animMoveEase)
            .BindTo(this);
        _movableObject.TweenScale(_movableObject.LocalScale * _animEndScale, _animDuration).SetEase(_animScaleEase);
        _animator.Enabled = true;
    }

    private void ShowPopup()
    {
        // Another feature's may have been opened during the flight, and would keep its art under this one's.
        var popup = PopupManager.ShowPopup<PopupUnlockableFeature>(createNewPopup: true);
        popup.Init(_feature);
        // Reacts to the start of the closing, so the sequence goes on without waiting for its end.
        popup.OnCloseStart.Subscribe(_ => _isPopupClosed = true);
        // The badge of a locked feature stays, so that it can be clicked again.
        if (_feature.isUnlocked)
            Object.SetActive(false);
    }
}
