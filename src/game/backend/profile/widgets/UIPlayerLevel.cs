namespace Hexhold.Backend;

/// <summary>A player's level. No profile model has one, so it shows only what it is given.</summary>
public sealed class UIPlayerLevel : UIProfileModelProperty
{
    internal Label _levelText = null!;
    internal Image _levelIcon = null!;

    public void SetLevel(int level) =>
        (_levelText.Text, _levelText.Enabled, _levelIcon.Enabled) = ($"{level}", true, true);

    public override void Clear()
    {
        base.Clear();
        _levelText.Enabled = _levelIcon.Enabled = false;
    }
}
