namespace Hexhold.WorldScreens;

/// <summary>A building's name and level, with a description that folds out.</summary>
public sealed class UIPanelTitleInfo : Component
{
    internal Label _labelHexName = null!;
    internal Label _labelLevel = null!;
    internal Label _labelHexDesc = null!;
    internal SceneObject _panelInfo = null!;

    public void Init(Hex hex) => Init(hex.buildMap!);

    public void Init(BuildMap buildMap)
    {
        _labelHexName.Text = buildMap.buildData.buildBase.name;
        _labelHexDesc.Text = buildMap.buildData.buildBase.desc;
        _labelLevel.Text = Numerals.Level(buildMap.level);
        InfoClose();
    }

    public void InfoOpen() => _panelInfo.SetActive(true);

    public void InfoClose() => _panelInfo.SetActive(false);
}
