/*
 * Shows a squad as a portrait when it is active, and as a lock when it is inactive or null. Init
 * stores the squad and sets the look, and a click sends the stored squad to the camera and
 * selection events.
 */
namespace Hexhold.Items;

/// <summary>One hero in the hero button's drop-down.</summary>
public sealed partial class UIHeroButton : Component
{
    private Image _avatar = null!;
    private SceneObject _lockedShield = null!;
    private KitButton _button = null!;
    private Squad? _squad;

    private bool IsOwned => _squad is { data.isActive: true };

    public void Init(Squad? squad)
    {
        _squad = squad;
        _button.Interactable = IsOwned;
        _lockedShield.SetActive(!IsOwned);
        _avatar.Object.SetActive(IsOwned);
        _avatar.Sprite = squad?.hero?.heroBase.info.avatar;
    }

    public void SelectHero()
    {
        // Ownership is read afresh at the click, and passing this check guarantees that the squad
        // is not null below.
        if (!IsOwned)
            return;
        CameraEvents.CameraTarget.Send(_squad!.Object);
        SquadEvents.SquadSelect.Send(_squad);
    }
}
