/*
 * Holds the name, avatar and frame in one model and decides, once the backend is connected,
 * whether the device's or the backend's version wins. The constructor fills the model from the
 * preferences and only then subscribes, so that later name changes are stored and uploaded.
 * OnPlayFabConnected settles the name first and the look second. A newly picked avatar or frame
 * arrives as an event and is saved locally before it is uploaded.
 */
namespace Hexhold.Backend;

/// <summary>Keeps the player's own profile in the preferences and in step with the backend.</summary>
public sealed partial class ProfileController
{
    public const int AvatarIdBase = 2000;
    public const int FrameIdBase = 3000;
    public const int DefaultAvatarId = AvatarIdBase;
    public const int DefaultFrameId = FrameIdBase;
    public const string DefaultUsername = "Player";

    private const string key_Username = "8b1dbb75b3670ec3ce26ba8e025becbd";
    private const string key_AvatarID = "b3b7e5f5b17ac791499dccb8fb2e1ac1";
    private const string key_FrameID = "4449ce31159dc2fa1f565466802e2439";
    private const string key_NotUploadedAvatarAndFrameID = "f436adce92a9bb5547218f8388cd1f9a";
    private const string LogPrefix = "[ProfileController] ";

    public ProfileController()
    {
        Model.Username.Value = DefaultUsername;
        Model.AvatarId.Value = Prefs.GetInt(key_AvatarID, DefaultAvatarId);
        Model.FrameId.Value = Prefs.GetInt(key_FrameID, DefaultFrameId);
        // Runs after the defaults are set, so a missing or damaged record leaves them standing.
        Load(key_Username, LoadUsername);
        Load(key_AvatarSprite, LoadPicture);
        // Skip(1) passes over the value held at this moment, so starting the game does not send
        // the loaded name to the backend.
        Model
            .Username.Skip(1)
            .Subscribe(name =>
            {
                StoreUsername();
                UploadUsername(name);
            });
        ProfileEvents.OnAvatarChange.Subscribe(UpdateAvatarOrFrame);
    }

    public ProfileModel Model { get; } = new();

    /// <summary>The name was chosen, so the social network's must not replace it.</summary>
    public bool IsUsernameCustom { get; private set; }

    public bool IsUsernameDefault => Model.Username.Value == DefaultUsername;

    /// <summary>
    /// Client ids carry an offset that the backend's lack: 2005 becomes 5. An id below the base is
    /// returned unchanged, so converting twice does no harm.
    /// </summary>
    public static int ToServerAvatarId(int id) => id >= AvatarIdBase ? id - AvatarIdBase : id;

    public static int ToServerFrameId(int id) => id >= FrameIdBase ? id - FrameIdBase : id;

    /// <summary>
    /// The way back: 5 becomes 2005, and 2005 stays as it is.
    /// </summary>
    public static int ToClientAvatarId(int id) => id < AvatarIdBase ? id + AvatarIdBase : id;

    public static int ToClientFrameId(int id) => id < FrameIdBase ? id + FrameIdBase : id;

    public void OnPlayFabConnected(ProgressLoadResult progressLoadResult)
    {
        // The backend's name wins when its progress is used and it has one. Failing that, a
        // default name is replaced by a made-up one, and another name is uploaded only if the
        // server's progress was used.
        if (progressLoadResult.isServerProgressUsed && !PlayFabWrapper.DisplayName.IsNullOrWhiteSpace())
            SetCustomUsername(PlayFabWrapper.DisplayName);
        else if (IsUsernameDefault)
            SetUsernameFromUser();
        else if (progressLoadResult.isServerProgressUsed)
            UploadCurrentUsername();

        // A new account knows nothing of the player's look, and would answer with the defaults.
        var isLocalLookNewer =
            progressLoadResult.isAnotherClientIdOnServer
            || PlayFabWrapper.IsNewAccount
            || Prefs.GetInt(key_NotUploadedAvatarAndFrameID) == 1;
        // The device's look goes up only if its progress was used too. The address is left out
        // here, since it is uploaded below in both cases.
        if (progressLoadResult.isCurrentProgressUsed && isLocalLookNewer)
            UploadAvatarAndFrameID(uploadAvatarURL: false);
        else
            DownloadAvatarAndFrameID();
        UploadAvatarURL();
    }

