/*
 * Stages the workbench's trial components one after another and compares what each leaves on the
 * screen, in the log or in the data with known values. The launches are grouped by surroundings:
 * WithFigures works on an animation stage, WithoutGame starts no game, and InGame plays on the map
 * and then in a battle. Time is stepped by the waits, so their lengths belong to the expected
 * values. The two private classes at the end record web posts and app events for the checks.
 */
using static Hexhold.Journeys.TrialSteps;

namespace Hexhold.Journeys;

/// <summary>Stages each of the workbench's trials and sees it do its job.</summary>
internal sealed partial class TestBehavioursJourney : Journey
{
    public override string Name => "test-behaviours";

    protected override Action[] Launches => [WithFigures, WithoutGame, InGame];

    private static void WithoutGame()
    {
        MeasureGround();
        CountUp();
        RunSequence();
        PostAppEvents();
        SendAnalytics();
    }

    private static void InGame()
    {
        MapSteps.StartOnMap();
        KeepItems();
        FlyDrop();
        WatchAd();
        // The battle opens only now, because the dragon and the effects are steered and pooled
        // through objects looked up in the running scene, while the three trials above belong to
        // the map.
        BattleSteps.StartBattle(new BattlePlan { EmptySites = true });
        BattleSteps.Battle.DisableAI(true);
        SteerDragon();
        PlayEffects();
    }

    private static void MeasureGround()
    {
        // A square of 20 with a pond of 4 in its middle.
        Stage(
            new NavSurface(
                new NavMesh(new Rect(-10, -10, 20, 20), 0.5f, at => MathF.Abs(at.X) > 2 || MathF.Abs(at.Y) > 2)
            )
        );
        // The ray must stand on the nearest edge of the walkable ground. From (4, 1) that is the
        // pond's side at (2, 1), from (3, 3) the pond's corner, and from (-9, 6) the outer rim at
        // x -10.
        var measure = Stage(new MeasureSpace());
        foreach (
            var (from, edge) in new (Vector2, Vector2)[]
            {
                (new(4, 1), new(2, 1)),
                (new(3, 3), new(2, 2)),
                (new(-9, 6), new(-10, 6)),
            }
        )
        {
            measure.Position = from.ToXZ();
            WaitFrames(2);
            Assert.Equal([edge.ToXZ(), edge.ToXZ(1)], measure.Ray.Points);
        }
        measure.DrawCircle(Vector3.Zero, 10, Color.Blue);
        // The expected point is 10 times the cosine and sine of 12 degrees, so the circle is drawn
        // in steps of 12 degrees, 30 to a turn.
        Assert.Equal(0, Vector3.Distance(new(9.781476f, 0, 2.0791171f), measure.Chord.Points[1]), 1e-4);

        var probe = Stage(
            new ShowGoldenPath
            {
                target = SceneObject.Create("Pond"),
                pointS = SceneObject.Create("Point"),
                count = 8,
                mul = 0.8f,
                dist = 0.2f,
            },
            new(8, 0, 0)
        );
        WaitSeconds(1.1f);
        // Looking from x 8 towards the pond, the point must settle at 2.4, a little outside the
        // pond's side at x 2. The line then joins the probe to it.
        Assert.Equal(2.4f, probe.pointS.Position.X, 0.01);
        Assert.Equal([probe.Position, probe.pointS.Position], probe.Line.Points);

        var polygon = Stage(new PolygonColliderDebugDraw());
        // The collider is added after the component was staged, so the component has to find it by
        // itself in a later frame.
        var collider = polygon.Object.Add<PolygonCollider2D>();
        WaitFrames();
        Assert.Same(collider, polygon.pc2);
    }

    private static void CountUp()
    {
        var label = AddCanvas().AddValue("Count", "", TextStyle.Light, 200);
        label.Object.Add<UITextAdapter>();
        var isComplete = false;
        Stage(new TextTweenerTest { tweener = label.Object.Add<NumberTextTweener>() })
            .animation.Subscribe(_ => { }, _ => isComplete = true);
        WaitSeconds(20);
        // Halfway through, the number must be past 30 and short of 270, and the animation not yet
        // complete. After 40.1 seconds in all, both the final number and the completion are due.
        Assert.InRange(int.Parse(label.Text), 31, 269);
        Assert.False(isComplete);
        WaitSeconds(20.1f);
        Assert.Equal(("270", true), (label.Text, isComplete));
    }

