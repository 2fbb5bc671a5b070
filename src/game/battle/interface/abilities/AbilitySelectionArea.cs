/*
 * Runs one use of a pooled area, from Create to DestroyArea. Create takes an object from the
 * factory and Init clears what its last use left behind. The owner then moves it, shows or hides
 * it, reports the ability as used if it was, and ends with FadeNDestroy, which gives it back. With
 * fog on, the area is drawn on a raised layer until the ability is used.
 */
namespace Hexhold.BattleInterface;

/// <summary>The pooled mark on the ground where an ability or a boss's blow will land.</summary>
public sealed partial class AbilitySelectionArea : Component
{
    private const float RuneAlpha = 0.8f;

    public float fadeInDurationSeconds = 1f;
    public float fadeOutDurationSeconds = 1f;
    internal FadeDecorator fadeDecorator = null!;
    internal PathFolower pathFolower = null!;
    internal SortingLayerChanger? _sortingLayerChanger;
    internal FogOfWarAreaEraser? _fogOfWarAreaEraser;
    internal SpriteRenderer? _topRune;
    internal SpriteRenderer? _bottomRune;
    internal ParticleSystem? _spawnParticleSystem;

    /// <summary>Null while the area lies in its pool.</summary>
    private ISceneObjectFactory<AbilitySelectionArea>? _factory;

    public Observable<Vector2> onValidPositionSelected => pathFolower.onValidPositionSelected;
    /// <summary>
    /// Made on first use and then kept, so that passing it around allocates no further delegate.
    /// The duration is read when it runs.
    /// </summary>
    public Action fadeAndDestroyAction => field ??= () => FadeNDestroy(fadeInDurationSeconds);

    /// <summary>
    /// False as well when there is no battle at all.
    /// </summary>
    private static bool IsFogOn => BattleManager.instance is { isEnabledFogOfWar: true };

    public static AbilitySelectionArea Create(ISceneObjectFactory<AbilitySelectionArea> factory)
    {
        var area = factory.MakeObject(Vector2.Zero, null);
        area.Init(factory);
        return area;
    }

    public void SetPosition(Vector3 position) => pathFolower.SetPosition(position.WithZ(0f));

    /// <summary>Hides the area.</summary>
    public void FadeIn()
    {
        fadeDecorator.FadeOut(fadeInDurationSeconds);
        FadeRunes(0f, fadeInDurationSeconds);
    }

    /// <summary>Shows the area.</summary>
    public void FadeOut()
    {
        fadeDecorator.FadeIn(fadeOutDurationSeconds);
        FadeRunes(RuneAlpha, fadeInDurationSeconds);
    }

    /// <summary>Sinks back under the fog and lifts it from the spot.</summary>
    public void OnAbilityUsed()
    {
        if (!IsFogOn)
            return;
        // Undoes the ChangeLayer call made in Init.
        _sortingLayerChanger?.RestoreLayer();
        _fogOfWarAreaEraser?.Enable();
    }

    public void FadeNDestroy(float seconds)
    {
        _spawnParticleSystem?.Play();
        FadeRunes(0f, seconds);
        // With a fade the area goes back to its pool only when the fade completes; with zero
        // seconds it goes at once.
        if (seconds > 0f)
            fadeDecorator.FadeOut(seconds, DestroyArea);
        else
            DestroyArea();
    }

    /// <summary>Gives the area back to its pool, once however often it is asked.</summary>
    public void DestroyArea()
    {
        if (_factory is not { } factory)
            return;
        // Cleared before the hand-over, so a second call, even one made from within it, stops at
        // the check above. Without this the same object could enter the pool twice.
        _factory = null;
        // Pairs with the Init call that each new use makes.
        pathFolower.Dispose();
        factory.DestroyObject(this);
    }

    private void Init(ISceneObjectFactory<AbilitySelectionArea> factory)
    {
        _factory = factory;
        // The last use may have ended at any alpha, so each one starts from the lowest.
        fadeDecorator.Reset(fadeDecorator.minAlpha);
        pathFolower.Init();
        _fogOfWarAreaEraser?.Disable();
        if (IsFogOn)
            _sortingLayerChanger?.ChangeLayer();
        _spawnParticleSystem?.Stop();

        // Only the rune colours depend on the hero. This return ends Init, so setup that every
        // area needs belongs above it.
        if (
            BattleManager.instance?.playerControllersRepository.GetHumanController().playerModel.armyConfig.heroTTX
            is not { } hero
        )
            return;
        _topRune?.Color = HeroSettings.RuneColorWithAlpha(hero.heroType, 0f);
        _bottomRune?.Color = HeroSettings.RuneGlowColorWithAlpha(hero.heroType, 0f);
    }

    private void FadeRunes(float alpha, float seconds)
    {
        foreach (var rune in (ReadOnlySpan<SpriteRenderer?>)[_topRune, _bottomRune])
        {
            if (rune == null)
                continue;
            // A hide may begin while a show is still running; without this both would drive the
            // same alpha.
            Tween.KillAll(rune);
            rune.TweenAlpha(alpha, seconds).SetUnscaled();
        }
    }
}
