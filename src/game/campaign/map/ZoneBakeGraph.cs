/*
 * Builds a tree of scene objects that hold the bake's jobs, contexts and variables, and gives the
 * whole to Baker as one job. Nothing is baked while the constructor runs; the work is done when
 * the baker runs that job. It then empties the output object, draws the veil zone by zone, adds
 * the glow if any zone is active, and ends with ShowMap. Jobs pass results to each other through
 * variable components, so a job that reads one must come after the job that fills it. Finished
 * pictures go under _output, which is itself kept out of the bake.
 */
using Hexhold.CampaignMapBaking;

namespace Hexhold.Campaigns;

/// <summary>
/// The bake of the campaign map. The painted land stays live and sharp; what is baked is one veil of mist and cloud over
/// the unfinished zones, and one glow over those that are being fought for.
/// </summary>
internal sealed class ZoneBakeGraph
{
    public const string VeilName = "Veil";
    public const string GlowName = "Glow";

    /// <summary>
    /// The Zones object is put on this layer and the bake camera's mask is 1 &lt;&lt; 13, or 8192,
    /// so both must change together.
    /// </summary>
    private const int ZonesLayer = 13;
    private const int VeilPixels = 640;
    /// <summary>
    /// Unlike the veil, which has a fixed texture size, the glow grows with the area it covers. At
    /// 4 pixels per unit and a scale of 0.25, about one pixel per unit is left after softening.
    /// </summary>
    private const float GlowPixelsPerUnit = 4;
    private const float GlowSoftening = 0.25f;

    /// <summary>
    /// Worn by the zones that must not show in a given render. The tints are static and shared by
    /// every graph, so a colour changed on one of them changes in all bakes.
    /// </summary>
    private static readonly Material Invisible = Tint(Color.Clear);
    private static readonly Material Mist = Tint(Color.White.WithAlpha(0.05f));
    private static readonly Material Cloud = Tint(Color.Hex("#e2e6f8").WithAlpha(0.92f));
    private static readonly Material Gold = Tint(Color.Hex("#ffb040"));
    private static readonly Material Faint = Tint(Color.White.WithAlpha(0.08f));

    private static readonly Template<SpriteRenderer> Veil = new(() =>
        new SceneObject(VeilName).Add(new SpriteRenderer { SortingLayer = SortingLayer.Ground, IsBackdrop = true })
    );

    /// <summary>
    /// Additive blending adds the glow's colour to what lies beneath, so it can brighten the land
    /// but not darken it.
    /// </summary>
    private static readonly Template<QuadRenderer> Glow = new(() =>
        new SceneObject(GlowName).Add(
            new QuadRenderer
            {
                SortingLayer = SortingLayer.Ground,
                Material = Material.Additive,
                IsBackdrop = true,
            }
        )
    );

    private readonly SceneObject _graph;
    /// <summary>
    /// Emptied at the start of each bake, so anything else placed under it is lost then.
    /// </summary>
    private readonly SceneObject _output;
    private readonly SceneObject _contexts;
    /// <summary>
    /// Holds the variables through which one job hands its texture, bounds or sprite to the next.
    /// </summary>
    private readonly SceneObject _variables;
    private readonly Context_Main _main;
    private readonly Context_Zone _zone;

