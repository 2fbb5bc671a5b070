namespace Hexhold.Engine;

/// <summary>
/// Emits short-lived sprites that move in the world's x-y plane and face the camera. Playing, stopping and clearing
/// also reach the systems below this one.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Shown one after another over a particle's life.</summary>
    public Sprite[] Frames { get; set; } = [Sprites.White];
    public bool PlayOnEnable { get; set; }

    /// <summary>Ignores the game's time scale.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Seconds of emission, unless it loops.</summary>
    public float Duration { get; set; }
    public bool Loop { get; set; }

    /// <summary>Particles born at once when it starts.</summary>
    public int Burst { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles for each unit that the object moves.</summary>
    public float RateOverDistance { get; set; }
    public int MaxParticles { get; set; } = 200;
    public ParticleShape? Shape { get; set; }

    /// <summary>Of one particle, in seconds.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>In units a second.</summary>
    public float StartSpeed { get; set; }

    /// <summary>A factor on the sprite's own size.</summary>
    public float StartSize { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;

    /// <summary>In radians.</summary>
    public float StartRotation { get; set; }

    /// <summary>The fastest that a particle turns, in radians a second. With any, it also starts at a random angle.</summary>
    public float Spin { get; set; }

    /// <summary>Where particles fly, in degrees: within half the spread of this direction.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The width of the fan around <see cref="Direction"/>, in degrees.</summary>
    public float Spread { get; set; }

    /// <summary>The share by which life, speed and size vary at random.</summary>
    public float Variation { get; set; }

    /// <summary>Particles grow with the object, as the shape always does.</summary>
    public bool SizeFollowsObject { get; set; }

    /// <summary>Downward, in units a second squared.</summary>
    public float Gravity { get; set; }

    /// <summary>The share of its speed that a particle loses each second.</summary>
    public float Drag { get; set; }
    public Vector2? VelocityOverLifetime { get; set; }
    public Vector2? ForceOverLifetime { get; set; }
    public float? SpeedLimit { get; set; }

    /// <summary>The share of the object's velocity that a new particle takes along.</summary>
    public float? InheritVelocity { get; set; }
    public Curve AlphaOverLifetime { get; set; } = FadeOut;
    public ParticleSizeCurve? SizeOverLifetime { get; set; }
    public ParticleSizeCurve? SizeBySpeed { get; set; }
    public ParticleCollision? Collision { get; set; }
    public ParticleTrail? Trail { get; set; }

    public bool IsEmitting { get; private set; }
    public bool IsPlaying => IsEmitting || ParticleCount > 0;
    public int ParticleCount { get; private set; }

    private static Curve FadeOut { get; } = Curve.Linear((0, 1), (0.6f, 1), (1, 0));

    /// <summary>Starts emitting from the beginning; particles that are alive stay.</summary>
    public void Play() => Broadcast(Object, static system => system.Start());

    /// <summary>Stops emitting; particles that are alive run out.</summary>
    public void Stop() => Broadcast(Object, static system => system.IsEmitting = false);

    public void Clear() => Broadcast(Object, static system => system.ParticleCount = 0);

    /// <summary>The own colour of a living particle, to read or to change.</summary>
    public ref Color ColorOf(int particle) => ref _particles[particle].Color;

    public override void Draw(DrawList list, Camera camera)
    {
        var (right, up) = (camera.Object.Right, camera.Object.Up);
        foreach (ref readonly var particle in _particles.AsSpan(0, ParticleCount))
        {
            var age = particle.Age / particle.Lifetime;
            var color = particle.Color * Color;
            if (!list.SetPaint(color.WithAlpha(color.A * AlphaOverLifetime.Evaluate(age)), Material))
                continue;
            var (along, across) = AxesOf(particle, age);
            list.AddSprite(
                Frames[Math.Min((int)(age * Frames.Length), Frames.Length - 1)],
                particle.Position,
                right * along.X + up * along.Y,
                right * across.X + up * across.Y
            );
        }
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Start();
    }

    protected override void OnDisable()
    {
        IsEmitting = false;
        ParticleCount = 0;
    }

    private static void Broadcast(SceneObject node, Action<ParticleSystem> action)
    {
        if (node.Get<ParticleSystem>() is { } system)
            action(system);
        foreach (var child in node.ChildList)
            Broadcast(child, action);
    }

    private (Vector2 Along, Vector2 Across) AxesOf(in Particle particle, float age)
    {
        const float streakSeconds = 0.04f;
        var speed = particle.Velocity.Length();
        var size = particle.Size * (SizeOverLifetime?.Evaluate(age) ?? 1) * (SizeBySpeed?.Evaluate(speed) ?? 1);
        var (sin, cos) = MathF.SinCos(particle.Rotation);
        if (Trail is not { } trail || speed == 0)
            return (new Vector2(cos, sin) * size, new Vector2(-sin, cos) * size);
        var heading = particle.Velocity / speed;
        var length = MathF.Max(trail.MinLength, speed * streakSeconds);
        return (heading * length, new Vector2(-heading.Y, heading.X) * size * trail.Width);
    }
}
