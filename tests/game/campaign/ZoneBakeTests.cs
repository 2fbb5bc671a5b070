/*
 * Runs the campaign map baker on a small scene and checks its jobs, its error reports and the
 * pixels it draws. The constructor wires the baker, the contexts and the shared variables onto one
 * root object. Tests build jobs that write to those variables, and Bake puts them in a sequence
 * and runs it. The baker's verdict lands in _reports: false at once after a failure, true only
 * some frames after a success.
 */
using System.IO.Compression;
using Hexhold.CampaignMapBaking;

namespace Hexhold.Tests.Campaigns;

/// <summary>A map of 30 by 10 with three square zones of 4 by 4 in a row, at x = -10, 0 and 10.</summary>
public sealed class ZoneBakeTests : EngineTest
{
    private readonly SceneObject _root;
    private readonly CampaignMapBaker _baker;
    private readonly Context_Main _main;
    private readonly Context_Zone _zone;
    /// <summary>
    /// Jobs pass results on through these variables: one job's target is the next one's source, so
    /// the order of jobs matters.
    /// </summary>
    private readonly Var_RenderTexture _drawn;
    private readonly Var_Texture2D _kept;
    private readonly Var_Bounds _bounds;
    private readonly List<bool> _reports = [];

    public ZoneBakeTests()
    {
        _root = SceneObject.Create("Bake");
        var extent = _root.Add<QuadRenderer>();
        extent.AddQuad(Sprites.White, new(-15, -5, 0), new(-15, 5, 0), new(15, 5, 0), new(15, -5, 0));
        var white = new PixelTexture(1, 1);
        Array.Fill(white.Pixels, byte.MaxValue);
        // One white pixel at 0.25 pixels per unit makes a square of 4 by 4 units, which takes on
        // the color of whatever material tints it.
        SceneObject Zone(int id) =>
            _root
                .AddChild($"Zone{id}")
                .At(id * 10 - 10, 0)
                .Add(new SpriteRenderer { Sprite = Sprite.FromTexture(white, 0.25f) })
                .Object;

        _baker = _root.Add(new CampaignMapBaker { _debugRenderTime = _root.Add<TextRenderer>() });
        _main = _root.Add(
            new Context_Main
            {
                CampaignMapBaker = _baker,
                MapZoneList = _root.Add(new MapZoneList { _zoneList = [Zone(0), Zone(1), Zone(2)] }),
                MapZoneCamera = _root.Add(
                    new MapZoneCamera { _camera = _root.AddChild("Camera").Add<Camera>(), _mapBoundingQuad = extent }
                ),
                _runtimeOutputFolderName = "out",
                _outputFolderPath = _root.Add<Var_string>(),
            }
        );
        // The spaces are trimmed from the prefix: pictures come out as "land_0".
        _zone = _root.Add(new Context_Zone { _mainContext = _main, _textureNamePrefix = " land " });
        (_drawn, _kept, _bounds) = (
            _root.Add<Var_RenderTexture>(),
            _root.Add<Var_Texture2D>(),
            _root.Add<Var_Bounds>()
        );
    }

    [Fact]
    public void APictureCanBeWipedAndMatchedUntilItIsReleased()
    {
        var picture = RenderTextureFactory.GetTemporary("Zone_3", 4, 2);
        Array.Fill(picture.Pixels, byte.MaxValue);

        // Taken while the picture is still white, so the zeros below show that name and size are
        // copied but pixels are not.
        var twin = RenderTextureFactory.GetTemporaryUsingParametersOf(picture);
        RenderTextureFactory.ClearTexture(picture);

        Assert.Equal(("Zone_3", 4, 2), (twin.Name, twin.Width, twin.Height));
        Assert.All([.. twin.Pixels, .. picture.Pixels], channel => Assert.Equal(0, channel));
        picture.Release();
        Assert.Throws<BakeException>(() => RenderTextureFactory.GetTemporaryUsingParametersOf(picture));
    }

    [Fact]
    public void SequencesLoopAndBranchesAskAboutEachZone()
    {
        var trace = "";
        Job_Event Note(string mark) => new() { _onRun = () => trace += mark };
        var isSecond = new Condition_IsZoneIdEquals { _zoneContext = _zone, _id = 1 };
        var branch = Sequence(
            new Job_Branch
            {
                _condition = isSecond,
                _trueJob = Note("B"),
                _falseJob = Note("a"),
            }
        );
        // The disabled event is skipped, and the two rounds leave "xx". The branch before it
        // leaves "aBa", as only zone 1 meets the condition.
        var loop = Sequence(Note("x"), new Job_Event { Enabled = false });
        (loop.Loop, loop.Loops) = (true, 2);

        Bake(new Job_ForEachZone { _zoneContext = _zone, _job = branch }, new Job_RunJob { _job = loop });
        Assert.Equal("aBaxx", trace);
        // The jobs have all run by now, but success is reported only in a later frame.
        Assert.Empty(_reports);
        Step(3);
        Assert.Equal([true], _reports);
    }

