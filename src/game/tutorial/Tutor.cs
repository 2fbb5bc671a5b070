namespace Hexhold.Tutoring;

/// <summary>
/// Runs the tutorial: chooses the next step whose conditions hold, ticks it late in every frame on real time, and ends
/// itself when no step is left. The game only asks <see cref="isTutorActive"/> and reports moments as messages.
/// </summary>
public sealed partial class Tutor : AbstractTemplateSingleton<Tutor>
{
    public const string ResourceName = "Tutorial/Tutor";

    /// <summary>The tag of the canvases that take clicks only where the mask allows.</summary>
    public const string CanvasRootTag = "CanvasRoot";

    private static readonly List<IMaskHole> maskHoles = new(16);
    private static readonly object PauseHolder = new();

    public string RootCanvasTag = CanvasRootTag;

    /// <summary>For outlining holes while steps are being written.</summary>
    public bool ShowMaskHoles;
    public Color AllowedHoleColor = Color.Green;
    public Color ForbiddenHoleColor = Color.Red;
    public List<Marker> RegisteredMarkers = [];

    public Action? OnTutorEnable;
    public Action? BeforeStepLoading;
    public Action? BeforeStepStart;
    public Action? AfterStepCompleted;
    public Action? OnTutorDisable;

    /// <summary>For a tool that unloads steps by hand; the engine itself never raises it.</summary>
    public static Action? OnManualStepUnload { get; set; }

    public static bool isTutorActive => instance is not null && !IsTutorialCompleted();

    /// <summary>Whether the mask decides what the player may do, so that keys must not get round it.</summary>
    public static bool holdsInput => isTutorActive && instance!.screenMaskController.isMaskEnabled;

    public static bool isGamePaused { get; private set; }

    public static float timescaleBeforePause => GamePause.ScaleBefore;

    /// <summary>Real time at the engine's last frame; 0 before the first.</summary>
    public static float tutorTime { get; private set; }

    public static float tutorDeltaTime { get; private set; }

    /// <summary>The scene last loaded by itself; the town, which loads beside the world, never counts.</summary>
    public static string activeSceneName { get; private set; } = "";

    public static Camera? tutorCamera
    {
        get => field.OrNull();
        private set;
    }

    public static Canvas? tutorCanvas
    {
        get => field.OrNull();
        private set;
    }

    public TutorScreenMaskController screenMaskController { get; private set; } = null!;

    /// <summary>Makes the engine if the tutorial is still to be played, and tells whether it runs.</summary>
    public static bool Initialize()
    {
        if (instance is not null)
            return isAvailable;
        if (!IsTutorialNeeded(true))
            return false;
        StaticConfig();
        return CreateSingleton();
    }

    public static bool IsTutorialNeeded(bool _)
    {
        if (!IsTutorialCompleted())
            return true;
        LogMessage("Tutorial is completed.");
        return false;
    }

    public static bool IsTutorialCompleted() => TutorProgressStorage.IsTutorialCompleted();

    public static void MarkTutorialAsCompleted() => TutorProgressStorage.MarkTutorialAsCompleted();

    /// <summary>Reports a moment of the game. It is dropped unless the tutorial is active.</summary>
    public static void SendCustomMessage(string message) =>
        TutorEventManager.Dispatch(TutorEventTypes.TutorCustomMessage, message);

    public static void Deactivate()
    {
        if (isAvailable)
            instance!.DisableTutor();
    }

    public static void Stop()
    {
        if (!isAvailable || instance is not { } tutor)
            return;

        tutor.UnloadActiveStep(forceDisableMask: true);
        tutor.ClearStepLists();
        tutor.coolingSteps.Clear();
        maskHoles.Clear();
        UnpauseGame();
        if (tutor.Enabled)
            tutor.OnTutorDisable?.Invoke();
        tutor.Enabled = false;
    }

    public static void Restart()
    {
        if (!isAvailable)
            return;
        Stop();
        instance!.UpdateStepLists();
        instance.TryToStart();
    }

    public static void SoftStart()
    {
        if (!isTutorActive && isAvailable)
            instance!.TryToStart();
    }

    /// <summary>With the mask on, the game gets the clicks inside holes and the tutorial's own canvas the rest.</summary>
    public static bool IsRaycastAllowed(Vector2 screenPoint, Camera? camera) =>
        !isTutorActive || camera is null || IsInsideHole(screenPoint, camera) != (camera == tutorCamera);

