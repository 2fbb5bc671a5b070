namespace Hexhold.Units;

/// <summary>Object layers that units move between.</summary>
public static class UnitLayers
{
    /// <summary>No camera draws it.</summary>
    public const int HiddenByFog = 22;
}
