namespace Hexhold.BattleInterface;

/// <summary>
/// Binds the labels, images and bars of a menu item to observable values, for as long as the item lives.
/// </summary>
public sealed class UIMenuComponent : Component
{
    private List<Label> _labels = [];
    private List<UIProgressBar_Old> _progressBars = [];
    private List<Image> _images = [];

    /// <summary>Adds an item with one image, two labels (a name and a figure) and one bar.</summary>
    public static UIMenuComponent AddTo(RectObject parent, Action? onClick)
    {
        var button = parent.AddPictureButton("MenuItem", "ui/navy", onClick, 220, 240);
        var face = button.Face;
        return button.Object.Add(
            new UIMenuComponent
            {
                _images = [face.AddIcon("Icon", null, 96).At(0, 22)],
                _labels =
                [
                    face.AddValue("Name", "", TextStyle.Light, 190).At(0, 90),
                    face.AddValue("Figure", "", TextStyle.Light, 190).At(0, -44),
                ],
                _progressBars = [face.AddBar("Bar", UIColor.Green, 190).At(0, -86)],
            }
        );
    }

    public void BindLabel(int index, object value) => _labels[index].Text = $"{value}";

    public void BindLabel<T>(int index, Observable<T> value) =>
        value.Subscribe(v => _labels[index].Text = $"{v}").AddTo(this);

    public void BindLabel<T>(int index, Observable<T> value, object total)
    {
        _labels[index].Text = "";
        BindLabel(index, value.Select(v => $"{v} / {total}"));
    }

    public void BindImage(int index, Observable<Sprite?> sprite) =>
        sprite.Where(s => s != null).Subscribe(s => _images[index].Sprite = s).AddTo(this);

    public void BindProgressBar<T>(int index, Observable<T> value, object total) =>
        value.Subscribe(v => _progressBars[index].SetDataShort(v, total)).AddTo(this);
}
