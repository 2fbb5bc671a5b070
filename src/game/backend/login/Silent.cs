namespace Hexhold.Backend;

/// <summary>Logs in anonymously, unless somebody is logged in.</summary>
public sealed class Silent() : StrategyBase(new CustomId())
{
    public override void Login(Action onSucceeded, Action onError)
    {
        if (GetStrategyType() == StrategyType.Unknown)
            EntryPoint.Login(onSucceeded, onError);
        else
            onSucceeded();
    }
}
