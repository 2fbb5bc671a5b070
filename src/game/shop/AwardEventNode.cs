namespace Hexhold.Shopping;

/// <summary>One feat: the key of the text that describes it, and what it wins.</summary>
public sealed class AwardEventNode
{
    public string awardTextKey = "";
    public List<Item> award = [];
}
