/*
 * Defines the projectiles as templates whose delegates build the scene object. Build makes the
 * common part: a root, one picture, the flight settings and a rotation that follows the flight.
 * Extension methods then add fog hiding, a glowing trail or a landing effect, each returning the
 * same projectile so that the calls can be chained. Boulders and the volley start from Build too,
 * but replace some of its settings, so those changes must come after it.
 */
namespace Hexhold.Animation;

/// <summary>Everything that is shot or thrown.</summary>
public static class Projectiles
{
    /// <summary>
    /// Longer than the 0.3 seconds that a glow lives, so the last ones can burn out before the
    /// projectile goes.
    /// </summary>
    private const float TrailFadeSeconds = 0.5f;
    private const float VolleyRadius = 2.4f;
    private const int VolleyArrows = 14;
    /// <summary>
    /// In degrees. Successive multiples of this angle never line up into spokes.
    /// </summary>
    private const float GoldenAngle = 137.5f;

    public static Template Arrow { get; } =
        new Template<AASpawnedProjectile>(() => Build("Arrow", "battle/fx_arrow", 0.8f, 11, arc: 16).HiddenByFog());

    public static Template Bolt { get; } =
        new Template<AASpawnedProjectile>(() =>
            Build("Bolt", "battle/fx_arrow", 1.1f, 14, arc: 22)
                .HiddenByFog()
                .EndingIn(EffectTemplates.Of(EffectKind.Sparks))
        );

    public static Template HeroArrow { get; } =
        new Template<AASpawnedProjectile>(() =>
            Build("HeroArrow", "battle/fx_arrow", 1.2f, 16, arc: 14)
                .HiddenByFog()
                .Trailing("#a06a30")
                .EndingIn(EffectTemplates.Of(EffectKind.Sparks))
        );

    public static Template SkullBolt { get; } =
        new Template<AASpawnedProjectile>(() =>
            Build("SkullBolt", "battle/fx_skullbolt", 1.1f, 10, arc: 0)
                .HiddenByFog()
                .Trailing("#9a4dff")
                .EndingIn(EffectTemplates.Of(EffectKind.Magic))
        );

    public static Template IceBolt { get; } =
        new Template<AASpawnedProjectile>(() =>
            Build("IceBolt", "battle/fx_icebolt", 1.2f, 13, arc: 0)
                .HiddenByFog()
                .Trailing("#9fe4ff")
                .EndingIn(EffectTemplates.Of(EffectKind.Frost))
        );

    public static Template Boulder { get; } = new Template<AASpawnedProjectile>(BuildTrebuchetBoulder);

    /// <summary>One projectile that is drawn as a whole flight of arrows, falling on an area.</summary>
    public static Template Volley { get; } = new Template<AASpawnedProjectile>(BuildVolley);

    /// <summary>A tumbling stone on a high arc.</summary>
    public static AASpawnedProjectile BuildBoulder(float size)
    {
        // Build sets up the rotation and scatter of an arrow, and the lines below replace both, so
        // the stone tumbles and has no random offset.
        var boulder = Build("Boulder", "battle/fx_boulder", size, 9, arc: 30);
        boulder.ProjectileTrajectory.MinAltitude = 14;
        boulder.RandomRadius = 0;
        boulder.SpawnParams.CommonOpt.GORotationParams = new()
        {
            enabled = true,
            UpdateMethod = RotationUpdateMethods.TurnsPerSecond,
            TurnsPerSecond = 1.2f,
        };
        return boulder.EndingIn(EffectTemplates.Crash);
    }

    /// <summary>Has a projectile leave an effect where it lands.</summary>
    private static AASpawnedProjectile EndingIn(this AASpawnedProjectile projectile, Template effect)
    {
        // The effect and its spawn parameters are set as a pair. A second call replaces the first
        // effect instead of adding one.
        projectile.SpawnOnEnd = effect;
        projectile.SpawnOnEndParams = SpawnParams.FromTemplate();
        return projectile;
    }

