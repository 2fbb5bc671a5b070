/*
 * Turns an effect kind into the particle systems that draw it. For picks the recipe and lists its
 * layers back to front, and small builders make each layer. Most builders start from Of, which
 * sets one sprite, a tint, a lifetime and the FX layer, and then overwrite what differs. A new set
 * of systems is built on each call, while the shapes and curves are shared static values. Sizes,
 * speeds and counts are tuned per builder, so a change there reaches each effect that uses it.
 */
namespace Hexhold.Animation;

/// <summary>What each effect is made of, back to front.</summary>
internal static class ParticleRecipes
{
    private const string Earth = "#cdb58ccc";
    private const string Soil = "#7a5a3a88";
    private const string Flame = "#ff8a2a";
    /// <summary>
    /// Keep this at six digits, without alpha, because the recipes append their own: "99" is 153 of
    /// 255, or 0.6.
    /// </summary>
    private const string Ice = "#a8e6ff";
    private const string Arcane = "#c08cff";

    /// <summary>
    /// Squashes shapes vertically so that they match the ground's ellipse. Static fields are
    /// initialised from top to bottom, so this must stay above Area, which reads it.
    /// </summary>
    private static readonly Vector2 GroundTilt = new(1, 1 / EllipseArea.AspectRatio);
    private static readonly ParticleShape Area = new(1, GroundTilt);
    /// <summary>
    /// Each pair is a point in the particle's life and its size factor. A puff that lives 0.6
    /// seconds reaches 0.85 of its size after 0.18 seconds.
    /// </summary>
    private static readonly ParticleSizeCurve Swelling = new(Curve.Linear((0, 0.5f), (0.3f, 0.85f), (1, 1.1f)));
    private static readonly ParticleSizeCurve Spreading = new(Curve.Linear((0, 0.2f), (0.35f, 0.9f), (1, 1.05f)));
    private static readonly ParticleSizeCurve Flaring = new(Curve.Linear((0, 0.3f), (0.25f, 1), (1, 0.3f)));
    /// <summary>
    /// Overshoots and settles: with the icicles' life of 0.9 seconds, they reach 1.1 after 0.09
    /// seconds and are back to 1 at 0.18.
    /// </summary>
    private static readonly ParticleSizeCurve Popping = new(Curve.Linear((0, 0.2f), (0.1f, 1.1f), (0.2f, 1)));
    private static readonly Curve Solid = Curve.Constant(1);
    private static readonly Curve InAndOut = Curve.Linear((0, 0), (0.25f, 1), (1, 0));

    /// <summary>
    /// The order within each array is the drawing order, so moving an entry changes what covers
    /// what. A new kind needs an arm here, or the call throws.
    /// </summary>
    public static ParticleSystem[] For(EffectKind kind) =>
        kind switch
        {
            EffectKind.Dust => [Puffs(Earth, 10)],
            EffectKind.Sparks => [Flipbook("fx_hit", 0.25f)],
            EffectKind.Smoke => [Smoke()],
            EffectKind.Explosion =>
            [
                Puffs("#6b5f55aa", 8),
                Flipbook("fx_explosion", 0.5f),
                Flying("fx_debris", "#ffffff", 1),
            ],
            EffectKind.Rubble => [Ground("fx_ring", Soil, 0.5f), Puffs(Earth, 12), Flying("fx_debris", "#ffffff", 1)],
            EffectKind.Shockwave =>
            [
                Ground("fx_disc", Soil, 0.5f),
                Ground("fx_ring", "#fff1cf", 0.5f),
                Puffs(Earth, 18, isRim: true),
            ],
            EffectKind.Fire => [Glow(Flame), Flames(16)],
            EffectKind.Breath => [Glow(Flame), Smoke(), Flames(40)],
            EffectKind.Frost => [Ground("fx_disc", Ice + "99", 1.1f), Icicles(), Flying("fx_shard", Ice, 0.2f)],
            EffectKind.Rime => [Glow(Ice), Glow("#ffffff")],
            EffectKind.Heal => [Rising("fx_plus", "#7dff7a", 0.3f)],
            EffectKind.Magic => [Ground("fx_rune", Arcane, 0.7f), Rising("fx_spark", Arcane, 0.3f)],
            EffectKind.Whirl => [Ground("fx_ring", "#ffffffaa", 0.35f), Flipbook("fx_slash", 0.3f, size: 0.7f)],
            EffectKind.Jet => [Jet()],
            EffectKind.Rage => [Glow("#ff2a1a"), Embers()],
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };

    private static ParticleSystem Of(string sprite, string color, float lifetime) =>
        new()
        {
            Frames = [Sprites.Get("battle/" + sprite)],
            StartColor = Color.Hex(color),
            Lifetime = lifetime,
            SortingLayer = SortingLayer.FX,
        };

    /// <summary>
    /// Does not start from Of, because it takes a whole run of frames and no tint. One particle
    /// lives for the given seconds, and its constant alpha keeps the last frames from fading.
    /// </summary>
    private static ParticleSystem Flipbook(string frames, float seconds, float size = 1) =>
        new()
        {
            Frames = Sprites.Frames("battle/" + frames),
            SortingLayer = SortingLayer.FX,
            Burst = 1,
            Lifetime = seconds,
            StartSize = size,
            SizeFollowsObject = true,
            AlphaOverLifetime = Solid,
        };

