namespace Hexhold.UI;

/// <summary>One of the tips that the loading screen shows.</summary>
public sealed class HintObject
{
    public int ID;
    public string text = "";
}
