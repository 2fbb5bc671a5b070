/*
 * Builds the two lairs that creatures come out of, the bear's den and the cemetery. Lair makes the
 * root with its picture and depth sorting, and each method then adds a pool of creatures, a
 * variable dictionary and the spawn point that ties them to a player. The roots are returned
 * without a parent, so nothing appears until the scene adds them.
 */
namespace Hexhold.Units;

/// <summary>The places on a battlefield that creatures come from.</summary>
public static class NpcSpawnPoints
{
    private const float BearReturnSeconds = 25;
    private const float SoulAreaRadius = 8;
    private const float GraveRadius = 2.4f;
    private const int Graves = 6;
    private const int MostSkeletons = 32;

    /// <summary>A detached bear's den, for the scene to add.</summary>
    public static BearSpawnPoint Bear(Player player, Vector2 position)
    {
        var root = Lair("Den", "battle/den", position);
        // The pool's capacity of one keeps the den to a single bear. The cooldown is 25 seconds,
        // with the flag set that skips it at the start.
        return root.Add(
            new BearSpawnPoint
            {
                _player = player,
                _variables = root.Add<VariableDictionary>(),
                _bearPool = root.AddPool("Bears", NpcTemplates.Bear, capacity: 1),
                _cooldown = root.Add(new FixedCooldown { cooldown = BearReturnSeconds, skipCooldownOnStart = true }),
                _revivalUITemplate = HeroRevivalUI.Template,
                _uiTransform = root.AddPivot("Revival", y: 3),
                _spawnPosition = root.AddPivot("Mouth", y: -1.5f),
                _onSpawn = () => SoundManager.PlaySound(SoundTypes.DeploySFX, AudioClips.Get("bear_roar")),
            }
        );
    }

    /// <summary>A detached cemetery, for the scene to add.</summary>
    public static SkeletonSpawnPoint Cemetery(Player player, Vector2 position)
    {
        var root = Lair("Cemetery", "battle/cemetery", position);

        var graves = root.AddChild("Graves");
        // Spreads the graves evenly: with six of them they stand at 0, 60, 120 and so on up to
        // 300, on an ellipse flattened to suit the ground. The children of this object are the
        // spawn points, so their number follows the constant.
        for (var i = 0; i < Graves; i++)
            graves.AddChild("Grave").LocalPosition = (
                Maths.Direction(i * 360f / Graves) * new Vector2(GraveRadius, GraveRadius / EllipseArea.AspectRatio)
            ).ToVector3();

        return root.Add(
            new SkeletonSpawnPoint
            {
                _player = player,
                _variables = root.Add<VariableDictionary>(),
                _skeletonPool = root.AddPool("Skeletons", NpcTemplates.Skeleton, MostSkeletons),
                _revivalUITemplate = SkeletonRevivalUI.Template,
                _uiTransform = root.AddPivot("Souls", y: 3.2f),
                _colliderTakingSouls = root.Add(new CircleCollider2D { Radius = SoulAreaRadius }),
                _soulTargetPoint = root.AddPivot("Crypt", y: 0.5f),
                _spawnPointsRoot = graves,
                _onSpawn = () => SoundManager.PlaySound(SoundTypes.DeploySFX, AudioClips.Get("skeleton_rise")),
            }
        );
    }

    private static SceneObject Lair(string name, string sprite, Vector2 position)
    {
        var root = new SceneObject(name) { LocalPosition = position.ToVector3() };
        var picture = root.AddPicture("Picture", sprite, SortingLayer.Default);
        // The lair does not move, so it is sorted in static mode, and its picture must be listed
        // here to be sorted.
        root.Add(
            new YSorter
            {
                sortingMode = YSorter.SortingMode.Static,
                sortedSprites = [picture.Object.Add<SpriteSortingOrder>()],
            }
        );
        return root;
    }
}
