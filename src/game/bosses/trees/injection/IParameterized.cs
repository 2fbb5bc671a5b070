namespace Hexhold.Bosses;

/// <summary>Takes one design value.</summary>
public interface IParameterized<in T>
{
    void SetParameterValue(T value);
}
