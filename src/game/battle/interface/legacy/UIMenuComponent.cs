namespace Hexhold.BattleInterface;

/// <summary>
/// Binds the labels, images and bars of a menu item to observable values, for as long as the item lives.
/// </summary>
public sealed class UIMenuComponent : Component
{
    internal List<Label> _labels = [];
    internal List<UIProgressBar_Old> _progressBars = [];
    internal List<Image> _images = [];

    /// <summary>What a click on the button inside the item does.</summary>
    internal Action? _onClick;

    protected override void OnCreate()
    {
        if (_onClick != null && GetInChildren<Button>() is { } button)
            button.Clicked += _onClick;
    }

    public void BindLabel(int index, object value) => _labels[index].Text = $"{value}";

    public void BindLabel<T>(int index, Observable<T> value) =>
        value.Subscribe(v => _labels[index].Text = $"{v}").AddTo(this);

    public void BindLabel(int index, Observable<SafeInt32> value, object total)
    {
        _labels[index].Text = "";
        BindLabel(index, value.Select(v => $"{v} / {total}"));
    }

    public void BindImage(int index, Observable<Sprite?> sprite) =>
        sprite.Where(s => s != null).Subscribe(s => _images[index].Sprite = s).AddTo(this);

    public void BindProgressBar<T>(int index, Observable<T> value, object total) =>
        value.Subscribe(v => _progressBars[index].SetDataShort(v, total)).AddTo(this);
}
