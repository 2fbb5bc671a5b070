/*
 * Picks a projector view in OnCreate and passes a step's commands and positions on to it. The view
 * is the shared one, a fresh copy of the template, or a fresh copy that becomes the shared one and
 * outlives this agent. Run and Locate check that the view is alive, and log an error if not,
 * before anything is sent to it.
 */
namespace Hexhold.Tutoring;

/// <summary>Drives a spotlight for a step: its own, or the shared one that glides on from step to step.</summary>
public sealed class TutorProjectorAgent : Component
{
    /// <summary>
    /// Negative, which the view takes as a request for its own transition time.
    /// </summary>
    private const float ViewsOwnTime = -1;

    /// <summary>
    /// Outlives the agent that made it, until DestroySharedProjectorView is called, be it directly
    /// or by an agent that publishes a new one.
    /// </summary>
    private static TutorProjectorView? _sharedProjectorView;

    internal bool _useSharedProjector;
    internal Template<TutorProjectorView>? _projectorViewTemplate;
    internal bool _createAsShared;
    internal float _brightness = 1;
    internal float _thickness = 1;
    internal float _brightnessTransitionTime = ViewsOwnTime;
    internal float _thicknessTransitionTime = ViewsOwnTime;

    private TutorProjectorView? _currentProjectorView;
    private string? _followedMarkedObjectName;

    public static void DestroySharedProjectorView()
    {
        _sharedProjectorView.OrNull()?.Object.Destroy();
        _sharedProjectorView = null;
    }

    public static void Error(string msg) => Log.Error($"{nameof(TutorProjectorAgent)}: {msg}");

    public bool LogErrorIfNoProjector(string errMsg)
    {
        if (_currentProjectorView.IsAlive())
            return false;
        Error($"No projector. {errMsg}");
        return true;
    }

    public void SetPositionToMarkedObject(string markerName)
    {
        // Following must stop, or the next Update would move the view back to the followed object.
        _followedMarkedObjectName = null;
        SetPositionToMarkedObject_INTERNAL(markerName);
    }

    public void TweenPositionToMarkedObject(string markerName)
    {
        _followedMarkedObjectName = null;
        // The target is read once, so the glide does not chase a moving object. The thickness goes
        // to 1, whatever _thickness holds.
        if (Locate(markerName, nameof(TweenPositionToMarkedObject)) is { } target)
            _currentProjectorView!.TweenPositionTo(target, beamThickness: 1, ViewsOwnTime);
    }

    /// <summary>
    /// Takes effect on the next Update, which looks the marker up afresh every frame and so keeps
    /// up with a moving object.
    /// </summary>
    public void FollowMarkedObject(string markerName) => _followedMarkedObjectName = markerName;

    public void ShowImmediately() => Run(TutorProjectorView.Commands.ShowImmediately);

    public void ShowSmoothly() => Run(TutorProjectorView.Commands.ShowSmoothly);

    public void HideImmediately() => Run(TutorProjectorView.Commands.HideImmediately);

    public void HideSmoothly() => Run(TutorProjectorView.Commands.HideSmoothly);

    protected override void OnCreate()
    {
        // Using the shared view takes precedence; _createAsShared then changes nothing.
        _currentProjectorView = _useSharedProjector
            ? _sharedProjectorView.OrNull()
            : _projectorViewTemplate?.Instantiate();
        if (_currentProjectorView is null)
        {
            Error(_useSharedProjector ? "Shared projector doesn't exist" : "Projector prefab not specified.");
        }
        else if (_createAsShared && !_useSharedProjector)
        {
            // The former shared view has to go while the field still refers to it.
            DestroySharedProjectorView();
            _sharedProjectorView = _currentProjectorView;
        }
    }

    protected override void Update()
    {
        if (_followedMarkedObjectName is { } name)
            SetPositionToMarkedObject_INTERNAL(name);
    }

    protected override void OnDestroy()
    {
        // A borrowed or published view must survive for the agents of later steps.
        if (!_useSharedProjector && !_createAsShared)
            _currentProjectorView?.Object.Destroy();
    }

    /// <summary>
    /// Leaves the followed name alone, so Update can call it without ending the following.
    /// </summary>
    private void SetPositionToMarkedObject_INTERNAL(string markerName)
    {
        if (Locate(markerName, nameof(SetPositionToMarkedObject)) is { } target)
            _currentProjectorView!.SetPosition(target);
    }

    /// <summary>
    /// A result also vouches that the view is alive, which the callers rely on. Null follows
    /// exactly one logged error, and a missing projector is reported ahead of a missing marker.
    /// </summary>
    private Vector3? Locate(string markerName, string operation)
    {
        var marked = TutorHelper.FindMarked(markerName);
        if (marked is not null && _currentProjectorView.IsAlive())
            return marked.Position;
        if (!LogErrorIfNoProjector($"Can't {operation}: {markerName}"))
            Error($"Can't {operation}, marker not found: {markerName}");
        return null;
    }

    private void Run(TutorProjectorView.Commands command)
    {
        if (!LogErrorIfNoProjector($"Can't {command}"))
            _currentProjectorView!.RunCommand(
                command,
                _brightness,
                _thickness,
                _brightnessTransitionTime,
                _thicknessTransitionTime
            );
    }
}
