namespace Hexhold.Workbench;

/// <summary>One of a <see cref="TestCombi"/>. It writes its place to its material, where no shader reads it.</summary>
internal sealed class TestUnit : Component
{
    private const float Reach = 20;
    private const float DegreesPerSecond = 100;

    public required SpriteRenderer _renderer;
    public required List<Sprite> frames;
    public float _angle;
    public Vector3 _move;

    public int indexFrame { get; init; }

    public static Vector3 RandomPlace() => new(Rng.Range(-Reach, Reach), 0, Rng.Range(-Reach, Reach));

    public void UpdateAnimation()
    {
        _angle += Time.Delta * DegreesPerSecond;
        _move = Position;
        _renderer.Material?.SetVectors("_Direct", new Vector4(_move, 0));
    }

    protected override void OnCreate()
    {
        (_angle, _move) = (Rng.Range(0, 360), RandomPlace());
        _renderer.Sprite = frames[indexFrame];
    }
}
