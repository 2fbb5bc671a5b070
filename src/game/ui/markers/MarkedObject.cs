/*
 * Keeps one marker that describes a target object and puts it into MarkerRegistry under
 * UniqueName. The lifecycle callbacks compare themselves with Register and Unregister to decide
 * when the name is taken and given up, while Init, SetName and OverrideActualObject register at
 * once. Subclasses can change both steps by overriding RegisterMarker and UnregisterMarker.
 */
namespace Hexhold.UI;

/// <summary>Registers its object under a name, for the tutorial, dialogs and tweens to find.</summary>
public class MarkedObject : Component
{
    /// <summary>
    /// Says which callback registers the object; Never leaves it to explicit calls.
    /// </summary>
    public enum RegTypes
    {
        Never = -1,
        AtCreation = 0,
        OnStart = 1,
        OnFirstEnable = 2,
        OnEachEnable = 3,
        OnEachUpdate = 5,
    }

    public enum UnregTypes
    {
        Never = -1,
        OnDestruction = 0,
        OnFirstDisable = 1,
        OnEachDisable = 2,
    }

    public string UniqueName = "";

    /// <summary>The object that the marker points to, when that is not this one.</summary>
    public SceneObject? ActualObject;
    public RegTypes Register;

    /// <summary>Leaves the name to its present owner for as long as that exists.</summary>
    public bool PreserveExistingMarker;
    public UnregTypes Unregister;

    /// <summary>On unregistering, forgets whichever marker holds the name.</summary>
    public bool UnregForeignMarker;

    /// <summary>
    /// The same instance is refilled at each registration, which lets UnregisterMarker recognise
    /// its own entry.
    /// </summary>
    private readonly Marker _marker = new();
    private bool _wasEnabled;
    private bool _wasDisabled;

    protected Marker Marker => _marker;

    public void Init(string name, SceneObject? actualObject = null)
    {
        ActualObject = actualObject;
        SetName(name);
    }

    public void SetName(string name)
    {
        UniqueName = name;
        RegisterMarker();
        // Registering on each update depends on Update, which needs the component enabled.
        if (Register == RegTypes.OnEachUpdate)
            Enabled = true;
    }

    public void OverrideActualObject(SceneObject? actualObject) => Init(UniqueName, actualObject);

    public virtual void RegisterMarker()
    {
        if (string.IsNullOrEmpty(UniqueName))
            return;
        // A marker whose component no longer exists does not hold the name, so it can be replaced.
        if (PreserveExistingMarker && MarkerRegistry.GetMarker(UniqueName)?.MarkedObject.OrNull() != null)
            return;

        // Falls back to its own object when ActualObject is unset or gone. The marker's other
        // parts are looked up from this target, and Rect is null when it is not a rectangle.
        var target = ActualObject.OrNull() ?? Object;
        _marker.Name = UniqueName;
        _marker.SceneObject = target;
        _marker.Rect = target as RectObject;
        _marker.Canvas = target.GetInParent<Canvas>(true);
        _marker.Image = target.Get<Image>();
        _marker.SpriteRenderer = target.Get<SpriteRenderer>();
        _marker.MarkedObject = this;
        MarkerRegistry.RegisterMarker(_marker);
    }

    public virtual void UnregisterMarker()
    {
        // Another marker may have taken the name since; unless UnregForeignMarker is set, that one
        // stays registered.
        if (UnregForeignMarker || MarkerRegistry.GetMarker(UniqueName) == _marker)
            MarkerRegistry.ForgetMarker(UniqueName);
    }

    protected override void OnCreate() => RegisterIf(Register == RegTypes.AtCreation);

    protected override void OnStart() => RegisterIf(Register == RegTypes.OnStart);

    protected override void Update() => RegisterIf(Register == RegTypes.OnEachUpdate);

    protected override void OnEnable()
    {
        // The flag is set only after this test, so OnFirstEnable is due on the first call and not
        // on later ones.
        RegisterIf(Register == RegTypes.OnEachEnable || (Register == RegTypes.OnFirstEnable && !_wasEnabled));
        _wasEnabled = true;
    }

    protected override void OnDisable()
    {
        // OnFirstDisable works the same way through _wasDisabled, so a name registered again later
        // is not given up by further disabling.
        if (Unregister == UnregTypes.OnEachDisable || (Unregister == UnregTypes.OnFirstDisable && !_wasDisabled))
            UnregisterMarker();
        _wasDisabled = true;
    }

    protected override void OnDestroy()
    {
        if (Unregister == UnregTypes.OnDestruction)
            UnregisterMarker();
    }

    private void RegisterIf(bool isDue)
    {
        if (isDue)
            RegisterMarker();
    }
}
