namespace Hexhold.Items;

/// <summary>Counts one parameter down in real time, and calls back when it reaches 0.</summary>
public sealed class ItemTimer : Component
{
    private ItemParam? _param;
    private Action? _endTime;

    public void SetData(ItemParam param, Action? endTime) => (_param, _endTime) = (param, endTime);

    protected override void Update()
    {
        if (_param is not { value: > 0 })
            return;
        _param.value = Math.Max(0, _param.value - Time.UnscaledDelta);
        if (_param.value == 0)
            _endTime?.Invoke();
    }
}
