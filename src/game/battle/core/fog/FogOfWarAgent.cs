/*
 * Follows the visibility of a unit or a place and passes it on to a list of hiders. The first
 * update after each enabling calls Init to find the source and sets the hiders at once; later
 * updates call them only when the visibility changes. A source with a token uses the visibility
 * stored there, and otherwise the fog grid is asked about the source's position. In a battle
 * without fog the agent ends its subscription and switches itself off.
 */
using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.BattleCore;

/// <summary>Tells its hiders whenever its unit, or a place, passes into or out of the fog.</summary>
public sealed class FogOfWarAgent : Component
{
    public SourcePositionObject _sourcePositionObject;
    public CombatUnitPresenter? _combatUnitPresenter;
    public UnitPresenter? _unitPresenter;
    public SceneObject? _anotherSceneObject;
    public List<FogOfWarObjectHider> _objectHiders = [];

    private SceneObject _sourceTransform = null!;
    /// <summary>
    /// Null means that visibility is read from the grid cell under _sourceTransform.
    /// </summary>
    private CombatUnitToken? _token;
    private UpdateToken _update = null!;
    /// <summary>
    /// The state the hiders were last told, from which the next change starts.
    /// </summary>
    private Visibility _visibility = Visibility.Visible;
    private bool _wasInitedEver;
    /// <summary>
    /// Set on enabling and cleared by the first full update, which therefore acts even if the
    /// visibility is unchanged.
    /// </summary>
    private bool _wasEnabled;

    /// <summary>Whose visibility the agent follows.</summary>
    public enum SourcePositionObject
    {
        ThisSceneObject = 0,
        CombatUnitPresenter = 1,
        UnitPresenter = 2,
        AnotherSceneObject = 3,
    }

    public void Init()
    {
        _sourceTransform =
            _sourcePositionObject == SourcePositionObject.AnotherSceneObject ? _anotherSceneObject ?? Object : Object;
        // A missing presenter or squad also gives null, and the agent then falls back to the
        // position of its own object.
        _token = _sourcePositionObject switch
        {
            SourcePositionObject.ThisSceneObject or SourcePositionObject.AnotherSceneObject => null,
            SourcePositionObject.CombatUnitPresenter => _combatUnitPresenter?.token,
            SourcePositionObject.UnitPresenter => _unitPresenter?.squadPresenter?.token,
            _ => throw new NotImplementedException($"Bad SourcePositionObject={_sourcePositionObject} in {Name}"),
        };
        // The hiders receive true the first time only, though Init runs again after each enabling.
        foreach (var hider in _objectHiders)
            hider.OrNull()?.Init(!_wasInitedEver);
        _wasInitedEver = true;
    }

    public void LogError(string message) =>
        Log.Error($"{message} : SourcePositionObject={_sourcePositionObject} in {Name}");

    /// <summary>
    /// One subscription serves the component's whole life: enabling and disabling only switch it.
    /// </summary>
    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.FogOfWarAgent, UpdateState);

    protected override void OnEnable() => _wasEnabled = _update.enabled = true;

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    private void UpdateState(UpdateToken update)
    {
        if (!BattleManager.fogOfWarGrid.enabled)
        {
            update.Destroy();
            Enabled = false;
            return;
        }

        // A pooled object is enabled before it learns its unit, so the source is looked up here and not on enabling.
        if (_wasEnabled)
            Init();
        var visibility =
            _token?.visibilityForHuman ?? BattleManager.fogOfWarGrid.GetCellVisibility(_sourceTransform.Position.XY);
        if (!_wasEnabled && visibility == _visibility)
            return;

        foreach (var hider in _objectHiders)
        {
            // After enabling, _visibility may still belong to the previous use of a pooled object,
            // so there is no true state to change from.
            if (_wasEnabled)
                hider.OrNull()?.SetImmediately(visibility);
            else
                hider.OrNull()?.Change(_visibility, visibility);
        }
        _visibility = visibility;
        _wasEnabled = false;
    }
}
