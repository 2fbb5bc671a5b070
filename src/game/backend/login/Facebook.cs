/*
 * Puts a sign-in to the social network before each backend call. The order matters because
 * PlayFabWrapper reads the network's current token when it is called; if the sign-in fails,
 * onError runs and no backend request is made.
 */
namespace Hexhold.Backend;

/// <summary>The login through the social network.</summary>
public sealed class Facebook : ILogin
{
    public void TryLogin(Action onDifferent, Action onNotFound, Action onError) =>
        LoginToSocial.Facebook(() => PlayFabWrapper.TryLoginWithFacebook(onDifferent, onNotFound, onError), onError);

    public void Login(Action onLoggedIn, Action onError) =>
        LoginToSocial.Facebook(() => PlayFabWrapper.LoginWithFacebook(onLoggedIn, onError), onError);

    public void Link(Action onLinked, Action onError) =>
        LoginToSocial.Facebook(() => PlayFabWrapper.LinkFacebookAccount(onLinked, onError), onError);
}
