/*
 * Checks that the end-of-battle banner shows the right side, closes itself after about 3 seconds
 * and reports its closing once.
 */
namespace Hexhold.Tests.Battle;

public sealed class FXWindowTests : EngineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheBannerClosesOnceWhetherItIsSkippedOrWaitedOutWithTimeStopped(bool isSkipped)
    {
        var root = new RectObject("FXWindow");
        var window = root.Add(
            new FXWindow
            {
                _fxWin = root.AddChild("Win"),
                _fxLose = root.AddChild("Lose"),
                _skipButton = root.AddRect("Skip").Add<Button>(),
            }
        );
        root.SetParent(SceneObject.Create("Scene"));
        // The banner must close on unscaled time, or it would stay open for good.
        Time.Scale = 0f;
        var closings = 0;

        window.Show(isWin: true, 0, 0, () => closings++);
        Seconds(2.9f);
        Assert.Equal((true, false, 0), (window._fxWin.IsActive, window._fxLose.IsActive, closings));

        if (isSkipped)
            window._skipButton.Press();
        Assert.Equal(isSkipped ? 1 : 0, closings);
        // Passes the 3-second mark. After a skip the pending close must not call back a second
        // time.
        Seconds(0.2f);
        Assert.Equal((false, 1), (root.IsActive, closings));
    }
}
