namespace Hexhold.WorldScreens;

/// <summary>Holds the starter kit's tile, which stays hidden while no such kit is on offer.</summary>
public sealed class UIViewQuests : Component
{
    public static readonly Template<UIViewQuests> Template = new(Build);

    internal UIQuest _questKitNoob = null!;

    protected override void OnCreate() => _questKitNoob.Object.SetActive(false);

    private static UIViewQuests Build()
    {
        var root = new RectObject("Kits").Sized(150, 150);
        return root.Add(new UIViewQuests { _questKitNoob = root.Holding(UIQuest.Template.Build()) });
    }
}
