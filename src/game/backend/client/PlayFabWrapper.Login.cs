/*
 * Logs the player in, switches accounts and links further identities to the open one. Login,
 * TryLogin and Link share one path: SetLoginTypeIfNeeded marks the type as pending, a request goes
 * out, and the answer either establishes that type or clears the pending mark. Login adds a step,
 * since its result is held back until CanEnter has let this version in. TryLogin creates no
 * account and skips that check, and LinkCustomId leaves the login type alone.
 */
namespace Hexhold.Backend;

public static partial class PlayFabWrapper
{
    /// <summary>
    /// Compared with the code that CanEnter hands over. A code that is neither of these two is
    /// treated as a demand to update: 2 shows the maintenance text, while 0 or 3 shows the update
    /// text.
    /// </summary>
    private const byte EntryAllowed = 1;
    private const byte EntryMaintenance = 2;

    /// <summary>
    /// Built anew at each use, so it carries the token of that moment. Without a token the text is
    /// empty, not null.
    /// </summary>
    private static Identity FacebookIdentity =>
        new(IdentityKind.Facebook, GameStart.Services.Social.CurrentToken?.Text ?? "");
    private static Identity GameCenterIdentity =>
        new(IdentityKind.GameCenter, GameStart.Services.GameService.LocalUserId ?? "");

    public static void LoginWithCustomId(Action? onLoggedIn, Action? onError) =>
        Login(new(IdentityKind.CustomId, Hasher.ClientIdHexString), onLoggedIn, onError);

    public static void LoginWithFacebook(Action? onLoggedIn, Action? onError) =>
        Login(FacebookIdentity, onLoggedIn, onError);

    public static void LoginWithGameCenter(Action? onLoggedIn, Action? onError) =>
        Login(GameCenterIdentity, onLoggedIn, onError);

    public static void LoginWithGoogleAccount(string authCode, Action? onLoggedIn, Action? onError) =>
        Login(new(IdentityKind.Google, authCode), onLoggedIn, onError);

    public static void TryLoginWithFacebook(Action? onDifferent, Action? onNotFound, Action? onError)
    {
        // Checked before TryLogin, so a missing token reports an error without marking a login as
        // pending or sending a request.
        if (GameStart.Services.Social.CurrentToken is null)
            onError?.Invoke();
        else
            TryLogin(FacebookIdentity, onDifferent, onNotFound, onError);
    }

    public static void TryLoginWithGameCenter(Action? onDifferent, Action? onNotFound, Action? onError) =>
        TryLogin(GameCenterIdentity, onDifferent, onNotFound, onError);

    public static void TryLoginWithGoogleAccount(
        string authCode,
        Action? onDifferent,
        Action? onNotFound,
        Action? onError
    ) => TryLogin(new(IdentityKind.Google, authCode), onDifferent, onNotFound, onError);

    /// <summary>Ties this device to the open account. The kind of login stays as it is.</summary>
    public static void LinkCustomId(Action? onLinked, Action? onError)
    {
        Log.Info(LogPrefix + "Linking CustomId");
        // Goes straight to Send and not through Link, which would establish CustomId as the login
        // type and refuse the call when CustomId is already established.
        Send(
            new LinkRequest(new(IdentityKind.CustomId, Application.DeviceId), ForceLink: true),
            _ =>
            {
                onLinked?.Invoke();
                Log.Info(LogPrefix + "CustomId successfully linked");
            },
            onError
        );
    }

    /// <summary>
    /// Sent without force, unlike the links for Game Center, Google and the device id.
    /// </summary>
    public static void LinkFacebookAccount(Action? onLinked, Action? onError) =>
        Link(FacebookIdentity, force: false, onLinked, onError);

    public static void LinkGameCenterAccount(Action? onLinked, Action? onError) =>
        Link(GameCenterIdentity, force: true, onLinked, onError);

    public static void LinkGoogleAccount(string authCode, Action? onLinked, Action? onError) =>
        Link(new(IdentityKind.Google, authCode), force: true, onLinked, onError);

    /// <summary>Asks whether this version may enter, and sets the server clock by the answer.</summary>
    public static void CanEnter(Action<byte> onSucceeded, Action? onError) =>
        RunCloudScript(
            "canEnter2",
            new CloudArgsVersion(ApplicationVersion.GetVersion()),
            json => (Time: json.UtcTime("datetime"), Code: json.GetProperty("response").GetByte()),
            answer =>
            {
                // Both clocks are set before the callback, so code run by it already sees the new
                // time. This happens for a refusal too. ServerDateTime then stands still, while
                // ServerTime runs on from the same moment.
                ServerDateTime = answer.Time;
                ServerTime.Set(answer.Time);
                onSucceeded(answer.Code);
            },
            onError
        );

    /// <summary>
    /// Google and Game Center both count as Native, so while one of them is established, a login or
    /// link with the other is turned away as a duplicate.
    /// </summary>
    private static LoginType TypeOf(Identity identity) =>
        identity.Kind switch
        {
            IdentityKind.CustomId => LoginType.CustomId,
            IdentityKind.Facebook => LoginType.Facebook,
            _ => LoginType.Native,
        };

