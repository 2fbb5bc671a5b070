/*
 * Applies one action when enabled and another when disabled to the object behind a marker, or to
 * one chosen component on it. ApplyAction finds the marker, picks the target by ComponentType and
 * then acts on it. A missing marker, object or component means that nothing happens.
 */
namespace Hexhold.Tutoring;

/// <summary>Switches or destroys a marked object, or a part of it, as it is itself enabled and disabled.</summary>
public sealed class TutorMarkedObjectController : Component
{
    public string MarkerName = "";

    /// <summary>Stays with the marker found first, also when another takes the name.</summary>
    public bool CacheMarker = true;
    public ComponentTypes ComponentType;
    public ActionTypes OnEnableAction;
    public ActionTypes OnDisableAction;

    private Marker? _marker;

    public enum ComponentTypes
    {
        SceneObject,
        SpriteRenderer,
        TweenWrapper,
        ScrollRect,
    }

    public enum ActionTypes
    {
        DoNothing,
        Disable,
        Enable,
        Destroy,
        DestroyImmediate,
    }

    /// <summary>
    /// Only a marker that was found is kept, so after a failed search the next call looks again,
    /// even with caching on.
    /// </summary>
    public Marker? FindMarker() => _marker = (CacheMarker ? _marker : null) ?? MarkerRegistry.GetMarker(MarkerName);

    public void ApplyAction(ActionTypes action)
    {
        // DoNothing returns before the search, so it caches no marker either.
        if (action == ActionTypes.DoNothing || FindMarker()?.SceneObject.OrNull() is not { } marked)
            return;

        Entity? target = ComponentType switch
        {
            ComponentTypes.SceneObject => marked,
            ComponentTypes.SpriteRenderer => marked.Get<SpriteRenderer>(),
            ComponentTypes.TweenWrapper => marked.Get<TweenWrapper>(),
            ComponentTypes.ScrollRect => marked.Get<ScrollView>(),
            _ => throw new NotImplementedException($"{nameof(ComponentType)}={ComponentType}"),
        };
        // The target is either an object or a component, so only one of the two casts below yields
        // something to switch, and none does if the component is absent.
        switch (action)
        {
            case ActionTypes.Disable or ActionTypes.Enable:
                (target as SceneObject)?.SetActive(action == ActionTypes.Enable);
                (target as Component)?.Enabled = action == ActionTypes.Enable;
                break;
            case ActionTypes.Destroy:
                target?.Destroy();
                break;
            case ActionTypes.DestroyImmediate:
                target?.DestroyNow();
                break;
        }
    }

    protected override void OnCreate()
    {
        if (MarkerName.Length == 0)
            Log.Error($"{nameof(TutorMarkedObjectController)}: MarkerName not specified.");
    }

    protected override void OnEnable() => ApplyAction(OnEnableAction);

    protected override void OnDisable() => ApplyAction(OnDisableAction);
}
