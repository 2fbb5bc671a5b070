namespace Hexhold.WorldScreens;

/// <summary>The time until the next chest, while there is room for one.</summary>
public sealed class UIViewerChest : UIViewer
{
    internal SceneObject _timerPanel = null!;
    internal Label _timerText = null!;
    internal SceneObject _shine = null!;
    internal Item? _chest;
    internal int _maxValue;
    private float _timerSec;

    public override Item? Item => _chest;

    public override void UpdateValueImmediately() => DataUpdate();

    public void DataUpdate()
    {
        if (_chest == null)
            return;
        _timerPanel.SetActive(_chest.amount < _maxValue);
        var seconds = (int)_chest.GetParamValue(ParamType.Timer);
        _timerText.Text = $"{seconds / 60:D2}:{seconds % 60:D2}";
    }

    protected override void OnCreate() => _shine.SetActive(false);

    protected override void LateUpdate()
    {
        _timerSec -= Time.Delta;
        if (_timerSec > 0)
            return;
        _timerSec += 1;
        DataUpdate();
    }
}
