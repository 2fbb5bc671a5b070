namespace Hexhold.Animation;

/// <summary>What an effect's angle follows once it has started.</summary>
public enum RotationUpdateMethods : byte
{
    none = 0,
    AnglePerSpawnerDirection = 2,
    RelativeToSpawnerAngle = 3,
    TurnsPerSecond = 4,
    SineWave = 5,
    CalculatedByObject = 200,
}
