/*
 * Turns the state of a named marker into an action on an object. A test runs on enabling, and in
 * each late update if CheckEveryUpdate is set; it passes the verifier's answer to
 * SetComponentState, which first applies the action chosen for that answer and then raises the
 * events. The action is applied again by every test, while the "became" events need a change or a
 * first call.
 */
namespace Hexhold.Tutoring;

/// <summary>Switches an object, or a part of it, by the state of a marker.</summary>
public sealed class TutorMarkerDependent : Component
{
    public DependentSceneObjectTypes DependentObject;
    public SceneObject? AnotherSceneObject;
    public string MarkedObjectName = "";
    public string MarkerName = "";
    public MarkerStateTypes MarkerState;

    /// <summary>Tests in every frame, and not only when enabled.</summary>
    public bool CheckEveryUpdate;
    public ComponentTypes ComponentType;
    public ActionTypes ConditionIsTrue;
    public ActionTypes ConditionIsFalse;

    /// <summary>Raised on a change, and by the first test after enabling.</summary>
    public Action? OnConditionBecameTrue;
    public Action? OnConditionBecameFalse;

    /// <summary>Raised by every test.</summary>
    public Action? OnConditionIsTrue;
    public Action? OnConditionIsFalse;

    /// <summary>
    /// Starts as false, so a first answer of false would not count as a change; isFirstCall makes
    /// it raise its event all the same.
    /// </summary>
    private bool _lastConditionState;

    public enum ComponentTypes
    {
        SceneObject,
        SpriteRenderer,
        TweenWrapper,
    }

    public enum ActionTypes
    {
        DoNothing,
        Disable,
        Enable,
    }

    public void CheckCondition(bool isFirstCall) =>
        SetComponentState(TutorMarkerVerifier.VerifyState(MarkerState, MarkerName), isFirstCall);

    public void SetComponentState(bool condition, bool isFirstCall)
    {
        // DoNothing skips the switch altogether, so the object is not even looked up. With
        // ConditionIsTrue set to Disable, a true condition ends in Switch(false).
        if ((condition ? ConditionIsTrue : ConditionIsFalse) is not ActionTypes.DoNothing and var action)
            Switch(action == ActionTypes.Enable);

        if (isFirstCall || condition != _lastConditionState)
        {
            // Stored before the handlers run, so one that calls back with the same condition
            // raises no second change.
            _lastConditionState = condition;
            (condition ? OnConditionBecameTrue : OnConditionBecameFalse)?.Invoke();
        }
        (condition ? OnConditionIsTrue : OnConditionIsFalse)?.Invoke();
    }

    protected override void OnEnable()
    {
        // A marked object needs only a name here, since Switch looks it up anew each time and
        // reports it if it is absent.
        var lacking = DependentObject switch
        {
            DependentSceneObjectTypes.AnotherSceneObject when !AnotherSceneObject.IsAlive() => "Another game object",
            DependentSceneObjectTypes.MarkedSceneObject when MarkedObjectName.Length == 0 => "Marked object name",
            _ => null,
        };
        if (lacking is null)
        {
            CheckCondition(isFirstCall: true);
            return;
        }
        Log.Error($"{nameof(TutorMarkerDependent)}: {lacking} not specified. Component stopped.");
        // Reached before any test, so no action has been applied and no event raised.
        Enabled = false;
    }

    protected override void LateUpdate()
    {
        if (CheckEveryUpdate)
            CheckCondition(isFirstCall: false);
    }

    private void Switch(bool isOn)
    {
        var dependent = DependentObject switch
        {
            DependentSceneObjectTypes.ThisSceneObject => Object,
            DependentSceneObjectTypes.AnotherSceneObject => AnotherSceneObject.OrNull(),
            _ => TutorHelper.FindMarked(MarkedObjectName),
        };
        if (dependent is null)
            Log.Error($"{nameof(TutorMarkerDependent)}: Dependent game object not found.");
        else if (ComponentType == ComponentTypes.SceneObject)
            dependent.SetActive(isOn);
        else if (ComponentType == ComponentTypes.SpriteRenderer)
            dependent.Get<SpriteRenderer>()?.Enabled = isOn;
        else
            dependent.Get<TweenWrapper>()?.Enabled = isOn;
    }
}
