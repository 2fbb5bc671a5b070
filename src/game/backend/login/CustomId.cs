namespace Hexhold.Backend;

/// <summary>The anonymous login.</summary>
public sealed class CustomId : ILogin
{
    /// <summary>Nobody switches to an anonymous account, so this never answers.</summary>
    public void TryLogin(Action onDifferent, Action onNotFound, Action onError) { }

    public void Login(Action onLoggedIn, Action onError) => PlayFabWrapper.LoginWithCustomId(onLoggedIn, onError);

    public void Link(Action onLinked, Action onError) => PlayFabWrapper.LinkCustomId(onLinked, onError);
}
