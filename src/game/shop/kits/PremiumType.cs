namespace Hexhold.Shopping;

/// <summary>The premium offer that a kit belongs to.</summary>
public enum PremiumType
{
    None = 0,
}
