/*
 * Covers effects on scene views: rendering for one camera, fades, flashes, shakes, sorting, sprite
 * text, masks and objects that change parents. Each test puts the component on a fresh object,
 * lets simulated time pass and compares the resulting colour, position or order. Several set
 * Time.Scale to 0 to tell effects that run on through a pause from those that follow the game's
 * clock.
 */
namespace Hexhold.Tests.UI;

public sealed class ViewEffectTests : EngineTest
{
    [Fact]
    public void ARendererForOneCameraKeepsItsOwnSwitchAndOrder()
    {
        var chosen = SceneObject.Create("chosen").Add(new Camera { Orthographic = true });
        SceneObject.Create("other").Add(new Camera { Orthographic = true });
        var drawn = "";
        SpriteRenderer Picture(string name)
        {
            var picture = SceneObject.Create(name).Add(new SpriteRenderer { Sprite = Sprites.White });
            picture.Object.Add(new RenderBySelectedCamera { _camera = chosen }).onBeforeRender += () => drawn += name;
            return picture;
        }
        string Draw()
        {
            drawn = "";
            Step();
            Graphics.Draw(new DrawList());
            return drawn;
        }
        var (first, second) = (Picture("a"), Picture("b"));

        // Two cameras could draw each picture, so a single letter for each shows that only the
        // chosen one does. At equal sorting order the picture made first is drawn first.
        Assert.Equal("ab", Draw());
        first.SortingOrder = 1;
        Assert.Equal("ba", Draw());
        second.Enabled = false;
        Assert.Equal("a", Draw());
    }

    [Fact]
    public void AFadeTakesOverFromTheLastOneAndCarriesItsChildrenAlongWhilePaused()
    {
        Time.Scale = 0f;
        var (parent, child) = (NewFader(), NewFader());
        parent.AddChildDecorator(child);
        var calls = new List<string>();

        parent.FadeOut(1f, () => calls.Add("out"));
        Seconds(0.5f);
        // This replaces the first fade at its halfway point, so \"out\" is never reported. The
        // later fade of zero length sets the child's colour at once, without a step, and its
        // callback has not run when the list is checked.
        parent.FadeTo(0.8f, 0.5f, () => calls.Add("back"));
        Seconds(1f);
        Assert.Equal(0.8f, child.Get<ColorAdapter>()!.color.A, 3);

        parent.FadeOut(0f, () => calls.Add("instant"));
        Assert.Equal(0f, child.Get<ColorAdapter>()!.color.A);
        Assert.Equal(["back"], calls);
    }

    [Fact]
    public void AFlashReturnsToAColourThatWasSetMeanwhile()
    {
        var view = SceneObject.Create("View");
        var adapter = view.Add(new MaterialColor { color = Color.Blue });
        view.Add(new FlashingRenderer { flashingColor = Color.Red }).Flash(0.2f, 0.1f);

        Seconds(0.1f);
        // Green arrives during the flash. The view still shows red at 0.25 seconds, and afterwards
        // it must return to green, not to the blue it had when the flash began.
        adapter.color = Color.Green;
        Seconds(0.15f);
        Assert.Equal(Color.Red, adapter.color);
        Seconds(0.4f);
        Assert.Equal(Color.Green, adapter.color);
    }

    [Fact]
    public void ShakersChainedInACircleEachMoveOnceAndComeHome()
    {
        ExpectError("Infinite loop avoided for ");
        // ToArray matters: a lazy query would create new shakers on every enumeration, and the
        // links set below would be lost.
        var shakers = Enumerable
            .Range(0, 2)
            .Select(_ => SceneObject.Create("View").Add(new PositionShaker { _positiveOffset = Vector3.UnitX }))
            .ToArray();
        (shakers[0]._chainedShaker, shakers[1]._chainedShaker) = (shakers[1], shakers[0]);

        shakers[0].ShakePositive();
        Seconds(1f);
        Assert.All(shakers, shaker => Assert.Equal(1f, shaker.Position.X, 1));
        Seconds(1.1f);

        Assert.All(shakers, shaker => Assert.Equal((0f, false), (shaker.Position.X, shaker.IsShaking())));
        Array.ForEach(shakers, shaker => shaker._chainedShaker = null);
    }

    /// <summary>
    /// The orders fit 500 minus 5 times the height, plus the priority of 3. At 49.9 that is 250.5,
    /// cut to 250, giving 253. At -150 it would be 1250, but the expected 1003 shows the height's
    /// share held at 1000. No step runs, so the position must be set before the sorter is added.
    /// </summary>
    [Theory]
    [InlineData(0f, 503)]
    [InlineData(49.9f, 253)]
    [InlineData(-150f, 1003)]
    public void AStaticSorterSortsAtAnyHeight(float y, int order)
    {
        var view = SceneObject.Create("View");
        view.Position = new Vector3(0f, y, 0f);
        var sprite = view.Add<SpriteRenderer>();
        view.Add(
            new YSorter
            {
                sortingMode = YSorter.SortingMode.Static,
                sortedSprites = [view.Add(new SpriteSortingOrder { sortingPriority = 3 })],
            }
        );
        Assert.Equal(order, sprite.SortingOrder);
    }

