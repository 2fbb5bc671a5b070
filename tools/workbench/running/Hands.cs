using Xunit.Sdk;

namespace Hexhold.Workbench;

/// <summary>
/// What a player can do and see. Time passes only in frames. Objects are named by a path such as "Popup/Button": the last
/// name is the object's, and the others are those of any objects above it. Shared steps import this statically.
/// </summary>
public abstract class Hands
{
    /// <summary>How far the second half of a double click lies from the first.</summary>
    protected static readonly Vector2 DoubleClickSlip = new(14, -9);

    private const float Patience = 30;
    private const float PatienceForControls = 10;

    /// <summary>
    /// Starts the game as the program does, but unless asked with the tutorial behind the player. The first frame is still
    /// to come.
    /// </summary>
    public static void StartGame(bool withTutorial = false)
    {
        GameStart.Run(Launch.Current.Services);
        if (!withTutorial && Tutor.isTutorActive)
        {
            Tutor.Deactivate();
            Tutor.MarkTutorialAsCompleted();
        }
    }

    public static void WaitFrames(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Launch.Current.Step();
    }

    /// <summary>Runs the frames of that much real time.</summary>
    public static void WaitSeconds(float seconds) => WaitFrames((int)MathF.Ceiling(seconds / Launch.FrameSeconds));

    /// <summary>Runs frames until the condition holds, and fails if it does not within the seconds.</summary>
    public static void WaitUntil(Func<bool> condition, string what, float seconds = Patience)
    {
        if (!TryWaitUntil(condition, seconds))
            throw new XunitException($"Waited {seconds} s in vain for {what}.");
    }

    /// <summary>Runs frames until the condition holds or the seconds are over, and tells which.</summary>
    public static bool TryWaitUntil(Func<bool> condition, float seconds)
    {
        for (var frames = seconds / Launch.FrameSeconds; !condition(); frames--)
        {
            if (frames <= 0)
                return false;
            WaitFrames();
        }
        return true;
    }

    /// <summary>Waits for an active component of a type, such as a popup.</summary>
    public static T WaitFor<T>(float seconds = Patience)
        where T : class
    {
        WaitUntil(() => Scenes.Find<T>() is not null, $"a {typeof(T).Name}", seconds);
        return Scenes.Find<T>()!;
    }

    /// <summary>Moves the calendar without any frame. A running game notices only across <see cref="Minimise"/>.</summary>
    public static void SkipTime(TimeSpan span) => Launch.Current.Calendar.Skip(span);

    /// <summary>Minimises the window for a while and restores it.</summary>
    public static void Minimise(TimeSpan span)
    {
        Application.SetFocused(false);
        Application.SetPaused(true);
        Runtime.PassPaused((float)span.TotalSeconds);
        Application.SetFocused(true);
        Application.SetPaused(false);
        WaitFrames();
    }

    /// <summary>The computer sleeps between two frames, with the window open.</summary>
    public static void Sleep(TimeSpan span)
    {
        var watch = new SleepWatch();
        SkipTime(span);
        watch.CatchUp();
        WaitFrames();
    }

    /// <summary>Checks that all texts fit and, in a window, saves a picture.</summary>
    public static void Picture(string name) => Launch.Current.Picture(name);

    /// <summary>The active objects that a path names, in tree order.</summary>
    public static IEnumerable<SceneObject> FindAll(string path)
    {
        var names = path.Split('/');
        return Scenes.ActiveObjects().Where(node => node.Name == names[^1] && HasAncestors(node, names.AsSpan(..^1)));
    }

    public static bool IsShown(string path) => FindAll(path).Any();

    /// <summary>Waits for the first active object that a path names.</summary>
    public static SceneObject Find(string path)
    {
        WaitUntil(() => IsShown(path), $"'{path}'", PatienceForControls);
        return FindAll(path).First();
    }

    /// <summary>The first text on or in an object.</summary>
    public static string TextOf(string path) =>
        Find(path).GetInChildren<Label>()?.Text ?? throw new XunitException($"'{path}' shows no text.");

    /// <summary>Waits until the element stands still with nothing over it, and gives a screen point on it.</summary>
    public static Vector2 PlaceOf(string path) => PlaceOf(() => FindAll(path), path);

    /// <inheritdoc cref="PlaceOf(string)"/>
    public static Vector2 PlaceOf(SceneObject element) => PlaceOf(() => [element], element.Path);

    public static void Click(string path) => ClickAt(PlaceOf(path));

    public static void Click(SceneObject element) => ClickAt(PlaceOf(element));

    public static void Click(Component element) => Click(element.Object);

