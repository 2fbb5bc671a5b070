/*
 * Obtains an auth code first and passes it to PlayFabWrapper as an argument, since the wrapper
 * keeps no code of its own. Each operation asks for a code again; if none is obtained, onError
 * runs instead.
 */
namespace Hexhold.Backend;

/// <summary>The login through a game service that gives a server auth code.</summary>
public sealed class GooglePlay : ILogin
{
    public void TryLogin(Action onDifferent, Action onNotFound, Action onError) =>
        LoginToSocial.GoogleAccount(
            code => PlayFabWrapper.TryLoginWithGoogleAccount(code, onDifferent, onNotFound, onError),
            onError
        );

    public void Login(Action onLoggedIn, Action onError) =>
        LoginToSocial.GoogleAccount(code => PlayFabWrapper.LoginWithGoogleAccount(code, onLoggedIn, onError), onError);

    public void Link(Action onLinked, Action onError) =>
        LoginToSocial.GoogleAccount(code => PlayFabWrapper.LinkGoogleAccount(code, onLinked, onError), onError);
}
