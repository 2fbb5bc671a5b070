namespace Hexhold.Items;

/// <summary>The saved state of one forge job.</summary>
public sealed class ForgeObjectData
{
    public int heroID;
    public bool isReady;
    public bool isProgress;
    public bool isComplete;
    public int itemBaseID;
    public RarenessType rare;
    public float timeTotal;
    public float timeLeft;
}
