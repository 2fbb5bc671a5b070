/*
 * Plays a hit flash in two phases: the root grows from nothing to full size, then swells to one
 * and a half times while its alpha group fades it out.
 */
namespace Hexhold.CellBattle;

/// <summary>The flash on a troop that is hit.</summary>
public sealed class UIFXDamage : Component
{
    public static readonly Template<UIFXDamage> Template = new(() =>
    {
        var root = new RectObject("Hit");
        root.AddIcon("Flash", "cellbattle/hit", 130f);
        root.Add<AlphaGroup>();
        return root.Add<UIFXDamage>();
    });

    private const float GrowSeconds = 0.2f;
    private const float FadeSeconds = 0.4f;

    public void StartFX()
    {
        Object.LocalScale = Vector3.Zero;
        Object.TweenScale(1f, GrowSeconds).SetEase(Ease.Linear);
        Object.TweenScale(new Vector3(1.5f, 1.5f, 1f), FadeSeconds).SetEase(Ease.Linear).SetDelay(GrowSeconds);
        // Starts at 0.2 s, when growth ends, and finishes at 0.6 s, before the destruction set for
        // 1 s.
        Require<AlphaGroup>().TweenAlpha(0f, FadeSeconds).SetEase(Ease.Linear).SetDelay(GrowSeconds);
        Object.Destroy(1f);
    }
}
