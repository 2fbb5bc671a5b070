namespace Hexhold.WorldScreens;

/// <summary>A label on the town's canvas that follows one building and grows as the camera comes nearer.</summary>
public abstract class TownOverlay : Component
{
    private const float ZoomCorrect = 140;

    /// <summary>Gives the contents their natural size under the camera at its highest.</summary>
    private const float ContentScale = 0.5f;

    public BuildTown? buildTown { get; private protected set; }

    private protected static (T Overlay, RectObject Content) BuildOverlay<T>()
        where T : TownOverlay, new()
    {
        var root = new RectObject(typeof(T).Name).Sized(0, 0);
        var content = root.AddRect("Content").Sized(0, 0);
        content.LocalScale = new Vector3(ContentScale, ContentScale, 1);
        return (root.Add<T>(), content);
    }

    private protected abstract Vector2 PlaceOver(BuildTown building, RectObject parent);

    protected override void LateUpdate()
    {
        if (!buildTown.IsAlive() || TownSceneContext.instance.OrNull() is not { } town)
            return;
        var scale = -ZoomCorrect / town.townCamera.Object.LocalPosition.Z;
        Rect.AnchoredPosition = PlaceOver(buildTown, (RectObject)Object.Parent!);
        Object.LocalScale = new Vector3(scale, scale, 1);
    }
}
