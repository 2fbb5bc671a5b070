/*
 * Places an ability badge by a tower on the screen and, for an unlock, flies it to a marker in the
 * HUD. SetTarget resets and shows it, then FlyLater waits, records both ends of the flight and
 * enables the animator. The animator's state is the tween from Fly, which drives Saturation and
 * AnimDistance; Update turns these into colour and position. UnlockAbility ends the flight,
 * accepts the feature and hides the object.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// Hovers over a mission's tower with the ability it unlocks; once unlocked, the icon flies to the avatar.
/// </summary>
public sealed class UIAbilityUnlockOld : Component
{
    public static readonly Template<UIAbilityUnlockOld> Template = new(Build);

    private const string ABILITY_TARGET_MARKER = "HUD.Avatar";
    private const float FlightSeconds = 1.2f;
    private const float FlightDelay = 3f;
    private const float FollowRate = 10f;

    private Image _icon = null!;
    private Image _greyIcon = null!;
    private RectObject _movableAbility = null!;
    private Animator _animator = null!;

    /// <summary>Driven by the animation: below 0 the icon waits, from 0 to 1 it flies.</summary>
    public float AnimDistance = -1f;
    /// <summary>
    /// Opacity of the coloured icon: at 0 only the grey one beneath is seen, at 1 the coloured one
    /// covers it.
    /// </summary>
    public float Saturation;

    private SceneObject _towerTop = null!;
    private UnlockableFeature _feature = null!;
    private Camera _camWorld = null!;
    private bool _isUnlock;
    private Vector2 _startScreenPos;
    private Vector2 _endScreenPos;

    /// <summary>
    /// Hidden until SetTarget supplies the tower and camera that Update needs.
    /// </summary>
    protected override void OnCreate() => Object.SetActive(false);

    protected override void Update()
    {
        _icon.Color = Color.White.WithAlpha(Saturation);
        // In flight only the inner badge moves, while the root stays where it last was. Screen
        // points are converted to the root's local space because the badge is its child.
        if (AnimDistance > 0f)
            _movableAbility.AnchoredPosition = Rect.ScreenToLocal(
                Vector2.Lerp(_startScreenPos, _endScreenPos, AnimDistance)
            );
        else if (Object.Parent is RectObject parent)
            Rect.AnchoredPosition = Vector2.Lerp(
                parent.ScreenToLocal(_camWorld.WorldToScreenPoint(_towerTop.Position).XY),
                Rect.AnchoredPosition,
                Maths.Clamp01(Time.Delta * FollowRate)
            );
    }

    public void SetTarget(SceneObject towerTop, UnlockableFeature feature, bool isUnlock, Camera camWorld)
    {
        (_towerTop, _feature, _isUnlock, _camWorld) = (towerTop, feature, isUnlock, camWorld);
        (AnimDistance, Saturation, _movableAbility.AnchoredPosition) = (-1f, 0f, Vector2.Zero);
        // Both icons need the same picture, or the colouring would show two different shapes.
        _icon.Sprite = _greyIcon.Sprite = feature.Data.Icon;
        Object.SetActive(true);
        // Without an unlock no flight starts, and the grey badge stays by the tower.
        if (isUnlock)
            StartRoutine(FlyLater());
    }

    /// <summary>Called by the animation at its end.</summary>
    public void UnlockAbility()
    {
        if (_isUnlock)
            _feature.Accept();
        // Switched off so that the next SetTarget can wait again before FlyLater enables it.
        _animator.Enabled = false;
        Object.SetActive(false);
    }

    private IEnumerator FlyLater()
    {
        yield return Wait.Seconds(FlightDelay);
        // Measured after the wait, because the badge can move with the tower until then.
        _startScreenPos = _movableAbility.ScreenRect.Center;
        // If the marker is missing the flight ends where it began, and the unlock still completes.
        _endScreenPos = MarkerRegistry.GetMarker(ABILITY_TARGET_MARKER)?.Rect?.ScreenRect.Center ?? _startScreenPos;
        _animator.Enabled = true;
    }

    /// <summary>
    /// Colour comes in over 0.6 seconds, then the flight takes 1.2, so UnlockAbility is called 1.8
    /// seconds after the start. AnimDistance keeps its -1 during the first part, so the badge stays
    /// by the tower.
    /// </summary>
    private Tween Fly() =>
        Tween
            .Sequence()
            .Append(Tween.Value(0f, 1f, FlightSeconds / 2, value => Saturation = value))
            .Append(Tween.Value(0f, 1f, FlightSeconds, value => AnimDistance = value).SetEase(Ease.InOutQuad))
            .OnComplete(UnlockAbility);

    private static UIAbilityUnlockOld Build()
    {
        var root = new RectObject("AbilityUnlock").Sized(0, 0);
        var panel = root.Add<UIAbilityUnlockOld>();
        panel._movableAbility = root.AddPanel("Badge", "ui/round_navy", 110, 110);

        // The colours come in as a coloured icon fades in over a grey one.
        panel._greyIcon = panel._movableAbility.AddIcon("Grey", null, 84);
        panel._greyIcon.Material = Material.Grey;
        panel._icon = panel._movableAbility.AddIcon("Icon", null, 84);
        // Starts disabled, so the flight waits for FlyLater.
        panel._animator = root.Add(new Animator { DefaultState = "fly", Enabled = false }).AddState("fly", panel.Fly);
        return panel;
    }
}
