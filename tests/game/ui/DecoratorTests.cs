/*
 * Plays the effects that decorators put on sprites, particles and transforms and checks their
 * values at the start, midway and at rest. A test adds the decorator to a fresh object, starts it,
 * lets time run with Seconds or Step and reads the alpha, scale, position or pixel. Waits are
 * longer than the effect they follow, except where a test interrupts it or looks at it halfway.
 */
using static Hexhold.UI.SpriteShineOverlayDecorator;

namespace Hexhold.Tests.UI;

public sealed class DecoratorTests : PictureTest
{
    [Fact]
    public void ColoursFadeRelativeToTheirOwnAlphaFromTheFirstMomentAndOnRealTime()
    {
        // Scaled time stands still, so only a fade on real time can finish.
        Time.Scale = 0;
        var (full, half) = (Square(), Square());
        half.Alpha = 0.5f;
        var fader = full.Object.Add(
            new FadeColorAdapters
            {
                _colorAdapterList = [full.Object.Add<ColorSpriteAdapter>(), half.Object.Add<ColorSpriteAdapter>()],
                _alphaAtCreation = FadeColorAdapters.ActionAtCreation.SetMaxValue,
                _maxAlpha = 0.8f,
            }
        );
        var calls = "";
        // The maximum scales the alpha a sprite already had: 0.5 * 0.8 = 0.4.
        Assert.Equal((0.8f, 0.4f), (full.Alpha, half.Alpha));

        fader.FadeIn(0.5f, () => calls += "in");
        Assert.Equal(0, full.Alpha);
        Seconds(0.6f);
        Assert.Equal((0.8f, 0.4f), (full.Alpha, half.Alpha));

        fader.FadeOut(0.5f, () => calls += "out");
        Seconds(0.25f);
        // Halfway through, 0.4 has dropped to 0.2. Reset then cuts the fade off and gives back the
        // original alphas, so the callback that would add "out" never runs.
        Assert.Equal(0.2f, half.Alpha, 0.02f);
        fader.Reset(0);
        Seconds(1);
        Assert.Equal((1, 0.5f, "in"), (full.Alpha, half.Alpha, calls));
    }

    [Fact]
    public void ALinkedShineGoesToTheUsualBrightnessWhateverTheFirstIsTold()
    {
        static ShineDecorator Shine() => Square().Object.Add<SpriteRendererMaterial>().Object.Add<ShineDecorator>();
        static float Brightness(Component shine) => shine.Require<Renderer>().Material!.GetFloat("_Intensity");
        var (first, linked) = (Shine(), Shine());
        first.shineDecorator = linked;

        first.Focus(1.15f);
        Seconds(0.6f);
        // The link passes on the call but not the value: the second goes to 1.5 although the first
        // was told 1.15.
        Assert.Equal((1.15f, 1.5f), (Brightness(first), Brightness(linked)));
        first.UnFocus();
        Seconds(0.6f);
        Assert.Equal((1, 1), (Brightness(first), Brightness(linked)));
    }

    [Theory]
    [InlineData(ToggleTypes.SpriteOnly, true)]
    [InlineData(ToggleTypes.WholeObject, true)]
    [InlineData(ToggleTypes.WholeObject, false)]
    public void AnOverlayShowsWhileItShinesAtAll(ToggleTypes toggle, bool startsActive)
    {
        var square = Square();
        square.Object.SetActive(startsActive);
        // Adding the overlay hides the square at once. If the whole object started inactive, Focus
        // has to switch it on.
        var overlay = square.Object.Add(new SpriteShineOverlayDecorator { _toggleType = toggle });
        Assert.False(square.IsActiveAndEnabled);

        overlay.Focus(0.6f);
        Seconds(0.6f);
        // The alpha follows the given strength: 0.6 * 255 = 153 is 99 in hex, and 0.2 gives 51, or
        // 33.
        Assert.Equal("FFFFFF99", Seen());
        overlay.UnFocus(0.2f);
        Seconds(0.6f);
        Assert.Equal("FFFFFF33", Seen());
        overlay.UnFocus();
        Seconds(0.6f);
        Assert.False(square.IsActiveAndEnabled);
    }

    [Fact]
    public void ARadialMaskLeavesAClockwiseShareFromTheTop()
    {
        var square = Square();
        var masker = square.Object.Add(new RadialSpriteMasker { maskedSprite = square });
        // Reads the last digit of the alpha clockwise from the top right quarter, F for opaque and
        // 0 for clear.
        string Quarters() =>
            string.Concat(
                new[] { Seen(0.8f, 0.8f), Seen(0.8f, 0.2f), Seen(0.2f, 0.2f), Seen(0.2f, 0.8f) }.Select(pixel =>
                    pixel[^1]
                )
            );

        masker.Init();
        masker.SetProgress(0.25f);
        Seconds(0.6f);
        Assert.Equal("F000", Quarters());

        masker.SetProgress(0);
        // Init has to win over the change to 0 requested just before it; if that ran on, the
        // sprite would end up empty.
        masker.Init();
        Seconds(0.6f);
        Assert.Equal("FFFF", Quarters());
    }