    [Theory]
    [InlineData("Execution stopped on ZoneId = 1")]
    [InlineData("No jobs in sequence.")]
    [InlineData("No job specified.")]
    [InlineData("Value is missing (null).")]
    [InlineData("Value is missing (cleared).")]
    [InlineData("Variable value is undefined: PixelsPerUnit")]
    [InlineData("Rendering region has zero size: land_0")]
    [InlineData("Zones cannot be relatives: Zone1 <--> Zone0")]
    [InlineData("Duplicate zone in list: Zone0")]
    [InlineData("Missing zone in list at position: 3")]
    public void AFailureEndsTheBakeAndIsReportedAtOnce(string error)
    {
        // This is the list the baker itself uses, so changing it below breaks the setup.
        var zones = _main.MapZoneList._zoneList;
        // Fails as it stands, because _drawn holds nothing yet; that is the "(null)" case. The
        // branches below swap the job or spoil the setup for the other errors.
        AbstractJob job = new Job_CreateTexture2D { _sourceRenderTexture = _drawn, _targetTexture2D = _kept };
        if (error.StartsWith("Execution"))
            job = new Job_ForEachZone
            {
                _zoneContext = _zone,
                _job = Sequence(new Job_BreakOnZoneId { _zoneContext = _zone, ZoneId = 1 }),
            };
        else if (error.StartsWith("No jobs"))
            job = new Job_RunJob { _job = Sequence() };
        else if (error.StartsWith("No job "))
            job = new Job_Branch { _condition = new Condition_IsAnyZoneActive() };
        else if (error.Contains("cleared"))
            Sequence(new Job_ClearVar { _var = _drawn }).Run();
        else if (error.StartsWith("Variable"))
            _drawn.Value = new PixelTexture(1, 1);
        else if (error.StartsWith("Rendering"))
            (job, zones[0]!.Position) = (RenderZone(), new Vector3(-40, -40, 0));
        else if (error.StartsWith("Zones"))
            zones[1]!.SetParent(zones[0]);
        else if (error.StartsWith("Duplicate") || error.StartsWith("Missing"))
            zones.Add(error.StartsWith("Duplicate") ? zones[0] : null);

        ExpectError(error);
        // A fault in the list is logged by itself and then once more for the whole list. No error
        // of the default job is expected, so the bake ends before that job runs.
        if (error.Contains("in list") || error.Contains("relatives"))
            ExpectError("Zone list has errors.");
        // Would add true to the reports if the sequence went on after the failure.
        Bake(job, new Job_Event { _onRun = () => _reports.Add(true) });
        Assert.Equal([false], _reports);
    }

    [Fact]
    public void LaterDrawingBlendsOverEarlierAndLandsWhereTheZoneLies()
    {
        var (clear, red, halfBlue) = (Tint(Color.Clear), Tint(Color.Red), Tint(Color.Blue.WithAlpha(0.5f)));
        // Moves zone 0 up to a center of (-10, 3), so that a picture drawn upside down would show.
        _main.MapZoneList._zoneList[0]!.Position += new Vector3(0, 3, 0);
        // Red goes on zone 0 alone and is drawn first. All zones then turn half blue and are drawn
        // over the same texture, which must not be wiped in between.
        Bake(
            new Job_MakeZoneVisible
            {
                _zoneContext = _zone,
                _visibleZoneMaterial = red,
                _invisibleZoneMaterial = clear,
            },
            new Job_RenderFullMap
            {
                _mainContext = _main,
                _imageName = "map",
                _textureSize = 60,
                _targetRenderTexture = _drawn,
                _bounds = _bounds,
            },
            new Job_ResetZones { _mainContext = _main, _defaultZoneMaterial = halfBlue },
            new Job_RenderOverFullMap { _mainContext = _main, _existingRenderTexture = _drawn }
        );

        var map = _drawn.Value;
        byte[] At(int x, int y) => map.Pixels.AsSpan((y * map.Width + x) * 4, 4).ToArray();
        // 60 pixels across 30 units give 2 per unit, and so 20 rows for the height of 10.
        Assert.Equal((60, 20, 2f), (map.Width, map.Height, _drawn.PixelsPerUnit.Value));
        // Zone 0 is centered at column (-10 + 15) * 2 = 10 and row (3 + 5) * 2 = 16, counted from
        // the bottom. Half blue over red is opaque; over nothing, at zone 1, it keeps its alpha of
        // 128.
        Assert.Equal([127, 0, 128, 255], At(10, 16));
        Assert.Equal([0, 0, 255, 128], At(30, 10));
        Assert.Equal([0, 0, 0, 0], At(10, 4));
        Assert.Equal(3 * 8 * 8, map.Pixels.Chunk(4).Count(pixel => pixel[3] > 0));
    }

