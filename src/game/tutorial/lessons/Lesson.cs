namespace Hexhold.Tutoring;

/// <summary>
/// The words in which the script is written. A lesson shuts every gate, dims the screen and saves nothing, until it says
/// otherwise. Of its cues, a later one wins over an earlier.
/// </summary>
internal sealed class Lesson
{
    private const string SpeechPrefix = "Tutor.";
    private const string DoneMessage = "Lesson.Done";

    /// <summary>Ending a state cuts the mask's fade short, so the first lasts at least this long.</summary>
    private const float FadeInSeconds = 0.25f;

    /// <summary>Keeps the second half of a double click from sweeping a speech away.</summary>
    private const float ReadingSeconds = 0.8f;
    private const float DragSeconds = 1.1f;
    private const float PauseBetweenGestures = 0.35f;

    private static readonly Vector2 HoleSizeX10 = new(11);

    private readonly TutorGuide _guide;
    private readonly HashSet<string> _installed = [];

    public Lesson(TutorStep step)
    {
        Step = step;
        _guide = Root.Add(new TutorGuide { Step = step, Enabled = false });
        step.SaveProgressOnCompleted = false;
        step.Options.BeforeStart = TutorScript.ShutGates;

        var start = step.StartParams;
        (start.EventType, start.OverrideDuration) = (TutorEventTypes.Auto, FadeInSeconds);
        start.MaskParams.MaskState = ScreenMaskStates.Enabled;
        start.BeforeAnimation = () => _guide.Enabled = true;
        foreach (var later in (TutorStepState[])[step.SuspendParams, step.ResumeParams, step.CompleteParams])
            (later.PreCheck, later.MaskParams.MaskState) = (true, ScreenMaskStates.KeepCurrent);
    }

    public TutorStep Step { get; }

    public RectObject Root => Step.Rect;

    /// <summary>The cue that was added last.</summary>
    public TutorCue Cue => _guide.Cues[^1];

    /// <summary>Writes the progress in the frame in which the lesson ends, so that deed and step count together.</summary>
    public Lesson Saved() => With(() => Step.SaveProgressOnCompleted = true);

    public Lesson StartsWhen(Func<bool> condition) =>
        With(() => Step.Options.CustomCondition = Root.Add(new TutorCondition_When(condition)));

    public Lesson OnStart(Action action) => With(() => Step.Options.BeforeStart += action);

    public Lesson OnEnd(Action action) => With(() => Step.CompleteParams.BeforeAnimation += action);

    public Lesson After(float seconds, Action action) =>
        With(() => Root.Add(new TutorCustomEventTimer { initialDelay = seconds, events = action }));

    public Lesson EveryFrame(Action action) =>
        With(() => Root.Add(new TutorCustomEventTimer { repeatOnEachUpdate = true, events = action }));

    public Lesson Paused() => With(() => Step.Options.PauseGame = Step.StartParams.PauseGame = true);

    /// <summary>For watching: the screen stays bright, but takes no clicks.</summary>
    public Lesson Undimmed() => With(() => Step.StartParams.MaskParams.FilterRaycastsOnly = true);

    public Lesson Unmasked() => With(() => Step.StartParams.MaskParams.MaskState = ScreenMaskStates.Off);

    /// <summary>For a step that only does something. It leaves the screen bright and deaf for the next.</summary>
    public Lesson EndsAtOnce() => Undimmed().With(() => Step.CompleteParams.EventType = TutorEventTypes.Auto);

    public Lesson EndsOnTap(float notBefore = ReadingSeconds)
    {
        (Step.CompleteParams.EventType, Step.CompleteParams.PreCheck) = (TutorEventTypes.TutorMaskClicked, false);
        Step.StartParams.OverrideDuration = notBefore;
        return this;
    }

    /// <summary>Adds to the messages of which any ends the lesson.</summary>
    public Lesson EndsOn(params string[] messages) => With(() => Listen(Step.CompleteParams, messages));

    public Lesson EndsOnMarker(string marker) =>
        Until(() => TutorMarkerVerifier.VerifyState(MarkerStateTypes.Exists, marker));

    /// <summary>Goes by the state of the game, so it also holds for what was done before a restart.</summary>
    public Lesson Until(Func<bool> isDone) =>
        EndsOn(DoneMessage)
            .EveryFrame(() =>
            {
                if (isDone())
                    Tutor.SendCustomMessage(DoneMessage);
            });

    public Lesson EndsAfter(float seconds) =>
        EndsOn(DoneMessage)
            .With(() =>
                Root.Add(
                    new TutorCustomMessageTimer
                    {
                        delay = seconds,
                        message = DoneMessage,
                        repeatOnEachUpdate = true,
                    }
                )
            );

    /// <summary>The hand rests from the first message until any of the others.</summary>
    public Lesson Suspends(string on, params string[] until)
    {
        Listen(Step.SuspendParams, [on]);
        Listen(Step.ResumeParams, until);
        return this;
    }

