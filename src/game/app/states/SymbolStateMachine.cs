/*
 * Enters the begin state on construction and lets the current state choose its successor; once
 * closed, it ignores symbols and updates.
 */
namespace Hexhold.App;

/// <summary>A machine driven by integer symbols.</summary>
public class SymbolStateMachine : StateMachine<SymbolState>
{
    public SymbolStateMachine(SymbolState beginState) => SetState(beginState);

    public void Update(float deltaTime) => currentState?.OnUpdate(deltaTime);

    public void SendSymbol(int inputSymbol)
    {
        if (currentState != null)
            SetState(currentState.CatchSymbol(inputSymbol));
    }
}
