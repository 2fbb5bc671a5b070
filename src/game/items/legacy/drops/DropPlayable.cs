namespace Hexhold.Items;

/// <summary>A clip that reports a moment of a drop's animation when a timeline reaches it.</summary>
public sealed record DropPlayable(DropPlayableState dropPlayableState, Drop? drop = null)
{
    /// <summary>Puts the clip at the timeline's present end.</summary>
    public DropPlayableBehaviour CreatePlayable(TweenSequence graph)
    {
        var behaviour = new DropPlayableBehaviour(dropPlayableState);
        graph.AppendCallback(behaviour.OnBehaviourPlay);
        return behaviour;
    }
}
