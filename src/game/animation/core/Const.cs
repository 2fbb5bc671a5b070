namespace Hexhold.Animation.Limits;

/// <summary>Constants of the animation engine, kept out of the shared namespaces because the battle has its own.</summary>
public static class Const
{
    /// <summary>Marks an optional number as not set, so that the configured default applies.</summary>
    public const float UninitializedFloat = -9999f;
    public const int UninitializedInt = -9999;
    public const int IntegerTimeMultiplier = 1000;
    public const int MicroTime = 1;
    public const float MinPlayTime = 0.01f;
    public const float MaxPlayTime = 20f;
    public const int MaxNumDir = 72;
    public const int MaxNumFrames = 64;
    public const int MaxAltitudeOffset = 10;
    public const int MinAltitudeOffset = -5;
    public const float AltitudeToX = 0.3f;
    public const float MaxMoveSpeed = 40f;
    public const float MaxBeamSpeed = 40f;
    public const float DefaultLifeTimeForSpawnedObject = 1f;
    public const int MaxAudioSources = 200;
    public const int ObjectPoolsNumber = 32;
    public const int ObjectPoolInitialSize = 128;
}
