/*
 * Turns one charge value into particle count, start size, start alpha and the alpha of a shader
 * colour, each through its own curve and for its own list of systems. Initialize must run before
 * SetCharge, as it gives the shader systems the private materials that SetCharge changes. Calling
 * it again keeps those materials.
 */
namespace Hexhold.Animation;

/// <summary>Reshapes an effect's particles by the charge that its spawner publishes. Each curve runs over the charge.</summary>
public sealed class ChargeController : ILoggable, IInitializable
{
    public bool enabled;
    public Curve MaxParticles = Curve.Constant(0);
    public ParticleSystem[] MaxParticlesForParticleSystem = [];
    public Curve StartSize = Curve.Constant(1);
    public ParticleSystem[] StartSizeForParticleSystem = [];
    public Curve StartAlpha = Curve.Constant(1);
    public ParticleSystem[] StartAlphaForParticleSystem = [];
    public Curve ShaderAlpha = Curve.Constant(1);
    public string ShaderColorName = "_TintColor";
    public ParticleSystem[] ShaderAlphaForParticleSystem = [];

    private Material[]? _ownMaterials;

    public bool isInitialized { get; private set; }
    public bool isError { get; set; }

    public bool Initialize()
    {
        // Materials are shared between effects, and this one is about to change its own.
        _ownMaterials ??= Array.ConvertAll(
            ShaderAlphaForParticleSystem,
            system => system.Material = system.Material?.Clone() ?? new Material(Shading.Normal)
        );
        isError = false;
        return isInitialized = true;
    }

    /// <summary>
    /// Writes curve values outright instead of scaling the present ones, so repeated calls do not
    /// add up.
    /// </summary>
    public void SetCharge(float chargeValue)
    {
        if (_ownMaterials == null)
        {
            LOG.RaiseError(this, "Not initialized.");
            return;
        }
        // The cast drops the fraction: a curve value of 7.9 allows 7 particles.
        foreach (var system in MaxParticlesForParticleSystem)
            system.MaxParticles = (int)MaxParticles.Evaluate(chargeValue);
        foreach (var system in StartSizeForParticleSystem)
            system.StartSize = StartSize.Evaluate(chargeValue);
        foreach (var system in StartAlphaForParticleSystem)
            system.StartColor = system.StartColor.WithAlpha(StartAlpha.Evaluate(chargeValue));
        // An empty name turns off the shader step alone; the steps above have already been
        // applied.
        if (ShaderColorName.Length == 0)
            return;
        var alpha = ShaderAlpha.Evaluate(chargeValue);
        // Only the alpha is replaced; the material keeps its red, green and blue.
        foreach (var material in _ownMaterials)
            material.SetColor(ShaderColorName, material.GetColor(ShaderColorName).WithAlpha(alpha));
    }
}
