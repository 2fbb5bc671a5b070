namespace Hexhold.Art;

/// <summary>How a weapon is held and used.</summary>
internal enum Grip
{
    Swing,
    Thrust,
    Shoot,
    Cast,
}
