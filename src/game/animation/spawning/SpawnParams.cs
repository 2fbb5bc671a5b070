using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>The options of one spawn.</summary>
public sealed class SpawnParams
{
    public SpawnerOptions SpawnerOpt = new();
    public CommonOptions CommonOpt = new();

    /// <summary>Options that leave everything to the spawned template's own.</summary>
    public static SpawnParams FromTemplate() => new() { SpawnerOpt = { UseTemplateSettings = true } };

    /// <summary>Plays the spawn's sound, unless the spawned object will play its template's.</summary>
    internal void PlaySound(ISpawner? owner)
    {
        if (!SpawnerOpt.UseTemplateSettings)
            CommonOpt.PlaySound(owner);
    }

    /// <summary>How the spawned object relates to its spawner.</summary>
    public sealed class SpawnerOptions
    {
        public bool SpawnAsChild;
        public bool SkipIfAlive;
        public bool KillOnSpawnerStop;
        public bool UseAnimatorAsSpawner;

        /// <summary>Spawns only while the animator's angle lies between the start and the end angle.</summary>
        public bool SpawnInSector;
        public float StartAngle;
        public float EndAngle;
        public bool KillOnSectorExit;

        /// <summary>Attempts for each play of the spawner; unlimited when not positive.</summary>
        public int MaxSpawns;
        public bool UseTemplateSettings;

        public bool CanSpawn(AASpawnedObject? instance, float angle)
        {
            if (SkipIfAlive && instance.IsAlive() && instance.Object.ActiveSelf && !instance.isFadingPhase)
                return false;
            return !SpawnInSector || AAMathf.IsAngleInSector(angle, StartAngle, EndAngle);
        }
    }

    /// <summary>What the spawned object does by itself.</summary>
    public sealed class CommonOptions
    {
        /// <summary>Seconds; the scene's default when not positive.</summary>
        public float GOLifeTime = DefaultLifeTimeForSpawnedObject;
        public RotationParams GORotationParams = new();
        public bool ParticleSystemControl;

        /// <summary>Seconds that a dying object stays for its particles to run out.</summary>
        public float PSFadeTime;
        public RotationParams PSRotationParams = new();
        public ParticleScaleParams PSScaleParams = new();
        public bool AtlasAnimatorControl;
        public string AnimationName = "";
        public OwnerTypes AAOwner;
        public RotationParams AARotationParams = new();
        public SoundTypes SoundType;
        public bool SoundStopOnSpawnerStop;
        public bool SoundLooped;

        /// <summary>One is picked at random for each spawn.</summary>
        public AudioClip[] Sounds = [];

        internal void PlaySound(ISpawner? owner)
        {
            if (Sounds.Length > 0)
                SoundManager.PlayRandomSound(SoundType, Sounds, owner, SoundStopOnSpawnerStop, SoundLooped);
        }
    }
}
