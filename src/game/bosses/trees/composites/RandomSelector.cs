namespace Hexhold.Bosses;

/// <summary>A selector that shuffles its children at every start.</summary>
public sealed class RandomSelector(params BehaviorNode[] children) : Selector(children)
{
    private BehaviorNode[] _shuffledChilds => field ??= [.. base.childs];

    public override IReadOnlyList<BehaviorNode> childs => _shuffledChilds;

    protected override void StartAction()
    {
        base.StartAction();
        Utils.FisherYatesShuffle(_shuffledChilds);
    }
}
