namespace Hexhold.Items;

/// <summary>The forge with its recipes beside the anvils. Its opener fills both.</summary>
public sealed class PopupCraftNew : PopupBase
{
    private const int TestIron = 10;

    public static readonly Template<PopupCraftNew> Template = new(Build);

    public UIPanelCraft panelCraft { get; private set; } = null!;
    public UIPanelRecipes_Old panelRecipesOld { get; private set; } = null!;

    public void Init() => panelRecipesOld.Init();

    /// <summary>Gives iron for nothing, so no button may call it.</summary>
    public void Test() => ShopEvents.AddItem.Send(DataManager.CreateItem((int)BaseItem.Iron, TestIron));

    protected override void OnDestroy() => AppEvents.UserDataSave.Send();

    private static PopupCraftNew Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupCraftNew>("Popup.Craft.Title", 1760, 830);
        var smithy = body.AddPanel("Smithy", "ui/navy", 980, 672).Anchor(Align.Left);
        popup.panelCraft = UIPanelCraft.AddTo(smithy).At(0, -6);
        popup.panelRecipesOld = UIPanelRecipes_Old.AddTo(body).Anchor(Align.Right);
        return popup;
    }
}
