namespace Hexhold.Backend;

/// <summary>A way into the backend with one kind of identity.</summary>
public interface ILogin
{
    /// <summary>Switches to the identity's account if it has one, and creates none.</summary>
    void TryLogin(Action onDifferent, Action onNotFound, Action onError);

    void Login(Action onLoggedIn, Action onError);

    /// <summary>Attaches the identity to the account that is open now.</summary>
    void Link(Action onLinked, Action onError);
}
