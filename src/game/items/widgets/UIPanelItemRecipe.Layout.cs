/*
 * Builds the panel in two shapes. AddTo lays out two inputs, an arrow and the output above a row
 * with the kind label and the two buttons, for use with Init(Hex). AddOutputOnly makes the output
 * card alone and leaves the other fields null, so its panel works only with Init(Recipe) and
 * SetOverflow.
 */
namespace Hexhold.Items;

public sealed partial class UIPanelItemRecipe
{
    /// <summary>The product alone, with a word on how it gets to the Town.</summary>
    public static UIPanelItemRecipe AddOutputOnly(RectObject parent)
    {
        var root = parent.AddPanel("Recipe", "ui/navy", MapKit.PageWidth, 186);
        root.AddText("Title", "Popup.35", TextStyle.Gold, 380, Align.Left).At(84, 52);
        root.AddParagraph("Advice", "Map.Produce.Advice", TextStyle.LightSmall, 380, 100, Align.Left).At(84, -22);
        return root.Add(new UIPanelItemRecipe { _itemRecipeOut = UIItemRecipe.AddTo(root).At(-204, 4) });
    }

    public static UIPanelItemRecipe AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Recipe", "ui/navy", MapKit.PageWidth, 256);
        // The component is added before its controls exist because the buttons take its
        // StopProduce and ChangeRecipe as handlers; the fields are then filled one by one.
        var panel = root.Add<UIPanelItemRecipe>();
        var chain = root.AddRow("Chain", 12, 140).At(0, 40);
        panel._itemRecipeIn1 = chain.Holding(UIResourceView.Template.Build());
        panel._itemRecipeIn2 = chain.Holding(UIResourceView.Template.Build());
        chain.AddIcon("Arrow", "icons/arrow_next", 60);
        panel._itemRecipeOut = UIItemRecipe.AddTo(chain);

        var controls = root.AddRow("Controls", 8, 64).At(0, -76);
        panel._labelProduceType = controls.AddText("Kind", "", TextStyle.Light, 180);
        panel._buttonStop = controls.AddButton("Stop", "", panel.StopProduce, UIColor.Red, 184, 64).View;
        panel._buttonChange = controls
            .AddButton("Change", "Map.Recipe.Change", panel.ChangeRecipe, UIColor.Yellow, 176, 64)
            .View;
        return panel;
    }
}
