namespace Hexhold.Animation;

/// <summary>The tints that a figure can wear.</summary>
public enum MaterialFXTypes : byte
{
    Damage,
    Freeze,
    Rage,
    EnumLength,
}
