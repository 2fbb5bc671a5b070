/*
 * Shows a leader's picture, flag and name above a row of level figures. The caller drives it:
 * SetData fills the head, AddFigure is called once for each figure, and SetArrows comes last, when
 * the figures to mark exist.
 */
namespace Hexhold.Items;

/// <summary>One side of a coming battle: who leads it, and how its levels compare.</summary>
public sealed class UIPlayerForceInfo : Component
{
    public static readonly Template<UIPlayerForceInfo> Template = new(Build);

    /// <summary>
    /// A figure's position here is its key in SetArrows, so the order of the AddFigure calls
    /// matters.
    /// </summary>
    public readonly List<UIForceParam> listForceParam = [];

    private Image _avatar = null!;
    private Image _iconFlag = null!;
    private Label _textName = null!;
    private SceneObject _rootParams = null!;

    public void SetData(PlayerForcesModel data)
    {
        (_avatar.Sprite, _iconFlag.Sprite) = (data.avatar, data.flag);
        (_avatar.Enabled, _iconFlag.Enabled) = (data.avatar is not null, data.flag is not null);
        // A name that contains "CharacterName" is a text key and is looked up; another name is
        // shown as it stands.
        _textName.Text = data.name.Contains("CharacterName") ? Texts.Get(data.name) : data.name;
    }

    /// <summary>The panel makes no figures by itself.</summary>
    public void AddFigure(Sprite icon, int level)
    {
        listForceParam.Add(UIForceParam.Template.Instantiate(_rootParams));
        listForceParam[^1].SetData(icon, level);
    }

    /// <summary>
    /// Keys are positions, not levels: the third figure is compared with maxLevels[2]. Each figure
    /// needs its key, while keys beyond the last figure are ignored.
    /// </summary>
    public void SetArrows(IReadOnlyDictionary<int, int> maxLevels)
    {
        foreach (var (i, figure) in listForceParam.Index())
            figure.SetArrows(maxLevels[i]);
    }

    private static UIPlayerForceInfo Build()
    {
        var root = new RectObject("Forces").Sized(520, 290);
        root.AddImage("Plate", "ui/navy").Stretch();
        return root.Add(
            new UIPlayerForceInfo
            {
                _avatar = root.AddIcon("Avatar", null, 104).At(-184, 74),
                _textName = root.AddValue("Name", "", TextStyle.Gold, 280).At(20, 74),
                _iconFlag = root.AddIcon("Flag", null, 60).At(202, 74),
                _rootParams = root.AddRow("Levels", 16, 130).At(0, -58),
            }
        );
    }
}