    [Fact]
    public void AZonesPictureIsScaledSavedAndLaidOverItsRegion()
    {
        var (half, file, output) = (_root.Add<Var_RenderTexture>(), _root.Add<Var_string>(), _root.AddChild("Output"));
        // The odd scale must not show in the result: the mesh has to fit the region whatever its
        // template looks like.
        var wide = new Template<QuadRenderer>(() =>
            new SceneObject("Quad") { LocalScale = new(7, 2, 1) }.Add<QuadRenderer>()
        );
        Bake(
            RenderZone(),
            new Job_BlitTexture
            {
                _sourceRenderTexture = _drawn,
                _releaseSourceTexture = true,
                _material = Tint(Color.Green),
                _scale = 0.5f,
                _textureNamePostfix = "_half",
                _targetRenderTexture = half,
            },
            new Job_CreateTexture2D { _sourceRenderTexture = half, _targetTexture2D = _kept },
            new Job_CreateMeshRenderer
            {
                _sourceTextureType = Job_CreateMeshRenderer.TextureTypes.Texture2D,
                _sourceTexture2D = _kept,
                _bounds = _bounds,
                _meshRendererTemplate = wide,
                _outputMeshParent = output,
            },
            new Job_SaveTexture
            {
                _sourceTexture2D = _kept,
                _outputFolderPath = _main._outputFolderPath,
                _savedTextureFilePath = file,
            }
        );

        var picture = _kept.Value;
        // Four units at 100 pixels each, plus the extrude of 2, make 402, and half of that is 201
        // at 50 per unit. The region therefore spans 4.02 units, 0.01 beyond the zone on each
        // side.
        Assert.Equal(
            (201, 201, 50f, true),
            (picture.Width, picture.Height, _kept.PixelsPerUnit.Value, _drawn.isCleared)
        );
        var laid = output.Find("land_0_half")!.Require<Renderer>().Bounds;
        Assert.True(
            Vector3.Distance(laid.Min, new(-12.01f, -2.01f, 0)) + Vector3.Distance(laid.Max, new(-7.99f, 2.01f, 0))
                < 0.001f,
            $"{laid}"
        );

        Assert.Equal(Path.Combine(DataDirectory, "out", "land_0_half.png"), file.Value);
        var png = File.ReadAllBytes(file.Value);
        Assert.Equal([0xAE, 0x42, 0x60, 0x82], png[^4..]);
        // A PNG row is one filter byte followed by four bytes a pixel.
        var rows = new byte[201 * (1 + 201 * 4)];
        // The 41 bytes in front are the signature (8), the header chunk (25) and the length and
        // type of the data chunk (8). The 16 behind are its checksum (4) and the end chunk (12).
        // This holds only while the data is in a single chunk.
        new ZLibStream(new MemoryStream(png[41..^16]), CompressionMode.Decompress).ReadExactly(rows);
        // Skips 100 rows, one filter byte and 100 pixels, and so lands on the center of the 201 by
        // 201 picture.
        Assert.Equal([0, 255, 0, 255], rows.AsSpan(100 * (1 + 201 * 4) + 1 + 400, 4).ToArray());

        // The picture was read into a local above because clearing the variables empties _kept.
        // Clearing must also release the texture.
        Sequence(new Job_ClearVars { _varsParent = _root }, new Job_DeleteChildSceneObjects { _parent = output }).Run();
        Assert.Equal((true, 0), (picture.IsReleased, output.Children.Count));
    }

    /// <summary>
    /// One finger dragged by 100 moves the camera the other way. With two, the second rests at the
    /// origin, so the gap grows from 400 to 500 and the size falls from 5 to 4. Three do nothing.
    /// </summary>
    [Theory]
    [InlineData(1, -1, 5)]
    [InlineData(2, 0, 4)]
    [InlineData(3, 0, 5)]
    public void OneFingerPansAndTwoZoom(int fingers, float x, float size)
    {
        var camera = SceneObject.Create("Viewer").Add(new Camera { Orthographic = true });
        Touch[] touches = [new(0, new(500, 0), new(100, 0), TouchPhase.Moved), default, default];
        camera.Object.Add(new CameraPanAndZoom { mainCamera = camera }).Follow(touches.AsSpan(0, fingers));
        Assert.Equal((x, size), (camera.Position.X, camera.OrthographicSize));
    }

    private static Material Tint(Color color)
    {
        var material = new Material();
        material.SetColor("_TintColor", color);
        return material;
    }

    private Job_RenderZone RenderZone() =>
        new()
        {
            _zoneContext = _zone,
            _extrude = 2,
            _targetRenderTexture = _drawn,
            _bounds = _bounds,
        };

    /// <summary>
    /// Jobs become components of a new child object and run in the order they were added. With no
    /// arguments the sequence is empty, which one failure case relies on.
    /// </summary>
    private Job_Sequence Sequence(params AbstractJob[] jobs)
    {
        var sequence = _root.AddChild("Steps").Add<Job_Sequence>();
        Array.ForEach(jobs, job => sequence.Object.Add(job));
        return sequence;
    }

    private void Bake(params AbstractJob[] jobs)
    {
        // The context action goes ahead of the test's own jobs. Outside a zone loop, those jobs
        // then work on zone 0.
        _baker._job = Sequence([new Job_ContextAction { _context = _root }, .. jobs]);
        // Must come before Run, since it hands over the callback that fills _reports.
        _baker.Init([], [], _reports.Add);
        _baker.Run();
    }
}
