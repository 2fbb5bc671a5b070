/*
 * Runs two ways of cutting down the drawing of scenery: LandscapeBaker draws sprites into one
 * texture and hides them, and MultiTextureMaterialApplicator moves opaque sprites onto one
 * material. The constructor sets up a camera, a target for the bake and three nested sprites.
 * Tests start an optimizer, by a call or by a step after enabling it, and compare what is drawn on
 * screen with what Graphics.Captures collected from the bakes.
 */
using static Hexhold.UI.LandscapeBaker;

namespace Hexhold.Tests.UI;

public sealed class SceneryOptimizerTests : EngineTest
{
    private const int BakeLayer = 9;

    private readonly Camera _camera;
    private readonly SceneObject _scenery;
    private readonly SpriteRenderer _target;

    /// <summary>In drawing order, each a child of the one before and with a texture of its own.</summary>
    private readonly SpriteRenderer[] _sprites;

    public SceneryOptimizerTests()
    {
        Graphics.Captures = [];
        // The camera stands away from the origin, so the bake fills the view only if it is placed
        // by the camera.
        _camera = SceneObject.Create("Camera").Add(new Camera { Orthographic = true, Background = Color.White });
        (_camera.Object.Tag, _camera.Position) = (Camera.MainTag, new Vector3(2, 1, -10));
        _target = SceneObject
            .Create("Bake")
            .Add(new SpriteRenderer { Material = new(), SortingLayer = SortingLayer.Background });
        var parent = _scenery = SceneObject.Create("Scenery");
        _sprites = [Add(SortingLayer.Ground), Add(SortingLayer.Default), Add(SortingLayer.FX)];
        // The middle sprite differs in shader, which is where both shader conditions stop.
        _sprites[1].Material = Material.Grey;

        SpriteRenderer Add(SortingLayer layer) =>
            (parent = parent.AddChild(layer.ToString())).Add(
                new SpriteRenderer { Sprite = Sprite.FromTexture(new PixelTexture(8, 8)), SortingLayer = layer }
            );
    }

    public override void Dispose()
    {
        // Captures is static and would go on collecting after this test.
        Graphics.Captures = null;
        base.Dispose();
    }

    /// <summary>
    /// Baking stops at the first sprite that meets the condition, so the grey sprite 1 also keeps
    /// sprite 2 out: "0" is baked and "12" remains. In the last row sprite 2 is named as an
    /// additional sprite and baked all the same, which gives "02".
    /// </summary>
    [Theory]
    [InlineData(HaltConditions.NoHalt, false, "012", "B")]
    [InlineData(HaltConditions.HaltOnSortingLayer, false, "01", "B2")]
    [InlineData(HaltConditions.HaltIfShaderEquals, false, "0", "B12")]
    [InlineData(HaltConditions.HaltIfShaderNotEquals, true, "02", "B1")]
    public void WhatComesBeforeTheHaltIsBakedAndTheRestStaysOnScreen(
        HaltConditions halt,
        bool addsLast,
        string baked,
        string shown
    )
    {
        var baker = Baker(halt);
        (baker._bakeAdditionalSprites, baker._additionalSprites) = (addsLast, [_sprites[2]]);
        // This sorter sits on the parent of sprite 2 and is destroyed only when that sprite is
        // baked as an additional one.
        var sorter = _sprites[1].Object.Add(new YSorter { sortingMode = YSorter.SortingMode.Static });
        Step(2);
        // The baker already runs when enabled, so this extra run must not lead to a second
        // capture.
        baker.Run();

        Assert.Equal((baked, shown), (Names(Assert.Single(Graphics.Captures!).List), OnScreen()));
        Assert.Equal((addsLast, null), (sorter.IsDestroyed, _camera.Background));

        baker.RestoreSpriteParameters();
        Assert.Equal(("012", Color.White), (OnScreen(), _camera.Background));
        Assert.All(_sprites, sprite => Assert.Equal(0, sprite.Object.Layer));
    }

    [Fact]
    public void ANewSizeIsBakedOnceAndStillFillsTheView()
    {
        var baker = Baker(HaltConditions.NoHalt);
        Step();
        // Taken out of the queue, so that the single capture left later is the second bake.
        var first = Graphics.Captures!.Dequeue().Target;
        _camera.PixelSize = new(640, 480);
        Step(3);

        var (list, second) = Assert.Single(Graphics.Captures);
        // The second picture has to hold the sprites and the white background again, although the
        // first bake took both off the screen.
        Assert.Equal((true, 640, "012", Color.White), (first.IsReleased, second.Width, Names(list), list.Background));
        Assert.Equal("B", OnScreen());
        Assert.True(Vector2.Distance(Vector2.Zero, _camera.WorldToScreenPoint(_target.Bounds.Min).XY) < 0.1f);
        Assert.True(Vector2.Distance(Screen.Size, _camera.WorldToScreenPoint(_target.Bounds.Max).XY) < 0.1f);
        baker.DestroyNow();
        Assert.True(second.IsReleased);
    }

