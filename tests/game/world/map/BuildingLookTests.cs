/*
 * Runs building animations through simulated seconds and samples them just before and after the
 * moments that matter. Plain squares serve as walls and overlay, and their alpha shows how far a
 * fade has come.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class BuildingLookTests : PictureTest
{
    [Fact]
    public void ABuildingFadesInAfterItsDelayUntilItIsSolid()
    {
        var walls = Square();
        walls.Object.Add(new BuildGraphicTemplate { alphaGroup = [walls, null] }).CreateBuildingWithAlpha();

        // The samples fall at 0.95, 1.15 and 1.45 seconds: still invisible, partly faded in, then
        // solid.
        Seconds(0.95f);
        Assert.Equal(0, walls.Alpha);
        Seconds(0.2f);
        Assert.InRange(walls.Alpha, 0.3f, 0.6f);
        Seconds(0.3f);
        Assert.Equal("FFFFFFFF", Seen());
    }

    [Fact]
    public void TheUpgradeOverlayComesAtOnceAndGoesLateEvenDuringAPause()
    {
        // With a scale of zero, scaled time stands still, so both fades below have to run on
        // unscaled time.
        Time.Scale = 0;
        var (walls, overlay) = (Square(), Square());
        var look = walls.Object.Add(new BuildGraphicTemplate { alphaGroup = [walls, overlay] });

        look.ShowBuild();
        Assert.Equal(0, overlay.Alpha);
        Seconds(1.1f);
        // The overlay is still opaque 1.4 seconds after this call and gone by 2.6.
        look.HideBuild();
        Seconds(1.4f);
        Assert.Equal(1, overlay.Alpha);
        Seconds(1.2f);
        Assert.Equal((1, 0), (walls.Alpha, overlay.Alpha));
    }

    [Fact]
    public void AFinishedUpgradePlaysOutBeforeItIsRemoved()
    {
        var site = SceneObject.Create("Site").Add<BuildGraphicTemplate>();
        var crane = site
            .Object.AddChild("Crane")
            .Add<Animator>()
            .AddState("Done", () => null)
            .OnTrigger("finish", "Done");
        var dust = crane.Object.Add(new ParticleSystem { Loop = true, PlayOnEnable = true });

        site.FinishUpgrade();
        // The site must outlive 3.9 seconds and be gone by 4.1, after the animator has reached
        // Done and the looping dust has stopped emitting.
        Seconds(3.9f);
        Assert.Equal(("Done", false, false), (crane.CurrentState, dust.IsEmitting, site.IsDestroyed));
        Seconds(0.2f);
        Assert.True(site.IsDestroyed);
    }
}
