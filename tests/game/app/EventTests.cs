/*
 * Checks the channels that carry messages and updates: the static buses EventDispatcher and
 * AppEventCenter, the typed GameEvent and the ranked UpdateManager. The tests add, remove or
 * destroy listeners before or during a delivery and compare the order of calls recorded in _heard.
 * Listen registers a component on both buses at once, so one listener can be followed through
 * either.
 */
namespace Hexhold.Tests.App;

public sealed class EventTests : EngineTest
{
    private const EventName Ping = EventName.WiFiHide;

    private readonly List<string> _heard = [];

    /// <summary>
    /// Both buses are static, so listeners left on them would still be called in later tests.
    /// </summary>
    public override void Dispose()
    {
        EventDispatcher.Clear();
        AppEventCenter.Clear();
        base.Dispose();
    }

    [Fact]
    public void ListenersThatComeAndGoDuringADeliveryMakeNobodyMissIt()
    {
        EventDispatcher.Subscribe(Ping, First);
        EventDispatcher.Subscribe(Ping, Second);
        EventDispatcher.Subscribe(Ping, args => _heard.Add("third" + args.Length));
        // Second removes First and itself in mid-delivery, and "third" must not be skipped for it.
        // The listener added meanwhile is heard in this same delivery, giving first, second,
        // third0, late; the next one gives third2, late.
        EventDispatcher.SendEvent(Ping);
        EventDispatcher.SendEvent(Ping, 1, 2);
        Assert.Equal(["first", "second", "third0", "late", "third2", "late"], _heard);

        void First() => _heard.Add("first");

        void Second()
        {
            _heard.Add("second");
            EventDispatcher.Unsubscribe(Ping, First);
            EventDispatcher.Unsubscribe(Ping, Second);
            EventDispatcher.Subscribe(Ping, () => _heard.Add("late"));
        }
    }

    [Fact]
    public void BothBusesPassOverDestroyedListeners()
    {
        Listener[] listeners = [Listen("gone"), Listen("alive")];
        listeners[0].Object.DestroyNow();
        // Listen has already registered this handler, yet "plain" is heard once, so registering
        // again doesn't double the delivery.
        AppEventCenter.AddEventHandler(listeners[1]);
        AppEventCenter.AddStringEventHandler(listeners[1], "special");

        EventDispatcher.SendEvent(Ping);
        AppEventCenter.PostStringEvent("plain");
        AppEventCenter.PostStringEvent("special");
        AppEventCenter.RemoveEventHandler(listeners[1]);
        AppEventCenter.PostStringEvent("special");
        Assert.Equal(["alive ping", "alive plain", "alive special", "alive special"], _heard);
    }

    [Fact]
    public void ADeclaredEventKnowsItsListenersByTheirOwnHandlers()
    {
        var ping = new GameEvent<string, int>(Ping);
        var (gone, alive) = (Listen("gone"), Listen("alive"));
        ping.Subscribe(gone.OnCount);
        ping.Subscribe(alive.OnCount);
        gone.Object.DestroyNow();
        // Sending the typed event also reaches plain subscribers of the same name. That is why
        // "alive ping" comes before "alive first 1" and still arrives after OnCount is
        // unsubscribed.
        ping.Send("first", 1);
        ping.Unsubscribe(alive.OnCount);
        ping.Send("second", 2);
        Assert.Equal(["alive ping", "alive first 1", "alive ping"], _heard);
    }

    [Fact]
    public void ARankRunsEveryLiveTokenOnceWhateverHappensDuringThePass()
    {
        // The second token throws on purpose; the error is expected in the log and must not keep
        // "last" from running.
        ExpectError("boom");
        var updates = new UpdateManager();
        updates.ActiveSubscribe(
            UpdateRank.AI,
            token =>
            {
                _heard.Add("once");
                // Destroyed before the nested InvokeUpdate below, this token can't be entered
                // again, so "once" is recorded a single time.
                token.Destroy();
                updates.ActiveSubscribe(UpdateRank.AI, _ => _heard.Add("new"));
                updates.InvokeUpdate(UpdateRank.AI, 1);
            }
        );
        updates.ActiveSubscribe(UpdateRank.AI, _ => throw new InvalidOperationException("boom"));
        // A passive token waits for its enabled flag, so the first pass doesn't reach Clear.
        var passive = updates.PassiveSubscribe(UpdateRank.AI, _ => updates.Clear());
        updates.ActiveSubscribe(UpdateRank.AI, _ => _heard.Add("last"));

        updates.InvokeUpdate(UpdateRank.AI, 1);
        passive.enabled = true;
        updates.InvokeUpdate(UpdateRank.AI, 1);
        updates.InvokeUpdate(UpdateRank.AI, 1);
        Assert.Equal(["once", "last", "last", "new"], _heard);
    }

    private Listener Listen(string name)
    {
        var listener = SceneObject.Create(name).Add(new Listener(_heard));
        EventDispatcher.Subscribe(Ping, listener.OnPing);
        AppEventCenter.AddEventHandler(listener);
        return listener;
    }

    private sealed class Listener(List<string> heard) : Component, IStringEventHandler
    {
        public void OnPing() => StringEvent("ping");

        public void OnCount(string what, int count) => StringEvent($"{what} {count}");

        /// <summary>
        /// The other handlers end here too, so each record names the component that heard it.
        /// </summary>
        public void StringEvent(string message) => heard.Add($"{Name} {message}");
    }
}
