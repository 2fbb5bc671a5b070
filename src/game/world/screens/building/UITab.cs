/*
 * Holds one tab's caption, its on and off looks and the keys it announces when chosen. A caller
 * fills it through one of three SetData overloads; each stores its own key and leaves the others
 * as they were. Choosing the tab switches the toggle and sends events, and the toggle's change
 * swaps the looks.
 */
namespace Hexhold.WorldScreens;

/// <summary>One tab of a tabbed popup.</summary>
public sealed partial class UITab : Component
{
    private SceneObject _on = null!;
    private SceneObject _off = null!;
    private Label _labelOn = null!;
    private Label _labelOff = null!;
    private Toggle _toggle = null!;
    private BuildingGroup _buildingGroup;
    private int _index;

    public HexType hexType { get; private set; }

    public void SetData(BuildingGroup buildingGroup)
    {
        _buildingGroup = buildingGroup;
        Object.Name = $"{buildingGroup}";
        SetCaption(Texts.Get($"BuildingGroup.{buildingGroup}"));
    }

    public void SetData(string value, int index)
    {
        _index = index;
        SetCaption(value);
    }

    public void SetData(HexBase? hexBase)
    {
        // Null stands for all terrains: the type becomes None and the caption a general text.
        hexType = hexBase?.type ?? HexType.None;
        SetCaption(hexBase?.name ?? Texts.Get("Map.AllTerrains"));
    }

    public void SetOn()
    {
        _toggle.IsOn = true;
        // Both events go out whichever overload filled the tab; a key that was not set keeps its
        // default, such as index 0.
        BuildingEvents.ShowListBuilds.Send(_buildingGroup);
        ShopEvents.ShowTabList.Send(_index);
    }

    public void OnValueChanged()
    {
        _on.SetActive(_toggle.IsOn);
        _off.SetActive(!_toggle.IsOn);
    }

    protected override void OnCreate()
    {
        _toggle.Group = GetInParent<ToggleGroup>();
        // Brings the two images in line with the toggle's starting state, without waiting for a
        // change.
        OnValueChanged();
    }

    private void SetCaption(string caption) => _labelOn.Text = _labelOff.Text = caption;
}
