namespace Hexhold.BattleCore;

/// <summary>
/// One battlefield, in world units around the origin. The same file gives the scene, the walkable ground, the
/// battle tile of the world map and the painted picture of the ground.
/// </summary>
public sealed class BattleField
{
    public const string Folder = "data/fields";

    /// <summary>Units keep this far from water and obstacles, so that they are never drawn standing in them.</summary>
    private const float Clearance = 0.6f;

    private const float CellSize = 0.5f;

    /// <summary>The part of the screen that may be walked on.</summary>
    public static readonly Rect Ground = new(-24.5f, -12.5f, 49f, 24f);

    public FieldTerrain terrain;

    /// <summary>The plots whose owner and building each battle draws anew.</summary>
    public List<Vector2> sites = [];

    /// <summary>The buildings that stand here in every battle.</summary>
    public List<Building> buildings = [];

    public List<WavePoint> waves = [];
    public List<Lair> lairs = [];

    /// <summary>Only painted: units take the shortest way.</summary>
    public List<Course> roads = [];

    public List<Course> rivers = [];
    public List<Bridge> bridges = [];
    public List<Obstacle> obstacles = [];

    private static List<BattleField>? _all;
    private NavMesh? _mesh;

    public enum ObstacleKind
    {
        Woods,
        Rocks,
        Pond,
    }

    public static IReadOnlyList<BattleField> All => _all ??= DataFile.List(Folder).ConvertAll(Load);

    /// <summary>The name of its file and of its ground sprite.</summary>
    public string Name { get; private set; } = "";

    public string SceneName => $"Battle_{Name}";

    /// <summary>The creature whose hex this field serves; null for an ordinary field.</summary>
    public FieldCreature? Boss => lairs.FirstOrDefault()?.creature;

    /// <summary>Every place where a building stands.</summary>
    public IEnumerable<Vector2> Plots => buildings.Select(building => building.at).Concat(sites);

    public NavMesh Mesh => _mesh ??= new NavMesh(Ground, CellSize, IsWalkable);

    public static BattleField Named(string name) =>
        All.FirstOrDefault(field => field.Name == name) ?? throw new GameDesignException($"There is no field '{name}'");

    /// <summary>The key by which battle data names a place: its position truncated toward zero.</summary>
    public static Vector2Int CoordsOf(Vector2 position) => new((int)position.X, (int)position.Y);

    public bool IsWalkable(Vector2 point) =>
        Ground.Contains(point)
        && !obstacles.Any(obstacle => obstacle.Covers(point))
        && (!rivers.Any(river => river.Covers(point)) || bridges.Any(bridge => bridge.Carries(point)));

    /// <summary>Whether the ground is painted as river or pond at the point.</summary>
    public bool IsWater(Vector2 point) =>
        obstacles.Any(obstacle => obstacle.kind == ObstacleKind.Pond && obstacle.Covers(point, margin: 0))
        || (
            rivers.Any(river => river.Covers(point, margin: 0))
            && !bridges.Any(bridge => bridge.Carries(point, margin: 0))
        );

    private static BattleField Load(string path)
    {
        var field = DataFile.Read<BattleField>(path);
        field.Name = Path.GetFileNameWithoutExtension(path);
        return field;
    }

    /// <summary>A fixed building. A hex may give it another owner.</summary>
    public sealed class Building
    {
        public BuildType type;
        public Player owner;
        public Vector2 at;

        /// <summary>The swordsmen in it at the start of a battle for a hex, unless the hex hands it out anew.</summary>
        public int guard;
    }

    /// <summary>Where waves enter, if the hex has any, and the point they march to.</summary>
    public sealed class WavePoint
    {
        public Vector2 at;
        public Vector2 target;
    }

    public sealed class Lair
    {
        public FieldCreature creature;
        public Player owner;
        public Vector2 at;
    }

    /// <summary>A band along a line of points.</summary>
    public sealed class Course
    {
        public float width;
        public List<Vector2> points = [];

        public bool Covers(Vector2 point, float margin = Clearance) =>
            points.Zip(points.Skip(1)).Any(leg => DistanceToLeg(point, leg.First, leg.Second) < width / 2f + margin);

        private static float DistanceToLeg(Vector2 point, Vector2 from, Vector2 to)
        {
            var along = Maths.Clamp01(Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to));
            return Vector2.Distance(point, Vector2.Lerp(from, to, along));
        }
    }

    /// <summary>A deck that runs from west to east.</summary>
    public sealed class Bridge
    {
        public Vector2 at;
        public Vector2 size;

        /// <summary>The foot of the near parapet: everybody on the deck passes behind it.</summary>
        public Vector2 Parapet => at - new Vector2(0, (size.Y - Clearance) / 2f);

        public bool Carries(Vector2 point, float margin = Clearance) =>
            MathF.Abs(point.X - at.X) <= size.X / 2f + margin
            && point.Y - at.Y <= size.Y / 2f - margin / 2f
            && at.Y - point.Y <= size.Y / 2f - margin;
    }

    /// <summary>An ellipse that nobody can enter.</summary>
    public sealed class Obstacle
    {
        public ObstacleKind kind;
        public Vector2 at;
        public Vector2 radii;

        public bool Covers(Vector2 point, float margin = Clearance) =>
            ((point - at) / (radii + new Vector2(margin))).LengthSquared() < 1f;
    }
}
