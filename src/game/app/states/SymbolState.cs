/*
 * Base for states that map each input symbol to a successor, which CatchSymbol looks up for the
 * machine.
 */
namespace Hexhold.App;

/// <summary>A state that is left when its machine is sent a symbol.</summary>
public abstract class SymbolState : IState
{
    private readonly Dictionary<int, SymbolState> transitions = [];

    public abstract void OnEnter();
    public abstract void OnUpdate(float deltaTime);
    public abstract void OnExit();

    /// <summary>
    /// One symbol leads to one target: adding a symbol twice throws, so remove the old transition
    /// before replacing it.
    /// </summary>
    public void AddTransition(SymbolState target, int inputSymbol) => transitions.Add(inputSymbol, target);

    public void RemoveTransition(int inputSymbol) => transitions.Remove(inputSymbol);

    public SymbolState CatchSymbol(int inputSymbol) =>
        transitions.GetValueOrDefault(inputSymbol)
        ?? throw new InvalidOperationException("Transition not defined for this symbol: " + inputSymbol);
}