    [Theory]
    [InlineData("Missing material")]
    [InlineData("has no size")]
    [InlineData("Can't create texture with size=(0,0)")]
    public void AFailedBakeLeavesTheSceneryInPlace(string error)
    {
        ExpectError(error);
        Baker(HaltConditions.NoHalt);
        if (error == "Missing material")
            _target.Material = null;
        else if (error == "has no size")
            _target.Object.LocalScale = Vector3.Zero;
        else
        {
            // Here the first bake succeeds. When the next one fails on the empty size, the sprites
            // it had hidden must come back.
            Step();
            _camera.PixelSize = default;
        }
        Step(3);

        Assert.Equal(("012", Color.White), (OnScreen(), _camera.Background));
        // One line after three steps: the failure is not reported again with each frame.
        Assert.Single(Logged, line => line.Contains(error));
    }

    [Fact]
    public void OpaqueSpritesMoveOntoTheJointMaterialOnceAndAreStillDrawnFromTheirOwnTextures()
    {
        var joint = Sprites.Get("world/sawmill_1");
        var material = new Material(Shading.MultiTexture);
        foreach (var (i, sprite) in _sprites.Index())
        {
            material.SetTexture($"_T{i * 2}", sprite.Sprite!.Texture);
            // Takes the joint sprite's name and frame but keeps its own texture, so the later swap
            // to the joint sprite can be told apart.
            sprite.Sprite = new Sprite
            {
                Name = joint.Name,
                Texture = sprite.Sprite.Texture,
                Frame = joint.Frame,
                Painted = joint.Painted,
                Uv = joint.Uv,
            };
        }
        var textures = _sprites.Select(sprite => sprite.Sprite!.Texture).ToList();
        (_sprites[0].Alpha, _sprites[2].Alpha) = (0.5f, 0.99f);
        var applicator = _scenery.Add(
            new MultiTextureMaterialApplicator
            {
                _hierarchyObjects = [_scenery, null],
                _multiTextureMaterial = material,
                _jointTexture = joint.Texture,
                _replaceableShaders = [Shading.Normal],
            }
        );
        Assert.True(applicator.ApplyMaterialToHierarchyObjects(checkOnly: true));
        // Only sprite 2 qualifies: 0.5 is too transparent, Grey is not among the replaceable
        // shaders, and 0.99 passes as opaque. Checking alone leaves the alpha as it was.
        Assert.Equal((1, 0.99f), (applicator.numValidSprites, _sprites[2].Alpha));

        _scenery.Add(new GraphicsOptimizer { _runWhenEnabled = true, _multiTextureApplicators = [null, applicator] });
        Step();
        Assert.Equal([null, Material.Grey, material], _sprites.Select(sprite => sprite.Material));
        Assert.Equal((joint, 252 / 255f), (_sprites[2].Sprite, _sprites[2].Alpha));
        Assert.Equal("Missing hierarchy object.\n", applicator.resultMessage);
        // Nothing is left to move, so another run returns false.
        Assert.False(applicator.Run());

        var list = new DrawList();
        Graphics.Draw(list);
        // Sprite 2 now holds the joint sprite but is drawn from its former texture, and in full
        // white: its alpha of 252/255 does not make it paler.
        Assert.Equal(textures, list.Batches.ToArray().Select(batch => batch.Texture));
        Assert.Equal(uint.MaxValue, list.Vertices[^1].Color);
    }

    /// <summary>
    /// The null root has to be skipped. The values for the three halt conditions are set together,
    /// but only the condition chosen by halt takes effect.
    /// </summary>
    private LandscapeBaker Baker(HaltConditions halt) =>
        SceneObject
            .Create("Baker")
            .Add(
                new LandscapeBaker
                {
                    _runWhenEnabled = true,
                    _landscapeRootObjects = [null, _scenery],
                    _bakingHaltCondition = halt,
                    _haltOnSortingLayer = SortingLayer.FX,
                    _haltIfShaderEquals = Shading.Grey,
                    _haltIfShaderNotEquals = Shading.Normal,
                    _killParentYSorter = true,
                    _renderingCamera = SceneObject.Create("Oven").Add<Camera>(),
                    _renderingLayer = BakeLayer,
                    _targetLandscapeSprite = _target,
                    _setDontClearForMainCamera = true,
                }
            );

    private string OnScreen()
    {
        var list = new DrawList();
        Graphics.Draw(list);
        return Names(list);
    }

    /// <summary>The sprites in a list by their numbers, and B for the bake.</summary>
    private string Names(DrawList list) =>
        string.Concat(
            list.Batches.ToArray()
                .Select(batch =>
                    batch.Texture is RenderTexture
                        ? "B"
                        : $"{Array.FindIndex(_sprites, sprite => sprite.Sprite!.Texture == batch.Texture)}"
                )
        );
}
