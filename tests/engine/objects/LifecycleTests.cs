/*
 * Pins down when components are created, enabled, started, updated and destroyed, how scenes
 * replace each other, how poses follow their parents, and that idle frames allocate nothing. The
 * callback tests put Probe components on objects; a Probe writes its object's name and the
 * callback into the _calls list it shares with the test. Take returns that list and empties it, so
 * each assert sees only what happened since the previous Take. Frames pass only through Step,
 * which separates what a call does at once from what waits for the frame.
 */
namespace Hexhold.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void ATemplateIsCreatedInsideInstantiateAndStartedBeforeItsFirstUpdate()
    {
        // The root's Probe is added last, yet its calls are expected first: the order follows the
        // hierarchy and not the order of Add. The hidden child stays silent until it is activated.
        var template = new Template<Probe>(() =>
        {
            var root = new SceneObject("root");
            root.AddChild("child").Add(new Probe(_calls));
            root.AddChild("hidden").Hidden().Add(new Probe(_calls));
            return root.Add(new Probe(_calls));
        });

        var probe = template.Instantiate();
        Assert.Equal(["root create", "root enable", "child create", "child enable"], Take());
        Step();
        // Every start comes before the first update, so an update can rely on what other
        // components set up in OnStart.
        Assert.Equal(["root start", "child start", "root update", "child update"], Take());

        probe.Object.Find("hidden")!.SetActive(true);
        // Creation and enabling happen inside SetActive; the start would wait for the next Step.
        Assert.Equal(["hidden create", "hidden enable"], Take());
    }

    [Fact]
    public void DestroyWaitsForTheEndOfTheFrameAndThenCountsAsAbsent()
    {
        var probe = SceneObject.Create("root").AddChild("child").Add(new Probe(_calls));
        var subscription = new Signal().AddTo(probe);
        // A delegate made from an instance method keeps that instance as its Target, which lets
        // the test ask later whether the listener's owner is gone.
        Action listener = probe.StopAllRoutines;
        Step();
        Take();

        // Destroying the parent must reach the child. The Probe is still alive after the call and
        // gets one more update, before it is disabled and destroyed within the same Step.
        probe.Object.Parent!.Destroy();
        Assert.True(probe.IsAlive());
        Step();

        Assert.Equal(["child update", "child disable", "child destroy"], Take());
        Assert.True(Lifetime.IsDestroyed(listener.Target));
        Assert.True(subscription.IsDisposed);
        Assert.Null(Scenes.Find<Probe>());
    }

    [Fact]
    public void AComponentMayHideItsObjectWhileItIsBeingEnabled()
    {
        var root = SceneObject.Create("root").Hidden();
        // The object is hidden, so Add triggers no callback yet. Later the Probe notes its enable
        // before it runs Enabling, which is why the disable comes after it. The child must get no
        // callback, not even create, and the root neither start nor update.
        root.Add(new Probe(_calls) { Enabling = () => root.SetActive(false) });
        root.AddChild("child").Add(new Probe(_calls));

        root.SetActive(true);
        Step();

        Assert.Equal(["root create", "root enable", "root disable"], Take());
    }

    [Fact]
    public void AFailingCallbackIsLoggedAndTheOthersStillRun()
    {
        ExpectError("broken");
        // The exception leaves Note after the entry is written, so first's update is listed too;
        // the assert asks for second's.
        SceneObject
            .Create("first")
            .Add(new Probe(_calls) { Updating = () => throw new InvalidOperationException("broken") });
        SceneObject.Create("second").Add(new Probe(_calls));
        Step();
        Assert.Contains("second update", _calls);
    }

    [Fact]
    public void ALoadWaitsForActivationDestroysTheOldSceneFirstAndKeepsWhatIsPersistent()
    {
        SceneObject.Create("old").Add(new Probe(_calls));
        var core = SceneObject.Create("core");
        core.KeepAcrossScenes();
        SceneObject? seenWhileEnabling = null;
        Scenes.Register(
            "Next",
            scene =>
            {
                // "later" is added after "new", yet must be found from new's OnEnable: nothing is
                // enabled before the whole scene is built.
                scene.Add("new").Add(new Probe(_calls) { Enabling = () => seenWhileEnabling = Scenes.Find("later") });
                scene.Add("later");
            }
        );

        var load = Scenes.LoadAsync("Next");
        // Set before any Step, so the load cannot activate first. It then halts at 0.9, however
        // many frames pass.
        load.AllowActivation = false;
        Step(5);
        Assert.Equal((0.9f, false), (load.Progress, load.IsDone));
        Take();
        load.AllowActivation = true;
        Step();

        // A single Step does it all: the old scene goes without another update, and the new one
        // gets as far as its first.
        Assert.Equal(["old disable", "old destroy", "new create", "new enable", "new start", "new update"], Take());
        Assert.NotNull(seenWhileEnabling);
        Assert.True(core.IsAlive());
    }

    /// <summary>
    /// Without the world pose, the child's (12, 5) becomes local: the parent's scale of 2 makes it
    /// (24, 10), its turn of 90 degrees (-10, 24), and its position (0, 5) shifts that to (-10,
    /// 29).
    /// </summary>
    [Theory]
    [InlineData(true, 12, 5)]
    [InlineData(false, -10, 29)]
    public void ReparentingKeepsEitherTheWorldOrTheLocalPose(bool keepWorldPose, float x, float y)
    {
        var parent = SceneObject.Create("parent").At(0, 5);
        (parent.LocalAngle, parent.LocalScale) = (90, new Vector3(2));
        var child = SceneObject.Create("child").At(12, 5);

        child.SetParent(parent, keepWorldPose);

        Assert.True(Vector3.Distance(new Vector3(x, y, 0), child.Position) < 1e-4f, $"{child.Position}");
    }

    [Fact]
    public void PosesFollowTheirParentsThroughAnyOrderOfMovesAndAdoptions()
    {
        // A fixed seed, so that a failure comes back on the next run.
        var dice = new Random(1);
        var nodes = Enumerable.Range(0, 8).Select(i => SceneObject.Create($"{i}")).ToArray();
        for (var turn = 0; turn < 2000; turn++)
        {
            // A node is only adopted by one with a lower index, which rules out cycles; node 0
            // stays a root.
            var index = dice.Next(1, nodes.Length);
            if (dice.Next(4) == 0)
                nodes[index].SetParent(nodes[dice.Next(index)], false);
            nodes[dice.Next(nodes.Length)].At(dice.Next(9), dice.Next(9));
            var seen = nodes[dice.Next(nodes.Length)];
            // Exact equality holds because the positions are small whole numbers and no node is
            // turned or scaled, so a pose is the plain sum of the local positions.
            Assert.Equal(SumUp(seen), seen.Position);
        }

        static Vector3 SumUp(SceneObject? node) => node is null ? default : node.LocalPosition + SumUp(node.Parent);
    }

    [Fact]
    public void IdleObjectsAndAStillCanvasAllocateNothing()
    {
        SceneObject.Create("camera").Add(new Camera { Orthographic = true });
        for (var i = 0; i < 5000; i++)
            SceneObject
                .Create("idle")
                .At(i % 7, i % 5)
                .Add(new SpriteRenderer { Sprite = Sprites.White, SortingOrder = i % 9 });
        var column = new Template<Canvas>(() => Canvas.Build("canvas"))
            .Instantiate()
            .AddRect("list")
            .Sized(400, 800)
            .Add(new ColumnLayout { ControlHeight = true });
        for (var i = 0; i < 20; i++)
            column.AddLabel("line", $"Line <color=#ff0000>{i}</color>", 30).Object.Add<Button>();
        var list = new DrawList();

        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 20; frame++)
            {
                Step();
                Graphics.Draw(list);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The first round only warms up caches and buffers, and its result is dropped; the second
        // must be exactly 0.
        Allocated();
        Assert.Equal(0, Allocated());
        // Four vertices for each of the 5000 sprites, and more for the labels: proof that the
        // frames really drew something.
        Assert.True(list.Vertices.Length > 5000 * 4);
    }

    /// <summary>
    /// Copies before it clears, since the Probes go on writing into the same list.
    /// </summary>
    private string[] Take()
    {
        var calls = _calls.ToArray();
        _calls.Clear();
        return calls;
    }

    private sealed class Probe(List<string> calls) : Component
    {
        public Action? Enabling { get; init; }

        public Action? Updating { get; init; }

        protected override void OnCreate() => Note("create");

        protected override void OnEnable() => Note("enable", Enabling);

        protected override void OnStart() => Note("start");

        protected override void Update() => Note("update", Updating);

        protected override void OnDisable() => Note("disable");

        protected override void OnDestroy() => Note("destroy");

        /// <summary>
        /// Writes the entry before it runs the action, so calls that the action sets off are listed
        /// after their cause.
        /// </summary>
        private void Note(string callback, Action? then = null)
        {
            calls.Add($"{Name} {callback}");
            then?.Invoke();
        }
    }
}
