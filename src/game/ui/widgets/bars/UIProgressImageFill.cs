namespace Hexhold.UI;

/// <summary>A captioned bar on a filled image, which reports when it starts over and when it fills.</summary>
public sealed class UIProgressImageFill : ValueBar
{
    internal Image _filler = null!;
    internal SceneObject? _fillFull;
    internal Action? _onStarted;
    internal Action? _onCompleted;

    private float _prevValue = float.MinValue;

    public override float Value
    {
        get => _filler.FillAmount;
        set
        {
            _filler.FillAmount = value;
            if (value <= 0f && _prevValue > 0f)
                _onStarted?.Invoke();
            else if (value >= 1f && _prevValue < 1f)
                _onCompleted?.Invoke();
            _fillFull?.SetActive(value >= 1f);
            _prevValue = value;
        }
    }

    public void SetData(int value, int valueMax) => SetData(Share(value, valueMax), Caption(value, valueMax));
}
