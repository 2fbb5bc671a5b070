/*
 * Chooses by the established login: with none it logs in, over an anonymous one it joins, and over
 * a Facebook one it only links.
 */
namespace Hexhold.Backend;

/// <summary>Logs in with the platform's game service, or adds it to the present login.</summary>
public sealed class Native(Silent silent) : StrategyBase(new GooglePlay())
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
                onSucceeded();
                break;
            case StrategyType.Supreme:
                // Linking without TryLogin keeps the player on the account already open through
                // Facebook.
                EntryPoint.Link(onSucceeded, onError);
                break;
        }
    }
}
