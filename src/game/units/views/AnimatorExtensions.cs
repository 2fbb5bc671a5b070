namespace Hexhold.Units;

/// <summary>What units ask of their sprite animators.</summary>
public static class AnimatorExtensions
{
    private const float UntilSwitchedOff = 9999;

    /// <summary>Switches a tint on until it is switched off again.</summary>
    public static void HoldFx(this AtlasAnimator animator, MaterialFXTypes effect, bool on) =>
        animator.MaterialController.AnimateEffect(effect, on ? UntilSwitchedOff : 0);

    /// <summary>Picks the figure's colours. A change stops the animator, so play a state afterwards.</summary>
    public static void WearColorsOf(this AtlasAnimator animator, Player player) =>
        animator.owner = player == Player.Player1 ? OwnerTypes.PLAYER : OwnerTypes.ENEMY;
}
