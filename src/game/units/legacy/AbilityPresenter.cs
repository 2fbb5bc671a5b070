/*
 * Switches a price tag between its unlocked and locked look. OnCreate asks the campaign's unlock
 * data once and passes the answer to SetAbilityActive, which callers can use again later to change
 * the state.
 */
namespace Hexhold.Units;

/// <summary>An ability's price tag, greyed out and locked until the ability is unlocked.</summary>
public sealed class AbilityPresenter : Component
{
    internal Label _price = null!;
    internal Label _amount = null!;
    internal AbilityType _type;
    internal Image _addButon = null!;
    internal Image _bar = null!;
    internal Image _background = null!;
    internal Image _leftIcon = null!;
    internal Image _rightIcon = null!;
    internal Sprite _gold = null!;
    internal Sprite _lock = null!;
    internal Color _disabledColor;
    internal Color _activeColor;

    public AbilityType type => _type;

    public void SetAbilityActive(bool active)
    {
        _price.Enabled = _amount.Enabled = _addButon.Enabled = active;
        _bar.Color = _background.Color = _leftIcon.Color = active ? _activeColor : _disabledColor;
        _rightIcon.Sprite = active ? _gold : _lock;
        // Doubled so that the lock is brighter than the greyed parts: a channel of 0.3 becomes
        // 0.6.
        _rightIcon.Color = active ? _activeColor : _disabledColor * 2;
    }

    protected override void OnCreate()
    {
        // Outside a mission nothing is locked.
        var features = CampaignBattleRunner.Current is null ? null : CoreManager.Instance.UnlockableFeaturesManager;
        // Null features give a null answer, which counts as unlocked.
        SetAbilityActive(features?.IsAbilityUnlocked(_type) ?? true);
    }
}
