namespace Hexhold.CellBattle;

/// <summary>A marker that runs from one point to another. The replay has no use for it.</summary>
public sealed class UIBattleUnit : Component
{
    public float speed = 5;

    private Vector3 _pointStart;
    private Vector3 _pointEnd;
    private bool _hideEnd;

    // The share of the way that is behind it, and the share that a second adds.
    private float _dist;
    private float _step;

    public void SetSpeed(float value) => speed = value * 10;

    public void SetPath(Vector3 pointStart, Vector3 pointEnd, bool hideEnd)
    {
        Object.SetActive(true);
        (_pointStart, _pointEnd, _hideEnd) = (pointStart, pointEnd, hideEnd);
        var length = Vector3.Distance(pointStart, pointEnd);
        (_dist, _step) = length > 0 ? (0f, speed / length) : (1f, 0f);
        Position = pointStart;
    }

    protected override void Update()
    {
        _dist = MathF.Min(_dist + _step * Time.Delta, 1);
        Position = Vector3.Lerp(_pointStart, _pointEnd, _dist);
        if (_dist == 1 && _hideEnd)
            Object.SetActive(false);
    }
}
