namespace Hexhold.Animation;

/// <summary>Animators that draw nothing but their shots, for things that are painted elsewhere or not at all.</summary>
public static class Shooters
{
    public static AtlasAnimator Tower(SceneObject parent) =>
        Build(parent, 0.25f, attack => attack.From(0, 3.2f).Emit(0.2f, Projectiles.Bolt, "bow_shot"));

    public static AtlasAnimator Trebuchet(SceneObject parent) =>
        Build(parent, 0.4f, attack => attack.From(0, 3).Emit(0.2f, Projectiles.Boulder, "trebuchet_shot"));

    /// <summary>Rains arrows on the attack target. Each volley reports one arrival, however many arrows it shows.</summary>
    public static AtlasAnimator ArrowsLauncher(SceneObject parent) =>
        // An attack that is over within one slow frame is never played.
        Build(parent, 1, attack => attack.From(0, 18).Emit(0, Projectiles.Volley, "bow_shot"));

    private static AtlasAnimator Build(SceneObject parent, float attackSeconds, Action<SceneObject> arm)
    {
        var animator = parent
            .AddChild("Shooter")
            .Add(new AtlasAnimator { RandomMOVEFrame = false, ScaleFXGroup = ScaleFXGroups.NoScale });
        animator.AddState("IDLE", 1);
        arm(animator.AddState("ATTACK", attackSeconds));
        return animator;
    }
}
