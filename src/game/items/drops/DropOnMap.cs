namespace Hexhold.Items;

/// <summary>Something thrown onto a map, which lies there until it is tapped. It stands for a reward, and gives none.</summary>
public sealed class DropOnMap : Component
{
    public const int Layer = 14;

    private const float FallSeconds = 0.8f;
    private const float ArcHeight = 3;

    public float radMin = 1;
    public float radMax = 2;

    /// <summary>How far it has come, from 0 to 1. Its animation sets this.</summary>
    public float distance;

    private SceneObject? startPoint;
    private Vector3 finishPos;
    private Camera? _cam;
    private bool isTaked;

    public int value { get; private set; }

    public static DropOnMap Build(string name, string sprite)
    {
        var root = new SceneObject(name) { Layer = Layer };
        var picture = root.AddChild("Picture")
            .Add(new SpriteRenderer { Sprite = Sprites.Get(sprite), SortingLayer = SortingLayer.FX });
        var drop = root.Add(new DropOnMap { radMin = 4.2f, radMax = 5.6f });
        root.Add(new CircleCollider2D { Radius = 1.5f });
        root.Add(new Animator { DefaultState = "fall" })
            .AddState("fall", () => Tween.Value(0, 1, FallSeconds, Fall).SetEase(Ease.Linear));
        return drop;

        void Fall(float share)
        {
            drop.distance = share;
            picture.At(0, ArcHeight * MathF.Sin(share * MathF.PI));
        }
    }

    /// <summary>Sends it from one point to a random spot on a ring round another.</summary>
    public void SetData(SceneObject from, SceneObject to, int value, Camera? cam)
    {
        (startPoint, this.value, _cam) = (from, value, cam);
        var angle = Rng.Range(0, 360);
        finishPos = to.Position + new Vector2(0, Rng.Range(radMin, radMax)).Rotated(angle).ToVector3();
        Update();
    }

    public void TakeDrop()
    {
        if (_cam is null || isTaked)
            return;
        isTaked = true;
        Object.Destroy();
    }

    protected override void OnCreate() =>
        MessageBroker
            .Receive<string>()
            .Where(message => message == "FinishingAllDrops")
            .Subscribe(_ => Object.Destroy())
            .AddTo(this);

    protected override void Update()
    {
        if (startPoint.IsAlive())
            Position = Vector3.Lerp(startPoint.Position, finishPos, Maths.Clamp01(distance));
    }
}
