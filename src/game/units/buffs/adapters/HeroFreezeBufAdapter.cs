/*
 * Tints the hero by holding or releasing the Freeze effect on the AtlasAnimator, which must be
 * injected before the first freeze; the base class does the slowing.
 */
namespace Hexhold.Units;

/// <summary>Freezes a hero.</summary>
public sealed class HeroFreezeBufAdapter
    : FreezeBuffAdapter<HeroMoveSpeedAdapter, HeroAttackSpeedBuffAdapter>,
        IDependencyReceiver<AtlasAnimator>
{
    private AtlasAnimator _atlasAnimator = null!;

    public void Inject(AtlasAnimator atlasAnimator) => _atlasAnimator = atlasAnimator;

    protected override void SetTint(bool isFrozen) => _atlasAnimator.HoldFx(MaterialFXTypes.Freeze, isFrozen);
}
