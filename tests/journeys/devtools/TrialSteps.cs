using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What the journeys of the developers' tools share.</summary>
internal static class TrialSteps
{
    /// <summary>An empty canvas over everything else.</summary>
    public static RectObject AddCanvas() => Place(Canvas.Build("Trial")).Rect;

    /// <summary>Brings a detached component's tree to life.</summary>
    public static T Place<T>(T component)
        where T : Component => new Template<T>(() => component).Instantiate();

    public static T Stage<T>(T component, Vector3 position = default)
        where T : Component => Place(new SceneObject(typeof(T).Name) { LocalPosition = position }.Add(component));

    /// <summary>Holds these keys, and lets go of all others.</summary>
    public static void Hold(Key keys)
    {
        Input.HeldKeys = keys;
        WaitFrames(2);
    }

    public static void Tap(Key key)
    {
        Hold(key);
        Hold(Key.None);
    }
}
