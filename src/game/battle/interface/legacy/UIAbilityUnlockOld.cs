namespace Hexhold.BattleInterface;

/// <summary>
/// Hovers over a mission's tower with the ability it unlocks; once unlocked, the icon flies to the avatar.
/// </summary>
public sealed class UIAbilityUnlockOld : Component
{
    private const string ABILITY_TARGET_MARKER = "HUD.Avatar";
    private const string SaturationProperty = "_Saturation";
    private const float FlightDelay = 3f;
    private const float FollowRate = 10f;

    internal Image _icon = null!;
    internal RectObject _movableAbility = null!;
    internal Animator _animator = null!;

    /// <summary>Driven by the animation: below 0 the icon waits, from 0 to 1 it flies.</summary>
    public float AnimDistance = -1f;
    public float Saturation;

    private Material _material = null!;
    private SceneObject _towerTop = null!;
    private UnlockableFeature _feature = null!;
    private Camera _camWorld = null!;
    private Camera _camUI = null!;
    private bool _isUnlock;
    private Vector2 _startScreenPos;
    private Vector2 _endScreenPos;

    protected override void OnCreate()
    {
        _animator.Enabled = false;
        _material = _icon.OwnMaterial();
        _material.SetFloat(SaturationProperty, 0f);
        Object.SetActive(false);
    }

    protected override void Update()
    {
        if (AnimDistance >= 0f)
            _material.SetFloat(SaturationProperty, Saturation);
        if (AnimDistance > 0f)
            _movableAbility.Position = _camUI.ScreenToWorldPoint(
                Vector2.Lerp(_startScreenPos, _endScreenPos, AnimDistance)
            );
        else if (Object.Parent is RectObject parent)
            Rect.AnchoredPosition = Vector2.Lerp(
                parent.ScreenToLocal(_camWorld.WorldToScreenPoint(_towerTop.Position).XY),
                Rect.AnchoredPosition,
                Maths.Clamp01(Time.Delta * FollowRate)
            );
    }

    public void SetTarget(SceneObject towerTop, UnlockableFeature feature, bool isUnlock, Camera camWorld, Camera camUI)
    {
        (_towerTop, _feature, _isUnlock, _camWorld, _camUI) = (towerTop, feature, isUnlock, camWorld, camUI);
        _icon.Sprite = feature.Data.Icon;
        Object.SetActive(true);
        if (isUnlock)
            StartRoutine(FlyLater());
    }

    /// <summary>Called by the animation at its end.</summary>
    public void UnlockAbility()
    {
        if (_isUnlock)
            _feature.Accept();
        Object.SetActive(false);
    }

    private IEnumerator FlyLater()
    {
        yield return Wait.Seconds(FlightDelay);
        _startScreenPos = _movableAbility.ScreenRect.Center;
        _endScreenPos = MarkerRegistry.GetMarker(ABILITY_TARGET_MARKER)?.Rect?.ScreenRect.Center ?? _startScreenPos;
        _animator.Enabled = true;
    }
}
