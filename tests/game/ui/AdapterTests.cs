/*
 * Drives adapters that pass a colour, a float or a sorting order on to renderers, materials,
 * particles and texts. A test builds a small scene, sets a property on the adapter and reads the
 * result back from a drawn pixel, the material or the component. Adapters stacked on one renderer
 * have to work on the same material, or the last one set would hide the others.
 */
using static Hexhold.UI.ParticlesColorAdapter;

namespace Hexhold.Tests.UI;

public sealed class AdapterTests : PictureTest
{
    [Fact]
    public void AdaptersOnOneRendererAllReachItAndLeaveTheSharedMaterialAlone()
    {
        var (square, shared) = (Square(), new Material());
        square.Material = shared;
        var material = square.Object.Add<SpriteRendererMaterial>();
        var tint = square.Object.Add<RendererColor>();
        var alpha = square.Object.Add(new RendererMaterialColorAlphaToFloatAdapter { _variableName = "_TintColor" });
        var sweep = square.Object.Add(new RendererMaterialFloatAdapter { _variableName = "_Progress" });

        // Pixels read as RRGGBBAA: an opacity of 0.2 gives 0.2 * 255 = 51, which is 33 in hex.
        // With _Progress at 0.5 the point at x = 0.8 is drawn and the one at 0.2 is empty.
        foreach (var (color, opacity, drawn) in new[] { (Color.Red, 1f, "FF0000FF"), (Color.Blue, 0.2f, "0000FF33") })
        {
            (tint.color, alpha.variable, sweep.variable) = (color, opacity, 0.5f);
            Assert.Equal((drawn, "00000000"), (Seen(x: 0.8f), Seen(x: 0.2f)));
            Assert.Equal(color.WithAlpha(opacity), material.material.GetColor("_TintColor"));
        }

        // Handing in the shared material starts again from its values, so x = 0.2 is drawn and the
        // red is opaque. The tint must still land on a copy, or the shared colour would stop being
        // white.
        material.material = shared;
        tint.color = Color.Red;
        Assert.Equal(("FF0000FF", Color.White), (Seen(x: 0.2f), shared.GetColor("_TintColor")));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void AnImageChangesASharedMaterialUnlessItIsIndependent(bool isIndependent, float sharedIntensity)
    {
        var shared = new Material();
        var image = SceneObject.Create("Screen").AddImage("Image");
        image.Material = shared;

        // The image reads 2 either way, but the shared material keeps its 1 only if the image
        // writes to an instance of its own.
        image
            .Object.Add(new ImageMaterial { isIndenpendentMaterialInstance = isIndependent })
            .material.SetFloat("_Intensity", 2);

        Assert.Equal((2, sharedIntensity), (image.Material.GetFloat("_Intensity"), shared.GetFloat("_Intensity")));
    }

    [Fact]
    public void AColourIsSpreadOverTheNamedPropertiesOnly()
    {
        var material = new Material();
        // Red has no property name and blue only a blank one, so both are skipped and read back as
        // 0.
        var adapter = new ColorToMaterialPropertyAdapter
        {
            _material = material,
            _gProperty = "_Glow",
            _bProperty = " ",
            _aProperty = "_Progress",
        };

        adapter.color = new Color(0.1f, 0.2f, 0.3f, 0.4f);

        Assert.Equal((0.2f, 0.4f), (material.GetFloat("_Glow"), material.GetFloat("_Progress")));
        Assert.Equal(new Color(0, 0.2f, 0, 0.4f), adapter.color);
    }

    [Theory]
    [InlineData(OperationType.SetRGBA, 0.5f, 0.25f)]
    [InlineData(OperationType.SetRGB, 0.5f, 1)]
    [InlineData(OperationType.SetAlpha, 1, 0.25f)]
    [InlineData(OperationType.MultiplyRGBA, 0.25f, 0.125f)]
    [InlineData(OperationType.MultiplyRGB, 0.25f, 0.5f)]
    [InlineData(OperationType.MultiplyAlpha, 0.5f, 0.125f)]
    public void LivingParticlesAreRecolouredWithoutCompounding(OperationType operation, float grey, float alpha)
    {
        var particles = SceneObject.Create("Sparks").Add(new ParticleSystem { Burst = 3, PlayOnEnable = true });
        Step();
        // The living ones are white; those to come are half as bright and half as opaque.
        particles.Object.Add<ParticlesColorAdapter>().color = new Color(0.5f, 0.5f, 0.5f, 0.5f);
        var living = particles.Object.Add(
            new ParticlesColorAdapter { affectColor = ColorType.ColorOfExistingParticles, operation = operation }
        );

        // The multiplying operations start from the 0.5 of the particles to come, not from the
        // living white: 0.5 * 0.5 = 0.25 grey and 0.5 * 0.25 = 0.125 alpha. The setting ones leave
        // the other channels at 1. Multiplying again on the second assignment would halve the grey
        // once more.
        living.color = new Color(0.5f, 0.5f, 0.5f, 0.25f);
        living.color = living.color;

        Assert.All([0, 1, 2], i => Assert.Equal(new Color(grey, grey, grey, alpha), particles.ColorOf(i)));
    }

    [Fact]
    public void ATextInTheSceneIsCountedFadedAndSortedThroughItsAdapters()
    {
        var text = SceneObject.Create("Text").Add(new TextRenderer { Color = Color.Red });
        var order = text.Object.Add(new SortingOrderSceneText { sortingPriority = 2 });
        var counter = SceneObject.Create("Counter");
        // The counter sits on another object and reaches the text only through the decorated
        // adapter.
        counter.Add(new TextAdapterDecorator { _decoratedTextAdapter = text.Object.Add<SceneTextAdapter>() });
        text.Object.Add<ColorSceneText>();

        text.Object.Add(new YSorter { sortingMode = YSorter.SortingMode.Static, sortedSprites = [order] });
        counter.Add<NumberTextTweener>().TweenTo(12);
        text.Object.Add<FadeDecorator>().FadeTo(0.5f, 0.2f);
        Seconds(0.6f);

        Assert.Equal(("12", Color.Red.WithAlpha(0.5f), 502), (text.Text, text.Color, text.SortingOrder));
    }

    [Fact]
    public void AFlatTurnKeepsTheTilt()
    {
        var turn = SceneObject.Create("View").Add<Rotation2D>();
        turn.Object.EulerAngles = new Vector3(30, 0, 10);

        turn.rotation += 50;

        // Only the angle about Z changes, 10 + 50 = 60; comparing by distance allows for rounding.
        Assert.Equal(0, Vector3.Distance(new Vector3(30, 0, 60), turn.Object.EulerAngles), 0.01);
    }
}
