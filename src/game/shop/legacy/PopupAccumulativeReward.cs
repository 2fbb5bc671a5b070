namespace Hexhold.Shopping;

/// <summary>Shows gold that has gathered. No screen opens it yet.</summary>
public sealed class PopupAccumulativeReward : PopupBase
{
    internal Label _goldRewardAmount = null!;

    public void Init(int value) => _goldRewardAmount.Text = Numerals.Of(value);
}