    private static void RunSequence()
    {
        Stage(new RoutineSequenceExample());
        WaitSeconds(4.9f);
        // At 4.9 seconds the first two routines are over and the delay is still waiting out its 5
        // seconds. The comparison is with all logged lines that finish in "end", so an earlier
        // step of this launch that logged such a line would break it.
        Assert.Equal(["Info: Test1: end", "Info: Test2: end"], Logged.Where(line => line.EndsWith("end")));
        Assert.Contains("Info: TestDelay: 2: WaitForSeconds(5)", Logged);
        WaitSeconds(0.5f);
        // By 5.4 seconds the delay has ended and the third routine has run through. The eight last
        // lines prove that it started only after the delay, and the slice drops the "Info: "
        // prefix.
        Assert.Equal(
            [
                "TestDelay: end",
                "Test3: start",
                "Test3: 1",
                "Test3: 2",
                "Test3: 3",
                "Test3: 4",
                "Test3: 5",
                "Test3: end",
            ],
            Logged.TakeLast(8).Select(line => line["Info: ".Length..])
        );
    }

    private static void PostAppEvents()
    {
        var listener = new SceneListener();
        // The listener has to be registered before the examples send their events, as its Loaded
        // is what proves that the scene event arrived.
        AppEventCenter.AddEventHandler(listener);
        AppEventExamples.TestAnotherSubscription();
        AppEventExamples.TestStringEvents();
        AppEventExamples.TestSendSceneLoadEvent();
        // Just one message may be logged although two examples deal with messages, so the
        // comparison is with the full list and not a search.
        Assert.Equal(
            ["Info: Message received: Something happened"],
            Logged.Where(line => line.Contains("Message received"))
        );
        Assert.Equal(UIGroupIds.AnyBattle, listener.Loaded);
    }

    private static void SendAnalytics()
    {
        var web = new RecordingWeb();
        Stage(new QorinlyticsTestScript(web, "http://127.0.0.1"));
        WaitFrames(3);
        // Three frames are enough for both batches because RecordingWeb confirms each post at
        // once. The split matters too: the player and button events belong to the first batch, the
        // battle and the friend to the second.
        Assert.Equal(2, web.Batches.Count);
        Assert.All(
            ["TESTPLAYER", "btn_click", "ad_reward", "crown_reset"],
            name => Assert.Contains(name, web.Batches[0])
        );
        Assert.All(["battle", "ability_use_result", "TESTFRIEND"], name => Assert.Contains(name, web.Batches[1]));
    }

    private static void KeepItems()
    {
        var store = new TestGlobalStore();
        Assert.Empty(store.GetList());
        var data = DataManager.DataSettings;
        var trial = new TestRandomItems(data.randomSettings, data.gameSettings, data);
        var helmet = DataManager.CreateItem(trial.dataSettings.items.First(item => item.info.slot == SlotType.Head));
        var wood = DataManager.CreateItem(ItemIds.Wood)!;
        store.AddItem(helmet);
        store.AddItem(wood);
        // Worked out after both items were created and stored, as it starts from the last id
        // given: with 40 there, the store must use 1041 and 1042.
        int[] ids = [1001 + DataManager.lastItemID, 1002 + DataManager.lastItemID];
        Assert.Equal(ids, store.GetList().Select(item => item.data.ID));
        // Read a second time to show that asking for the list does not give the items new ids.
        Assert.Equal(ids, store.GetList().Select(item => item.data.ID));
        Assert.Equal([helmet], store.GetListByType(SlotType.Head));
        store.RemoveItem(helmet);
        Assert.Equal([wood], store.GetList());
    }

    private static void FlyDrop()
    {
        var canvas = AddCanvas();
        // Both ends of the flight have to be registered before Fly is called, since DropTest names
        // them only by their type.
        foreach (var (type, x) in new[] { (DropPointType.Chest, -300), (DropPointType.CastleBag, 300) })
        {
            var point = canvas.AddRect($"{type}").At(x, 0);
            DropManager.RegisterPoint(point.Add(new DropPoint { dropPointType = type, point = point }));
        }
        var item = DataManager.CreateItem(ItemIds.Wood, 50)!;
        Stage(
                new DropTest
                {
                    item = item,
                    startPoint = DropPointType.Chest,
                    endPoint = DropPointType.CastleBag,
                    group = 2,
                }
            )
            .Fly();
        WaitSeconds(1.9f);
        // Fly does not send the icon off at once: none may exist after 1.9 seconds, and exactly
        // one a second later, though the item holds 50 pieces of wood.
        Assert.Empty(Scenes.FindAll<Drop>());
        WaitSeconds(1);
        var flight = Assert.Single(Scenes.FindAll<Drop>());
        WaitUntil(() => flight.dropStatus == DropStatus.Complete, "the icon to land");
    }

