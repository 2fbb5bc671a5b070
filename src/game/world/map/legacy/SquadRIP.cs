namespace Hexhold.WorldMap;

/// <summary>A grave marker that lies at a random angle.</summary>
public sealed class SquadRIP : Component
{
    protected override void OnStart() => Object.Rotation = Maths.Euler(45, 0, Rng.Range(0, 360));
}
