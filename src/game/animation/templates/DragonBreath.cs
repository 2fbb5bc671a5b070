namespace Hexhold.Animation;

/// <summary>Plays a jet of flame from the dragon's mouth to the ground ahead while it attacks.</summary>
public sealed class DragonBreath(AtlasAnimator dragon, ParticleSystem jet) : Component
{
    /// <summary>How far ahead the flame meets the ground.</summary>
    public const float Reach = 4;

    /// <summary>The share of the attack at which it does.</summary>
    public const float Touchdown = 0.3f;

    private static readonly Vector2 Mouth = new(4f, 0.4f);

    protected override void LateUpdate()
    {
        if (dragon.playingState is not { predefinedID: PredefinedStateIDs.ATTACK } attack)
        {
            jet.Stop();
            return;
        }
        var body = attack.AASprites[0].MainRend;
        var mouth = body.Position.XY + Mouth.WithX(body.FlipX ? -Mouth.X : Mouth.X);
        var toGround = dragon.logicalPosition.XY + AnimatorAuthoring.Ahead(dragon.angle) * Reach - mouth;
        jet.Position = mouth.ToVector3();
        jet.Direction = toGround.Angle;
        jet.StartSpeed = toGround.Length() / jet.Lifetime;
        if (!jet.IsEmitting)
            jet.Play();
    }
}
