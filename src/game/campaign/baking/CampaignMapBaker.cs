namespace Hexhold.CampaignMapBaking;

/// <summary>The root of the graph that bakes the look of the map's zones from the player's progress.</summary>
public sealed class CampaignMapBaker : Job_Wrapper
{
    internal TextRenderer? _debugRenderTime;

    private List<int> _finishedZoneIds = null!;
    private List<int> _activeZoneIds = null!;
    private Action<bool>? _onRenderCompleted;

    public int ActiveZonesCount => _activeZoneIds.Count;

    /// <param name="finishedZoneIds">The zones whose missions are all won.</param>
    /// <param name="activeZoneIds">The other zones that have an open mission.</param>
    /// <param name="onRenderCompleted">Told of a failure at once, and of success two frames later.</param>
    public void Init(List<int> finishedZoneIds, List<int> activeZoneIds, Action<bool>? onRenderCompleted) =>
        (_finishedZoneIds, _activeZoneIds, _onRenderCompleted) = (finishedZoneIds, activeZoneIds, onRenderCompleted);

    public bool IsZoneFinished(int id) => _finishedZoneIds.Contains(id);

    public bool IsZoneActive(int id) => _activeZoneIds.Contains(id);

    protected override void Do()
    {
        CheckMissing(_debugRenderTime, "DebugRenderTime");
        CheckMissing(_finishedZoneIds, "FinishedZoneIds");
        CheckMissing(_activeZoneIds, "ActiveZoneIds");
        base.Do();
        if (isError)
            Quit();
        else
            StartRoutine(QuitOnceDrawn());
    }

    private IEnumerator QuitOnceDrawn()
    {
        yield return null;
        yield return null;
        Quit();
    }

    private void Quit() => _onRenderCompleted?.Invoke(!isError);
}
