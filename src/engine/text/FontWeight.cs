namespace Hexhold.Engine;

/// <summary>The two weights of the game's typeface.</summary>
public enum FontWeight
{
    Bold,
    Regular,
}
