namespace Hexhold.Animation;

/// <summary>Effects that are spawned, play and go back to the pool.</summary>
public static class EffectTemplates
{
    /// <summary>Long enough for the longest-lived particle.</summary>
    private const float FadeSeconds = 1.2f;
    private const float OneShotSeconds = 0.3f;

    private static readonly Dictionary<EffectKind, Template> Shared = [];

    /// <summary>Where a hero hits the ground.</summary>
    public static Template Landing { get; } =
        new Template<AASpawnedObject>(() =>
            Build(EffectKind.Shockwave, OneShotSeconds, 2).Sounding("squad_land", SoundTypes.DeploySFX)
        );

    /// <summary>Where a boulder or a giant's club comes down.</summary>
    public static Template Crash { get; } =
        new Template<AASpawnedObject>(() =>
            Build(EffectKind.Rubble, OneShotSeconds, 1.6f).Sounding("boulder_hit", SoundTypes.DamageSFX)
        );

    /// <summary>Where a flight of arrows comes down.</summary>
    public static Template VolleyImpact { get; } =
        new Template<AASpawnedObject>(() =>
            Build(EffectKind.Dust, OneShotSeconds, 2.4f).Sounding("arrow_hit", SoundTypes.DamageSFX)
        );

    /// <summary>A brief effect at its natural size. It is the same template each time, so that its copies are pooled.</summary>
    public static Template Of(EffectKind kind)
    {
        if (!Shared.TryGetValue(kind, out var template))
            Shared[kind] = template = new Template<AASpawnedObject>(() => Build(kind, OneShotSeconds));
        return template;
    }

    /// <summary>An effect that plays for some seconds and then lets its particles run out.</summary>
    public static AASpawnedObject Build(EffectKind kind, float seconds, float radius = 1)
    {
        var root = new SceneObject(kind.ToString()) { LocalScale = new(radius, radius, 1) };
        var layers = AddLayers(root, kind);
        foreach (var layer in layers)
            layer.PlayOnEnable = true;
        var effect = root.Add(new AASpawnedObject { ManagedComponents = { SortingOrderForParticleSystem = layers } });
        effect.SpawnParams.CommonOpt = new()
        {
            GOLifeTime = seconds,
            ParticleSystemControl = true,
            PSFadeTime = FadeSeconds,
        };
        root.AddFogHiding();
        return effect;
    }

    /// <summary>Adds an effect's bare particles to a parent, to be played and stopped by hand.</summary>
    public static ParticleSystem Emitter(SceneObject parent, EffectKind kind) =>
        AddLayers(parent.AddChild(kind.ToString()), kind)[0];

    /// <summary>Has an effect play a sound when it is spawned with its own settings.</summary>
    public static AASpawnedObject Sounding(this AASpawnedObject effect, string sound, SoundTypes type)
    {
        effect.SpawnParams.CommonOpt.Sounds = [AudioClips.Get(sound)];
        effect.SpawnParams.CommonOpt.SoundType = type;
        return effect;
    }

    /// <summary>The first layer lies on the root, so that playing and stopping it reaches the others.</summary>
    private static ParticleSystem[] AddLayers(SceneObject root, EffectKind kind)
    {
        var layers = ParticleRecipes.For(kind);
        for (var i = 0; i < layers.Length; i++)
            (i == 0 ? root : root.AddChild("Layer")).Add(layers[i]);
        return layers;
    }
}