    [Fact]
    public void AFloatRunsInAnewEachTimeItsObjectIsShown()
    {
        // Hidden while it is put together, so that nothing is enabled before _decorator is set.
        var view = Square().Hidden().Object;
        var starter = view.Add<FloatTwenWhenEnabled>();
        view.Add(new RendererMaterialFloatAdapter { _variableName = "_Glow" });
        var glow = starter._decorator = view.Add(new FloatTweenDecorator { defaultEndValue = 3 });

        for (var showing = 0; showing < 2; showing++)
        {
            view.SetActive(true);
            // In the second round the value has to drop from 3 to 0 as soon as the object is
            // shown, before a frame passes.
            Assert.Equal(0, glow.GetValue());
            Seconds(0.6f);
            Assert.Equal(3, glow.GetValue());
            view.SetActive(false);
        }
    }

    [Fact]
    public void LinkedParticlesStartTogetherAndVanishAtOnce()
    {
        static ParticlePlayDecorator Sparks() =>
            SceneObject
                .Create("Sparks")
                .Add(new ParticleSystem { Rate = 60, Loop = true })
                .Object.Add<ParticlePlayDecorator>();
        var first = Sparks();
        first.particlePlayDecorator = Sparks();

        first.Play();
        Seconds(0.2f);
        // 60 a second for 0.2 s makes 12; the range allows for a slightly late start.
        Assert.All(Scenes.FindAll<ParticleSystem>(), system => Assert.InRange(system.ParticleCount, 10, 12));
        first.Stop();
        Step();
        Assert.DoesNotContain(Scenes.FindAll<ParticleSystem>(), system => system.IsPlaying);
    }

    [Fact]
    public void AViewSlidesOutAndBackAndTellsEachEnd()
    {
        var story = "";
        // SetCallbacks replaces the _onShowEnd given here, so "muted" must not appear in the
        // story.
        var slider = SceneObject
            .Create("View")
            .Add(new ShowHidePositionShaker { _onShowEnd = () => story += "muted ", _onDisable = () => story += "off" })
            .SetOriginPosition(Vector3.UnitX, immediate: true)
            .SetTargetOffset(new Vector3(0, 4, 0))
            .SetCallbacks(
                () => story += "show ",
                () => story += "shown ",
                () => story += "hide ",
                () => story += "hidden "
            );

        slider.ShakePositive();
        Seconds(1.1f);
        Assert.Equal(new Vector3(1, 4, 0), slider.Position);
        slider.ShakeNegative();
        Seconds(1.1f);
        slider.ShakePositive();
        Seconds(0.5f);
        // Disabled midway, the slide puts the view back at its origin and calls _onDisable,
        // without a second "shown".
        slider.Enabled = false;
        Seconds(1);

        Assert.Equal(("show shown hide hidden show off", Vector3.UnitX), (story, slider.Position));
    }

    [Fact]
    public void ATrembleThatIsRestartedMidwayStillEndsAtTheOldScale()
    {
        var view = SceneObject.Create("View").Add(new ShakingObject { _duration = 0.5f });
        view.Object.LocalScale = new Vector3(2);

        for (var shake = 0; shake < 3; shake++)
        {
            view.Shake();
            // The next Shake starts while the scale is off by more than 0.1. If it took that for
            // the scale to return to, the view would not end at 2.
            Step(4);
            Assert.NotEqual(2, view.Object.LocalScale.X, 0.1);
        }
        Seconds(0.5f);

        Assert.Equal(new Vector3(2), view.Object.LocalScale);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 2)]
    public void APulseRepeatsIfItLoopsAndSettlesWhenStopped(bool isLoop, float secondPeak)
    {
        var pulse = SceneObject.Create("View").Add<UITweenScaler>();
        pulse.Init(new Vector3(2), 1.5f, isLoop);

        // A pulse grows from 2 to 2 * 1.5 = 3 in half a second and shrinks in the next, so at 1.5
        // s a loop is at its second peak and a single pulse is back at 2.
        pulse.DoScale();
        Seconds(0.5f);
        Assert.Equal(3, pulse.Object.LocalScale.X, 0.05);
        Seconds(1);
        Assert.Equal(secondPeak, pulse.Object.LocalScale.X, 0.05);
        pulse.StopScale();
        Seconds(1.5f);
        Assert.Equal(2, pulse.Object.LocalScale.X);
    }

    [Fact]
    public void ParticlesFadeWithTheGroupsThatAreAboveThemNowAndKeepTheirOwnAlpha()
    {
        var (window, other) = (SceneObject.Create("Window"), SceneObject.Create("Other"));
        var sparks = window.AddChild("Sparks").Add(new ParticleSystem { Alpha = 0.8f });
        var follower = sparks.Object.Add<CanvasGroupAlphaForParticles>();
        float AlphaAfter(Action change)
        {
            change();
            Step(2);
            return sparks.Alpha;
        }

        // The particles' own 0.8 is multiplied by the groups above: 0.8 * 0.5 = 0.4, then times 0
        // after the move. A disabled group no longer counts.
        Assert.Equal(0.4f, AlphaAfter(() => window.Add(new AlphaGroup { Alpha = 0.5f })));
        Assert.Equal(0, AlphaAfter(() => window.SetParent(other.Add(new AlphaGroup { Alpha = 0 }).Object)));
        Assert.Equal(0.4f, AlphaAfter(() => other.Require<AlphaGroup>().Enabled = false));
        Assert.Equal(0.8f, AlphaAfter(() => follower.Enabled = false));
    }
}
