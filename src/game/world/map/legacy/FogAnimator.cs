namespace Hexhold.WorldMap;

/// <summary>Scrolls the cloud texture of a fog material, once round in 100 seconds at speed 1.</summary>
public sealed class FogAnimator : Component
{
    internal Material _material = null!;
    internal float _speed = 1;

    public float offsetX { get; private set; }

    protected override void Update()
    {
        offsetX = Maths.Repeat(offsetX + Time.Delta * _speed / 100, 1);
        _material.SetFloat("_MainTexOffsetX", offsetX);
    }
}
