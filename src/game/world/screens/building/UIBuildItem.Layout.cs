/*
 * Builds the three faces of a building card, all with the same component. The face decides which
 * fields are filled, and SetData goes by that: only an unlocked card has a resource list, and only
 * a locked one has a progress bar. The unknown card has neither, and PopupBuildingList makes it
 * without calling SetData.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIBuildItem
{
    public static readonly Vector2 CardSize = new(360, 470);

    /// <summary>A building that can be placed, with its cost.</summary>
    public static readonly Template<UIBuildItem> Unlocked = new(BuildUnlocked);

    /// <summary>A building that conquest will soon unlock.</summary>
    public static readonly Template<UIBuildItem> Locked = new(BuildLocked);

    /// <summary>A building too far off to be named.</summary>
    public static readonly Template<UIBuildItem> Unknown = new(BuildUnknown);

    private static UIBuildItem BuildUnlocked()
    {
        var button = new RectObject("Holder").AddPictureButton("Card", "ui/card", null, CardSize.X, CardSize.Y);
        // Takes the button out of its temporary holder, so that the card itself becomes the
        // template's root.
        button.Object.SetParent(null, false);
        var card = button.Object.Add<UIBuildItem>();
        // A press anywhere on the card starts construction, just as its Build button does.
        button.Clicked += card.BuildConstruction;
        card.AddDescription(button.Face);
        card._resourcesList = UIResourcesList.AddTo(button.Face).At(0, -116);
        button.Face.AddButton("Build", "Map.Build", card.BuildConstruction, width: 280, height: 68).At(0, -184);
        return card;
    }

    private static UIBuildItem BuildLocked()
    {
        var (card, root) = BuildPlain("ui/card");
        card.AddDescription(root);
        // The grey goes on the picture alone, so the texts and the lock keep their colours.
        card._icon.Object.Add<AlphaGroup>().Grey = true;
        root.AddIcon("Lock", "icons/lock", 64).At(116, 130);
        card._labelUnlock = root.AddText("Needs", "Map.List.HexesHeld", TextStyle.Small, 290).At(0, -142).Object;
        // The bar and the Unlock button stand at the same height because SetData shows only one of
        // them: the bar until enough hexes are held, the button from then on.
        card._progressUnlock = root.AddColorBar("Progress", UIColor.Blue, 264, 38).At(10, -184);
        card._progressUnlock.icon = Sprites.Get("icons/hexes");
        card._buttonUnlock = root.AddButton("Unlock", "Map.Unlock", card.BuildUnlock, UIColor.Blue, 280, 68)
            .At(0, -184)
            .View;
        return card;
    }

    /// <summary>
    /// Carries no name or picture, so nothing about the building is given away, and none of the
    /// fields that SetData writes to is filled.
    /// </summary>
    private static UIBuildItem BuildUnknown()
    {
        var (card, root) = BuildPlain("ui/cell_empty");
        root.AddIcon("Question", "icons/question", 130).At(0, 50).Alpha = 0.55f;
        root.AddParagraph("Advice", "Map.List.Unknown", TextStyle.Small, 260, 100).At(0, -90);
        return card;
    }

    /// <summary>
    /// Makes a card that is not itself a button, for the two faces that can't be built from. The
    /// root is returned too, so that the caller can add its parts to it.
    /// </summary>
    private static (UIBuildItem Card, RectObject Root) BuildPlain(string sprite)
    {
        var root = new RectObject("Card").Sized(CardSize);
        root.AddImage("Back", sprite).Stretch();
        return (root.Add<UIBuildItem>(), root);
    }

    private void AddDescription(RectObject face)
    {
        _labelName = face.AddParagraph("Name", "", TextStyle.Body, 296, 62).At(0, 196);
        _icon = face.AddIcon("Picture", null, 200).Sized(230, 166).At(0, 86);
        _labelDesc = face.AddParagraph("Description", "", TextStyle.Small, 304, 104).At(0, -44);

        // Lies where the description does, since a card shows one or the other: producers their
        // recipe, the rest their text.
        var recipe = face.AddRow("Recipe", 10, 72).At(0, -44);
        _recipe = recipe;
        // The input icon sits in a rect of its own, and ShowRecipe hides that rect rather than the
        // icon, so that the whole slot goes.
        _recipeIconIn = recipe.AddRect("Input").Sized(68, 68).AddIcon("Icon", null, 68);
        _arrow = recipe.AddIcon("Arrow", "icons/arrow_next", 44).Object;
        _recipeIconOut = recipe.AddIcon("Output", null, 68);
    }
}
