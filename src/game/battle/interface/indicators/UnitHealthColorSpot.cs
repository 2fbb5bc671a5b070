/*
 * Keeps a coloured spot at a unit's footing and scales it by the share of armour its squad has
 * left. OnCreate subscribes UpdateSpot to the battle's updater, and enabling or disabling the
 * component switches that token on and off. _unit must be set before UpdateSpot runs.
 */
namespace Hexhold.BattleInterface;

/// <summary>The spot in its side's colour under a warrior, which shrinks as the squad's armour goes.</summary>
public sealed class UnitHealthColorSpot : Component
{
    private const float MIN_SCALE = 0.25f;

    internal UnitPresenter _unit = null!;

    private SpriteRenderer _rend = null!;
    private Vector3 _initialScale;
    private UpdateToken? _update;
    private bool _isColorSet;
    private int _fullArmor;
    private int _lastArmor;

    protected override void OnCreate()
    {
        _rend = Object.Require<SpriteRenderer>();
        // Stays hidden until UpdateSpot first finds a squad and can place it.
        _rend.Enabled = false;
        _initialScale = Object.LocalScale;
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.UnitHealthColorSpot, UpdateSpot);
    }

    protected override void OnEnable() => _update?.enabled = true;

    protected override void OnDisable()
    {
        // Clearing these makes the next use take its colour and full armour afresh.
        _update?.enabled = false;
        (_fullArmor, _lastArmor, _isColorSet) = (0, 0, false);
    }

    protected override void OnDestroy() => _update?.Destroy();

    public void UpdateSpot(UpdateToken token)
    {
        if (_unit.squadModel is not { } squad)
            return;
        // Hidden while the unit is off the ground.
        _rend.Enabled = Maths.Approximately(_unit.logicalAltitude, 0f);
        Object.Position = _unit.footing.ToVector3();
        if (!_isColorSet)
            _rend.Color = _unit.squadPresenter.controller.playerColor.WithAlpha(_rend.Color.A);
        _isColorSet = true;

        var armor = squad.armorPoints.Value;
        // The first reading above 0 counts as full armour.
        if (_fullArmor == 0)
            _fullArmor = armor;
        // Skips unchanged armour, and keeps a full value of 0 out of the division below.
        if (armor == _lastArmor || _fullArmor == 0)
            return;
        _lastArmor = armor;
        // With 120 at full, 90 gives a scale of 0.75, while 12 gives 0.1 and is held at 0.25.
        Object.LocalScale = _initialScale * MathF.Max(MIN_SCALE, (float)armor / _fullArmor);
    }
}
