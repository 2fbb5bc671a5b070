namespace Hexhold.Bosses;

/// <summary>A sequence that shuffles its children at every start.</summary>
public sealed class RandomSequence(params BehaviorNode[] children) : Sequence(children)
{
    private BehaviorNode[] _shuffledChilds => field ??= [.. base.childs];

    public override IReadOnlyList<BehaviorNode> childs => _shuffledChilds;

    protected override void StartAction()
    {
        base.StartAction();
        Utils.FisherYatesShuffle(_shuffledChilds);
    }
}
