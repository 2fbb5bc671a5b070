/*
 * Tests the user interface from layout to input: where rectangles land, how text fits, which
 * element gets a click, and how canvases and cameras map to the screen. Each test builds its
 * elements on a fresh _canvas. The input tests report pointer events through Input, and these take
 * effect only in the following Step. AddButton counts clicks in _clicks, and Swipe plays a whole
 * press, move and release.
 */
namespace Hexhold.Engine.Tests;

public sealed class InterfaceTests : EngineTest
{
    private static readonly Vector2 Middle = Screen.Size / 2;

    private readonly Canvas _canvas;
    private int _clicks;

    public InterfaceTests() => _canvas = new Template<Canvas>(() => Canvas.Build("canvas")).Instantiate();

    [Fact]
    public void AnchorsPivotsAndMarginsPlaceRectanglesOnTheScreen()
    {
        // On a screen of 1920 by 1080 the panel spans x from 1500 to 1900 and y from 870 to 1070,
        // with y counted upwards. The margins are left, top, right and bottom, so inner starts at
        // (1510, 910) and measures 360 by 140.
        var panel = _canvas.AddRect("panel").Anchor(Align.TopRight).At(-20, -10).Sized(400, 200);
        var inner = panel.AddRect("inner").Stretch(10, 20, 30, 40);
        Assert.Equal(new Rect(1510, 910, 360, 140), inner.ScreenRect);

        panel.Sized(500, 200);
        Assert.Equal(new Rect(1410, 910, 460, 140), inner.ScreenRect);
    }

    [Fact]
    public void AFittedColumnGrowsWithItsWrappedTextAndSkipsHiddenChildren()
    {
        var column = _canvas.AddRect("column").Sized(300, 0);
        column.Add(
            new ColumnLayout
            {
                Spacing = 10,
                Padding = 5,
                ControlWidth = true,
                ControlHeight = true,
            }
        );
        column.Add(new SizeFitter { Vertical = true });
        var label = column.AddLabel("text", "one two three four five six seven eight nine", 30);
        label.Wrap = true;
        column.AddRect("hidden").Hidden();
        var last = column.AddRect("last").Sized(50, 40);
        Step();

        // The text wraps into three lines, each 36 high at size 30.
        Assert.Equal(3 * 36, label.Rect.Size.Y, 0.01f);
        // The spacing of 10 counts once: the hidden child adds neither height nor a gap.
        Assert.Equal(5 + 3 * 36 + 10 + 40 + 5, column.Size.Y, 0.01f);
        Assert.Equal(column.ScreenRect.Y + 5, last.ScreenRect.Y, 0.01f);
    }

    /// <summary>
    /// Tags do not count as characters, but a stray &lt; or &gt; does. The last text counts all its
    /// 34 characters although they do not fit.
    /// </summary>
    [Theory]
    [InlineData("Hold", false, 4)]
    [InlineData("<color=#ff0000>Hold</color> <size=50%>it</size>", false, 7)]
    [InlineData("a < b > c", false, 9)]
    [InlineData("Держите строй", false, 13)]
    [InlineData("Hold the line until the dawn comes", true, 34)]
    public void TextShrinksToFitAndReportsWhenItCannot(string text, bool overflows, int characters)
    {
        var label = _canvas.AddLabel("label", text, 30).Sized(200, 40);
        Assert.Equal((overflows, characters), (label.Overflows, label.CharacterCount));
    }

    [Fact]
    public void AClickWithinOneFrameReachesTheButtonAroundTheHitAndIsATouchUntilReleased()
    {
        // The image is what the pointer hits; the click has to climb to the button that holds it.
        AddButton(_canvas).AddImage("face").RaycastTarget = true;
        Input.ReportMove(Middle);
        Input.ReportButton(true);
        Input.ReportButton(false);

        // Press and release arrive together but are dealt out over two frames, so that code which
        // looks once a frame sees both.
        Step();
        Assert.Equal(TouchPhase.Began, Input.GetTouch(0).Phase);
        Step();
        Assert.Equal((TouchPhase.Ended, 1), (Input.GetTouch(0).Phase, _clicks));
        Step();
        Assert.Equal(0, Input.TouchCount);
    }

