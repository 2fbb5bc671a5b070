/*
 * Builds the three strategies and sends each login to one of them, which then decides by the
 * established login whether to log in, link or switch account.
 */
namespace Hexhold.Backend;

/// <summary>Picks the login strategy.</summary>
public sealed class LoggingIn
{
    private readonly LoginStorage _loginStorage;
    private readonly Silent _silentStrategy = new();
    private readonly Native _nativeStrategy;
    private readonly Supreme _supremeStrategy;

    public LoggingIn(LoginStorage loginStorage)
    {
        _loginStorage = loginStorage;
        LoginToSocial.Init();
        Log.Info("[Logging] Last login was: " + loginStorage.LastLoginType);
        // Order matters: Native needs Silent, and Supreme needs both, because joining links the
        // entry point of the login already present.
        _nativeStrategy = new Native(_silentStrategy);
        _supremeStrategy = new Supreme(_silentStrategy, _nativeStrategy);
    }

    /// <summary>Logs in as the last time; both callbacks learn which kind that was.</summary>
    public void LoginLast(Action<LoginType> onLoggedIn, Action<LoginType> onError)
    {
        var type = _loginStorage.LastLoginType;
        if (type == LoginType.Facebook)
            FacebookAgent.InvokeAfterInit(() => Use(_supremeStrategy));
        else
            Use(type is LoginType.Nothing or LoginType.CustomId ? _silentStrategy : _nativeStrategy);

        // The captured type is the one read at the start, so the callbacks get it even if this
        // login changes LastLoginType meanwhile.
        void Use(StrategyBase strategy) => strategy.Login(() => onLoggedIn(type), () => onError(type));
    }

    public void LoginNative(Action onSucceeded, Action onError) => _nativeStrategy.Login(onSucceeded, onError);

    public void LoginFacebook(Action onSucceeded, Action onError) => _supremeStrategy.Login(onSucceeded, onError);
}
