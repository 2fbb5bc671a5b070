/*
 * Samples of the event centre that share no state and can run in any order. Two register handlers,
 * raise an event and unregister, while the last only raises one for handlers registered elsewhere.
 */
namespace Hexhold.Workbench;

/// <summary>How the <see cref="AppEventCenter"/> is used. It holds its handlers weakly, so the caller keeps them alive.</summary>
internal static class AppEventExamples
{
    public static void TestStringEvents()
    {
        var handler = new ExampleHandler();
        AppEventCenter.AddStringEventHandler(handler, "Something happened");
        AppEventCenter.PostStringEvent("Something happened");
        AppEventCenter.PostStringEvent("Another message");
        // Besides unregistering, this later use keeps the local handler reachable while the
        // messages are posted, which the weak hold would not do.
        AppEventCenter.RemoveEventHandler(handler);
    }

    public static void TestAnotherSubscription()
    {
        List<ExampleHandler> handlers = [new(), new(), new()];
        handlers.ForEach(AppEventCenter.AddEventHandler);
        AppEventCenter.Invoke<ExampleHandler>(_ => { });
        handlers.ForEach(handler => AppEventCenter.RemoveEventHandler(handler));
    }

    public static void TestSendSceneLoadEvent() =>
        AppEventCenter.Invoke<IUIEventHandler>(handler => handler.SceneLoadEvent(UIGroupIds.AnyBattle));

    private sealed class ExampleHandler : IStringEventHandler
    {
        public void StringEvent(string message) => Log.Info("Message received: " + message);
    }
}
