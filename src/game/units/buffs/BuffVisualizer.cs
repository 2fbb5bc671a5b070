namespace Hexhold.Units;

/// <summary>Base of the effects that show a bought buff.</summary>
public class BuffVisualizer : Component
{
    public virtual void Init(Buff buff, object buffOwner) { }
}
