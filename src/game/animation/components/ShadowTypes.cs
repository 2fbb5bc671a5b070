namespace Hexhold.Animation;

/// <summary>The kind of shadow under an animator; the default is the scene's choice.</summary>
public enum ShadowTypes : byte
{
    OFF,
    DEFAULT,
    SPOT,
    SPRITE,
}
