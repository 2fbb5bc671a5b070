namespace Hexhold.Backend;

/// <summary>Decides, by the login already established, whether an identity logs in, switches account or is linked.</summary>
public abstract class StrategyBase(ILogin entryPoint)
{
    private readonly Signal OnOtherProfileSubject = new();

    public enum StrategyType
    {
        Unknown,
        Silent,
        Native,
        Supreme,
    }

    public ILogin EntryPoint { get; } = entryPoint;

    /// <summary>The identity turned out to have an account already, which the game has switched to.</summary>
    public Observable<Nothing> OnOtherProfileLoggedin => OnOtherProfileSubject;

    public static StrategyType GetStrategyType() =>
        PlayFabWrapper.EstablishedLoginType.Value switch
        {
            LoginType.Facebook => StrategyType.Supreme,
            LoginType.Native => StrategyType.Native,
            LoginType.CustomId => StrategyType.Silent,
            _ => StrategyType.Unknown,
        };

    /// <summary>Runs one of the callbacks; a login that is already established counts as a success.</summary>
    public abstract void Login(Action onSucceeded, Action onError);

    /// <summary>Takes the present identity along to the new one's account, or links the new one when it has none.</summary>
    protected void Join(ILogin present, Action onSucceeded, Action onError) =>
        EntryPoint.TryLogin(
            () =>
            {
                OnOtherProfileSubject.OnNext();
                present.Link(onSucceeded, onError);
            },
            () => EntryPoint.Link(onSucceeded, onError),
            onError
        );
}