    /// <summary>Turns the wheel over the element's list until the element is in view, and clicks it.</summary>
    public static void ScrollAndClick(string path)
    {
        const int mostNotches = 60;
        if (Find(path).GetInParent<ScrollView>() is { } list && !TryWaitUntil(IsInView, 0.5f))
        {
            MoveTo(list.Viewport.ScreenRect.Center, frames: 1);
            for (var notches = 0; notches < mostNotches && !IsInView(); notches++)
            {
                var offset = Element().ScreenRect.Center - list.Viewport.ScreenRect.Center;
                Wheel((list.Horizontal ? offset.X > 0 : offset.Y < 0) ? -1 : 1);
            }
        }
        Click(path);

        RectObject Element() => (RectObject)Find(path);
        bool IsInView() => ReachablePoint(Element()) is not null;
    }

    /// <summary>Clicks after the time that a player needs to see what the last click has brought up there.</summary>
    public static void ClickAt(Vector2 screenPoint)
    {
        WaitUntil(() => !Pointer.WouldDoubleClick(screenPoint), "the last click to be over");
        Press(screenPoint);
        Release();
    }

    /// <summary>Clicks twice with a hand that slips, whatever has come to lie there in between.</summary>
    public static void DoubleClick(Vector2 screenPoint)
    {
        ClickAt(screenPoint);
        WaitFrames(6);
        Press(screenPoint + DoubleClickSlip);
        Release();
    }

    /// <summary>Clicks as people in a hurry do, four times a second and with a hand that slips, until the condition holds.</summary>
    public static void KeepClicking(Vector2 screenPoint, Func<bool> condition, string what)
    {
        const int mostClicks = 60;
        for (var clicks = 0; !TryWaitUntil(condition, 0.17f); clicks++)
        {
            if (clicks == mostClicks)
                throw new XunitException($"Clicked {mostClicks} times in vain for {what}.");
            Press(screenPoint + new Vector2(6, 4) * (clicks % 2));
            Release();
        }
    }

    public static void Press(Vector2 screenPoint)
    {
        MoveTo(screenPoint, frames: 1);
        Input.ReportButton(isDown: true);
        WaitFrames(2);
    }

    /// <summary>Moves the mouse in a straight line, pressed or not.</summary>
    public static void MoveTo(Vector2 screenPoint, int frames = 12)
    {
        var from = Input.MousePosition;
        for (var frame = 1; frame <= frames; frame++)
        {
            Input.ReportMove(Vector2.Lerp(from, screenPoint, (float)frame / frames));
            WaitFrames();
        }
    }

    public static void Release()
    {
        Input.ReportButton(isDown: false);
        WaitFrames(2);
    }

    /// <summary>Presses, moves, rests a moment so that nothing is flung, and releases.</summary>
    public static void Drag(Vector2 from, Vector2 to, int frames = 12)
    {
        Press(from);
        MoveTo(to, frames);
        WaitFrames(4);
        Release();
    }

    /// <summary>Turns the wheel where the mouse is; away from the player is positive.</summary>
    public static void Wheel(float notches)
    {
        Input.ReportWheel(notches);
        WaitFrames(2);
    }

    public static void Type(string text)
    {
        Input.ReportText(text);
        WaitFrames(2);
    }

    public static void PressKey(Key key)
    {
        Input.ReportKey(key);
        WaitFrames(2);
    }

    private static bool HasAncestors(SceneObject node, ReadOnlySpan<string> names) =>
        names.IsEmpty
        || (node.Parent is { } parent && HasAncestors(parent, parent.Name == names[^1] ? names[..^1] : names));

    private static Vector2 PlaceOf(Func<IEnumerable<SceneObject>> candidates, string what)
    {
        // A pulsing button never quite stands still.
        const float restingPixels = 1.5f;
        Vector2? place = null;
        var isReady = TryWaitUntil(
            () =>
            {
                var before = place;
                place = candidates()
                    .OfType<RectObject>()
                    .Select(ReachablePoint)
                    .FirstOrDefault(point => point is not null);
                return place is { } now && before is { } earlier && Vector2.Distance(now, earlier) < restingPixels;
            },
            PatienceForControls
        );
        if (isReady)
            return place!.Value;
        if (candidates().FirstOrDefault() is not RectObject { IsActive: true } element)
            throw new XunitException($"'{what}' is not shown.");
        throw new XunitException(
            $"'{what}' at {element.ScreenRect} cannot be reached; a click there hits {Pointer.Raycast(element.ScreenRect.Center)?.Path ?? "nothing"}."
        );
    }

    private static Vector2? ReachablePoint(RectObject element)
    {
        var point = element.ScreenRect.Center;
        if (!element.IsActive || !Screen.Rect.Contains(point))
            return null;
        var hit = Pointer.Raycast(point);
        for (var node = hit; node is not null; node = node.Parent)
        {
            if (node == element)
                return point;
        }
        // A caption is reached through the control that it lies on.
        return hit is not null && hit == element.GetInParent<Selectable>()?.Object ? point : null;
    }
}