    public void SetCustomUsername(string name)
    {
        // Set before the name, because the subscription stores flag and name together. The
        // explicit store below saves the flag even if the name did not change.
        IsUsernameCustom = true;
        Model.Username.Value = name;
        StoreUsername();
    }

    /// <summary>Makes up a name.</summary>
    public void SetUsernameFromUser() => Model.Username.Value = GameManager.User.GetDefaultUserName();

    public void UploadCurrentUsername() => UploadUsername(Model.Username.Value);

    /// <summary>Publishes picture, avatar and frame, packed into one text, for other players' clients to draw.</summary>
    public void UploadAvatarURL() =>
        PlayFabWrapper.UpdateAvatarUrl(
            $"{PictureAddress}&{Model.AvatarId.Value}&{Model.FrameId.Value}",
            _ => Log.Info(LogPrefix + "Avatar has been updated")
        );

    public void LocalSaveAvatarAndFrameID()
    {
        Prefs.SetInt(key_AvatarID, Model.AvatarId.Value);
        Prefs.SetInt(key_FrameID, Model.FrameId.Value);
    }

    public void UploadAvatarAndFrameID(bool uploadAvatarURL)
    {
        // Raised before the request and lowered only on success, so after a failure
        // OnPlayFabConnected can see that an upload is still due.
        Prefs.SetInt(key_NotUploadedAvatarAndFrameID, 1);
        PlayFabWrapper.UpdateProfileAvatarAndFrame(
            ToServerAvatarId(Model.AvatarId.Value),
            ToServerFrameId(Model.FrameId.Value),
            () => Prefs.SetInt(key_NotUploadedAvatarAndFrameID, 0),
            null
        );
        if (uploadAvatarURL)
            UploadAvatarURL();
    }

    /// <summary>Takes the backend's avatar and frame; on failure the player's choice stays.</summary>
    public void DownloadAvatarAndFrameID() =>
        PlayFabWrapper.GetProfileAvatarAndFrame(
            ids =>
            {
                Model.AvatarId.Value = ToClientAvatarId(ids.avatarId);
                Model.FrameId.Value = ToClientFrameId(ids.frameId);
                LocalSaveAvatarAndFrameID();
            },
            null
        );

    private static void UploadUsername(string name) =>
        PlayFabWrapper.UpdateUsername(
            name,
            result => Log.Info(LogPrefix + "Username updated on server to " + result.DisplayName)
        );

    private static void Load(string key, Action<string> read)
    {
        try
        {
            if (Prefs.GetString(key) is { Length: > 0 } stored)
                read(stored);
        }
        catch (Exception e) when (FilePrefs.IsDamage(e))
        {
            Log.Error($"{LogPrefix}The preference {key} is damaged: {e.Message}");
        }
    }

    /// <summary>The name record is the custom flag as one digit, then the name.</summary>
    private void LoadUsername(string stored)
    {
        // The text 1Ann gives the custom name Ann, and 0Ann the same name not marked as custom. A
        // text without a first character does not match, and the name stays.
        if (BlowFish.Decrypt(stored) is [var flag, .. var name])
            (IsUsernameCustom, Model.Username.Value) = (flag != '0', name);
    }

    private void StoreUsername()
    {
        Prefs.SetString(key_Username, BlowFish.Encrypt((IsUsernameCustom ? "1" : "0") + Model.Username.Value));
        Prefs.Save();
    }

    private void UpdateAvatarOrFrame(ItemBase item)
    {
        if (item.info.group is not (ItemGroup.Avatars or ItemGroup.Frames))
            return;
        (item.info.group == ItemGroup.Avatars ? Model.AvatarId : Model.FrameId).Value = item.ID;
        // The model is set first, because both the local save and the upload read the ids from it.
        LocalSaveAvatarAndFrameID();
        UploadAvatarAndFrameID(uploadAvatarURL: true);
    }
}
