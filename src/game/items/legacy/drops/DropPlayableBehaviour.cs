namespace Hexhold.Items;

/// <summary>A <see cref="DropPlayable"/> on its timeline.</summary>
public sealed class DropPlayableBehaviour(DropPlayableState dropPlayableState)
{
    public Action<DropPlayableState>? animationState { get; set; }

    public void OnBehaviourPlay() => animationState?.Invoke(dropPlayableState);
}
