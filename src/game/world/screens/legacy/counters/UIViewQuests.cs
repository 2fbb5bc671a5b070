namespace Hexhold.WorldScreens;

/// <summary>Holds the starter kit's tile, which stays hidden while no such kit is on offer.</summary>
public sealed class UIViewQuests : Component
{
    internal UIQuest _questKitNoob = null!;

    protected override void OnCreate() => _questKitNoob.Object.SetActive(false);
}
