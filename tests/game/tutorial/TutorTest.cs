namespace Hexhold.Tests.Tutoring;

/// <summary>The real tutorial engine with steps of the test's own.</summary>
public abstract class TutorTest : EngineTest
{
    protected static Tutor Director => Tutor.instance!;
    protected static TutorScreenMaskController Mask => Director.screenMaskController;
    protected static string? ActiveId => Tutor.activeStep?.StepId;

    public override void Dispose()
    {
        TemplateResources.ByName[Tutor.ResourceName] = Tutor.Template;
        base.Dispose();
    }

    /// <summary>A step that starts at once, and ends on the message of its id.</summary>
    protected static TutorStep Waiting(string id, TutorStep? after = null, Action<TutorStep>? setUp = null) =>
        TutorStep.Define(
            id,
            step =>
            {
                step.Options.CompletedSteps = [after];
                step.StartParams.EventType = TutorEventTypes.Auto;
                Listen(step.CompleteParams, id);
                setUp?.Invoke(step);
            }
        );

    protected static void Listen(TutorStepState state, string message) =>
        (state.EventType, state.EventName) = (TutorEventTypes.TutorCustomMessage, message);

    /// <summary>Starts the engine and runs its first frame; without steps, it gets one that waits.</summary>
    protected static void Start(params TutorStep[] steps)
    {
        TemplateResources.ByName[Tutor.ResourceName] = new Template<Tutor>(() =>
        {
            var tutor = Tutor.Build();
            tutor.AllSteps = steps.Length > 0 ? [.. steps] : [Waiting("10")];
            return tutor;
        });
        Assert.True(Tutor.Initialize());
        Step();
    }

    protected static void Send(params string[] messages)
    {
        Array.ForEach(messages, Tutor.SendCustomMessage);
        Step();
    }

    /// <summary>A marked rectangle of 200 by 100 on a filtered canvas of the game, that far from the screen's middle.</summary>
    protected static RectObject MarkedRect(string name, float x = 0, float y = 0)
    {
        var root = SceneObject.Create("Screen");
        var canvas = root.Holding(Canvas.Build("Canvas", root.Holding(Camera.BuildForUi("Camera", 10))));
        canvas.Object.Add<TutorRaycastFilter>();
        var rect = canvas.AddRect(name).Sized(200, 100).At(x, y);
        rect.Add(new MarkedObject { UniqueName = name });
        return rect;
    }

    protected static SceneObject MarkedThing(string name, float x = 0, float y = 0) =>
        SceneObject.Create(name).At(x, y).Add(new MarkedObject { UniqueName = name }).Object;

    protected static Camera BattleCamera()
    {
        var holder = SceneObject.Create("Main Camera");
        (holder.Tag, holder.Position) = (Camera.MainTag, new Vector3(0, 0, -50));
        return holder.Add(new Camera { Orthographic = true, OrthographicSize = 15 });
    }

    protected static void AssertNear(Vector2 expected, Vector2 actual, float tolerance = 0.1f) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"Expected {expected}, got {actual}.");
}
