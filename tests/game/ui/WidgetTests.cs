/*
 * Tests ready-made widgets such as bars, buttons, lists, counters and captions through the values
 * and events they show. UiTest supplies the interface they are built on, and each test makes its
 * own canvas. Animated widgets are checked at chosen moments, some of them just before and just
 * after a change is due.
 */
namespace Hexhold.Tests.UI;

public sealed class WidgetTests : UiTest
{
    [Theory]
    [InlineData(0.25f)]
    [InlineData(1f)]
    [InlineData(3f)]
    public void ABarAnimationEndsAtItsTargetAtAnySpeed(float speed)
    {
        var bar = NewCanvas().AddBar("Bar", UIColor.Green, 300f);
        // The bar heads for 40 of 50, hence 0.8. Six steps must be enough even at the slowest
        // speed, and the fastest must not overshoot.
        bar.Object.Add<BarAnimator>().StartAnimBar(10f, 40f, 50f, 0f, speed);
        Step(6);
        Assert.Equal(0.8f, bar.Value, 3);
    }

    /// <summary>
    /// A maximum of 0 or one that is not a number leaves the bar empty, and a null value shows both
    /// as 0. In the second case 1 of 100 would fill 0.01, but the minimum of 10 raises that to 0.1.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0f, "3 / 0", 0f)]
    [InlineData(1, 100, 10f, "1 / 100", 0.1f)]
    [InlineData(5, "many", 0f, "5 / many", 0f)]
    [InlineData(null, 10, 0f, "0 / 0", 0f)]
    public void ABarShowsAnyTwoValuesWithoutDividingByZero(
        object? value,
        object max,
        float min,
        string caption,
        float fill
    )
    {
        var bar = NewCanvas().AddBar("Bar", UIColor.Green, 300f);
        bar.SetDataShort(value, max, min);
        Assert.Equal((caption, fill), (bar._label!.Text, bar.Value));
    }

    [Fact]
    public void AFilledBarReportsEachTimeItFillsAndStartsOver()
    {
        var bar = NewCanvas().AddFillBar("Bar", UIColor.Green, 300f);
        var events = "";
        (bar._onStarted, bar._onCompleted) = (() => events += "start ", () => events += "full ");
        // Only a change to 1 reports \"full\", so the repeated 1 is silent, while the one after
        // 0.5 reports again. Going back to 0 reports \"start\", but the 0 set at the beginning
        // does not.
        foreach (var value in new[] { 0f, 1f, 1f, 0.5f, 1f, 0f })
            bar.Value = value;
        Assert.Equal("full full start ", events);
    }

    [Fact]
    public void ADisabledButtonGreysAndAnswersAClickOnlyWithItsRefusingSound()
    {
        var clicks = 0;
        var button = NewCanvas().AddButton("Buy", "Button.Ok", () => clicks++);
        button.Face.AddBar("Bar", UIColor.Green, 100f);
        // The button is switched off through interactable and on again through Interactable; both
        // have to change the grey look as well as the clicks.
        button.interactable = false;
        Click(button.Rect.ScreenRect.Center);
        Assert.Equal((0, true), (clicks, button.Get<AlphaGroup>()!.Grey));

        button.Interactable = true;
        Click(button.Rect.ScreenRect.Center);
        Assert.Equal((1, false), (clicks, button.Get<AlphaGroup>()!.Grey));
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(4, 0)]
    public void ATravellingListElementLandsAtItsNewIndex(int from, int to)
    {
        var canvas = NewCanvas();
        var list = canvas.AddScrollList("List", 300f, 250f);
        var rows = Enumerable.Range(0, 6).Select(i => list.Content.AddRect($"Row{i}")).ToArray();
        var animator = list.Object.Add(
            new ScrollElementAnimator
            {
                _rect = list.Rect,
                _content = list.Content,
                _dragParent = canvas,
                _scrollRect = list,
                _increasingHole = list.Content.AddRect("In"),
                _decreasingHole = list.Content.AddRect("Out"),
            }
        );

        animator.StartAnimation(from, to, rows[from]);
        // The row is still under the canvas at 1.5 seconds and back in the list by 2.7. The two
        // holes share its parent, so neither may be left in front of it, or its index would be
        // off.
        Seconds(1.5f);
        Assert.Same(canvas, rows[from].Parent);
        Seconds(1.2f);

        Assert.Equal(
            (list.Content, to, Vector3.One),
            (rows[from].Parent, rows[from].SiblingIndex, rows[from].LocalScale)
        );
    }

    [Fact]
    public void ANumberCountsToExactlyItsTarget()
    {
        var label = NewCanvas().AddValue("Number", "", TextStyle.Body, 100f);
        label.Object.Add(new UINumberTweener { showSign = true }).TweenFromTo(0, 10);
        // Just past 0.25 seconds the count is halfway, and by 0.56 it must have stopped at 10
        // exactly.
        Seconds(0.26f);
        Assert.Equal("+5", label.Text);
        Seconds(0.3f);
        Assert.Equal("+10", label.Text);
    }

    [Fact]
    public void CaptionsFindTheirLabelsAndAnIndicatorGoesOut()
    {
        var canvas = NewCanvas();
        Label Text(RectObject parent) => parent.AddValue("Text", "", TextStyle.Body, 300f);
        var heading = canvas.AddRect("Heading");
        var (item, header, version) = (Text(heading), Text(canvas), Text(canvas));

        // The title is given no label, so it has to find the one beneath its heading. The
        // highlight then copies that label's text to the header.
        heading.Add<UITitleList>().text = "Archers";
        canvas.Add(new UIToggleHighlight { itemLabelText = item, selectedText = header }).Selected();
        Assert.Equal("Archers", header.Text);

        version.Object.Add<ApplicationVersionUI>();
        Assert.StartsWith($"v{Application.Version}.", version.Text);

        var mark = canvas.AddIcon("Mark", null, 40f);
        canvas.Add(new AbilitySlotIndicator { _indicator = mark }).SetIndicator(false);
        Assert.False(mark.Enabled);
    }

    [Fact]
    public void PassingEffectsRemoveTheirObjectsOnTime()
    {
        var canvas = NewCanvas();
        var spark = canvas.AddRect("Spark").Add<UIObjectFX>().SetData(1f);
        var arrow = canvas.AddRect("Arrow").Add<UIArrowDirectAnim>().Object;
        (bool, bool) AliveAfter(float seconds)
        {
            Seconds(seconds);
            return (spark.IsAlive(), arrow.IsAlive());
        }

        // Each call moves the clock on, so the checks fall at 0.9, 1.1, 2.9 and 3.1 seconds. The
        // spark goes after the 1 second it was given, the arrow at about 3 by its own timing.
        Assert.Equal(
            [(true, true), (false, true), (false, true), (false, false)],
            new[] { 0.9f, 0.2f, 1.8f, 0.2f }.Select(AliveAfter).ToList()
        );
    }
}
