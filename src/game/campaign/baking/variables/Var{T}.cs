namespace Hexhold.CampaignMapBaking;

/// <summary>A named value inside a variable, which fails the bake if it is read before it is written.</summary>
public sealed class Var<T>(string name, Component? script = null)
{
    private T? _value;

    public bool isDefined { get; private set; }
    public bool isMissing => !isDefined;

    public T Value
    {
        get =>
            isMissing ? throw new BakeException("Variable value is undefined: " + GetName())
            : Helper.IsMissing(_value) ? throw new BakeException("Variable value is missing (null): " + GetName())
            : _value;
        set => (_value, isDefined) = (value, true);
    }

    public void Clear() => (_value, isDefined) = (default, false);

    public string GetName() => script is null ? name : $"{script.GetType().Name}.{name} on object '{script.Name}'";
}
