namespace Hexhold.Storage;

/// <summary>Which files hold the player's progress, when their spare copy is renewed, and what the player is told of them.</summary>
public static class SaveFiles
{
    private const float SecondsBetweenCopies = 180;

    /// <summary>A disk that refuses for a moment is not worth a word.</summary>
    private const float SecondsBeforeTelling = 5;

    /// <summary>Until then, the spare copy is not much older than it ever is.</summary>
    private const float SecondsBeforeTellingOfSpare = 600;

    /// <summary>Who plays on after a warning has to be warned again.</summary>
    private const float SecondsToQuit = 60;

    /// <summary>Caches are not among them: they are made again.</summary>
    public static readonly string[] Names =
    [
        Application.DeviceIdFile,
        Application.DeviceIdFile + ".copy",
        Prefs.FileName,
        Hasher.InstallHashStr,
        .. UserDataService.FileNames,
        HexMapProgressStorage.CHUNK_FILE_NAME,
        HexMapProgressStorage.PAGE_FILE_NAME,
        HexBattleRunner.BATTLE_REWARD_FILENAME,
        CompletedDialogsStorage.FILENAME,
        TutorProgressStorage.FILENAME,
        LocalBackend.FileName,
    ];

    private static SaveCondition _toldCondition;
    private static string? _toldFailure;
    private static bool _isQuittingWarned;

    /// <summary>Whether a message would neither be lost behind the loading screen nor cost a battle that counts.</summary>
    private static bool IsCalm =>
        SceneLoader.isLoadComplete
        && !SceneLoader.IsActiveSplachScreen()
        && (
            SceneLoader.currentSceneType is not (SceneType.None or SceneType.CutScene or SceneType.Battle)
            || SaveVault.Condition == SaveCondition.Replaced
        );

    /// <summary>The message on what the disk refuses, if it does.</summary>
    private static string? PresentFailure =>
        SaveVault.FailingSince is not null ? "Failing"
        : Time.Real - SaveVault.SpareFailingSince > SecondsBeforeTellingOfSpare ? "Unspared"
        : null;

    public static void Open()
    {
        LocalBackend.RecoverEarlierFile(FilePrefs.Path + LocalBackend.FileName);
        SaveVault.Open(Names);
        (_toldCondition, _toldFailure, _isQuittingWarned) = (SaveCondition.Sound, null, false);
        Streams
            .Interval(SecondsBetweenCopies, TimeBase.Real)
            .Subscribe(_ => KeepSpareCopy(SceneLoader.currentSceneType));
        Streams.Interval(1, TimeBase.Real).Subscribe(_ => SaveVault.NoticeOtherSaves());
        Streams.Interval(1, TimeBase.Real).Where(_ => IsCalm).Subscribe(_ => ReportTrouble());

        // The beginning of a new game is worth a copy, and neither its realm nor one from version 1.0 can wait minutes.
        if (!Array.Exists(Names, FilePrefs.Exists))
            SaveVault.RequestSpare();
        if (SaveVault.NeedsSpare)
            Streams
                .EveryUpdate.Where(_ => WorldStatic.instance.OrNull() is { isInitialized: true })
                .Take(1)
                .Subscribe(_ => SaveVault.RequestSpare());
    }

    /// <summary>Has the next start take the files as it finds them, for a tool that is about to change them.</summary>
    public static void Discard() => SaveVault.Discard(Names);

    /// <summary>Only a scene that is being played shows that the saves have loaded.</summary>
    public static void KeepSpareCopy(SceneType sceneType)
    {
        if (sceneType != SceneType.None && WorldStatic.instance.OrNull() is not { isInitialized: false })
            SaveVault.RequestSpare();
    }

    /// <summary>Tells the player if the game does not go on from where it ended, and then lets it go on or ends it.</summary>
    public static void ReportCondition(Action goOn)
    {
        if (_toldCondition == SaveVault.Condition)
        {
            goOn();
            return;
        }
        _toldCondition = SaveVault.Condition;
        var isOver = SaveVault.IsFrozen;
        Tell(
            _toldCondition.ToString(),
            () =>
            {
                SaveVault.Acknowledge();
                (isOver ? Application.Quit : goOn)();
            }
        );
    }

    /// <summary>
    /// Tells the player what closing the window would cost, and answers whether it did. The next attempt then goes through.
    /// </summary>
    public static bool WarnBeforeQuitting()
    {
        SaveVault.NoticeOtherSaves();
        if (SaveVault.Condition == SaveCondition.Replaced && _toldCondition != SaveCondition.Replaced)
        {
            ReportCondition(() => { });
            return true;
        }
        if (PresentFailure is not { } failure || _isQuittingWarned)
            return false;
        _isQuittingWarned = true;
        _toldFailure = failure;
        Tell(failure, () => Streams.Timer(SecondsToQuit, TimeBase.Real).Subscribe(_ => _isQuittingWarned = false));
        return true;
    }

    private static void ReportTrouble()
    {
        ReportCondition(() => { });
        if (PresentFailure == _toldFailure || Time.Real - SaveVault.FailingSince <= SecondsBeforeTelling)
            return;
        _toldFailure = PresentFailure;
        if (_toldFailure is not null)
            Tell(_toldFailure, () => { });
    }

    /// <summary>Words a message about a condition of the saves, or about their failing.</summary>
    internal static PopupNoInternet Explain(
        this PopupNoInternet popup,
        string what,
        DateTime? spareTime,
        Exception? failure
    ) =>
        popup.OverrideText(
            Texts.Get($"Popup.Saves.{what}.Title"),
            Texts.Format(
                $"Popup.Saves.{what}",
                spareTime is { } time ? $"{time.ToLocalTime():yyyy-MM-dd HH:mm}" : Texts.Get("Popup.Saves.UnknownTime"),
                Advise(failure)
            ),
            Texts.Get("Button.Ok")
        );

    private static void Tell(string what, Action andThen) =>
        PopupManager
            .ShowPopup<PopupNoInternet>()
            .Explain(what, SaveVault.SpareTime, SaveVault.Failure)
            .OnCloseEnd.Subscribe(_ => andThen());

    private static string Advise(Exception? failure) =>
        failure switch
        {
            not null when SafeFile.IsFull(failure) => Texts.Get("Popup.Saves.DiskIsFull"),
            not null when SafeFile.IsDenied(failure) => Texts.Format(
                "Popup.Saves.NoAccess",
                Application.ShownDataDirectory
            ),
            _ => Texts.Get("Popup.Saves.DiskFails"),
        };
}
