namespace Hexhold.Storage;

/// <summary>An enemy hero, as saved: the hex it guards, where it stands, and its squad.</summary>
public sealed class EnemyHeroProgressData
{
    public int rootX;
    public int rootY;
    public int posX;
    public int posY;
    public int squadDataID;

    public EnemyHeroProgressData SetValues(int rootX, int rootY, int posX, int posY, int squadDataID)
    {
        this.rootX = rootX;
        this.rootY = rootY;
        this.posX = posX;
        this.posY = posY;
        this.squadDataID = squadDataID;
        return this;
    }

    public EnemyHeroProgressData Clear() => SetValues(0, 0, 0, 0, 0);
}
