namespace Hexhold.Obsolete36.Parameters;

/// <summary>What an ability costs.</summary>
public sealed class AbilityInfo
{
    public SafeInt32 price = 0;
}
