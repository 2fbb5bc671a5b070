namespace Hexhold.App;

/// <summary>A decision that is taken when its predicate holds.</summary>
public interface IDecisionNode
{
    void Update();
    void ChangePredicate(Func<bool> predicate);
    bool IsReady();
}
