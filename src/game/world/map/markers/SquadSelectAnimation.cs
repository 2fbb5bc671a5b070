/*
 * Selection events set the target and switch this object on or off, while LateUpdate moves the
 * parent to the target and turns only the object itself.
 */
namespace Hexhold.WorldMap;

/// <summary>The one marker that follows the selected squad.</summary>
public sealed class SquadSelectAnimation : TurningMark
{
    private SceneObject? target;
    private SceneObject parent = null!;

    protected override void OnCreate()
    {
        parent = Object.Parent!;
        SquadEvents.SquadSelected.Subscribe(SquadSelected);
        SquadEvents.SquadUnselect.Subscribe(Hide);
        Hide();
    }

    protected override void LateUpdate()
    {
        // When the target is gone, the marker stays at its last position.
        if (target.IsAlive())
            parent.Position = target.Position;
        Turn();
    }

    private void SquadSelected(Squad squad)
    {
        target = squad.Object;
        Object.SetActive(true);
    }

    private void Hide() => Object.SetActive(false);
}
