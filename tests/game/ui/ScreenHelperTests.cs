/*
 * Exercises interface components by building small object trees, feeding in pointer input or
 * property changes, and reading back the visible, audible or hit-tested result. Each test starts
 * on the shared interface and scene camera that UiTest sets up, and most put a fresh canvas on
 * them. Components that work per frame need Step, Seconds or Click between a change and its check,
 * while the layout test calls its component directly.
 */
namespace Hexhold.Tests.UI;

public sealed class ScreenHelperTests : UiTest
{
    private static readonly Vector2 Middle = Screen.Rect.Center;

    /// <summary>
    /// The disabled relay on Asleep lies between the button and the row, so a forwarded click has
    /// to pass over it. The joined names also fix the order: the button hears the click before the
    /// row does.
    /// </summary>
    [Theory]
    [InlineData(true, "button row")]
    [InlineData(false, "button")]
    public void AForwardedClickReachesTheFirstParentThatIsListening(bool forwards, string heard)
    {
        List<string> clicks = [];
        var row = NewCanvas().AddRect("Row");
        var asleep = row.AddRect("Asleep");
        var button = asleep.AddRect("Button");
        row.Add<PointerRelay>().Click += _ => clicks.Add("row");
        asleep.Add(new PointerRelay { Enabled = false }).Click += _ => clicks.Add("asleep");
        button.Add<Button>().Clicked += () => clicks.Add("button");
        button.Add(new UIEventForwarder { ForwardPointerEvents = forwards });

        Click(Middle);

        Assert.Equal(heard, string.Join(' ', clicks));
    }

    [Fact]
    public void AForwardedDragScrollsTheListPastAClickableRowAndIsNoClick()
    {
        var clicks = 0;
        var list = NewCanvas().AddScrollList("List", 300, 300);
        var row = list.Content.AddRect("Row").Sized(300, 900);
        row.Add<PointerRelay>().Click += _ => clicks++;
        var button = row.AddRect("Button").Stretch();
        button.Add<Button>().Clicked += () => clicks++;
        button.Add(new UIEventForwarder { ForwardPointerEvents = true, ForwardDragEvents = true });
        Step();
        var before = row.Position.Y;

        Input.ReportMove(Middle);
        Input.ReportButton(true);
        // The pointer travels 100 in all, with a step before each move so that the press is
        // handled before any movement. The check below accepts 60 to 200 of scrolling, not exactly
        // 100.
        for (var move = 1; move <= 5; move++)
        {
            Step();
            Input.ReportMove(Middle + new Vector2(0, 20 * move));
        }
        Input.ReportButton(false);
        Step(2);

        Assert.Equal(0, clicks);
        Assert.InRange(row.Position.Y - before, 60, 200);
    }

    [Fact]
    public void AnEmptyGraphicCountsAsInterfaceUntilItIsMarked()
    {
        var catcher = NewCanvas().AddRect("Catcher").Add<EmptyGraphics>();
        Step();
        Assert.True(Helper.CheckCanvas(Middle));

        // The mark changes only the answer of CheckCanvas; a raycast at the same point must still
        // return the catcher.
        catcher.Object.Add<IgnoreCheckIsOverUI>();
        Assert.Equal((false, catcher.Object), (Helper.CheckCanvas(Middle), Pointer.Raycast(Middle)));
    }

    [Fact]
    public void ACanvasDrawnThroughTheMainCameraIsStillHitWhereItShows()
    {
        (SceneCamera.Object.Tag, SceneCamera.Orthographic) = (Camera.MainTag, true);
        var canvas = NewCanvas();
        var button = canvas.AddRect("Button").At(400, 0).Add<Button>();

        canvas.Add<CanvasCameraFinder>();
        Step();

        Assert.Equal(
            (SceneCamera, button.Object),
            (canvas.Canvas!.Camera, Pointer.Raycast(Middle + new Vector2(400, 0)))
        );
    }

    /// <summary>
    /// The last point in list order whose ratio is at least the screen's gives the weight. The
    /// expected values place the screen above 16:10 and no wider than 16:9, so 4:10 and 16:10 leave
    /// the win to 16:9 with 2, while 21:10 takes it with 3.
    /// </summary>
    [Theory]
    [InlineData(4, 2)]
    [InlineData(16, 2)]
    [InlineData(21, 3)]
    public void TheLastControlPointAsWideAsTheScreenWins(float lastWidth, float weight)
    {
        var canvas = NewCanvas();
        var last = new ResolutionControlPoint(new Vector2(lastWidth, 10), 3);

        canvas.Add(
            new ResolutionControlPointsDrawer
            {
                resolutionControlPoints = [new(new(2, 1), 1), new(new(16, 9), 2), last],
            }
        );

        Assert.Equal(weight, canvas.Canvas!.MatchWeight);
    }

    /// <summary>
    /// The results fit a 16:9 screen: 32 by 9 is twice as wide in proportion, so the scale goes
    /// from 2 to 4, and 12 by 9 leaves it alone. Doubling again in each of the three steps would
    /// end at 16.
    /// </summary>
    [Theory]
    [InlineData(32, 4)]
    [InlineData(12, 2)]
    public void ASplashWiderThanTheScreenIsEnlargedOnce(int width, float scale)
    {
        var splash = NewCanvas().AddImage("Splash", Sprite.FromTexture(new PixelTexture(width, 9)));
        splash.Object.LocalScale = new Vector3(2);

        splash.Object.Add<SplashscreenResizer>();
        Step(3);

        Assert.Equal(scale, splash.Object.LocalScale.X, 0.001);
    }

