/*
 * Routes an own hex to the popup that fits its build status and, once it is idle, its building
 * type. Init shows the matching popup, passes the hex on to that popup's Init and then closes this
 * one. Subclasses replace Init with their own filling, so the routing belongs to the base class.
 */
namespace Hexhold.WorldScreens;

/// <summary>Opens the popup that fits an own hex's state and closes; also the base of those popups.</summary>
public class PopupHex : HexSheet
{
    internal static readonly Template<PopupHex> Dispatcher = new(() =>
        new RectObject(nameof(PopupHex)).Add<PopupHex>()
    );

    public virtual void Init(Hex hex, bool showStore)
    {
        switch (hex.buildStatus, hex.buildType)
        {
            // A hex in this status gets no popup, so the dispatcher only closes.
            case (BuildStatus.Destroy, _):
                break;
            case (BuildStatus.None, _):
                Forward<PopupHexFree>(hex, showStore);
                break;
            case (BuildStatus.Project, _):
                Forward<PopupHexProject>(hex, showStore);
                break;
            case (BuildStatus.Building, _):
                Forward<PopupHexBuilding>(hex, false);
                break;
            case (BuildStatus.Idle, BuildType.Village):
                Forward<PopupHexVillage>(hex, showStore);
                break;
            case (BuildStatus.Idle, BuildType.Store):
                Forward<PopupHexStore>(hex, false);
                break;
            case (BuildStatus.Idle, BuildType.Town):
                Forward<PopupHexTown>(hex, false);
                break;
            case (BuildStatus.Idle, BuildType.Fort):
                Forward<PopupHexFort>(hex, false);
                break;
            // Must stay below the None case, since it reads buildMap. PopupHexConversion derives
            // from HexSheet, which the constraint on Forward rejects, so it is shown directly.
            case var _ when hex.buildMap!.isConversion:
                PopupManager.ShowPopup<PopupHexConversion>().Init(hex, showStore);
                break;
            default:
                Forward<PopupHexProduce>(hex, showStore);
                break;
        }
        Close();
    }

    private static void Forward<T>(Hex hex, bool showStore)
        where T : PopupHex => PopupManager.ShowPopup<T>().Init(hex, showStore);
}
