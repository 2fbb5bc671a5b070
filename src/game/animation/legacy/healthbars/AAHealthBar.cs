/*
 * Runs a health bar through its states: off, hidden, folded to a marker, expanding, full and
 * shrinking. Damage calls refresh the slider and push the state toward full; AnimationUpdate then
 * compares Time with the start of the state, moves on when its duration is over, and hands the
 * resulting width to ShowPanel. Health, shield and level are read from the animator's
 * HBController, so they must be changed there before the bar is told. Initialize has to succeed
 * before damage is reported, because it loads the timing and saves the poses that the sliders
 * need.
 */
namespace Hexhold.Animation;

/// <summary>A level badge that unfolds into health and shield sliders when its unit is hit, and folds up again later.</summary>
public sealed partial class AAHealthBar : AABase, IReusable
{
    /// <summary>
    /// The order matters: comparisons treat everything from MARKER on as visible, and everything
    /// below it as not.
    /// </summary>
    public enum HBStates : byte
    {
        OFF,
        HIDDEN,
        MARKER,
        EXPANDING,
        FULL,
        SHRINKING,
    }

    public bool HideUntilDamage;
    public bool AlwaysExpanded;

    private HBAnimParams _hba = null!;
    private bool _hasDamage;
    private int _hbState_startTime;

    /// <summary>0 when the slider does not flash.</summary>
    private int _healthHighlight_endTime;
    private int _shieldHighlight_endTime;

    public int ObjectPoolIndex { get; set; }
    public HBStates hbState { get; private set; }