    private static void WatchAd()
    {
        var button = AddCanvas().AddButton("Ad", "Button.Ok", null);
        var rewards = 0;
        button.Object.Add(new AdStub { button = button }).Init(() => rewards++);
        Click(button);
        // One click must pay once and hide the button. "Trial" in the path is the name AddCanvas
        // gives its canvas.
        Assert.Equal((1, false), (rewards, IsShown("Trial/Ad")));
    }

    private static void SteerDragon()
    {
        var root = new SceneObject("TrialDragon");
        var figure = FigureTemplates.Dragon(root, EffectTemplates.Of(EffectKind.Breath));
        var agent = Place(
            root.Add(
                new DragonMoveAgent
                {
                    _atlasAnimator = figure,
                    speed = 7,
                    acceleration = 12,
                    angularSpeed = 150,
                    angularAcceleration = 500,
                }
            )
        );
        // The figure is initialised before it is told to move, and both happen after Place has
        // brought its tree to life.
        figure.Initialize();
        figure.PlayMove();
        var controller = Stage(
            new TestInputController { reactiveInput = Scenes.Find<ReactiveInput>()!, moveAgent = agent }
        );
        var goal = new Vector2(8, 4);
        ClickAt(BattleSteps.ScreenOf(goal));
        // Coming within 2 of the goal is enough, as the dragon has speed and turning limits and
        // need not stop exactly on the point.
        WaitUntil(() => Vector2.Distance(agent.Position.XY, goal) < 2, "the dragon to get there");
        controller.Destroy();
        ClickAt(BattleSteps.ScreenOf(-goal));
        // With the controller gone, the click on the opposite side must change nothing, so the
        // agent's destination is still the first goal.
        Assert.Equal(0, Vector2.Distance(goal, agent.destination), 0.01);
    }

    private static void PlayEffects()
    {
        var sparks = new Template<ParticleSystem>(() =>
            new SceneObject("TrialSparks").Add(new ParticleSystem { Burst = 5 })
        );
        var test = Stage(
            new FXTest { _poolRepository = Scenes.Find<PoolRepository>()!, _fxTemplate = sparks },
            new(3, 2, 0)
        );
        test.PlayInstantiatedFX();
        test.PlayFxFromPool();
        WaitFrames(5);
        // The two calls are told apart by name: the direct one yields TrialSparks, the pooled one
        // Destruction. The pooled object is kept in a variable because it is inspected again after
        // it has been switched off.
        var pooled = Find("Destruction");
        foreach (var effect in new[] { Find("TrialSparks"), pooled })
        {
            Assert.Equal(test.Position, effect.Position);
            Assert.Contains(effect.GetAllInChildren<ParticleSystem>(), particles => particles.ParticleCount > 0);
        }
        WaitSeconds(10);
        // The pooled effect must be inactive after its time, which is how it becomes free for use
        // again.
        Assert.False(pooled.IsActive);
    }

    private sealed class RecordingWeb : IWebClient
    {
        public List<string> Batches { get; } = [];

        public void PostForm(string url, string field, string value, Action<bool> onCompleted)
        {
            Batches.Add(value);
            // Answers at once with success, so the sender counts the batch as delivered and can go
            // on to the next.
            onCompleted(true);
        }

        public void Dispose() { }
    }

    private sealed class SceneListener : IUIEventHandler
    {
        /// <summary>
        /// Keeps only the group of the last scene event. The other handlers are empty because the
        /// interface demands them.
        /// </summary>
        public UIGroupIds Loaded { get; private set; }

        public void SceneLoadEvent(UIGroupIds group) => Loaded = group;

        public void PopupShowEvent(UIGroupIds group) { }

        public void PopupCloseEvent(UIGroupIds group) { }

        public void ButtonClickEvent(ButtonIds button) { }

        public void TutorStepStartEvent(TutorStepIds step) { }

        public void TutorStepCompleteEvent(TutorStepIds step) { }
    }
}
