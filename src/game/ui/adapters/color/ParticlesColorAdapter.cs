/*
 * Applies a colour either to the system's start colour or, particle by particle, to those alive at
 * the moment of the call. The chosen operation matters in the second case, where Mix combines the
 * particle's own colour, the wanted one and the start colour.
 */
namespace Hexhold.UI;

/// <summary>The colour of a particle system's new particles, or of those that are alive.</summary>
public sealed class ParticlesColorAdapter : TargetColorAdapter<ParticleSystem>
{
    public enum ColorType
    {
        ColorOfNewParticles,
        ColorOfExistingParticles,
    }

    public enum OperationType
    {
        SetRGBA = 0,
        SetRGB = 1,
        SetAlpha = 2,
        MultiplyRGBA = 5,
        MultiplyRGB = 6,
        MultiplyAlpha = 7,
    }

    public ColorType affectColor;

    /// <summary>How living particles take the colour; multiplying starts from the system's start colour.</summary>
    public OperationType operation;

    /// <summary>
    /// Living particles share no single colour to read back, so the getter answers with this, or
    /// with the start colour before the first write.
    /// </summary>
    private Color? _lastSetColor;

    public override Color color
    {
        get => affectColor == ColorType.ColorOfNewParticles ? Target.StartColor : _lastSetColor ?? Target.StartColor;
        set
        {
            _lastSetColor = value;
            if (affectColor == ColorType.ColorOfNewParticles)
            {
                Target.StartColor = value;
                return;
            }
            for (var i = 0; i < Target.ParticleCount; i++)
                Target.ColorOf(i) = Mix(Target.ColorOf(i), value, Target.StartColor);
        }
    }

    /// <summary>
    /// Multiplying from the start colour keeps repeated calls from compounding: a start alpha of
    /// 0.8 and a wanted 0.5 give 0.4 however often it is set.
    /// </summary>
    private Color Mix(Color own, Color wanted, Color start) =>
        operation switch
        {
            OperationType.SetRGBA => wanted,
            OperationType.SetRGB => wanted.WithAlpha(own.A),
            OperationType.SetAlpha => own.WithAlpha(wanted.A),
            OperationType.MultiplyRGBA => start * wanted,
            OperationType.MultiplyRGB => (start * wanted).WithAlpha(start.A),
            OperationType.MultiplyAlpha => start.WithAlpha(start.A * wanted.A),
            _ => throw new NotImplementedException($"{nameof(operation)}={operation}"),
        };
}