    /// <summary>A speech, about things that are lit but cannot be clicked.</summary>
    public Lesson Say(string speech, params TutorTarget[] about) =>
        With(() => AddCue(speech, about, isClickable: false));

    public Lesson Click(string speech, TutorTarget target)
    {
        var hand = AddHand(AddCue(speech, [target], isClickable: true));
        hand.Object.Add(new TutorHandClickOnMarker { HandAgent = hand, Marker = target.Marker });
        return this;
    }

    public Lesson Drag(string speech, TutorTarget from, TutorTarget to)
    {
        var hand = AddHand(AddCue(speech, [from, to], isClickable: true));
        hand.Object.Add(
            new TutorHandMoveBetweenMarkers
            {
                HandAgent = hand,
                MarkerFrom = from.Marker,
                MarkerTo = to.Marker,
            }
        );
        return this;
    }

    /// <summary>Limits the last cue.</summary>
    public Lesson While(Func<bool> condition) => With(() => Cue._condition = condition);

    /// <summary>While the last cue shows, the wheel cannot turn its target out of a marked list.</summary>
    public Lesson Freezing(string list) =>
        With(() =>
            Cue.Object.Add(
                new TutorMarkedObjectController
                {
                    MarkerName = list,
                    CacheMarker = false,
                    ComponentType = TutorMarkedObjectController.ComponentTypes.ScrollRect,
                    OnEnableAction = TutorMarkedObjectController.ActionTypes.Disable,
                    OnDisableAction = TutorMarkedObjectController.ActionTypes.Enable,
                }
            )
        );

    /// <summary>The last cue's drag draws the arrow of an order.</summary>
    public Lesson WithArrow()
    {
        var hand = Cue._handAgent!;
        var arrow = hand.Object.Add(new TutorBattleArrowAgent { startArrowOffset = 1.4f, hidingDelay = 0.25f });
        return OnceHandExists(() => arrow.AttachToHand(hand));
    }

    /// <summary>The last cue's drag carries a crate along.</summary>
    public Lesson WithCrate()
    {
        const string CrateMarker = "Lesson.Crate";
        var (hand, targets) = (Cue._handAgent!, Cue._targets);
        var crate = hand.Rect.AddIcon("Crate", "icons/crate", 84).Hidden().Object;
        hand.Object.Add(new MarkedObject { UniqueName = CrateMarker, ActualObject = crate });
        var mover = hand.Object.Add(
            new TutorMoveObjectBetweenMarkers
            {
                StopOnDisable = true,
                IndependentUpdate = true,
                MoveEase = new(DragSeconds, Ease.InOutSine),
                ObjectMarker = CrateMarker,
                FromMarker = targets[0].Marker,
                ToMarker = targets[1].Marker,
            }
        );
        return OnceHandExists(() =>
        {
            hand.hand._executeBeforePlay += () => crate.SetActive(false);
            hand.hand.onShowAnimationCompleted += start =>
            {
                crate.Position = start;
                crate.SetActive(true);
                mover.Play();
            };
        });
    }

    private static void Listen(TutorStepState state, string[] messages)
    {
        state.EventType = TutorEventTypes.AnyNameFromList;
        state.EventName += string.Join(';', messages) + ';';
    }

    private static TutorHandAgent AddHand(TutorCue cue) =>
        cue._handAgent = cue.AddRect("Gesture")
            .Add(new TutorHandAgent { MoveDuration = DragSeconds, RepeatDelay = PauseBetweenGestures });

    private static void AddHole(TutorCue cue, TutorTarget target, bool isClickable)
    {
        TutorMaskCutout
            .AddTo(cue.Object, "Hole", target.IsRound)
            .Object.Add(
                new TutorMaskHoleSprite
                {
                    MarkedObject = target.Marker,
                    ForbidClickThroughHole = !isClickable || target.ColliderCamera is not null,
                    Tune = true,
                    ScaleTuneX10 = HoleSizeX10,
                    TuneSpriteOnly = true,
                }
            );
        if (isClickable && target.ColliderCamera is { } camera)
            cue.Object.Add(
                new TutorMaskHoleCollider2D { MarkedObject = target.Source, _colliderOriginCamera = camera }
            );
    }

    private TutorCue AddCue(string speech, TutorTarget[] targets, bool isClickable)
    {
        var cue = Root.AddRect(speech)
            .Hidden()
            .Add(new TutorCue { SpeechKey = SpeechPrefix + speech, _targets = targets });
        foreach (var target in targets)
        {
            if (_installed.Add(target.Marker))
                target.Install?.Invoke(Root);
            AddHole(cue, target, isClickable);
        }
        _guide.Cues.Add(cue);
        return cue;
    }

    /// <summary>The last cue's agent makes its hand only when the cue is first shown.</summary>
    private Lesson OnceHandExists(Action action)
    {
        var timer = Cue._handAgent!.Object.Add<TutorCustomEventTimer>();
        timer.events = action + (() => timer.Destroy());
        return this;
    }

    private Lesson With(Action change)
    {
        change();
        return this;
    }
}
