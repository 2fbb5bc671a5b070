/*
 * Keeps a store bubble and a fan of input markers over one hex. ShowOver obtains an overlay and
 * Init binds it to the hex, then draws both parts. From then on, store and build-status events
 * lead to BuildStatusChanged, which redraws from the hex's current state. Refresh only looks after
 * the tutorial's overflow marker.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a working building: what its store holds, and the inputs it lacks.</summary>
public sealed partial class HUDHexItems : HexOverlay
{
    private const float DegreesApart = 60;

    private UIHexItemStore _itemStore = null!;
    private RectObject _rootRes = null!;
    private List<Item> _recipeResources = [];
    private BuildStatus _lastBuildStatus;
    private TutorMarkedObject? _markerButtonStore;
    private TutorMarkedObject? _markerStoreOverflow;

    public static void ShowOver(Hex hex) => FindOrShow<HUDHexItems>(hex).Init(hex);

    public void Init(Hex hex)
    {
        _hex = hex;
        Object.Name = $"{nameof(HUDHexItems)} {hex.position.X}_{hex.position.Y}";
        _itemStore.At(0, hex.buildType == BuildType.Town ? TownBubbleHeight : BubbleHeight);
        BuildStatusChanged();
        if (Tutor.isTutorActive)
            NameTutorialMarkers(hex);
    }

    public void UpdateItemStore(Hex? changed)
    {
        // A null hex stands for a change that is not tied to one place, so it redraws too.
        if (_hex.IsAlive() && (changed is null || changed == _hex || SharesStore(_hex, changed)))
            BuildStatusChanged();
    }

    public void BuildStatusChanged()
    {
        if (_hex.OrNull()?.buildMap is not { } building)
            return;
        ShowStore(_hex!);
        ShowMissingInputs(_hex!, building);
    }

    private protected override float? MarkHeight => BubbleHeight;

    private protected override bool IsNeeded(Hex hex) => hex.buildType != BuildType.None;

    private protected override void Refresh(Hex hex)
    {
        if (Tutor.isTutorActive)
            UpdateOverflowMarker(hex);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HexEvents.HexStoreChanged.Subscribe(UpdateItemStore);
        BuildingEvents.BuildStatusChanged.Subscribe(BuildStatusChanged);
    }

    /// <summary>
    /// Only a storage hex shares stock: a Store answers to another Store or a Town, but not to a
    /// Fort.
    /// </summary>
    private static bool SharesStore(Hex own, Hex other) =>
        own.IsStorage
        && (own.buildType == other.buildType || own.buildType == BuildType.Town || other.buildType == BuildType.Town);

    private void ShowStore(Hex hex)
    {
        // For a Store, Refill leaves visibility alone, so what is set here stands: hidden while
        // the site is new.
        if (hex.buildType == BuildType.Store)
            _itemStore.Object.SetActive(!hex.IsNewSite);
        if (hex.buildType != BuildType.Fort)
            _itemStore.Refill(hex);
    }

    private void ShowMissingInputs(Hex hex, BuildMap building)
    {
        // Without a current recipe the last known inputs stay in use.
        _recipeResources = building.recipe?.inputItems ?? _recipeResources;
        // One short input brings up the markers of all inputs, the covered ones drawn as complete.
        // With 4 and 2 needed and 1 and 2 in store, two markers appear. An unfinished hex gets
        // none here.
        var lacksInput =
            !hex.IsUnfinished
            && _recipeResources.Exists(input => hex.storeContainer.GetAmount(input.baseID) < input.amount);
        var markers = UIHexItemRequired.NarrowFanTemplate.Refill(
            _rootRes,
            lacksInput ? _recipeResources : [],
            (marker, input) => marker.Init(hex.GetItem(input.baseID), input, building.GetMaxInputStore(input.baseID))
        );
        // Three markers turn the root by -60 and stand at 0, 60 and 120 within it, so they point
        // to -60, 0 and 60.
        UIHexItemRequired.Spread(markers, _rootRes, DegreesApart);
    }

    private void NameTutorialMarkers(Hex hex)
    {
        // Position (3, 7) gives 307. Names stay distinct only while Y lies between 0 and 99.
        var name = $"HUDHexItems.{hex.position.X * 100 + hex.position.Y}";
        if (Get<TutorMarkedObject>() is { } root)
            root.SetName(name);
        else
            Log.Error("HUDHexItems: TutorMarkedObject not found on root object");

        // Inactive children count, because the draw before this may have hidden a nearly empty
        // bubble.
        _markerButtonStore = _itemStore.GetInChildren<TutorMarkedObject>(includeInactive: true);
        if (_markerButtonStore != null)
            _markerButtonStore.SetName($"{name}.ButtonStore");
        else
            Log.Error("HUDHexItems: TutorMarkedObject not found on ButtonStore");
    }

    private void UpdateOverflowMarker(Hex hex)
    {
        // Acts only when the status differs from the last one handled, and only after
        // NameTutorialMarkers has found the button's marker.
        if (hex.buildStatus == _lastBuildStatus || hex.buildType == BuildType.Town || _markerButtonStore == null)
            return;
        _lastBuildStatus = hex.buildStatus;
        if (_lastBuildStatus != BuildStatus.Overflow)
        {
            _markerStoreOverflow?.Enabled = false;
            return;
        }
        // Made at the first overflow and then reused; other statuses merely disable it.
        _markerStoreOverflow ??= _markerButtonStore.Object.Add(
            new TutorMarkedObject
            {
                Register = MarkedObject.RegTypes.OnEachUpdate,
                Unregister = MarkedObject.UnregTypes.OnEachDisable,
                PreserveExistingMarker = true,
            }
        );
        _markerStoreOverflow.SetName("HUDHexItems.NotCastle.ButtonStore");
    }
}
