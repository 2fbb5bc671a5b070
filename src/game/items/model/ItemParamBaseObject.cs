namespace Hexhold.Items;

/// <summary>How one type of parameter is shown.</summary>
public sealed class ItemParamBaseObject
{
    public ParamType paramType;
    public Sprite? iconParam;
    public string name = "";
    public string desc = "";

    /// <summary>Parameter lists leave it out.</summary>
    public bool hidden;
}
