namespace Hexhold.App;

/// <summary>A fault in the design data that leaves a lookup or a setting without a usable value.</summary>
public class GameDesignException(string msg) : Exception(msg)
{
    public override string ToString() => "=== Game Design Exception === " + base.ToString();
}
