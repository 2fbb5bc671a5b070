/*
 * Shows a recipe's product and amount inside a dial. Init stores the recipe, and Update then reads
 * its timer each frame and eases the dial towards it; before Init, Update does nothing.
 * SetOverflow separately swaps the amount for the full notice.
 */
namespace Hexhold.Items;

/// <summary>A recipe's product, ringed by the progress of its cycle.</summary>
public sealed partial class UIItemRecipe : Component
{
    /// <summary>A fall of the progress by more than this is a new cycle.</summary>
    private const float NewCycleDrop = 0.5f;
    private const float FollowSpeed = 10;

    private Image _icon = null!;
    private Label _labelAmount = null!;
    private Image _fill = null!;
    private SceneObject _overflow = null!;
    private Recipe? _recipe;
    private float _progress;

    public void Init(Recipe recipe)
    {
        // A different recipe starts at its own progress, while a repeated Init with the same one
        // keeps the eased value, so the dial does not jump.
        if (_recipe != recipe)
            _progress = ProgressOf(recipe);
        _recipe = recipe;
        _icon.Sprite = recipe.itemProduce.itemInfo.icon;
        _labelAmount.Text = $"+{Numerals.Of(recipe.itemProduceAmount)}";
    }

    public void SetOverflow(bool value)
    {
        _overflow.SetActive(value);
        _labelAmount.Object.SetActive(!value);
    }

    protected override void Update()
    {
        if (_recipe == null)
            return;
        var target = ProgressOf(_recipe);
        // A fall from 0.95 to 0.02 exceeds 0.5, so the dial restarts at once instead of running
        // backwards; a fall from 0.6 to 0.3 is eased.
        _progress =
            _progress - target > NewCycleDrop ? target : Maths.Lerp(_progress, target, Time.Delta * FollowSpeed);
        _fill.FillAmount = _progress;
    }

    /// <summary>
    /// The dial fills as the timer's share of the full time shrinks; an inactive recipe reads as
    /// empty whatever its timer holds.
    /// </summary>
    private static float ProgressOf(Recipe recipe) =>
        recipe.isActive ? 1 - Numerals.Share(recipe.timer, recipe.time) : 0;
}