    /// <summary>
    /// Compares with the established type, not the pending one. With Facebook established, another
    /// Facebook call gets false and a Native call gets true. On false the callers send nothing and
    /// run none of their callbacks.
    /// </summary>
    private static bool SetLoginTypeIfNeeded(LoginType type)
    {
        if (type == _establishedLoginType.Value)
        {
            Log.Warning(LogPrefix + "Already logged in with " + type);
            return false;
        }
        _pendingLoginType = type;
        Log.Info(LogPrefix + "Logging in to PlayFab with " + type);
        return true;
    }

    private static void Establish(LoginType type)
    {
        // Set before the pending type is cleared, so a subscriber notified during this assignment
        // still finds IsPerformingLoginOrLink true.
        _establishedLoginType.Value = type;
        _pendingLoginType = LoginType.Nothing;
    }

    private static void Login(Identity identity, Action? onLoggedIn, Action? onError)
    {
        var type = TypeOf(identity);
        if (SetLoginTypeIfNeeded(type))
            Send(new LoginRequest(_titleId, identity, CreateAccount: true), HandleLoginResult, onError);

        // The backend's session is open by now, which CanEnter needs to run its script. The type
        // stays pending until the entry answer arrives, so IsPerformingLoginOrLink covers both
        // requests.
        void HandleLoginResult(LoginResult result) =>
            CanEnter(code => OnEnterSucceeded(code, type, result, onLoggedIn), Abandon);

        // Needed because a missing session, a script error or a malformed answer reaches onError
        // without passing HandleError, and the pending type would otherwise stay set.
        void Abandon()
        {
            _pendingLoginType = LoginType.Nothing;
            onError?.Invoke();
        }
    }

    private static void OnEnterSucceeded(byte code, LoginType type, LoginResult result, Action? onLoggedIn)
    {
        Log.Info("LoginResult code: " + code);
        if (code != EntryAllowed)
        {
            // A refusal calls neither onLoggedIn nor an error callback, as the popup takes over
            // from here. PlayFabId and the established type keep their former values.
            _pendingLoginType = LoginType.Nothing;
            ExplainRefusal(isMaintenance: code == EntryMaintenance);
            return;
        }
        (PlayFabId, DisplayName, IsNewAccount) = (result.PlayFabId, result.DisplayName, result.NewlyCreated);
        // Comes after the player's fields are stored, because a change of type sets off
        // subscribers such as SupportController, which should find the account in place.
        Establish(type);
        Log.Info(LogPrefix + "Successfully logged in with " + type);
        Log.Info(LogPrefix + "Is new account: " + IsNewAccount);
        onLoggedIn?.Invoke();
    }

    private static void ExplainRefusal(bool isMaintenance)
    {
        PopupManager.ClosePopups<PopupNoInternet>();
        PopupManager
            .ShowPopup<PopupAcceptable>()
            .HideCloseButton(true)
            .Init(
                isMaintenance ? "Popup.Connect.Maintenance" : "Popup.Connect.UpdateNeeded",
                "Popup.Ok",
                localize: true,
                _ =>
                {
                    // The store page opens for an outdated version alone, but both refusals
                    // reconnect, which gives the entry check another chance.
                    if (!isMaintenance)
                        Helper.OpenStorePage();
                    CoreManager.Instance.ServerManager.Reconnect();
                }
            );
    }

    /// <summary>Switches to the account of an identity, if it has one.</summary>
    private static void TryLogin(Identity identity, Action? onDifferent, Action? onNotFound, Action? onError)
    {
        var type = TypeOf(identity);
        // Uses Client.Send directly, because the shared Send would pass an unknown account to
        // HandleError, and here that outcome has a callback of its own.
        if (SetLoginTypeIfNeeded(type))
            Client.Send(
                new LoginRequest(_titleId, identity, CreateAccount: false),
                HandleTryLoginResult,
                HandleTryLoginError
            );

        void HandleTryLoginResult(LoginResult result)
        {
            // This is the id held from before, not the one just received. Switching presupposes an
            // account that has passed the entry check.
            if (PlayFabId.IsNullOrEmpty())
            {
                Log.Info(LogPrefix + "Just logged in, but PlayFabId is empty. Treated as error.");
                _pendingLoginType = LoginType.Nothing;
                onError?.Invoke();
                return;
            }
            if (result.PlayFabId == PlayFabId)
                Log.Info(LogPrefix + "You are trying to login to the same account");
            else
                (PlayFabId, DisplayName) = (result.PlayFabId, result.DisplayName);
            // Reached for the same account too. If account A is open and the identity also belongs
            // to A, only the login type changes, and onDifferent still runs.
            Establish(type);
            onDifferent?.Invoke();
        }

        void HandleTryLoginError(BackendError error)
        {
            // Cleared here since the AccountNotFound branch does not go through HandleError.
            _pendingLoginType = LoginType.Nothing;
            if (error.Error == BackendErrorCode.AccountNotFound)
                onNotFound?.Invoke();
            else
                HandleError(error, onError);
        }
    }

    private static void Link(Identity identity, bool force, Action? onLinked, Action? onError)
    {
        var type = TypeOf(identity);
        if (SetLoginTypeIfNeeded(type))
            Send(new LinkRequest(identity, force), HandleLinkResult, onError);

        void HandleLinkResult(EmptyResult result)
        {
            // Established before onLinked runs, so the callback sees the new type. No entry check
            // follows, and the player's id and name stay as they are.
            Establish(type);
            onLinked?.Invoke();
            Log.Info($"{LogPrefix}{type} successfully linked");
        }
    }
}
