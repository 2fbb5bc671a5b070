/*
 * Holds the references through which the town's parts find each other, and passes the input
 * switches on to TownSceneInput. Init publishes the instance and starts the input and the
 * cameraman, so the fields must be filled before it runs. Focusing and unfocusing a building are a
 * pair that switch input, UI fade, camera and HUD event together.
 */
namespace Hexhold.WorldMap;

/// <summary>Lets the town's views, camera and input reach each other.</summary>
public sealed class TownSceneContext : Component
{
    public Town town = null!;
    public Camera townCamera = null!;
    public TownSceneCameraman cameraman = null!;
    public TownCameraVignette vignette = null!;

    /// <summary>The layer of the buildings' click shapes.</summary>
    public int layerBuildings;
    public Camera uiCamera = null!;
    public TownSceneInput input = null!;
    public FadeDecorator rootUIFadeDecorator = null!;

    public static TownSceneContext? instance { get; private set; }

    public bool isUserInputEnabled
    {
        get => input.isUserInputEnabled;
        set => input.isUserInputEnabled = value;
    }

    public bool allowClicksWhenInputDisabled
    {
        get => input.allowClicksWhenInputDisabled;
        set => input.allowClicksWhenInputDisabled = value;
    }

    public bool isInteractableHUD => input.isInteractableHUD;

    public void Init()
    {
        instance = this;
        // Hands over the cameraman, so that field must be set by now even though the cameraman
        // itself starts on the next line.
        input.InitForTownScene(this);
        cameraman.InitForTownScene(this);
    }

    public void FocusVignetteOnBuilding(BuildTown building)
    {
        isUserInputEnabled = false;
        rootUIFadeDecorator.FadeOut();
        vignette.FocusBuilding(building);
        WorldEvents.HUDMapAnimatorSelectHexIn.Send();
    }

    /// <summary>
    /// Undoes each step of the focus. Input is switched on whatever its state was before the focus,
    /// so a caller that wants it off has to switch it off again.
    /// </summary>
    public void UnfocusVignetteOnBuilding()
    {
        isUserInputEnabled = true;
        rootUIFadeDecorator.FadeIn();
        vignette.UnfocusBuilding();
        WorldEvents.HUDMapAnimatorSelectHexOut.Send();
    }
}
