/*
 * Shows an upgrade on a bar: Follow binds the item, and ShowProgress passes on the share that
 * ItemTimerView works out. The countdown goes into the bar's own label, which must exist.
 */
namespace Hexhold.WorldScreens;

/// <summary>The bar of a building's upgrade.</summary>
public sealed class UIBuildingUpgradeTimer : ItemTimerView
{
    private UIProgressBar_Old _progress = null!;

    public static UIBuildingUpgradeTimer AddTo(RectObject parent)
    {
        var bar = parent.AddBar("UpgradeTimer", UIColor.Green, 180, 38).Hidden();
        return bar.Object.Add(new UIBuildingUpgradeTimer { _progress = bar, _textTimer = bar._label! });
    }

    public void SetData(Item? item) => Follow(item);

    private protected override void ShowProgress(float share) => _progress.Value = share;
}
