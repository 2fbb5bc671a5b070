/*
 * Builds one object that carries the clock, the sprite sorter, the logical space and the settings,
 * and hands it to the caller. The settings tie the rest together: they hold the logical space,
 * which in turn holds the sorter. They also carry the spot shadow template and the tints for
 * damage, freeze and rage.
 */
namespace Hexhold.Animation;

/// <summary>The animation clock and settings of a battle scene. They must come before anything that is animated.</summary>
public static class AnimationRoot
{
    private static readonly Template<SpriteRenderer> Shadow = new(() =>
        new SceneObject("Shadow").Add(
            new SpriteRenderer { Sprite = Sprites.Get("battle/shadow"), SortingLayer = SortingLayer.Shadows }
        )
    );

    public static SceneObject Build()
    {
        var root = new SceneObject("Animation");
        root.Add<AATime>();
        // Created before the settings because the logical space takes it as its sorting order
        // calculator.
        var sorter = root.Add(new YSorter { sortingMode = YSorter.SortingMode.Static });
        root.Add(
            new AASettings
            {
                _logicalSpace = root.Add(new AALogicalSpaceHollowmarch { _sortingOrderCalculator = sorter }),
                UseShadowTexture = false,
                DefaultShadowType = ShadowTypes.SPOT,
                SpotShadow = Shadow,
                ShadowFadeLimit = 30,
                DeployAltitude = 30,
                DeployFallTime = 0.6f,
                ColorizeAndOutlineMaterial = new Material(Shading.Colorize),
                MaterialEffects =
                [
                    Tint(MaterialFXTypes.Damage, "#e0d0c0", seconds: 0.25f, fadeSeconds: 0.2f),
                    Tint(MaterialFXTypes.Freeze, "#4898c0", seconds: 2, fadeSeconds: 0.4f),
                    Tint(MaterialFXTypes.Rage, "#801000", seconds: 2, fadeSeconds: 0.4f),
                ],
            }
        );
        return root;
    }

    /// <summary>
    /// Outlining is on for each tint, so the kinds differ only in colour and timing.
    /// </summary>
    private static MaterialFXParams Tint(MaterialFXTypes type, string color, float seconds, float fadeSeconds) =>
        new()
        {
            FXType = type,
            ColorizeSprites = Color.Hex(color),
            OutlineSprites = true,
            Duration = seconds,
            FadeTime = fadeSeconds,
        };
}
