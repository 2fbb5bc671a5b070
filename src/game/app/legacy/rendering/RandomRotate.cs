namespace Hexhold.App;

/// <summary>Tilts a decoration, turns it at random and scatters it around its parent.</summary>
public sealed class RandomRotate : Component
{
    protected override void OnStart()
    {
        Object.LocalRotation *= Maths.Euler(45, 0, Rng.Range(0, 360));
        Object.LocalPosition = new Vector3(Rng.Range(-16f, 16f), Rng.Range(-8f, 8f), 0);
    }
}
