namespace Hexhold.Bosses;

/// <summary>Tells how far something has strayed from a patrol path.</summary>
public interface IPathProvider
{
    Vector2 GetVectorToClosestPathPointFromUnit();
    Vector2 GetVectorToClosestPathPointFromPosition(Vector2 position);
}
