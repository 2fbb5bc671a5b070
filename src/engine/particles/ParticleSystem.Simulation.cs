/*
 * Moves and ages the living particles once a frame, then adds new ones. LateUpdate drops the dead
 * before Emit works out how many births are due and Spawn fills the next free slots, so a newborn
 * first moves in the next step. Start only resets the emission state; the burst leaves with the
 * next emission. The first ParticleCount slots of _particles are the living ones, in no fixed
 * order.
 */
namespace Hexhold.Engine;

public sealed partial class ParticleSystem
{
    private Particle[] _particles = [];
    private float _elapsed;
    private float _owed;

    /// <summary>Null until the first step after starting: a pooled effect is often placed only after it was played.</summary>
    private Vector3? _lastPosition;

    protected override void LateUpdate()
    {
        var delta = Unscaled ? Time.UnscaledDelta : Time.Delta;
        if (delta <= 0 || !IsPlaying)
            return;
        // Runs backwards because a dead particle's slot is refilled from the end of the living:
        // the one moved in has already had its step.
        for (var i = ParticleCount - 1; i >= 0; i--)
        {
            if (!Advance(ref _particles[i], delta))
                _particles[i] = _particles[--ParticleCount];
        }
        if (IsEmitting)
            Emit(delta);
    }

    private void Start()
    {
        IsEmitting = true;
        _elapsed = 0;
        _owed = Burst;
        _lastPosition = null;
    }

    private void Emit(float delta)
    {
        var from = _lastPosition ?? Position;
        var moved = Position - from;
        _lastPosition = Position;
        // Fractions carry over: at Rate 10 and a delta of 0.25, 2.5 are owed, two are born and 0.5
        // waits. Births cut off by MaxParticles are not made up later, as the whole count is
        // already taken off.
        _owed += Rate * delta + RateOverDistance * moved.Length();
        var count = (int)_owed;
        _owed -= count;
        for (var i = 1; i <= count && ParticleCount < MaxParticles; i++)
            Spawn(from + moved * i / count, moved.XY / delta);
        _elapsed += delta;
        // Tested after the births, so even a Duration of 0 lets the burst out.
        IsEmitting = Loop || _elapsed < Duration;
    }

    private void Spawn(Vector3 origin, Vector2 emitterVelocity)
    {
        var scale = Object.WorldScale.X;
        var heading = Maths.Direction(Direction + Rng.Range(-Spread, Spread) / 2);
        if (Shape is { } shape)
        {
            var point = (shape.IsRim ? Maths.Direction(Rng.Range(0f, 360f)) : Rng.InsideUnitCircle) * shape.Scale;
            // Keeps the scaled point's length: with a Scale of (1, 0.5), particles leave straight
            // up at half their sideways speed.
            heading = shape.IsRim ? point : heading;
            var along = new Vector2(Rng.Range(-shape.Length, shape.Length) / 2, 0);
            origin += ((point * shape.Radius + along) * scale).ToVector3();
        }
        if (ParticleCount == _particles.Length)
            Array.Resize(ref _particles, Math.Max(8, ParticleCount * 2));
        _particles[ParticleCount++] = new Particle
        {
            Position = origin,
            Floor = origin.Y,
            Velocity = heading * Varied(StartSpeed) + emitterVelocity * (InheritVelocity ?? 0),
            Lifetime = Varied(Lifetime),
            Size = Varied(StartSize) * (SizeFollowsObject ? scale : 1),
            Color = StartColor,
            Rotation = StartRotation + (Spin == 0 ? 0 : Rng.Range(0, MathF.Tau)),
            Spin = Rng.Range(-Spin, Spin),
        };
    }

    private float Varied(float value) => value * (1 + Rng.Range(-Variation, Variation));

    /// <summary>False when the particle has died.</summary>
    private bool Advance(ref Particle particle, float delta)
    {
        particle.Age += delta;
        particle.Velocity += ((ForceOverLifetime ?? default) - new Vector2(0, Gravity)) * delta;
        particle.Velocity *= MathF.Max(0, 1 - Drag * delta);
        if (particle.Velocity.Length() > SpeedLimit)
            particle.Velocity = particle.Velocity.Normalized * SpeedLimit.Value;
        // VelocityOverLifetime shifts the particle without entering its stored velocity, so drag,
        // the speed limit and the bounce ignore it.
        particle.Position += ((particle.Velocity + (VelocityOverLifetime ?? default)) * delta).ToVector3();
        particle.Rotation += particle.Spin * delta;

        if (Collision is { } collision && particle.Position.Y < particle.Floor && particle.Velocity.Y < 0)
        {
            particle.Position.Y = particle.Floor;
            // With Dampen 0.25 and Bounce 0.5, a velocity of (2, -4) becomes (1.5, 2); the kill
            // speeds are compared with this new speed.
            particle.Velocity *= new Vector2(1 - collision.Dampen, -collision.Bounce);
            var speed = particle.Velocity.Length();
            if (speed < collision.MinKillSpeed || speed > collision.MaxKillSpeed)
                return false;
        }
        return particle.Age < particle.Lifetime;
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector2 Velocity;
        public Color Color;
        public float Floor;
        public float Age;
        public float Lifetime;
        public float Size;
        public float Rotation;
        public float Spin;
    }
}
