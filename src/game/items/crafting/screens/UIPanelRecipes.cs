/*
 * Lists the recipes the player can see at the forge, on a sheet that slides over the anvils. It
 * opens from a free anvil, which is remembered and passed to the entries, or from the button,
 * which names no anvil. Opening refreshes the list first, and the list is rebuilt again when a
 * craft begins or completes, since that changes the crafting counts and may unlock recipes.
 * Showing and hiding both go through SetShown, which keeps the button, the flag and the animation
 * in step.
 */
namespace Hexhold.Items;

/// <summary>The player's recipes that the forge's level allows, sliding in over the anvils.</summary>
public sealed class UIPanelRecipes : EquipmentFilterPanel
{
    private const float SlideSeconds = 0.2f;

    private SceneObject _rootRecipes = null!;
    private SceneObject _buttonShow = null!;
    private SceneObject _emptyAdvice = null!;
    private Animator _animator = null!;
    private Sounds.SoundPlayer _beginSound = null!;
    /// <summary>
    /// The anvil the player clicked, or null when the list was opened with the button.
    /// </summary>
    private Hex? _hex;
    /// <summary>
    /// Kept apart from the animator so that OnEnable can set the right state again.
    /// </summary>
    private bool _showRecipes;

    public static UIPanelRecipes AddTo(RectObject parent, Button buttonShow)
    {
        var root = parent.AddRect("Recipes").Stretch();
        var panel = root.Add<UIPanelRecipes>();
        var sheet = root.AddImage("Sheet", "ui/parchment").Stretch(-6).Rect.Solid().Hidden();
        var inset = panel.AddFilter(sheet.AddRect("Filter").Stretch(12), root.Size.X - 12, root.Size.Y - 12);
        var smithy = inset.AddImage("Smithy", "pictures/smithy").Stretch(8).Tinted(Theme.Backdrop);
        smithy.Object.SetAsFirstSibling();
        panel._rootRecipes = inset
            .AddScrollList("List", root.Size.X - 48, 600, 14, horizontal: true)
            .Anchor(Align.Bottom)
            .At(0, 14)
            .Content;
        panel
            ._rootRecipes.GetInParent<ScrollView>(includeInactive: true)!
            .Object.Add(new TutorMarkedObject { UniqueName = TutorScript.RecipeListMarker });
        panel._emptyAdvice = inset.AddParagraph("Advice", "Popup.Craft.NoRecipes", TextStyle.Light, 700, 120).Object;
        sheet
            .AddButton("Back", "Popup.Craft.Anvils", panel.Hide, UIColor.Orange, 280, 62)
            .Anchor(Align.TopRight)
            .At(-24, -4);

        var fade = sheet.Add(new AlphaGroup { Alpha = 0 });
        // The sheet is switched on before either slide, because the closing one must be visible
        // too, and off again only when a fade to zero has ended. Clicks pass through as soon as
        // closing begins, so the anvils below can be used during the slide.
        Tween Slide(float alpha, float y)
        {
            sheet.SetActive(true);
            fade.BlocksRaycasts = alpha > 0;
            return Tween
                .Sequence()
                .Append(fade.TweenAlpha(alpha, SlideSeconds))
                .Join(sheet.TweenAnchoredPosition(new(0, y), SlideSeconds))
                .OnComplete(() => sheet.SetActive(alpha > 0));
        }
        // The sheet starts transparent and 60 units low, the same pose in which Hide leaves it, so
        // the first opening looks like later ones.
        sheet.At(0, -60);
        panel._animator = root.Add(new Animator { Unscaled = true })
            .AddState("Show", () => Slide(1, 0))
            .AddState("Hide", () => Slide(0, -60))
            .OnBool("show", "Show", "Hide");
        panel._beginSound = root.AddSound("anvil");
        panel._buttonShow = buttonShow.Object;
        buttonShow.Clicked += () => panel.ShowFor(null);
        return panel;
    }

    /// <summary>How many anvils are making that item now.</summary>
    public static int GetCraftingCount(ItemBase itemBase) =>
        WorldStatic
            .GetTownForges(active: false)
            .Count(hex =>
                hex.buildStatus == BuildStatus.Produce && hex.buildMap?.recipe?.itemProduce.baseID == itemBase.ID
            );

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public override void UpdateList()
    {
        // Without a forge the level counts as 0. At level 2, recipes of tier 2 pass and those of
        // tier 3 do not; the chosen filter must accept the recipe as well.
        var forgeLevel = WorldStatic.GetTownBuild(BuildType.Forge)?.level ?? 0;
        var recipes = GameManager
            .User.GetAvailableRecipes()
            .Where(recipe => recipe.info.tier <= forgeLevel && CheckSubgroupType(recipe));
        var entries = UIRecipeItem.Template.Refill(
            _rootRecipes,
            recipes,
            (entry, recipe) => entry.Init(recipe, _hex, GetCraftingCount(recipe))
        );
        _emptyAdvice.SetActive(entries.Count == 0);
    }

    protected override void OnCreate()
    {
        ForgeEvents.CraftRecipesListShow.Subscribe(ShowFor);
        ForgeEvents.CraftRecipesListHide.Subscribe(Hide);
        ForgeEvents.CraftBegin.Subscribe(CraftBegin);
        ForgeEvents.CraftComplete.Subscribe(UpdateList);
        SetGroup(1);
    }

    protected override void OnEnable() => _animator.SetBool("show", _showRecipes);

    private void ShowFor(Hex? anvil)
    {
        // The anvil is stored before the update, because UpdateList hands it to the entries.
        _hex = anvil;
        UpdateList();
        Show();
    }

    private void CraftBegin()
    {
        _beginSound.Play();
        UpdateList();
    }

    private void SetShown(bool isShown)
    {
        // The button and the sheet exclude each other: the sheet has its own way back.
        _buttonShow.SetActive(!isShown);
        _animator.SetBool("show", _showRecipes = isShown);
    }
}
