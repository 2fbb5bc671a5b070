namespace Hexhold.Storage;

/// <summary>Which files hold the player's progress, and when their spare copy is renewed.</summary>
public static class SaveFiles
{
    private const float SecondsBetweenCopies = 180;

    /// <summary>Caches are not among them: they are made again.</summary>
    public static readonly string[] Names =
    [
        Application.DeviceIdFile,
        Prefs.FileName,
        Hasher.InstallHashStr,
        .. UserDataService.FileNames,
        HexMapProgressStorage.CHUNK_FILE_NAME,
        HexMapProgressStorage.PAGE_FILE_NAME,
        HexBattleRunner.BATTLE_REWARD_FILENAME,
        CompletedDialogsStorage.FILENAME,
        TutorProgressStorage.FILENAME,
    ];

    public static void Open()
    {
        SpareCopy.Open(Names, companions: [LocalBackend.FileName]);
        Streams
            .Interval(SecondsBetweenCopies, TimeBase.Real)
            .Subscribe(_ => KeepSpareCopy(SceneLoader.currentSceneType));

        // A realm without a copy, such as one from version 1.0, must not wait minutes for its first.
        if (!SpareCopy.Exists)
            Streams
                .EveryUpdate.Where(_ => WorldStatic.instance.OrNull() is { isInitialized: true })
                .Take(1)
                .Subscribe(_ => SpareCopy.Request());
    }

    /// <summary>Only a scene that is being played shows that the saves have loaded.</summary>
    public static void KeepSpareCopy(SceneType sceneType)
    {
        if (sceneType != SceneType.None && WorldStatic.instance.OrNull() is not { isInitialized: false })
            SpareCopy.Request();
    }

    /// <summary>Tells the player if the game goes on from the spare copy, and then lets it go on.</summary>
    public static void ReportRestoring(Action goOn)
    {
        if (SpareCopy.WasUsed)
            PopupManager
                .ShowPopup<PopupNoInternet>()
                .OverrideText(Texts.Get("Popup.SpareCopy.Title"), Texts.Get("Popup.SpareCopy"), Texts.Get("Button.Ok"))
                .OnCloseEnd.Subscribe(_ => goOn());
        else
            goOn();
    }
}
