/*
 * Init records the layer of the object and, on request, of its child renderers' objects. Apply
 * then moves them all to the hidden layer or back to the recorded ones. When children are added or
 * removed, OnChildrenChanged has to be called so that the record is rebuilt.
 */
using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.BattleCore;

/// <summary>Hides renderers by moving their objects to the layer that no camera draws.</summary>
public sealed class ObjectHider_Renderers : FogOfWarObjectHider
{
    private const int INITIAL_CAPACITY = 8;

    public bool _treatDimmedAsHidden = true;

    /// <summary>Hides what appears in a dimmed area, but keeps showing what was there when it dimmed.</summary>
    public bool _hideNewObjectsInDimmedAreas;

    public bool _includeChildren;

    private readonly List<(SceneObject Object, int InitialLayer)> _sceneObjects = new(INITIAL_CAPACITY);
    /// <summary>
    /// Holds the state as applied, not as requested: dimming that is treated as hiding is stored as
    /// Hidden.
    /// </summary>
    private Visibility _state = Visibility.Visible;

    public override void Init(bool isFirstTime)
    {
        if (!isFirstTime)
            return;

        _sceneObjects.Clear();
        _sceneObjects.Add((Object, Object.Layer));
        if (!_includeChildren)
            return;
        foreach (var renderer in GetAllInChildren<Renderer>(includeInactive: true))
            _sceneObjects.Add((renderer.Object, renderer.Object.Layer));
    }

    public override void ShowImmediately() => Apply(Visibility.Visible);

    public override void HideImmediately() => Apply(Visibility.Hidden);

    public override void DimImmediately() =>
        Apply(_treatDimmedAsHidden || _hideNewObjectsInDimmedAreas ? Visibility.Hidden : Visibility.Dimmed);

    /// <summary>
    /// Unlike DimImmediately, this ignores _hideNewObjectsInDimmedAreas, because what was visible a
    /// moment ago is not new.
    /// </summary>
    public override void FromVisibleToDimmed() => Apply(_treatDimmedAsHidden ? Visibility.Hidden : Visibility.Dimmed);

    public void OnChildrenChanged()
    {
        if (!_includeChildren)
            return;
        // The state is saved first since showing overwrites it. Showing must precede Init, or the
        // hidden layer would be recorded as the initial one and the objects could not be brought
        // back.
        var state = _state;
        ShowImmediately();
        Init(isFirstTime: true);
        SetImmediately(state);
    }

    private void Apply(Visibility state)
    {
        _state = state;
        foreach (var (target, initialLayer) in _sceneObjects)
            target.OrNull()?.Layer = state == Visibility.Hidden ? Camera.HiddenLayer : initialLayer;
    }
}