    /// <summary>A projectile that points along its flight. The arc is its peak in cells over the longest range.</summary>
    private static AASpawnedProjectile Build(string name, string sprite, float size, float speed, float arc)
    {
        var root = new SceneObject(name);
        var picture = AddPicture(root, sprite, size);
        // An arc of 16 gives a parabola with the values 4 and 16, while an arc of 0 keeps the
        // default trajectory. The picture is registered here so that its sorting order is managed
        // along with the projectile.
        var projectile = root.Add(
            new AASpawnedProjectile
            {
                ProjectileSpeed = speed,
                RandomRadius = 0.15f,
                ProjectileTrajectory = arc > 0 ? new(TrajectoryTypes.PARABOLIC, arc / 4, arc) : new(),
                ManagedComponents = { SortingOrderForSpriteRenderer = [picture] },
            }
        );
        // Both the first angle and the later ones come from the object itself, so an arrow already
        // points the right way when it appears.
        projectile.SpawnParams.CommonOpt.GORotationParams = new()
        {
            enabled = true,
            SetupMethod = RotationSetupMethods.CalculatedByObject,
            UpdateMethod = RotationUpdateMethods.CalculatedByObject,
        };
        return projectile;
    }

    private static AASpawnedProjectile HiddenByFog(this AASpawnedProjectile projectile)
    {
        projectile.Object.AddFogHiding();
        return projectile;
    }

    /// <summary>It flies farther than anyone sees, so it shows by its two ends and lifts the fog where it lands.</summary>
    private static AASpawnedProjectile BuildTrebuchetBoulder()
    {
        // HiddenByFog is not used here. The FogOfWarProjectile gets its own renderer hider instead
        // and decides when the stone shows.
        var boulder = BuildBoulder(size: 1.2f);
        boulder.Object.Add(
            new FogOfWarProjectile
            {
                _projectile = boulder,
                _objectHiders = [boulder.Object.Add<ObjectHider_Renderers>()],
                _fogEraseType = FogOfWarProjectile.FogEraseType.UseTargetRevealRadius,
            }
        );
        return boulder;
    }

    private static SpriteRenderer AddPicture(SceneObject root, string sprite, float size)
    {
        var picture = root.AddChild("Picture");
        // Only the picture is scaled, not the root, so trails and other components on the root
        // keep their own size.
        picture.LocalScale = new(size, size, 1);
        return picture.Add(new SpriteRenderer { Sprite = Sprites.Get(sprite), SortingLayer = SortingLayer.FX });
    }

    /// <summary>Gives a projectile a glowing wake, for which it lingers unseen a moment after landing.</summary>
    public static AASpawnedProjectile Trailing(this AASpawnedProjectile projectile, string color)
    {
        // Glows are dropped by distance flown, not by time, so fast and slow projectiles leave
        // equally dense wakes.
        projectile.Object.Add(
            new ParticleSystem
            {
                Frames = [Sprites.Get("battle/fx_glow")],
                Material = Material.Additive,
                SortingLayer = SortingLayer.FX,
                PlayOnEnable = true,
                Loop = true,
                RateOverDistance = 5,
                Lifetime = 0.3f,
                StartSize = 0.35f,
                StartColor = Color.Hex(color).WithAlpha(0.6f),
                SizeOverLifetime = new(Curve.Linear((0, 1), (1, 0.2f))),
            }
        );
        // These two settings belong with the particle system above: they put it under the
        // spawner's control and give it the fade time.
        projectile.SpawnParams.CommonOpt.ParticleSystemControl = true;
        projectile.SpawnParams.CommonOpt.PSFadeTime = TrailFadeSeconds;
        return projectile;
    }

    private static AASpawnedProjectile BuildVolley()
    {
        var volley = Build("Volley", "battle/fx_arrow", 1.2f, 30, arc: 0);
        volley.RandomRadius = 0.4f;
        var pictures = volley.ManagedComponents.SortingOrderForSpriteRenderer.ToList();
        // Starts at 1 because Build has already made the arrow in the centre, which brings the
        // total to VolleyArrows.
        for (var i = 1; i < VolleyArrows; i++)
        {
            // A sunflower's seeds: even, but in no visible pattern.
            var picture = AddPicture(volley.Object, "battle/fx_arrow", 1.2f);
            // The square root gives each arrow an equal share of the area; without it they would
            // crowd the centre. Arrow 7 of 14 lies at 2.4 × √0.5, about 1.7, and the last at about
            // 2.3.
            var place = Maths.Direction(i * GoldenAngle) * VolleyRadius * MathF.Sqrt(i / (float)VolleyArrows);
            // The offset is in the projectile's own space, which turns with its flight, so the
            // circle is flattened along the local X axis.
            picture.Object.LocalPosition = new(place.X / EllipseArea.AspectRatio, place.Y, 0);
            pictures.Add(picture);
        }
        // Writes the extended list back, since ToList made a copy and the added pictures would
        // otherwise go unmanaged.
        volley.ManagedComponents.SortingOrderForSpriteRenderer = [.. pictures];
        return volley.EndingIn(EffectTemplates.VolleyImpact);
    }
}
