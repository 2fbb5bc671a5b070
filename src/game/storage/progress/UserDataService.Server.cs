/*
 * Settles whether the device's progress or the backend's counts. LoadFromServer fetches the shared
 * records and the identity, and Reconcile then overwrites the backend, adopts its records or keeps
 * the local ones. UseProgress carries out the same two replacements when the player has chosen,
 * and the GetChoiceData methods gather what such a choice displays. Adopting goes through
 * ApplyServerProgress and overwriting through OverwriteServerProgress, both of which end in a
 * forced save.
 */
namespace Hexhold.Storage;

public sealed partial class UserDataService
{
    private static readonly ProgressLoadResult CurrentIsUsed = new(isCurrentProgressUsed: true);
    private static readonly ProgressLoadResult Failed = new(isError: true);

    /// <summary>
    /// Records without a PlayFabKey live on the device alone and are neither requested nor
    /// uploaded.
    /// </summary>
    private IEnumerable<ProgressHandler> SharedRecords => _progressHandlers.Where(record => record.PlayFabKey != null);

    /// <summary>Decides between the device's progress and the backend's, and calls back once.</summary>
    public void LoadFromServer(Action<ProgressLoadResult> onCompleted)
    {
        Note("Local ClientId=" + _clientId.Shortened);
        Note("EstablishedLoginType=" + PlayFabWrapper.EstablishedLoginType.Value);
        if (!PlayFabWrapper.IsLoggedIn)
        {
            onCompleted(CurrentIsUsed);
            return;
        }
        PlayFabWrapper.GetUserData(
            [CLIENT_ID_KEY, .. SharedRecords.Select(record => record.PlayFabKey!)],
            result =>
            {
                // An answer without a result keeps the local progress and is no error, unlike the
                // failure callback below.
                if (result is null)
                    onCompleted(CurrentIsUsed);
                else
                    Reconcile(result.Data, onCompleted);
            },
            () =>
            {
                NoteError("Failed to load progress from server.");
                onCompleted(Failed);
            }
        );
    }

    /// <summary>Carries out a player's own choice: the given backend records, or the device's when null.</summary>
    public void UseProgress(List<ProgressHandler>? serverList, Action<ProgressLoadResult> onCompleted) =>
        CoreManager.Instance.AppActivityWatcher.ForceNetworkCheck(isConnected =>
        {
            // Without a connection neither side is changed and onCompleted is not called; the
            // popup takes over from here.
            if (!isConnected)
                PopupManager.ShowPopup<PopupNoInternet>().ReconnectOnClose();
            else if (serverList is null)
                OverwriteServerProgress(onCompleted);
            else
            {
                ApplyServerProgress(serverList);
                onCompleted(new(isServerProgressUsed: true));
            }
        });

    public static ProgressChoiceData GetChoiceData_Current() =>
        new(CoreManager.Instance.ServerManager.ProfileController.Model, 1, 0, GameManager.User.vip);

    /// <summary>Sums up the backend's progress, of which the list holds the records.</summary>
    public void GetChoiceData_Server(List<ProgressHandler>? serverList, Action<ProgressChoiceData> onCompleted)
    {
        var (level, coins, vip) = GameDataParser.GetProgressChoiceValues(
            TextOnServer(HeroProgress, serverList),
            TextOnServer(Town, serverList)
        );
        var profile = new ProfileModel();
        profile.Username.Value = PlayFabWrapper.DisplayName ?? "";
        // Two requests run side by side and may answer in either order. Each one counts down once,
        // even on failure with default values, and the second answer completes the data.
        var awaited = 2;
        PlayFabWrapper.GetProfileAvatarAndFrame(
            TakeLook,
            () =>
            {
                NoteError("GetChoiceData: Failed to load avatar and frame, assuming default.");
                TakeLook((0, 0));
            }
        );
        PlayFabWrapper.GetRatingFightsPlayerData(rating =>
        {
            if (rating is null)
                NoteError("GetChoiceData: Failed to load rating points, assuming zero.");
            profile.RatingPoints.Value = rating?.score ?? 0;
            Answered();
        });

        void TakeLook((int avatarId, int frameId) ids)
        {
            profile.AvatarId.Value = ProfileController.ToClientAvatarId(ids.avatarId);
            profile.FrameId.Value = ProfileController.ToClientFrameId(ids.frameId);
            Answered();
        }

        void Answered()
        {
            if (--awaited == 0)
                onCompleted(new ProgressChoiceData(profile, level, coins, vip));
        }
    }

