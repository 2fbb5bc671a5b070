/*
 * Signs in to the game service first and calls PlayFabWrapper from the success callback, because
 * the wrapper reads the local user's id at that moment. A failed sign-in goes to onError without a
 * backend request.
 */
namespace Hexhold.Backend;

/// <summary>The login through a game service that names its local user.</summary>
public sealed class GameCenter : ILogin
{
    public void TryLogin(Action onDifferent, Action onNotFound, Action onError) =>
        LoginToSocial.GameCenter(
            () => PlayFabWrapper.TryLoginWithGameCenter(onDifferent, onNotFound, onError),
            onError
        );

    public void Login(Action onLoggedIn, Action onError) =>
        LoginToSocial.GameCenter(() => PlayFabWrapper.LoginWithGameCenter(onLoggedIn, onError), onError);

    public void Link(Action onLinked, Action onError) =>
        LoginToSocial.GameCenter(() => PlayFabWrapper.LinkGameCenterAccount(onLinked, onError), onError);
}
