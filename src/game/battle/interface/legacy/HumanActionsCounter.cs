/*
 * Counts reported actions and turns each window's count into a rate per minute. Step runs on every
 * fixed update, closes a window once its time is up and files the rate in a sorted list, from
 * which the maximum and median are read. Dispose ends the subscription that drives it.
 */
namespace Hexhold.BattleInterface;

/// <summary>Measures the human's actions per minute, in windows of two seconds.</summary>
public sealed class HumanActionsCounter : IBattleEventListener, IDisposable
{
    private const float AVERAGE_APM = 1f;
    private const float COUNT_UPDATE_SEC = 2f;
    private const float SecondsPerMinute = 60f;

    /// <summary>Every window's figure, ascending.</summary>
    private readonly List<float> _apmAll = new(16);
    private readonly IDisposable updateSubscription;
    private float timeElapsedSec;
    private int actionsByUpdateTime;

    public HumanActionsCounter() => updateSubscription = Streams.EveryFixedUpdate.Subscribe(_ => Step());

    public float ApmCurrent { get; private set; } = AVERAGE_APM;
    public float ApmMax => _apmAll is [.., var highest] ? highest : AVERAGE_APM;
    /// <summary>
    /// Four figures average places 1 and 2; with three, both indices are 1 and the middle figure
    /// comes out.
    /// </summary>
    public float ApmMedian =>
        _apmAll.Count == 0 ? AVERAGE_APM : (_apmAll[(_apmAll.Count - 1) / 2] + _apmAll[_apmAll.Count / 2]) / 2f;

    public void OnPlayerAction(Player player) => actionsByUpdateTime++;

    public void Dispose() => updateSubscription.Dispose();

    private void Step()
    {
        if (timeElapsedSec < COUNT_UPDATE_SEC)
        {
            timeElapsedSec += Time.FixedDelta;
            return;
        }
        // Five actions in a window give 5 * 60 / 2 = 150.
        ApmCurrent = actionsByUpdateTime * SecondsPerMinute / COUNT_UPDATE_SEC;
        var place = _apmAll.BinarySearch(ApmCurrent);
        // A failed search returns the complement of the place where the figure belongs. Inserting
        // there keeps the order that ApmMax and ApmMedian rely on.
        _apmAll.Insert(place < 0 ? ~place : place, ApmCurrent);
        (timeElapsedSec, actionsByUpdateTime) = (0f, 0);
    }
}
