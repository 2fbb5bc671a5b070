namespace Hexhold.BattleInterface;

/// <summary>Places its object at a wanted position, or as near to it as is allowed.</summary>
public abstract class PathFolower : Component
{
    protected readonly Signal<Vector2> positionSubject = new();

    public Observable<Vector2> onValidPositionSelected => positionSubject;

    public abstract void SetPosition(Vector3 position);

    public virtual void Init() { }

    public virtual void Dispose() { }
}