    private HBController? Values => Animator?.HealthBar;

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        // Brings the parts back to their saved poses before these are saved again below.
        ResetComponent();
        if (FindMissingPart() is { } missing)
            return RaiseError(missing);
        GetAnimationParams();
        _sortingRenderers.Clear();
        _sortingSpriteTexts.Clear();
        FindComponentsWithSortingOrder(Object);
        SaveOriginalTransforms();
        SaveOriginalColors();
        SetLevelText();
        MeasureWidths();
        return true;
    }

    public override bool Play()
    {
        if (isError)
        {
            LogError("Can't Play while error.");
            return false;
        }
        // A visible bar keeps its state, so a repeated Play does not fold it up or restart its
        // unfolding.
        if (hbState > HBStates.HIDDEN)
            return true;
        if (!base.Play())
            return false;
        SetHBState(
            HideUntilDamage && !_hasDamage ? HBStates.HIDDEN
            : AlwaysExpanded ? HBStates.EXPANDING
            : HBStates.MARKER
        );
        UpdateHealthSlider();
        UpdateShieldSlider();
        UpdateDigits();
        RestoreOriginalColors();
        // Lays the panel out at once for the new state, so that no earlier width stays on screen
        // until the next update.
        AnimationUpdate();
        return true;
    }

    public override bool Stop()
    {
        SetHBState(HBStates.OFF);
        return base.Stop();
    }

    public void Hide() => SetHBState(HBStates.HIDDEN);

    public override bool ResetComponent()
    {
        Stop();
        ResetDamageState();
        RestoreOriginalTransforms();
        RestoreOriginalColors();
        SetLevelText();
        return true;
    }

    public override void AnimationUpdate()
    {
        if (hbState < HBStates.MARKER)
            return;
        // StepState runs first because ShowPanel reads hbState: a bar that has just become a
        // marker hides its panel in the same update.
        ShowPanel(StepState());
        UpdateFlashes();
    }

    public void GetAnimationParams() => _hba = AASettings.hbAnimationParams;

    public void OnDamageHealth(bool highlight)
    {
        if (highlight)
            _healthHighlight_endTime = Time + _hba.intHighlightTime;
        UpdateHealthSlider();
        OnDamage();
    }

    public void OnDamageShield(bool highlight)
    {
        // Without a shield slider a shield hit neither unfolds the bar nor counts as damage for
        // HideUntilDamage.
        if (ShieldSlider == null)
            return;
        if (highlight)
            _shieldHighlight_endTime = Time + _hba.intHighlightTime;
        UpdateShieldSlider();
        OnDamage();
    }

    public void ResetDamageState()
    {
        _healthHighlight_endTime = _shieldHighlight_endTime = 0;
        _hasDamage = false;
    }

    public void SetHBState(HBStates state)
    {
        hbState = state;
        _hbState_startTime = Time;
        Object.SetActive(state >= HBStates.MARKER);
    }

    /// <summary>
    /// An expanding bar just carries on, and a full one starts its delay anew. A bar that is off
    /// stays off, but OnDamage has noted the hit, so the next Play shows it even with
    /// HideUntilDamage.
    /// </summary>
    public void UpdateHBStateAfterDamage()
    {
        switch (hbState)
        {
            case HBStates.HIDDEN or HBStates.MARKER:
                SetHBState(HBStates.EXPANDING);
                break;
            case HBStates.FULL:
                _hbState_startTime = Time;
                break;
            case HBStates.SHRINKING:
                // Unfolding picks up at the width that folding had reached.
                var leftToFold = _hba.intShrinkTime - (Time - _hbState_startTime);
                SetHBState(HBStates.EXPANDING);
                // Comes after SetHBState, which has just set the start to now. When hit 200 ms
                // into a fold of 500 ms, the start moves 300 ms into the past.
                _hbState_startTime = Time - leftToFold;
                break;
        }
    }

    private void OnDamage()
    {
        _hasDamage = true;
        UpdateHBStateAfterDamage();
        UpdateDigits();
    }

    /// <summary>Moves the state on, and returns the panel's width.</summary>
    private float StepState()
    {
        // At most one change of state happens per call. A duration of 0 fails the "when" test, so
        // that state is left at once and its time is never divided by.
        float elapsed = Time - _hbState_startTime;
        switch (hbState)
        {
            case HBStates.EXPANDING when elapsed < _hba.intExpandTime:
                return UnfoldedWidth(elapsed / _hba.intExpandTime);
            case HBStates.EXPANDING:
                SetHBState(HBStates.FULL);
                return _widthOfPanel;
            case HBStates.FULL:
                if (!AlwaysExpanded && elapsed >= _hba.intShrinkDelay)
                    SetHBState(HBStates.SHRINKING);
                return _widthOfPanel;
            case HBStates.SHRINKING when elapsed < _hba.intShrinkTime:
                return (1 - elapsed / _hba.intShrinkTime) * _widthOfPanel;
            case HBStates.SHRINKING:
                SetHBState(HBStates.MARKER);
                return 0;
            default:
                return 0;
        }
    }

    /// <summary>Springs out beyond the full width, and then wobbles down to it.</summary>
    private float UnfoldedWidth(float progress)
    {
        if (_hba.ExpandWaves < 1)
            return progress * _widthOfPanel;
        // The first quarter of the sine carries the width from 0 to its highest point. With 4
        // waves and an ExpandSize of 0.2, that point comes at progress 0.125, at the full width
        // plus 0.2. Both formulas agree there; after it the swing fades, to about 0.14 below full
        // width at 0.375 and to exactly the full width at 1.
        var firstPeak = 0.5f / _hba.ExpandWaves;
        var wave = MathF.Sin(progress * _hba.ExpandWaves * MathF.PI);
        return progress <= firstPeak
            ? wave * (_widthOfPanel + _hba.ExpandSize)
            : _widthOfPanel + (1 - progress) * wave * _hba.ExpandSize / (1 - firstPeak);
    }

    private void UpdateFlashes()
    {
        if (_healthHighlight_endTime == 0 && _shieldHighlight_endTime == 0)
            return;
        // The marker follows the brighter of the two flashes. A flash that ends in this call still
        // writes RestAlpha, so the early return above leaves nothing half lit.
        var alpha = MathF.Max(
            Flash(HealthSlider, ref _healthHighlight_endTime),
            Flash(ShieldSlider, ref _shieldHighlight_endTime)
        );
        _markerSprite.Alpha = alpha;
        if (HighlightLevel)
            Level.color = _markerSprite.Color;
    }

    private float Flash(SpriteRenderer? slider, ref int endTime)
    {
        if (Time >= endTime)
            endTime = 0;
        // Fades evenly from opaque to RestAlpha: with 250 of 500 ms left, alpha is 0.75.
        var alpha =
            endTime == 0 ? RestAlpha : Maths.Lerp(RestAlpha, 1, (endTime - Time) / (float)_hba.intHighlightTime);
        slider?.Alpha = alpha;
        return alpha;
    }
}