    /// <summary>One shape that spreads over the ground, under everyone's feet.</summary>
    private static ParticleSystem Ground(string sprite, string color, float seconds)
    {
        // Ground shapes begin on the FX layer that Of sets, so the move to the shadows' layer has
        // to come after this call.
        var shape = Of(sprite, color, seconds);
        (shape.Burst, shape.SizeFollowsObject, shape.SizeOverLifetime) = (1, true, Spreading);
        shape.SortingLayer = SortingLayer.Shadows;
        return shape;
    }

    private static ParticleSystem Glow(string color)
    {
        // The colour must have six digits, since "55" is appended as its alpha: 85 of 255, a
        // third. The discs overlap, each fading in and out, so the glow pulses softly instead of
        // blinking.
        var glow = Of("fx_disc", color + "55", 0.8f);
        (glow.Loop, glow.Burst, glow.Rate, glow.SizeFollowsObject) = (true, 1, 3, true);
        (glow.AlphaOverLifetime, glow.SortingLayer) = (InAndOut, SortingLayer.Shadows);
        return glow;
    }

    private static ParticleSystem Puffs(string color, int count, bool isRim = false)
    {
        var puffs = Of("fx_puff", color, 0.6f);
        (puffs.Burst, puffs.StartSize, puffs.StartSpeed) = (count, 0.45f, isRim ? 3 : 0.8f);
        (puffs.Drag, puffs.Spread, puffs.Spin, puffs.Variation) = (3, 120, 1.5f, 0.3f);
        (puffs.Shape, puffs.SizeOverLifetime) = (Area with { Radius = 0.75f, IsRim = isRim }, Swelling);
        return puffs;
    }

    private static ParticleSystem Smoke()
    {
        var smoke = Of("fx_puff", "#4a4440aa", 0.9f);
        (smoke.Loop, smoke.Rate, smoke.StartSize, smoke.StartSpeed) = (true, 9, 0.6f, 1.8f);
        (smoke.Spread, smoke.Spin, smoke.Variation, smoke.AlphaOverLifetime) = (25, 1, 0.3f, InAndOut);
        (smoke.Shape, smoke.SizeOverLifetime) = (Area with { Radius = 0.6f }, Swelling);
        return smoke;
    }

    private static ParticleSystem Flames(float rate)
    {
        // The burst of 4 shows fire at once, before the steady rate has had time to fill it. The
        // rate alone sets the density: 16 for a fire, 40 for a breath.
        var flames = Of("fx_flame", "#ffffff", 0.55f);
        (flames.Loop, flames.Burst, flames.Rate, flames.StartSpeed) = (true, 4, rate, 0.7f);
        (flames.Variation, flames.Shape, flames.SizeOverLifetime) = (0.35f, Area with { Radius = 0.85f }, Flaring);
        return flames;
    }

    private static ParticleSystem Jet()
    {
        var jet = Of("fx_fireball", "#ffffff", 0.3f);
        (jet.Loop, jet.Rate, jet.Spread, jet.Variation) = (true, 60, 16, 0.15f);
        (jet.Trail, jet.SizeOverLifetime, jet.SortingOrder) = (new(1, 1.2f), Swelling, short.MaxValue);
        return jet;
    }

    private static ParticleSystem Icicles()
    {
        var icicles = Of("fx_icicles", "#ffffff", 0.9f);
        (icicles.Burst, icicles.SizeFollowsObject, icicles.StartSize) = (1, true, 0.8f);
        icicles.SizeOverLifetime = Popping;
        return icicles;
    }

    /// <summary>Bits that are thrown up and bounce.</summary>
    private static ParticleSystem Flying(string sprite, string color, float size)
    {
        var bits = Of(sprite, color, 0.8f);
        (bits.Burst, bits.StartSize, bits.StartSpeed, bits.Spread) = (8, size, 6, 110);
        (bits.Gravity, bits.Spin, bits.Variation) = (22, 9, 0.35f);
        (bits.Shape, bits.Collision) = (Area with { Radius = 0.5f }, new(Bounce: 0.35f, Dampen: 0.4f));
        return bits;
    }

    private static ParticleSystem Rising(string sprite, string color, float size)
    {
        var motes = Of(sprite, color, 0.8f);
        (motes.Burst, motes.StartSize, motes.StartSpeed, motes.Variation) = (9, size, 2.4f, 0.4f);
        (motes.Shape, motes.SizeOverLifetime) = (Area with { Radius = 0.8f }, Flaring);
        return motes;
    }

    private static ParticleSystem Embers()
    {
        // Takes over Rising's shape, curve and first burst of 9, then makes it loop and climb
        // faster.
        var embers = Rising("fx_chevron", "#ff4a2a", 0.3f);
        (embers.Loop, embers.Rate, embers.StartSpeed) = (true, 12, 3.5f);
        return embers;
    }
}
