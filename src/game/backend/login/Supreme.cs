namespace Hexhold.Backend;

/// <summary>Logs in with the social network, or adds it to the present login.</summary>
public sealed class Supreme(Silent silent, Native native) : StrategyBase(new Facebook())
{
    public override void Login(Action onSucceeded, Action onError)
    {
        switch (GetStrategyType())
        {
            case StrategyType.Unknown:
                EntryPoint.Login(onSucceeded, onError);
                break;
            case StrategyType.Silent:
                Join(silent.EntryPoint, onSucceeded, onError);
                break;
            case StrategyType.Native:
                Join(native.EntryPoint, onSucceeded, onError);
                break;
            case StrategyType.Supreme:
                // The backend knows the player, but the network's own session may have lapsed.
                LoginToSocial.Facebook(onSucceeded, onError);
                break;
        }
    }
}
