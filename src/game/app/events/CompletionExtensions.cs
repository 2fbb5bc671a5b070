/*
 * Runs an action once a stream ends successfully, ignoring its values; an ending with a failure is
 * logged and the action is skipped.
 */
namespace Hexhold.App;

/// <summary>Acting on the end of a stream.</summary>
public static class CompletionExtensions
{
    public static IDisposable SubscribeOnCompleted<T>(this Observable<T> source, Action onCompleted) =>
        source.Subscribe(
            static _ => { },
            result =>
            {
                if (result.IsFailure)
                    Log.Exception(result.Exception);
                else
                    onCompleted();
            }
        );
}
