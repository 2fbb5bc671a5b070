/*
 * Multiplies chosen particle settings by a scale, taking the values recorded at Initialize as the
 * base each time. Initialize collects the systems below a scene object and builds one
 * ParticleSystemInfo for each, which holds the recorded values. The scaling methods all end in
 * ScaleParticles, which passes one factor to each info and does nothing until Initialize has
 * succeeded. ResetComponent puts the recorded values back and keeps them for reuse, while
 * ResetLocalValues forgets them without touching the systems.
 */
namespace Hexhold.Animation;

/// <summary>Scales the particle systems of an effect, always from their authored values so that nothing compounds.</summary>
public sealed class ParticleScaler : ILoggable, IInitializable, IReusable
{
    private const float MinScale = 0.01f;

    private readonly List<ParticleSystem> _particles = [];
    private readonly List<ParticleSystemInfo> _infos = [];
    private float _overallScale;
    private float _altitudeScaleFactor;

    public bool isInitialized { get; private set; }
    public bool isError { get; set; }
    public int ObjectPoolIndex { get; set; }
    public bool isReady => isInitialized && !isError;

    public bool Initialize() => LOG.RaiseError(this, "Default Initialize method not supported.");

    /// <summary>
    /// The values recorded are those the systems hold at this moment, so the systems must be at
    /// their authored scale when this is called. Options are read here only; changing them later
    /// has no effect until the next call.
    /// </summary>
    public bool Initialize(SceneObject? mainParticleSystem, ParticleScaleParams options)
    {
        ResetLocalValues();
        mainParticleSystem?.GetAllInChildren(_particles);
        if (_particles.Count == 0)
            return LOG.RaiseError(this, "Gameobject has no Particle Systems: " + mainParticleSystem?.Name);
        foreach (var system in _particles)
            _infos.Add(new ParticleSystemInfo(system, options));
        _overallScale = options.OverallScale;
        _altitudeScaleFactor = options.AltitudeScaleFactor;
        // Set last, so a failed call leaves the scaler not ready and later scaling calls return
        // without effect.
        return isInitialized = true;
    }

    public void ScaleParticles(float scale)
    {
        if (!isReady)
            return;
        foreach (var info in _infos)
            info.ScaleParticleSystem(scale);
    }

    /// <summary>
    /// With an overall scale of 1 and a factor of 0.1, altitude 5 gives 1 * (0.5 + 1) = 1.5.
    /// Altitude -20 would give -1, and the floor makes that 0.01, so the scale stays positive.
    /// </summary>
    public void ApplyParticlesAltitudeScaling(float logicalAltitude) =>
        ScaleParticles(MathF.Max(_overallScale * (_altitudeScaleFactor * logicalAltitude + 1), MinScale));

    /// <summary>
    /// A factor of 1 means the recorded values, not the overall scale from the options.
    /// </summary>
    public void RestoreParticlesScale() => ScaleParticles(1);

    public bool ResetComponent()
    {
        if (isReady)
            RestoreParticlesScale();
        else
            ResetLocalValues();
        return isReady;
    }

    public void ResetLocalValues()
    {
        isInitialized = isError = false;
        _particles.Clear();
        _infos.Clear();
    }

    /// <summary>The authored values of one system. A value that is null takes no part: not chosen, or not in use.</summary>
    private readonly struct ParticleSystemInfo(ParticleSystem ps, ParticleScaleParams options)
    {
        private readonly float? _gravity = options.Gravity ? ps.Gravity : null;
        private readonly float? _startSize = options.StartSize ? ps.StartSize : null;
        private readonly float? _startSpeed = options.StartSpeed ? ps.StartSpeed : null;
        private readonly float? _rateOverDistance = options.Emission ? ps.RateOverDistance : null;
        private readonly ParticleShape? _shape = options.Shape ? ps.Shape : null;
        private readonly Vector2? _velocity = options.VelocityOverLifetime ? ps.VelocityOverLifetime : null;
        private readonly float? _limit = options.LimitVelocityOverLifetime ? ps.SpeedLimit : null;
        private readonly float? _inherit = options.InheritVelocity ? ps.InheritVelocity : null;
        private readonly Vector2? _force = options.ForceOverLifetime ? ps.ForceOverLifetime : null;
        private readonly ParticleSizeCurve? _overLife = options.SizeOverLifetime ? ps.SizeOverLifetime : null;
        private readonly ParticleSizeCurve? _bySpeed = options.SizeBySpeed ? ps.SizeBySpeed : null;
        private readonly ParticleCollision? _collision = options.Collision ? ps.Collision : null;
        private readonly ParticleTrail? _trail = options.Trails ? ps.Trail : null;

        public void ScaleParticleSystem(float s)
        {
            // A null recorded value times s is null, so ?? writes the system's present value back
            // and leaves it unchanged.
            ps.Gravity = _gravity * s ?? ps.Gravity;
            ps.StartSize = _startSize * s ?? ps.StartSize;
            ps.StartSpeed = _startSpeed * s ?? ps.StartSpeed;
            ps.RateOverDistance = _rateOverDistance * s ?? ps.RateOverDistance;
            ps.VelocityOverLifetime = _velocity * s ?? ps.VelocityOverLifetime;
            ps.SpeedLimit = _limit * s ?? ps.SpeedLimit;
            ps.InheritVelocity = _inherit * s ?? ps.InheritVelocity;
            ps.ForceOverLifetime = _force * s ?? ps.ForceOverLifetime;
            if (_shape is { } shape)
                ps.Shape = shape with { Radius = shape.Radius * s, Length = shape.Length * s, Scale = shape.Scale * s };
            if (_overLife is { } overLife)
                ps.SizeOverLifetime = overLife with { Multiplier = overLife.Multiplier * s };
            // The speed range scales with the size. At s = 0.5 a range of 2 to 10 becomes 1 to 5,
            // so a particle slowed from 6 to 3 stays at the middle of the curve.
            if (_bySpeed is { } bySpeed)
                ps.SizeBySpeed = new(bySpeed.Curve, bySpeed.Multiplier * s, bySpeed.From * s, bySpeed.To * s);
            if (_collision is { } hit)
                ps.Collision = new(hit.Bounce * s, hit.Dampen * s, hit.MinKillSpeed * s, hit.MaxKillSpeed * s);
            if (_trail is { } trail)
                ps.Trail = new(trail.MinLength * s, trail.Width * s);
        }
    }
}
