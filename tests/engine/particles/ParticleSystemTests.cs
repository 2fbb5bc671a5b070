/*
 * Tests how many particles a system emits, when it ends, and how a trail counts distance, by
 * letting time pass and reading ParticleCount.
 */
namespace Hexhold.Engine.Tests;

public sealed class ParticleSystemTests : EngineTest
{
    [Theory]
    [InlineData(200, 15)]
    [InlineData(8, 8)]
    public void ItEmitsItsBurstAndRateUpToTheLimitAndThenRunsOut(int limit, int peak)
    {
        var system = SceneObject
            .Create("Smoke")
            .Add(
                new ParticleSystem
                {
                    Burst = 5,
                    Rate = 21,
                    Duration = 0.5f,
                    MaxParticles = limit,
                    PlayOnEnable = true,
                }
            );

        // A rate of 21 over half a second gives 10 whole particles, and the burst of 5 makes 15,
        // unless the limit of 8 cuts in. Emission is over by now, but the living particles keep
        // the system playing.
        Seconds(0.9f);
        Assert.Equal((peak, false, true), (system.ParticleCount, system.IsEmitting, system.IsPlaying));
        Seconds(0.7f);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void ATrailIsLaidByDistanceAndNotAcrossTheJumpOfAReusedObject()
    {
        var root = SceneObject.Create("Bolt").Add<ParticleSystem>();
        var trail = root.Object.AddChild("Trail").Add(new ParticleSystem { Loop = true, RateOverDistance = 2 });
        root.Play();
        Step();
        root.Position = new(3, 0, 0);
        Step();
        // 3 units at 2 particles each.
        Assert.Equal(6, trail.ParticleCount);

        root.Object.SetActive(false);
        root.Object.SetActive(true);
        root.Play();
        // The jump of 37 units comes before the first Step after the restart. If it counted, it
        // would lay 74 particles.
        root.Position = new(40, 0, 0);
        Step();
        Assert.Equal(0, trail.ParticleCount);
    }
}
