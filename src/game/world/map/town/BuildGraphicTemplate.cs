namespace Hexhold.WorldMap;

/// <summary>The drawn town building: its click shape, its HUD anchor and its fades.</summary>
public sealed class BuildGraphicTemplate : Component
{
    private const float FadeSeconds = 1;
    private const float HideDelay = 1.5f;
    private const float FinishSeconds = 4;

    public SceneObject? hudPivot;
    public Collider2D? clickCollider;

    /// <summary>The renderers that fade; the second is the upgrade overlay.</summary>
    public SpriteRenderer?[] alphaGroup = [];

    /// <summary>Alpha gained per frame while fading in.</summary>
    public float animateSpeed = 0.05f;

    /// <summary>Seconds before the fade-in starts.</summary>
    public float delay = 1;

    private SpriteRenderer? UpgradeOverlay => alphaGroup.ElementAtOrDefault(1);

    /// <summary>Lights up a locked building that can be unlocked now.</summary>
    public void SetReadyUnlock(bool value)
    {
        Lib.FindChildRecursive(Object, "Color")?.SetActive(value);
        Lib.FindChildRecursive(Object, "Light")?.SetActive(value);
    }

    public void SetAlpha(float alpha)
    {
        foreach (var renderer in alphaGroup)
        {
            if (renderer.IsAlive())
                renderer.Color = renderer.Color.WithAlpha(alpha);
        }
    }

    public void CreateBuildingWithAlpha() => StartRoutine(FadeIn());

    public void ShowBuild()
    {
        if (UpgradeOverlay is not { } overlay)
            return;
        overlay.Color = Color.White.WithAlpha(0);
        overlay.TweenAlpha(1, FadeSeconds).SetUnscaled();
    }

    public void HideBuild() => UpgradeOverlay?.TweenAlpha(0, FadeSeconds).SetDelay(HideDelay).SetUnscaled();

    public void FinishUpgrade()
    {
        GetInChildren<Animator>()?.SetTrigger("finish");
        foreach (var particles in GetAllInChildren<ParticleSystem>())
            particles.Stop();
        Object.Destroy(FinishSeconds);
    }

    private IEnumerator FadeIn()
    {
        SetAlpha(0);
        yield return Wait.Seconds(delay);
        for (var alpha = 0f; alpha <= 1; alpha += animateSpeed)
        {
            SetAlpha(alpha);
            yield return null;
        }
        SetAlpha(1);
    }
}