    /// <param name="root">The scene's root.</param>
    /// <param name="ground">The painted map.</param>
    /// <param name="zoneCount">Each has a stencil.</param>
    /// <param name="overlay">What stands on the map.</param>
    public ZoneBakeGraph(SceneObject root, Renderer ground, int zoneCount, List<SceneObject?> overlay)
    {
        // The order of construction matters: Baker comes before the contexts and conditions that
        // hold it, and the contexts before the jobs that use them. That is why the baker's own job
        // is set last.
        _output = root.AddChild("Baked");
        _graph = root.AddChild("Bake");
        _contexts = _graph.AddChild("Contexts");
        _variables = _graph.AddChild("Variables");
        Baker = _graph.Add(
            new CampaignMapBaker { _debugRenderTime = _graph.AddChild("RenderTime").Hidden().Add<TextRenderer>() }
        );

        var zones = root.AddChild(new SceneObject("Zones") { Layer = ZonesLayer });
        _main = _contexts.Add(
            new Context_Main
            {
                CampaignMapBaker = Baker,
                MapZoneCamera = AddCamera(ground.Bounds),
                MapZoneList = zones.Add(
                    new MapZoneList
                    {
                        _zoneList = [.. Enumerable.Range(0, zoneCount).Select(id => AddZone(zones, id))],
                        _bakeAsBackground = [ground.Object],
                        _bakeAsOverlay = overlay,
                        _neverBake = [_output],
                    }
                ),
                _runtimeOutputFolderName = "zones",
                _outputFolderPath = _variables.Add<Var_string>(),
            }
        );
        // The zone loop, its conditions and the jobs inside it all hold this one context, which is
        // how they agree on the zone in hand.
        _zone = _contexts.Add(new Context_Zone { _mainContext = _main, _textureNamePrefix = "Zone" });

        // The complement selects each group except Zones, the reverse of the bake's first step.
        ShowMap = _graph
            .AddChild("ShowMap")
            .Add(new Job_EnableBakingGroups { _mainContext = _main, _bakingGroups = ~BakingGroups.Zones });
        // Jobs that already sit on an object of their own, such as BakeVeil's sequence and
        // ShowMap, are wrapped in Job_RunJob, because Sequence adds what it is given to its own
        // object. Old output is deleted before new output is made, and ShowMap must stay last or
        // the map would remain hidden after the bake.
        Baker._job = Sequence(
            "All",
            new Job_EnableBakingGroups { _mainContext = _main, _bakingGroups = BakingGroups.Zones },
            new Job_ContextAction { _context = _contexts, _action = Job_ContextAction.ContextActions.Init },
            new Job_DeleteChildSceneObjects { _parent = _output },
            new Job_RunJob { _job = BakeVeil() },
            new Job_Branch
            {
                _condition = _graph.Add(new Condition_IsAnyZoneActive { _campaignMapBaker = Baker }),
                _trueJob = BakeGlow(),
            },
            new Job_RunJob { _job = ShowMap }
        );
    }

    public CampaignMapBaker Baker { get; }

    /// <summary>Brings back all that the bake hides.</summary>
    public AbstractJob ShowMap { get; }

    private static Material Tint(Color color)
    {
        var material = new Material();
        material.SetColor("_TintColor", color);
        return material;
    }

    /// <summary>
    /// Ids count from 0 and match the positions in _zoneList: a zoneCount of 3 needs the stencils
    /// zone_0, zone_1 and zone_2.
    /// </summary>
    private static SceneObject AddZone(SceneObject zones, int id) =>
        zones
            .AddChild($"Zone{id}")
            .Add(new SpriteRenderer { Sprite = Sprites.Get($"stencils/zone_{id}").Cropped() })
            .Object;

    /// <summary>
    /// The extent is a quad with the map's corners in order around the edge: bounds from (0, 0) to
    /// (10, 6) give (0, 0), (0, 6), (10, 6), (10, 0). It is built once, so it does not follow a
    /// ground that moves later. The camera is disabled to keep it out of normal frames; the jobs
    /// use it through MapZoneCamera.
    /// </summary>
    private MapZoneCamera AddCamera(Bounds map)
    {
        var extent = _graph.AddChild("Extent").Add<QuadRenderer>();
        extent.AddQuad(Sprites.White, map.Min, map.Min.WithY(map.Max.Y), map.Max, map.Max.WithY(map.Min.Y));
        var camera = _graph.AddChild("Camera").Add(new Camera { Enabled = false, CullingMask = 1 << ZonesLayer });
        return camera.Object.Add(new MapZoneCamera { _camera = camera, _mapBoundingQuad = extent });
    }

