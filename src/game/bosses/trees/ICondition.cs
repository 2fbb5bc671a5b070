namespace Hexhold.Bosses;

/// <summary>A node that is a test.</summary>
public interface ICondition
{
    bool Check();
}
