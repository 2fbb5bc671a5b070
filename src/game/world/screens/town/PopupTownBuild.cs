/*
 * Opens the shared town sheet for a hex, then turns on the craft button for a Forge, the advice
 * for an Arsenal, and the gauge of build parts when the next level takes some.
 */
namespace Hexhold.WorldScreens;

/// <summary>A finished town building, and how near the player is to its next level.</summary>
public sealed partial class PopupTownBuild : PopupTownSheet
{
    private StoreGauge _progressParts = null!;
    private SceneObject _buttonCraft = null!;
    private SceneObject _arsenalAdvice = null!;

    public PopupTownBuild Init(Hex hex)
    {
        OpenInTown(hex);
        _panelTitle.Init(Numerals.Level(Built.level), null);
        _buttonCraft.SetActive(hex.buildType == BuildType.Forge);
        _arsenalAdvice.SetActive(hex.buildType == BuildType.Arsenal);

        // Null when there is no next level, or when that level takes no build parts; the gauge
        // then hides.
        var needed = hex.NextLevel?.GetItemInConstruction(ItemIds.BuildParts);
        _progressParts.Object.SetActive(needed != null);
        if (needed != null)
        {
            var held = GameManager.User.GetBagItem(ItemIds.BuildParts)?.amount ?? 0;
            _progressParts.Show(needed.itemInfo, Math.Min(held, needed.amount), needed.amount);
        }
        return this;
    }

    public void ShowCraft()
    {
        PopupManager.ShowPopup<PopupCraft>().Init();
        Close();
    }
}