    [Fact]
    public void ALayoutElementAsksForTheSizeOfAChangedText()
    {
        var box = NewCanvas().AddRect("Box").Add<LayoutElement>();
        var label = box.AddLabel("Text", "ab", 30);
        var resizer = label.Object.Add(new ResizeLayoutElementAsText { _targetElement = box });
        resizer.ResizeIfNeeded();
        var narrow = box.PreferredWidth;

        label.Text = "abab";
        resizer.ResizeIfNeeded();

        // Twice the letters need about twice the width. IsSizeChanged is false because the second
        // resize has already taken in the new text.
        Assert.Equal(2 * narrow, box.PreferredWidth, 2.0);
        Assert.Equal((label.PreferredSize.Y, false), (box.PreferredHeight, resizer.IsSizeChanged()));
    }

    [Fact]
    public void AnOverlayCoversItsButtonExactlyWhileThatIsDisabled()
    {
        var button = NewCanvas().AddRect("Button").Add<Button>();
        var (overlay, stray) = (button.AddRect("Overlay"), NewCanvas().AddRect("Stray"));
        var padlock = overlay.AddRect("Padlock");
        overlay.Add<UIButtonDisabled>();
        stray.Add<UIButtonDisabled>();

        foreach (var isUsable in new[] { true, false, true })
        {
            button.Interactable = isUsable;
            Step();
            Assert.Equal(!isUsable, padlock.IsActive);
        }
        Assert.True(stray.IsDestroyed);
    }

    [Fact]
    public void DigitsShowANumberWithoutItsSignFromTheFirstNoughtOn()
    {
        var digits = NewCanvas().AddRow("Digits", 0, 60).Add<UIDigits>();

        // One component runs through all the cases, so the last 0 must clear away the ten digits
        // before it. The magnitude of int.MinValue is one more than an int can hold, so it cannot
        // be negated as an int.
        foreach (
            var (value, shown) in new[] { (0, "0"), (1005, "1005"), (-7, "7"), (int.MinValue, "2147483648"), (0, "0") }
        )
        {
            digits.value = value;
            Step();
            var images = digits.GetAllInChildren<Image>().OrderBy(image => image.Position.X);
            Assert.Equal(shown, string.Concat(images.Select(image => image.Sprite!.Name[^1])));
        }
    }

    [Fact]
    public void APointerTurnsClockwiseWithTheFill()
    {
        var dial = NewCanvas().AddImage("Dial");
        var pointer = dial.AddRect("Pointer").Add(new UIRotateByFill { _image = dial });

        dial.FillAmount = 0.25f;
        Step();

        Assert.Equal(1, pointer.Object.Up.X, 0.001);
    }

    [Fact]
    public void APageButtonShowsItsNumberFromOneAndReportsFromNought()
    {
        var toggle = NewCanvas().AddRect("Page").Add<Toggle>();
        var page = toggle.Object.Add(new UIPageButton { _labelNumber = toggle.AddLabel("Number", "", 30) });
        toggle.Changed += _ => page.SelectPage();
        List<(int, bool)> reports = [];

        // The id counts from 0 and the label from 1. The click flips the toggle, whose Changed
        // handler calls SelectPage, and that must lead to exactly one report.
        page.SetData(2, (id, isOn) => reports.Add((id, isOn)));
        Click(Middle);

        Assert.Equal(("3", (2, true)), (page._labelNumber.Text, Assert.Single(reports)));
    }

    [Theory]
    [InlineData(ButtonState.Enabled, "yes")]
    [InlineData(ButtonState.Disabled, "no")]
    public void AButtonSoundsItsState(ButtonState state, string clip)
    {
        var button = NewCanvas().AddRect("Button").Add<Button>();
        button.Object.Add(
            new ButtonStateSound
            {
                enabledSounds = [new("yes", 1, null)],
                disabledSounds = [new("no", 1, null)],
                currentState = state,
            }
        );

        Click(Middle);

        Assert.Equal(clip, Assert.Single(AudioSource.Sounding).Clip!.Name);
    }

    [Fact]
    public void TheSurroundingsSoundAfterEachWaitAndOnlyWhileEnabled()
    {
        var owl = SceneObject.Create("Owl").Add(new Audio.SoundPlayer { Sounds = [new("hoot", 0.9f, null)] });
        var wood = owl.Object.Add(
            new EnvironmentSoundsController
            {
                _player = owl,
                _minRandomTime = 2,
                _maxRandomTime = 2.1f,
            }
        );
        // Returns one digit per second, the number of sounds heard at its end; each lambda call
        // moves the clock on.
        string Listen(int seconds) =>
            string.Concat(
                Enumerable
                    .Range(0, seconds)
                    .Select(_ =>
                    {
                        Seconds(1);
                        return AudioSource.Sounding.Count();
                    })
            );

        // The half second puts the samples at 1.5, 2.5, 3.5, 4.5 and 5.5. Hoots start at about 2
        // and 4 and last 0.9, so the second and fourth samples catch one. Waits therefore run from
        // start to start, not from a hoot's end.
        Seconds(0.5f);
        Assert.Equal("01010", Listen(5));
        wood.Enabled = false;
        Assert.Equal("000", Listen(3));
        // Enabling begins a fresh wait: of the samples 1.5, 2.5 and 3.5 seconds from here, only
        // the middle one catches a hoot.
        wood.Enabled = true;
        Seconds(0.5f);
        Assert.Equal("010", Listen(3));
    }
}
