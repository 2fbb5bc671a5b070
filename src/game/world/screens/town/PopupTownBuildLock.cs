/*
 * Compares the number of hexes seized with the building's Unlock parameter, both read in Init, and
 * shows the progress or, once the goal is met, a green button. UnlockBuilding then sends
 * SetBuildOnHex for the hex and closes the popup.
 */
namespace Hexhold.WorldScreens;

/// <summary>A town building that opens once enough hexes are held.</summary>
public sealed partial class PopupTownBuildLock : HexSheet
{
    private Label _description = null!;
    private Label _labelAdvice = null!;
    private ImageAlphaChanger _alphaChanger = null!;
    private UIButton _buttonUnlock = null!;
    private UIProgressBar _progressUnlock = null!;
    private int _hexLiberated;
    private float _hexNeed;

    private bool IsReached => _hexNeed <= _hexLiberated;

    public PopupTownBuildLock Init(Hex hex)
    {
        var definition = hex.buildMap!.buildData.buildBase;
        Describe(hex, definition);
        _description.Text = definition.descTitle;
        _alphaChanger.Init(definition.infoImages);

        // Both numbers must be set before the lines below, which read IsReached: 11 of 12 is too
        // few, 12 is enough.
        _hexLiberated = HexTools.GetSeizedHexCount();
        _hexNeed = definition.GetParamValue(ParamType.Unlock);
        _buttonUnlock.color = IsReached ? UIColor.Green : UIColor.Gray;
        _progressUnlock.Object.SetActive(!IsReached);
        _progressUnlock.ShowShare(_hexLiberated, _hexNeed);
        _labelAdvice.Key = IsReached ? "Town.Unlock.Ready" : "Town.Unlock.Needed";
        return this;
    }

    public void UnlockBuilding()
    {
        // A call before the goal is met does nothing and leaves the popup open.
        if (!IsReached)
            return;
        BuildingEvents.SetBuildOnHex.Send(_hex, _hex.buildType, 1);
        Close();
    }
}