    [Fact]
    public void ClicksThatOutrunTheFramesEndSoonAfterTheHandDoes()
    {
        AddButton(_canvas);
        Input.ReportMove(Middle);
        for (var frame = 0; frame < 60; frame++)
        {
            Input.ReportButton(true);
            Input.ReportButton(false);
            Step();
        }
        // A click takes two frames, so 60 reported clicks in 60 frames leave 30 heard and 30
        // waiting. Of those only 5 may still follow; the rest are dropped.
        var before = _clicks;
        for (var frame = 0; frame < 60; frame++)
            Step();

        Assert.Equal((30, 35), (before, _clicks));
    }

    [Theory]
    [InlineData("covered")]
    [InlineData("disabled")]
    [InlineData("not blocking")]
    [InlineData("masked")]
    [InlineData("released elsewhere")]
    public void AButtonIsNotClicked(string when)
    {
        // The holder's 500 and the button's -500 cancel out, so the button is at the centre but
        // outside the holder's own rectangle. That lets a mask on the holder cut it off. Each case
        // switches on one hindrance and leaves the others without effect.
        var holder = _canvas.AddRect("holder").At(500, 0);
        var button = AddButton(holder).At(-500, 0);
        button.Interactable = when != "disabled";
        holder.Add(new AlphaGroup { BlocksRaycasts = when != "not blocking" });
        holder.Add(new RectMask { Enabled = when == "masked" });
        _canvas.AddRect("cover").Add(new HitArea { Enabled = when == "covered" });

        Swipe(Middle, when == "released elsewhere" ? Vector2.Zero : Middle);

        Assert.Equal(0, _clicks);
    }

    [Theory]
    [InlineData("at once", 0, false)]
    [InlineData("at the third click", 0, false)]
    [InlineData("after a look", 1, false)]
    [InlineData("elsewhere", 1, false)]
    [InlineData("with a slip", 0, false)]
    [InlineData("after a slip", 0, false)]
    [InlineData("and drags", 0, true)]
    public void TheSecondHalfOfADoubleClickDoesNotPressWhatTheFirstBroughtUp(string how, int clicks, bool drags)
    {
        var (pressed, dragged) = (0, false);
        var opener = AddButton(_canvas);
        var window = _canvas.AddRect("window").Stretch().Hidden();
        window.Add<HitArea>();
        var relay = window.Add<PointerRelay>();
        relay.Click += _ => pressed++;
        relay.Drag += _ => dragged = true;

        Click(Middle);
        // The window is not wired up yet, so both clicks reach the opener: an ordinary button
        // hears the two halves of a double click.
        Click(Middle);
        Assert.Equal(2, _clicks);
        opener.Clicked += () => window.SetActive(true);
        // Half a second of rest makes the next press a first click again.
        Seconds(0.5f);
        Swipe(Middle, how == "after a slip" ? Middle + new Vector2(12, 0) : Middle);
        // A further click on the open window, also soon after the last, must not make the one that
        // follows it count.
        if (how == "at the third click")
        {
            Seconds(0.3f);
            Click(Middle);
            Seconds(0.2f);
        }
        // A pause of 0.1 seconds still belongs to the double click; 0.5 is long enough to have
        // looked at the window.
        Seconds(how == "after a look" ? 0.5f : 0.1f);
        var place =
            how == "elsewhere" ? Middle / 2
            : how == "with a slip" ? Middle + new Vector2(18, 12)
            : Middle;
        Swipe(place, how == "and drags" ? Vector2.Zero : place);

        Assert.Equal((clicks, drags), (pressed, dragged));
    }