    public static Vector3 ScreenToWorldPoint(Vector2 screenPoint) =>
        tutorCamera?.ScreenToWorldPoint(screenPoint.ToVector3()) ?? Vector3.Zero;

    public static void SetCameraSize(float orthographicSize) => tutorCamera?.OrthographicSize = orthographicSize;

    public static void RegisterMaskHole(IMaskHole hole)
    {
        if (!maskHoles.Contains(hole))
            maskHoles.Add(hole);
    }

    public static void ForgetMaskHole(IMaskHole hole) => maskHoles.Remove(hole);

    public static void PauseGame()
    {
        if (isGamePaused)
            return;
        AASettings.globalPause = isGamePaused = true;
        GamePause.Hold(PauseHolder);
    }

    public static void UnpauseGame()
    {
        if (!isGamePaused)
            return;
        AASettings.globalPause = isGamePaused = false;
        GamePause.Release(PauseHolder);
    }

    public void SendTutorCustomMessage(string message) => SendCustomMessage(message);

    public void SendTutorMaskClicked()
    {
        TutorEventManager.Dispatch(TutorEventTypes.TutorMaskClicked, null);
        TutorEventManager.Dispatch(TutorEventTypes.UIPointerClick, "TutorMaskClicked");
    }

    internal static void SetPaused(bool isPaused)
    {
        if (isPaused)
            PauseGame();
        else
            UnpauseGame();
    }

    protected override void InstanceConfig() => StaticConfig();

    protected override bool OnInstanceInit()
    {
        (tutorCamera, tutorCanvas) = (Get<Camera>(), Get<Canvas>());
        if (tutorCamera is null)
            return Error("Tutor camera not found.");
        if (tutorCanvas is null)
            return Error("Tutor canvas not found.");
        if (!screenMaskController.Init())
            return false;

        InitProgress();
        activeSceneName = Scenes.ActiveName;
        Scenes.Loaded += OnSceneLoaded;
        Position = Vector3.Zero;
        return TryToStart();
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= OnSceneLoaded;
        if (instance is null || instance == this)
        {
            UnpauseGame();
            activeStep = lastCompletedStep = null;
            TutorScreenMaskRenderer.instance?.DisableInstance();
        }
        base.OnDestroy();
    }

    protected override void LateUpdate()
    {
        tutorDeltaTime = tutorTime == 0 ? 0 : Time.Real - tutorTime;
        tutorTime = Time.Real;
        Object.LocalPosition = Object.LocalPosition.WithZ(0);

        TickCoolingSteps();
        TutorEventManager.BeginEventChecking();
        try
        {
            TryActivateImmediateStep();
            while (TickActiveStep() && ChooseNewStep(immediateOnly: false) is { } next)
                Activate(next, "new");
        }
        catch (Exception exception)
        {
            LogError($"Tutor is disabled due to exception: {exception}");
            DisableTutor();
            return;
        }
        TutorEventManager.EndEventChecking();
        screenMaskController.AnimateMaskTransition();
    }

    private static void StaticConfig() =>
        (staticConfig_templatePath, staticConfig_logClassName) = (TemplateResources.PathOf(ResourceName), "Tutor");

    private static bool IsInsideHole(Vector2 screenPoint, Camera camera)
    {
        if (!instance!.screenMaskController.isMaskEnabled)
            return true;
        foreach (var hole in maskHoles)
        {
            if (hole.IsScreenPointInsideHole(screenPoint, camera))
                return true;
        }
        return false;
    }

    private bool TryToStart()
    {
        tutorTime = tutorDeltaTime = 0;
        if (!CanStartTutorial())
        {
            DisableTutor();
            return false;
        }

        OnTutorEnable?.Invoke();
        if (ChooseNewStep(immediateOnly: false) is { } first)
        {
            if (!LoadAndActivateStep(first))
                return false;
            UpdateStepLists();
        }
        return Enabled = true;
    }

    private bool CanStartTutorial() => !IsTutorialCompleted() && potentialSteps.Count > 0;

    private void DisableTutor()
    {
        Stop();
        DisableInstance();
    }

    private void OnSceneLoaded(string sceneName, bool isAdditive)
    {
        if (isAdditive)
            return;
        activeSceneName = sceneName;
        foreach (var canvas in Scenes.Roots.SelectMany(root => root.GetAllInChildren<Canvas>(true)).ToList())
        {
            if (canvas.Object.Tag == RootCanvasTag)
                canvas.GetOrAdd<TutorRaycastFilter>();
        }
    }
}
