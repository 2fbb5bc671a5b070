namespace Hexhold.WorldMap;

/// <summary>The one marker that follows the selected squad.</summary>
public sealed class SquadSelectAnimation : TurningMark
{
    private SceneObject? target;
    private SceneObject parent = null!;

    protected override void OnCreate()
    {
        parent = Object.Parent!;
        EventDispatcher.Subscribe(EventName.SquadSelected, SquadSelected);
        EventDispatcher.Subscribe(EventName.SquadUnselect, Hide);
        Hide();
    }

    protected override void LateUpdate()
    {
        if (target.IsAlive())
            parent.Position = target.Position;
        Turn();
    }

    private void SquadSelected(object[] args)
    {
        target = ((Squad)args[0]).Object;
        Object.SetActive(true);
    }

    private void Hide() => Object.SetActive(false);
}
