/*
 * Ties the player's records to the events that load and save them. The constructor names the
 * records, subscribes to pause, quit, vault commits and the frame update, and then loads the files
 * before it opens the world's storage. A changed record merely notes the time; Autosave later
 * finds it through its dirty flag and calls SaveDirty, which writes files and uploads. While a
 * login is in progress uploads are held back, since it may still replace the local progress.
 */
namespace Hexhold.Storage;

/// <summary>Owns the player's progress: loads it, saves what changed, and reconciles it with the backend's.</summary>
public sealed partial class UserDataService
{
    public const string CLIENT_ID_KEY = "a1e39e7d97523fd5861c7b8d13cf46f7";

    public static readonly string[] FileNames =
    [
        CLIENT_ID_KEY,
        RatingFightsKey,
        DailyTasksFile,
        ShopFile,
        CampaignFile,
    ];

    /// <summary>
    /// These constants name the files, and the one for rating fights is also its backend key. With
    /// a changed value, progress stored under the former name is no longer found.
    /// </summary>
    private const string RatingFightsKey = "2955dc762fc7f3a4dc7e8449e62fc9b2_34";
    private const string DailyTasksFile = "3006499d9ce061adc378a80783e7d9a2_36";
    private const string ShopFile = "52835f723d8b345ac946e52e663b383a_4x";
    private const string CampaignFile = "c41d7e0b96a35f28d1b07c6e84f9a253_1";
    private const float AUTOSAVE_DELAY_SECONDS = 1;
    private const float MIN_SECONDS_BETWEEN_SAVES = 5;

    private readonly ClientIdHandler _clientId = new();
    private readonly List<ProgressHandler> _progressHandlers;

    /// <summary>The shared records whose files are ahead of what the backend is known to hold.</summary>
    private readonly HashSet<ProgressHandler> _notUploaded = [];

    /// <summary>Some of them have not been offered to the backend since they changed.</summary>
    private bool _isUploadPending;
    /// <summary>
    /// Starting from the present time puts the first autosave at least five seconds after
    /// construction.
    /// </summary>
    private float _lastSaveTime = Time.Real;
    private float _lastBecameDirtyTime;

    public UserDataService()
    {
        _clientId.Init("ClientId", CLIENT_ID_KEY);
        _progressHandlers =
        [
            RatingFights.Init("RatingFights", RatingFightsKey),
            DailyTasks.Init("DailyTasks", null, DailyTasksFile),
            Shop.Init("Shop", null, ShopFile),
            CampaignProgress.Init("Campaign", null, CampaignFile),
        ];
        _progressHandlers.ForEach(record => record.SetOnBecameDirtyCallback(OnProgressBecameDirty));

        Application.Paused += OnPause;
        Application.Quitting += OnQuit;
        SaveVault.Committing += WriteDirtyFiles;
        Streams.EveryLateUpdate.Subscribe(_ => Autosave());

        // The order matters: loading may set aside another installation's world, which must happen
        // before the storage opens it.
        LoadFromFiles();
        OpenHexMapStorage();
    }

    /// <summary>No progress of this installation was found at start-up.</summary>
    public bool IsNew { get; private set; }

    public RatingFightsProgressHandler RatingFights { get; } = new();
    public DailyTasksProgressHandler DailyTasks { get; } = new();
    public ShopProgressHandler Shop { get; } = new();
    public HexMapProgressStorage HexMapProgressStorage { get; } = new();

    public CampaignProgressHandler CampaignProgress { get; } = new();

    public UserDataModel Model => CampaignProgress.Model;
    public CampaignModel CurrentCampaign => CampaignProgress.CurrentCampaign;
    public int MaxCampaign => CampaignProgress.MaxCampaign;
    public byte[] Sizes => CampaignProgress.Sizes;

    public int CurrentCampaignIndex
    {
        get => CampaignProgress.CurrentCampaignIndex;
        set => CampaignProgress.CurrentCampaignIndex = value;
    }

    private bool HasDirtyRecords => _progressHandlers.Exists(static record => record.isDirty);

    /// <summary>
    /// A record can be clean and still unsent, because WriteDirtyFiles writes the files without
    /// uploading. The pending flag keeps such a record in line for the next save.
    /// </summary>
    private bool HasUnsavedChanges => _isUploadPending || HasDirtyRecords;

    /// <summary>
    /// Before CoreManager exists, no login counts as running, so saving is allowed.
    /// </summary>
    private static bool IsLoggingIn => CoreManager.HasInstance && CoreManager.Instance.ServerManager.isPerformingLogin;

    /// <summary>Saves the changed records now, unless a login is deciding whose progress counts.</summary>
    public void SaveDirty()
    {
        Note("SaveDirty() invoked");
        // A save refused here loses nothing: the dirty and pending flags stay set, and Autosave
        // tries again after the login.
        if (!HasUnsavedChanges)
            Note("Nothing to save, no dirty progress yet");
        else if (IsLoggingIn)
            Note("Progress can't be saved during the logging in");
        else
            Save_internal(filesOnly: false, force: false);
    }

    private static void Note(string message) => Log.Info($"[{nameof(UserDataService)}] {message}");

    private static void NoteError(string message) => Log.Error($"[{nameof(UserDataService)}] {message}");

    private void OnProgressBecameDirty(ProgressHandler record)
    {
        _lastBecameDirtyTime = Time.Real;
        Note("Progress became dirty " + record.GetDebugName());
    }

    /// <summary>Goods are saved as they are given, so the record that says "given" must count with the same frame.</summary>
    private void WriteDirtyFiles()
    {
        // WriteFiles is called directly, so this works during a login too and does not put off the
        // next autosave, which still has to upload the shared records.
        if (HasDirtyRecords)
            WriteFiles(force: false);
    }

    private void Autosave()
    {
        // After a save at second 10, a change at 11 is due at 15, and a change at 14.5 is due at
        // 15.5.
        var isDue =
            Time.Real >= _lastSaveTime + MIN_SECONDS_BETWEEN_SAVES
            && Time.Real >= _lastBecameDirtyTime + AUTOSAVE_DELAY_SECONDS;
        // SaveDirty checks the same conditions but logs each refusal, which would fill the log if
        // it were reached in every frame.
        if (!isDue || !HasUnsavedChanges || IsLoggingIn)
            return;
        Note("It's time to autosave dirty progress");
        SaveDirty();
    }

    private void OnPause(bool isPaused)
    {
        if (!isPaused)
        {
            FacebookAgent.OnAppActivated();
            return;
        }
        // The world's storage is flushed first and regardless of a login, whereas SaveDirty may
        // decline.
        HexMapProgressStorage.FlushStorage();
        SaveDirty();
    }

    private void OnQuit()
    {
        // SaveDirty would refuse during a login and the last changes would be lost, so the files
        // are written here in any case and only the upload is left out.
        Save_internal(filesOnly: IsLoggingIn, force: false);
        HexMapProgressStorage.CloseStorage();
    }

    private void OpenHexMapStorage()
    {
        // Damaged storage is rejected and opened once more. A failure of the second attempt, or
        // one that is not damage, goes on to the caller.
        try
        {
            HexMapProgressStorage.OpenStorage();
        }
        catch (Exception damage) when (FilePrefs.IsDamage(damage))
        {
            HexMapProgressStorage.Reject(damage.Message);
            HexMapProgressStorage.OpenStorage();
        }
    }
}
