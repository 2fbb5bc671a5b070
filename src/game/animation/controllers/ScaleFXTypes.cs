namespace Hexhold.Animation;

/// <summary>The ways in which a figure is squashed and stretched.</summary>
public enum ScaleFXTypes : byte
{
    Damage,
    Landing,
    Produced,
    Factory,
    Custom = 64,
}
