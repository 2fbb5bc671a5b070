/*
 * Checks that the points counter runs for the expected number of frames and stops on the exact
 * sum.
 */
namespace Hexhold.Tests.Campaigns;

public sealed class PointTextsMixerTests : EngineTest
{
    /// <summary>
    /// A frame adds a hundredth of max, but at least 1: 255 by tens takes 26 frames, the last
    /// adding only 5, and 40 by ones takes 40.
    /// </summary>
    [Theory]
    [InlineData(1000, 255, 26)]
    [InlineData(99, 40, 40)]
    [InlineData(0, 0, 0)]
    public void ACountTakesAHundredthOfTheBarEachFrameAndEndsExactly(int max, int gain, int frames)
    {
        var root = SceneObject.Create("Counter");
        var mixer = root.Add(new PointTextsMixer { _pointsText = new RectObject("Text").Add<Label>() });
        var count = mixer.StartIncPoints(5, max, gain, null, withDelay: false);
        var taken = 0;
        for (; count.IsRunning; taken++)
            Step();
        Assert.Equal((frames, $"{5 + gain}"), (taken, mixer._pointsText!.Text));
    }
}