    [Fact]
    public void WhoeverClicksOnAndOnIsHeardOnceASecondAtLeast()
    {
        var (anew, hurried, pressed) = (0, 0, 0);
        var opener = AddButton(_canvas);
        var window = _canvas.AddRect("window").Stretch().Hidden();
        window.Add<HitArea>();
        window.Add<PointerRelay>().Click += _ => pressed++;
        opener.Clicked += () =>
        {
            anew += Pointer.IsDoubleClick ? 0 : 1;
            hurried += Pointer.IsHurried ? 1 : 0;
            // The button's own handler was added first, so _clicks includes the current click, and
            // the window comes up with the eighth.
            window.SetActive(_clicks == 8);
        };

        ClickOn(times: 8);
        // All eight clicks are heard and all but the first are hurried. Two count as new, the
        // first and one later in the run, so steady clicking is not one endless double click.
        Assert.Equal((8, 2, 7), (_clicks, anew, hurried));
        ClickOn(times: 3);
        // The three clicks right after the window came up are held back. The fourth, after four
        // gaps of a little over 0.2 seconds, gets through.
        Assert.Equal(0, pressed);
        ClickOn(times: 1);
        Assert.Equal(1, pressed);

        static void ClickOn(int times)
        {
            for (; times > 0; times--)
            {
                Click(Middle);
                Seconds(0.2f);
            }
        }
    }

    [Fact]
    public void DraggingAListScrollsItWithinItsEndsInsteadOfClicking()
    {
        var view = _canvas.AddRect("view").Sized(200, 200);
        var content = view.AddRect("content").Anchor(Align.Top).Sized(200, 500);
        var list = view.Add(new ScrollView { Content = content });
        AddButton(content).Stretch();

        Swipe(Middle, Middle + new Vector2(0, 90));
        Assert.Equal(0, _clicks);
        // At least the 90 pixels of the drag, and at most 300, the 500 of the content less the 200
        // of the view.
        Assert.InRange(content.AnchoredPosition.Y, 90, 300);

        // Far more than is left to scroll, so the list must stop exactly at its end, where the
        // normalized position is 0.
        Input.ReportWheel(-50);
        Step();
        Assert.Equal((300, 0), (content.AnchoredPosition.Y, list.NormalizedPosition.Y));
    }

    [Fact]
    public void ACanvasOfASceneCameraLivesInItsWorldUnits()
    {
        var camera = SceneObject.Create("camera").Add(new Camera { Orthographic = true, OrthographicSize = 15 });
        var button = AddButton(new Template<Canvas>(() => Canvas.Build("field", camera)).Instantiate());
        button.Position = new Vector3(10, -5, 0);

        // The camera shows 30 units over 1080 pixels, 36 a unit, so (10, -5) lies 360 pixels right
        // of the middle and 180 below it.
        var place = Middle + new Vector2(360, -180);
        Swipe(place, place);

        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void APerspectiveCameraProjectsAndPicksTheSameGroundPoint()
    {
        var camera = SceneObject.Create("camera").Add(new Camera { FieldOfView = 30 });
        camera.Position = new Vector3(70, 60, -10);
        camera.Object.LookAt(new Vector3(70, 0, 50));
        // 10 units right of the point the camera looks at and 8 beyond it, so it must appear right
        // of and above the middle.
        var ground = new Vector3(80, 0, 58);

        var point = camera.WorldToScreenPoint(ground).XY;
        camera.ScreenPointToRay(point).HitPlane(Vector3.Zero, Vector3.UnitY, out var picked);

        Assert.True(point.X > Middle.X && point.Y > Middle.Y, "+x is to the right and +z farther up");
        Assert.True(Vector3.Distance(ground, picked) < 0.01f);
    }

    /// <summary>
    /// A Step after each report keeps press, move and release in separate frames. With equal points
    /// it is a plain click.
    /// </summary>
    private static void Swipe(Vector2 from, Vector2 to)
    {
        Input.ReportMove(from);
        Input.ReportButton(true);
        Step();
        Input.ReportMove(to);
        Step();
        Input.ReportButton(false);
        Step();
    }

    private Button AddButton(Entity parent)
    {
        var button = parent.AddRect("button").Add<Button>();
        button.Clicked += () => _clicks++;
        return button;
    }
}