    private static ProgressHandler? ImportTwin(ProgressHandler record, IReadOnlyDictionary<string, string> userData)
    {
        // The import goes into an empty clone, so the device's own record stays untouched until a
        // decision is made. A key missing from the data imports null, and a twin that is not valid
        // is dropped.
        var twin = record.CreateEmptyClone();
        twin.Import(userData.GetValueOrDefault(record.PlayFabKey!));
        return twin.isValid ? twin : null;
    }

    private void Reconcile(IReadOnlyDictionary<string, string> userData, Action<ProgressLoadResult> onCompleted)
    {
        // Writing the files first also moves unsaved changes into _notUploaded, which
        // ShouldUseServerProgress consults below. Without it, a change made just before would not
        // count as missing on the backend.
        Save_internal(filesOnly: true, force: false);
        List<ProgressHandler> serverList =
        [
            .. SharedRecords.Select(record => ImportTwin(record, userData)).OfType<ProgressHandler>(),
        ];
        Note("Local progress handlers: " + _progressHandlers.Count);
        Note("Server progress handlers: " + serverList.Count);

        // Without a readable identity nobody can be named as the owner of the backend's records,
        // so they are replaced, even if some of them are valid.
        if (ImportTwin(_clientId, userData) is not ClientIdHandler serverId)
        {
            Note("ClientId record not found in user data on server. Local progress is used.");
            OverwriteServerProgress(onCompleted);
            return;
        }
        var isAnother = !serverId.IsSameContent(_clientId);
        Note($"Server has {(isAnother ? "another" : "the same")} ClientId={serverId.Shortened}");
        if (serverList.Count == 0)
        {
            Note("No valid user data records on server. Local progress is used.");
            OverwriteServerProgress(onCompleted);
            return;
        }
        // Keeping the local progress here sends nothing by itself; unsent records wait in
        // _notUploaded for a later upload.
        var useServer = ShouldUseServerProgress(serverList, isAnother);
        if (useServer)
            ApplyServerProgress(serverList);
        onCompleted(
            new(
                isCurrentProgressUsed: !useServer,
                isServerProgressUsed: useServer,
                isAnotherClientIdOnServer: isAnother
            )
        );
    }

    private bool ShouldUseServerProgress(List<ProgressHandler> serverList, bool isAnotherClient)
    {
        // The files of an established installation win over the backend's copy of the same
        // identity. The content is compared only for a new installation or another ClientId.
        if (!isAnotherClient && !IsNew)
        {
            Note("Server progress for the same ClientId is ignored for old installation. Local progress is used.");
            return false;
        }
        // A new installation may already have changed shared records, and adopting the backend's
        // older copy would lose those changes.
        if (!isAnotherClient && _notUploaded.Count > 0)
        {
            Note("Server progress for the same ClientId lacks the latest changes. Local progress is used.");
            return false;
        }
        // A shared record without a twin on the backend counts as a difference, just like one with
        // other content.
        var isSame = SharedRecords.All(record =>
            record.FindSameTypeInList(serverList) is { } twin && record.IsSameContent(twin)
        );
        Note(
            isSame
                ? "Server progress is the same as local. Local progress is used."
                : "Server progress is chosen automatically."
        );
        return !isSame;
    }

    private void OverwriteServerProgress(Action<ProgressLoadResult> onCompleted)
    {
        Note("Server progress will be overwritten with local one.");
        // Forcing sends all shared records rather than the unsent ones, so that nothing of the
        // replaced progress remains under their keys. A failed upload is reported as an error,
        // though the files are already written.
        Save_internal(filesOnly: false, force: true, isSaved => onCompleted(isSaved ? CurrentIsUsed : Failed));
    }

    private void ApplyServerProgress(List<ProgressHandler> serverList)
    {
        // Like the world, the campaign is this device's alone.
        foreach (var record in _progressHandlers.Where(record => record != CampaignProgress))
        {
            // Daily tasks and the shop have no backend key, so a list built by Reconcile holds no
            // twin for them and they start over from defaults.
            if (record.FindSameTypeInList(serverList) is { } twin)
                record.Copy(twin);
            else
                record.SetDefault();
        }
        // The unsent changes have just been replaced, so there is nothing left to send. The forced
        // save then puts the adopted content into the files.
        _notUploaded.Clear();
        Save_internal(filesOnly: true, force: true);
        Note("Server progress applied.");
    }
}
