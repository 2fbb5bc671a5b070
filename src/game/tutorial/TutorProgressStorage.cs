namespace Hexhold.Tutoring;

/// <summary>The ids of the completed steps, in a file, and the preference that says the whole tutorial is over.</summary>
public sealed class TutorProgressStorage
{
    public const string ISCOMPLETED_KEY = "IsTutorialCompleted_40";
    public const string FILENAME = "0f6d0404ca6f777a91f676b262632d02_40";
    private const int DEFAULT_STEPS_COUNT = 64;

    private readonly SerializedObjectFile<Data> storage = new(
        FILENAME,
        $"[{nameof(TutorProgressStorage)}]",
        useFullJson: true
    );
    private readonly HashSet<string> completedStepsHash;

    public TutorProgressStorage() => completedStepsHash = [.. GetData().CompletedStepsId ??= []];

    /// <summary>The ids have changed since the last save.</summary>
    public bool isDirty { get; private set; }

    public static bool IsTutorialCompleted() => Prefs.GetInt(ISCOMPLETED_KEY, 0) != 0;

    public static void MarkTutorialAsCompleted()
    {
        SaveFlag(1);
        AppEventCenter.Invoke<IUIEventHandler>(handler =>
            handler.TutorStepCompleteEvent(TutorStepIds.TutorialCompleted)
        );
    }

    public static void MarkTutorialAsNotCompleted() => SaveFlag(0);

    /// <summary>A new realm has the whole tutorial before it; the old one's steps are set aside.</summary>
    public static void StartOver(string reason)
    {
        FilePrefs.SetAside(FILENAME, reason);
        MarkTutorialAsNotCompleted();
    }

    /// <summary>
    /// A pupil has steps on record before the world first loads. A realm without any is older than the tutorial or has
    /// lost the file, and the lessons would not fit it.
    /// </summary>
    public static void ExemptEstablishedRealm()
    {
        if (
            !IsTutorialCompleted()
            && new TutorProgressStorage().IsTutorialNotStarted()
            && DataManager.HexMapStorage.LoadHexData(MapLayers.Home.X, MapLayers.Home.Y, MapLayers.World) is not null
        )
            SaveFlag(1);
    }

    public Data GetData() => storage.Data;

    public bool IsTutorialNotStarted() => completedStepsHash.Count == 0;

    public bool IsStepCompleted(TutorStep? step) =>
        step is { StepId.Length: > 0 } && completedStepsHash.Contains(step.StepId);

    public void MarkStepAsCompleted(TutorStep? step)
    {
        if (step is not { StepId.Length: > 0 })
            return;
        GetData().CompletedStepsId.Add(step.StepId);
        completedStepsHash.Add(step.StepId);
        isDirty = true;
    }

    public void MarkStepAsNotCompleted(TutorStep? step)
    {
        if (step is not { StepId.Length: > 0 })
            return;
        GetData().CompletedStepsId.Remove(step.StepId);
        completedStepsHash.Remove(step.StepId);
        isDirty = true;
    }

    public void SaveToFile()
    {
        storage.SaveToFile();
        isDirty = false;
    }

    public void ResetProgress()
    {
        MarkTutorialAsNotCompleted();
        GetData().CompletedStepsId.Clear();
        completedStepsHash.Clear();
        SaveToFile();
    }

    public override string ToString() =>
        IsTutorialNotStarted() ? "Tutorial not started"
        : IsTutorialCompleted() ? "Tutorial completed"
        : $"{completedStepsHash.Count} step(s) completed";

    private static void SaveFlag(int value)
    {
        Prefs.SetInt(ISCOMPLETED_KEY, value);
        Prefs.Save();
    }

    public sealed class Data
    {
        /// <summary>In the order in which they were completed.</summary>
        public List<string> CompletedStepsId { get; set; } = new(DEFAULT_STEPS_COUNT);
    }
}
