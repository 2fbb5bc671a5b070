/*
 * Looks up the marked object on each update and, if it presents a combat unit, registers a
 * separate marker named after the unit and its owner. When the object or its presenter is gone,
 * the marker is forgotten.
 */
namespace Hexhold.Tutoring;

/// <summary>Tells who owns a marked unit or building, by keeping a marker such as "Mill.Player1" in existence.</summary>
public sealed class TutorCreateMarkerWithCombatUnitPlayer : Component
{
    public string CombatUnitMarkerName = "";

    private Marker? _marker;
    private Player _namedPlayer;

    public void UpdateMarkerName(Player player)
    {
        // Builds the name only for a new marker or a new owner; registering happens on every call.
        if (_marker is null || player != _namedPlayer)
        {
            _marker ??= new Marker { IsOrphan = true };
            _marker.Name = $"{CombatUnitMarkerName}.{TutorGameAgent.PlayerToString(_namedPlayer = player)}";
        }
        MarkerRegistry.RegisterMarker(_marker);
    }

    public void ClearMarker()
    {
        MarkerRegistry.ForgetMarker(_marker);
        _marker = null;
    }

    protected override void Update()
    {
        if (TutorHelper.FindMarked(CombatUnitMarkerName)?.Get<ICombatUnitPresenter>() is { } unit)
            UpdateMarkerName(unit.token.player_READONLY);
        else
            ClearMarker();
    }

    protected override void OnDestroy() => ClearMarker();
}
