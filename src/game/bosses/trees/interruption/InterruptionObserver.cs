/*
 * Keeps a list of interrupters per key: each KeyInterrupter adds itself when it is injected, and a
 * KeyInterruptionPerformer later forces one status on the whole list.
 */
namespace Hexhold.Bosses;

/// <summary>Knows the interrupters of one character's tree by key.</summary>
public sealed class InterruptionObserver
{
    private readonly Dictionary<string, List<KeyInterrupter>> _dictionary = [];

    /// <summary>
    /// Must run before a tree's nodes are injected; run afterwards, it would drop the interrupters
    /// they have just added.
    /// </summary>
    public void Init() => _dictionary.Clear();

    public void AddObservable(string key, KeyInterrupter interrupter)
    {
        if (!_dictionary.TryGetValue(key, out var interrupters))
            _dictionary[key] = interrupters = [];
        interrupters.Add(interrupter);
    }

    public void Interrupt(InterruptionInfo info)
    {
        if (!_dictionary.TryGetValue(info.key, out var interrupters))
        {
            Log.Error($"Interruption key {info.key} not found");
            return;
        }
        foreach (var interrupter in interrupters)
            interrupter.Interrupt(info.interruptionStatus);
    }
}
