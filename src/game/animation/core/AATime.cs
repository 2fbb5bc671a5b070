using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>The scene's animation clock: turns the frame time into whole milliseconds without losing the fractions.</summary>
public sealed class AATime : Component
{
    private static AATime? _instance;
    private static float floatDeltaTimeError;
    private static int increaseTime;
    private static long _steppedFrame;

    public static AATime? instance => _instance.OrNull();
    public static int intRealTime { get; private set; }
    public static int intGameTime { get; private set; }
    public static int intDeltaTime { get; private set; }
    public static float floatDeltaTime { get; private set; }
    public static uint updateNumber { get; private set; }

    public static int ToInt(float seconds) => (int)(seconds * IntegerTimeMultiplier);

    public static float ToSeconds(int time) => time / (float)IntegerTimeMultiplier;

    public static int GetScaledIntDeltaTime(float timeScale) => ToInt(floatDeltaTime * timeScale);

    /// <summary>Adds extra time to the next frame's delta, once.</summary>
    public static void IncreaseTime(float seconds) => IncreaseTime(ToInt(seconds));

    public static void IncreaseTime(int time) => increaseTime += time;

    public static void SafeDestroy(SceneObject? sceneObject, float seconds = 0) =>
        sceneObject.OrNull()?.Destroy(seconds);

    /// <summary>Steps the clock unless it has stepped this frame; the battle calls it before its animators run.</summary>
    public static void Step()
    {
        if (_steppedFrame == Time.Frame)
            return;
        _steppedFrame = Time.Frame;
        updateNumber++;
        intRealTime = ToInt(Time.Real);

        // In a pause the carried fraction waits too: scaled up, it would make a step of its own in every frame.
        floatDeltaTime = Time.Delta > 0 ? Time.Delta + floatDeltaTimeError : 0;
        intDeltaTime = ToInt(floatDeltaTime);
        if (floatDeltaTime > 0)
            floatDeltaTimeError = floatDeltaTime - ToSeconds(intDeltaTime);
        intDeltaTime += increaseTime;
        intGameTime += intDeltaTime;
        increaseTime = 0;
    }

    protected override void OnCreate()
    {
        if (instance != null)
        {
            DestroyNow();
            return;
        }
        _instance = this;
        _steppedFrame = -1;
        intRealTime = ToInt(Time.Real);
        intGameTime = intDeltaTime = increaseTime = 0;
        floatDeltaTime = floatDeltaTimeError = 0;
        updateNumber = 0;
    }

    protected override void Update() => Step();
}
