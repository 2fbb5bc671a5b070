namespace Hexhold.BattleInterface;

/// <summary>Goes wherever it is asked to.</summary>
public sealed class SimplePositionSelector : PathFolower
{
    public override void SetPosition(Vector3 position)
    {
        Object.Position = position;
        positionSubject.OnNext(position.XY);
    }
}
