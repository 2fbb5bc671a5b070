/*
 * Forwards each visibility call to an optional delegate; one left unset does nothing. The
 * overridden transitions raise their own callbacks and do not fall back to the immediate ones, so
 * a template that needs both must wire both.
 */
namespace Hexhold.BattleCore;

/// <summary>Raises a callback for each change of visibility, so that a template can wire any reaction.</summary>
public sealed class ObjectHider_Events : FogOfWarObjectHider
{
    public bool _treatDimmedAsHidden = true;
    public Action? _showImmediately;
    public Action? _dimImmediately;
    public Action? _hideImmediately;
    public Action? _fromHiddenToVisible;
    public Action? _fromDimmedToVisible;
    public Action? _fromVisibleToDimmed;
    public Action? _fromVisibleToHidden;

    public override void Init(bool isFirstTime) { }

    public override void ShowImmediately() => _showImmediately?.Invoke();

    public override void DimImmediately() => (_treatDimmedAsHidden ? _hideImmediately : _dimImmediately)?.Invoke();

    public override void HideImmediately() => _hideImmediately?.Invoke();

    public override void FromHiddenToVisible() => _fromHiddenToVisible?.Invoke();

    /// <summary>
    /// With _treatDimmedAsHidden set, going from dimmed to visible raises _fromHiddenToVisible, and
    /// _fromDimmedToVisible stays silent even if it is wired.
    /// </summary>
    public override void FromDimmedToVisible() =>
        (_treatDimmedAsHidden ? _fromHiddenToVisible : _fromDimmedToVisible)?.Invoke();

    public override void FromVisibleToDimmed() =>
        (_treatDimmedAsHidden ? _fromVisibleToHidden : _fromVisibleToDimmed)?.Invoke();

    public override void FromVisibleToHidden() => _fromVisibleToHidden?.Invoke();
}
