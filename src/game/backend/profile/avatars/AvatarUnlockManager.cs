/*
 * Shows the items of completed awards one at a time. AwardComplete only puts them in a queue, and
 * the routine started in OnEnable takes one, shows its notification, waits and closes it before
 * looking for the next.
 */
namespace Hexhold.Backend;

/// <summary>Announces won avatars and frames, one after another.</summary>
public sealed class AvatarUnlockManager : Component
{
    internal Template<AvatarUnlockNotification> _notification = AvatarUnlockNotification.Template;
    internal SceneObject? _notificationParent;
    internal float _notificationDelay = 3;
    internal AwardEventSettings _testSettings = new();

    private readonly Queue<Item> _awardQueue = [];

    public void AwardComplete(AwardEventNode node) => node.award.ForEach(_awardQueue.Enqueue);

    /// <summary>
    /// Needs at least one event in _testSettings, as it sends the first.
    /// </summary>
    public void TestNotification() => ShopEvents.OnAwardEventComplete.Send(_testSettings.awardEvents[0]);

    protected override void OnCreate() => ShopEvents.OnAwardEventComplete.Subscribe(AwardComplete);

    protected override void OnEnable() => StartRoutine(Announce());

    private IEnumerator Announce()
    {
        while (true)
        {
            if (!_awardQueue.TryDequeue(out var item))
            {
                // Waits a frame when the queue is empty, without which the loop would never give
                // control back.
                yield return null;
                continue;
            }
            var notification = _notification.Instantiate(_notificationParent ?? Object);
            notification.Init(item.baseObj);
            yield return Wait.RealSeconds(_notificationDelay);
            // A notification destroyed during the wait cannot be closed, and the items still
            // queued are then dropped unseen.
            if (notification.IsAlive())
                notification.Close();
            else
                _awardQueue.Clear();
        }
    }
}
