namespace Hexhold.WorldScreens;

public abstract partial class HexSheet
{
    private const float WindowWidth = 732;

    /// <summary>Reaches past the screen's edges even while the window is still growing.</summary>
    private const float CatcherReach = 4000;

    private RectObject _panelMain = null!;
    private RectObject _tools = null!;
    private SceneObject? _buttonUpgrade;
    private SceneObject? _buttonDestroy;

    protected override void Update() => _panelMain.SetActive(!IsMainPageCovered);

    /// <summary>A window at the right of the screen, as tall as the page it shows; sections go on the page.</summary>
    private protected static (T Sheet, RectObject Page) BuildSheet<T>()
        where T : HexSheet, new()
    {
        var window = PopupWindow.Framed<T>("", WindowWidth, 400);
        var (sheet, root, _) = window;
        root.At(Screen.Width / 2f - WindowWidth / 2 - 24, -26);
        sheet._ribbon = window.Ribbon.Sized(660, 130);
        sheet._ribbon._label!.Sized(340, 60);

        // There is no blurred background to click on, so the sheet brings its own way out.
        var catcher = root.AddRect("Catcher").Stretch(-CatcherReach).Solid();
        catcher.SetAsFirstSibling();
        catcher.Add<Button>().Clicked += sheet.Close;

        foreach (var part in root.Children)
            part.Add<LayoutElement>().Ignore = true;
        root.Add(new ColumnLayout { Padding = new(66, 80, 66, 56), Alignment = Align.Top });
        root.Add(new SizeFitter { Vertical = true });
        sheet._panelMain = root.AddColumn("Main", 12, MapKit.PageWidth);
        sheet._panelInfo = UIPanelInfo.AddTo(root);
        sheet._panelStore = UIPanelStore.AddTo(root);
        window.CloseButton.Object.SetAsLastSibling();
        return (sheet, sheet._panelMain);
    }

    /// <summary>The first line of the page: a title, and the info button with room for more beside it.</summary>
    private protected UIPanelTitleProtect AddHeader()
    {
        var header = _panelMain.AddRect("Header").Sized(MapKit.PageWidth, 72);
        _tools = header.AddRow("Tools", 8, 72).Anchor(Align.Right);
        AddTool("Info", "icons/info", InfoOpen, UIColor.Blue);
        return UIPanelTitleProtect.AddTo(header).Anchor(Align.Left);
    }

    private protected SceneObject AddStoreTool() => AddTool("Store", "icons/crate", ShowStore, UIColor.Yellow);

    private protected void AddDestroyTool() =>
        _buttonDestroy = AddTool("Destroy", "icons/trash", BuildDestroy, UIColor.Red);

    private protected void AddUpgradeButton() =>
        _buttonUpgrade = _panelMain
            .AddButton("Upgrade", "Map.Upgrade", UpgradeBuilding, UIColor.Yellow, height: 88)
            .Object;

    private SceneObject AddTool(string name, string icon, Action onClick, UIColor color) =>
        _tools.AddRoundButton(name, icon, onClick, 72, color).Object;
}
