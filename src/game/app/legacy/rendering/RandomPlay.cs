namespace Hexhold.App;

/// <summary>Starts the object's animator up to a second late, so that copies do not move in step.</summary>
public sealed class RandomPlay : Component
{
    protected override void OnCreate() => Object.Require<Animator>().Enabled = false;

    protected override void OnStart() => this.RunDelayed(Rng.Value, () => Object.Require<Animator>().Enabled = true);
}
