/*
 * Builds the popup of a locked building: two pictures in one place for ImageAlphaChanger to work
 * with, then the description, advice, progress bar and unlock button. The texts are left empty
 * because Init sets them for each hex.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupTownBuildLock
{
    public static readonly Template<PopupTownBuildLock> Template = new(Build);

    private static PopupTownBuildLock Build()
    {
        var (popup, page) = BuildSheet<PopupTownBuildLock>();
        var stage = page.AddPanel("Stage", "ui/inset", MapKit.PageWidth, 320);
        // Added before the main picture, so it comes first among the stage's children.
        var back = stage.AddIcon("Next", null, 270);
        popup._alphaChanger = stage.Add(
            new ImageAlphaChanger { _backView = back, _mainView = stage.AddIcon("Picture", null, 270) }
        );
        popup._description = page.AddParagraph("Description", "", TextStyle.Body, MapKit.PageWidth, 110);
        popup._labelAdvice = page.AddAdvice("");
        popup._progressUnlock = page.AddColorBar("Progress", UIColor.Blue, 520, 42);
        popup._progressUnlock.icon = Sprites.Get("icons/hexes");
        popup._buttonUnlock = page.AddButton("Unlock", "Map.Unlock", popup.UnlockBuilding).View;
        return popup;
    }
}