    [Fact]
    public void AnIntervalTriggersOnceACheckAndKeepsItsPhase()
    {
        var timer = new IncrementalTimer(1f);
        // With an interval of 1 the running time goes 0.6, 1.2, 2.7, 0.9, 1.1, and each trigger
        // keeps only the part beyond whole intervals: 0.2 after the second step, 0.7 after the
        // third. The third passes two intervals but still triggers once.
        Assert.Equal(
            [false, true, true, false, true],
            new[] { 0.6f, 0.6f, 2.5f, 0.2f, 0.2f }.Select(step => timer.IsTriggered(step)).ToArray()
        );
        timer.Reset();
        Assert.True(timer.IsResetOrTriggered(0.1f));
        Assert.False(timer.IsResetOrTriggered(0.1f));
    }

    [Fact]
    public void SpriteTextCentresItsGlyphsAndHidesBlanksAndLeftovers()
    {
        var picture = Sprite.FromTexture(new PixelTexture(50, 80));
        var font = new PictureFont(
            80f,
            new Dictionary<int, (Sprite?, float)> { ['1'] = (picture, 50f), [' '] = (null, 20f) }
        );
        var text = SceneObject
            .Create("Text")
            .Add(
                new SpriteText
                {
                    font = font,
                    dummyGlyph = picture,
                    anchor = Align.Center,
                    text = "11111",
                }
            );

        // The unknown ? takes the dummy glyph, so the widths are 50, 20 and 50 pixels, or 1.2
        // units at 100 pixels each. Centred, the text begins at -0.6 and the last glyph at 0.1.
        // Only two renderers may remain: the blank shows none, nor do the leftovers of the five
        // ones.
        text.text = "1 ?";

        var shown = text.GetAllInChildren<SpriteRenderer>().Select(glyph => glyph.Object.LocalPosition).ToArray();
        Assert.Equal([-0.6f, 0.1f], shown.Select(at => MathF.Round(at.X, 3)));
        Assert.Equal(0.4f, shown[0].Y, 3);
        Assert.Equal(1.2f, text.totalWidth, 3);
    }

    [Fact]
    public void AGroupFadesDuringAPauseButCallsBackByTheGamesClock()
    {
        var (quick, slow) = (NewFader(), NewFader());
        slow.defaultDuration = 0.8f;
        var group = SceneObject.Create("Group").Add(new FadeDecoratorGroup { _fadeDecorators = [quick, slow] });
        var calls = 0;
        Time.Scale = 0f;
        // The fades finish while the scale is 0, but the callback waits for the slowest one's 0.8
        // seconds of game time, so it is still missing 0.7 seconds after the clock resumes.
        group.FadeOut(() => calls++);
        Seconds(1f);
        Assert.Equal((0f, 0), (slow.Get<ColorAdapter>()!.color.A, calls));

        Time.Scale = 1f;
        Seconds(0.7f);
        Assert.Equal(0, calls);
        Seconds(1f);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void ADelayedTweenHoldsItsStartValueFromTheFirstRunOn()
    {
        var view = SceneObject.Create("View").Add<SpriteRenderer>().Object;
        view.Add(new RendererMaterialFloatAdapter { _variableName = "_Progress" });
        var decorator = view.Add(new FloatTweenDecorator { delay = 0.25f });

        decorator.TweenFromTo(2f, 3f, 0.5f);
        Seconds(0.2f);
        // The delay of 0.25 is not over yet, but the start value already applies.
        Assert.Equal(2f, decorator.GetValue());
        Seconds(0.6f);
        Assert.Equal(3f, decorator.GetValue());
    }

    /// <summary>
    /// The mask is 2 units wide and high. Progress 1 puts it on the sprite and 0 a full size to the
    /// left or below, so 0.5 gives -1; -3 is held at 0 and gives -2.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1f, -1f, 0f)]
    [InlineData(-3f, 0f, -2f, -2f)]
    public void AMaskSlidesOverItsSpriteFromTheBottomLeft(float x, float y, float endX, float endY)
    {
        var square = Sprite.FromTexture(new PixelTexture(200, 200));
        var sprite = SceneObject.Create("View").Add(new SpriteRenderer { Sprite = square });
        var mask = SceneObject.Create("Mask").Add(new SpriteMask { Size = square.WorldSize });

        sprite.Object.Add(new SpriteMasker { maskedSprite = sprite, spriteMask = mask }).SetMaskProgress(x, y);
        Seconds(0.6f);

        Assert.Equal(new Vector2(endX, endY), mask.Position.XY);
    }

    [Fact]
    public void ANomadFollowsTheParentItLeftAndHidesWithIt()
    {
        var (host, home) = (SceneObject.Create("Host").Add<NomadicHost>(), SceneObject.Create("Home"));
        var guest = home.AddChild("Guest");
        guest.LocalPosition = Vector3.UnitY;
        guest.Add(new NomadicRectTransform { Host = host, FollowOldParent = true });
        Step(3);
        home.SetActive(false);
        Step();
        Assert.Equal((host.Object, false), (guest.Parent, guest.IsActive));

        // Home moves while it is inactive, so the guest has to catch up once home is back, keeping
        // its old offset of one unit up.
        home.Position = Vector3.UnitX;
        home.SetActive(true);
        Step();
        Assert.Equal((new Vector3(1f, 1f, 0f), true), (guest.Position, guest.IsActive));
    }

    private static FadeDecorator NewFader()
    {
        var view = SceneObject.Create("View");
        view.Add(new MaterialColor { color = Color.White });
        return view.Add<FadeDecorator>();
    }
}