    private Job_Sequence BakeVeil()
    {
        // The render texture is only a canvas, released once it has been copied to the Texture2D,
        // so no later job may read it. The bounds filled by the first render place the final
        // sprite over the same area.
        var (drawn, kept) = (_variables.Add<Var_RenderTexture>(), _variables.Add<Var_Texture2D>());
        var (bounds, sprite) = (_variables.Add<Var_Bounds>(), _variables.Add<Var_Sprite>());
        // Shows the current zone alone and draws it over what the canvas already holds. If the
        // others were not made invisible, they would be drawn again on each pass and their
        // translucent tints would pile up.
        Job_Sequence Cover(string name, Material look) =>
            Sequence(
                name,
                new Job_MakeZoneVisible
                {
                    _zoneContext = _zone,
                    _visibleZoneMaterial = look,
                    _invisibleZoneMaterial = Invisible,
                },
                new Job_RenderOverFullMap { _mainContext = _main, _existingRenderTexture = drawn }
            );

        // Of three zones, one finished, one active and one neither, the first gets no job and
        // stays clear, the second gets white at 5% and the third cloud at 92%.
        var unfinished = Branch(new Condition_IsZoneActive(), Cover("Mist", Mist), Cover("Cloud", Cloud));
        return Sequence(
            "BakeVeil",
            new Job_ResetZones { _mainContext = _main, _defaultZoneMaterial = Invisible },
            new Job_RenderFullMap
            {
                _mainContext = _main,
                _imageName = VeilName,
                _textureSize = VeilPixels,
                _targetRenderTexture = drawn,
                _bounds = bounds,
            },
            new Job_ForEachZone
            {
                _zoneContext = _zone,
                _job = Branch(new Condition_IsZoneFinished(), null, unfinished),
            },
            new Job_CreateTexture2D
            {
                _sourceRenderTexture = drawn,
                _releaseSourceTexture = true,
                _targetTexture2D = kept,
            },
            new Job_CreateSprite { _sourceTexture2D = kept, _targetSprite = sprite },
            new Job_CreateSpriteRenderer
            {
                _sprite = sprite,
                _bounds = bounds,
                _spriteRendererTemplate = Veil,
                _outputSpritesParent = _output,
            }
        );
    }

    private Job_Sequence BakeGlow()
    {
        // The sharp picture is released after the blit, but the soft one is not, since the glow's
        // renderer goes on using it.
        var (sharp, soft) = (_variables.Add<Var_RenderTexture>(), _variables.Add<Var_RenderTexture>());
        var bounds = _variables.Add<Var_Bounds>();
        return Sequence(
            "BakeGlow",
            new Job_MakeActiveZonesVisible
            {
                _mainContext = _main,
                _visibleZoneMaterial = Gold,
                _invisibleZoneMaterial = Invisible,
            },
            new Job_RenderActiveZones
            {
                _mainContext = _main,
                _imageName = GlowName,
                _pixelsPerUnit = GlowPixelsPerUnit,
                _extrude = 8,
                _targetRenderTexture = sharp,
                _bounds = bounds,
            },
            new Job_BlitTexture
            {
                _sourceRenderTexture = sharp,
                _releaseSourceTexture = true,
                _material = Faint,
                _scale = GlowSoftening,
                _targetRenderTexture = soft,
            },
            new Job_CreateMeshRenderer
            {
                _sourceRenderTexture = soft,
                _bounds = bounds,
                _meshRendererTemplate = Glow,
                _outputMeshParent = _output,
            }
        );
    }

    /// <summary>
    /// Fills in the baker and zone context, so callers pass a bare condition. That condition
    /// becomes a component of the new node, so each call needs a fresh one.
    /// </summary>
    private Job_Branch Branch(ZoneStateCondition condition, AbstractJob? whenTrue, AbstractJob whenFalse)
    {
        (condition._campaignMapBaker, condition._zoneContext) = (Baker, _zone);
        var node = _graph.AddChild(condition.GetType().Name);
        return node.Add(
            new Job_Branch
            {
                _condition = node.Add(condition),
                _trueJob = whenTrue,
                _falseJob = whenFalse,
            }
        );
    }

    private Job_Sequence Sequence(string name, params AbstractJob[] jobs)
    {
        // The sequence is given no list: its steps are the jobs on its object, added in argument
        // order.
        var sequence = _graph.AddChild(name).Add<Job_Sequence>();
        jobs.ForEach(job => sequence.Object.Add(job));
        return sequence;
    }
}
