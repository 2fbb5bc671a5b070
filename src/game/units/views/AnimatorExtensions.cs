namespace Hexhold.Units;

/// <summary>What units ask of their sprite animators.</summary>
public static class AnimatorExtensions
{
    private const float UntilSwitchedOff = 9999;

    /// <summary>Switches a tint on until it is switched off again.</summary>
    public static void HoldFx(this AtlasAnimator animator, MaterialFXTypes effect, bool on) =>
        animator.MaterialController.AnimateEffect(effect, on ? UntilSwitchedOff : 0);
}
