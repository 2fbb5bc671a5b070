namespace Hexhold.Animation;

/// <summary>Where an effect's angle comes from when it starts.</summary>
public enum RotationSetupMethods : byte
{
    none,
    FixedAngle,
    AnglePerSpawnerDirection,
    RelativeToSpawnerAngle,
    CalculatedByObject = 200,
}
