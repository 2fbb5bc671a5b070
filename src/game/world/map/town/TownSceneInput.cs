namespace Hexhold.WorldMap;

/// <summary>The town's input: drags move the camera and taps go to the buildings.</summary>
public sealed class TownSceneInput : UserInputBase, IRaycastFilter
{
    private TownSceneContext _context = null!;

    /// <summary>The tutorial's limit on where presses are taken, while it has one.</summary>
    public IRaycastFilter? _tutorRaycastFilter;

    public void InitForTownScene(TownSceneContext context)
    {
        _context = context;
        Init(context.cameraman);
    }

    public bool IsRaycastLocationValid(Vector2 screenPosition, Camera? eventCamera) =>
        isInteractableHUD || (_tutorRaycastFilter?.Accepts(screenPosition, eventCamera) ?? true);

    bool IRaycastFilter.Accepts(Vector2 screenPoint, Camera? camera) => IsRaycastLocationValid(screenPoint, camera);

    protected override void OnPointerClickAction(Vector2 screenPosition) =>
        _context.town.TryClickOnBuilding(screenPosition);

    protected override bool IsPointerOverClickableNonUIObject(Vector2 screenPosition) =>
        _context.town.IsPointerOverClickableTownObject(screenPosition);
}
