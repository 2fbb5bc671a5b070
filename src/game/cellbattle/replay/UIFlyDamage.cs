/*
 * Builds two rows of icon and number under one alpha group, so a single fade takes both. StartFly
 * fills in the numbers, then starts the rise, the fade and the timed removal together.
 */
namespace Hexhold.CellBattle;

/// <summary>The hit points and soldiers that a blow cost: they rise over the troop, fade and are gone.</summary>
public sealed class UIFlyDamage : Component
{
    public static readonly Template<UIFlyDamage> Template = new(Build);

    private const float Rise = 40f;

    private AlphaGroup _canvasGroup = null!;
    private Label _labelDamage = null!;
    private Label _labelAmount = null!;

    /// <summary>
    /// The minus sign is written here, so losses are passed as positive numbers; 0 shows as "-0".
    /// </summary>
    public void StartFly(int damage, int amount)
    {
        _labelDamage.Text = $"-{damage}";
        _labelAmount.Text = $"-{amount}";
        // The goal is measured from the present position, so the object has to be placed before
        // StartFly is called.
        Object.TweenLocalPosition(Object.LocalPosition + Vector3.UnitY * Rise, 2.5f).SetEase(Ease.Linear);
        // Waits 2 s and fades for 0.5 s, so it ends with the rise at 2.5 s.
        _canvasGroup.TweenAlpha(0f, 0.5f).SetEase(Ease.Linear).SetDelay(2f);
        Object.Destroy(3f);
    }

    private static UIFlyDamage Build()
    {
        var root = new RectObject("FlyDamage");
        Label AddNumber(string name, string icon, Color color, float x)
        {
            var row = root.AddRect(name).At(x, 110f);
            row.AddIcon("Icon", icon, 38f).At(-46f, 0f);
            return row.AddValue("Value", "", TextStyle.Button with { Color = color }, 96f, Align.Left).At(24f, 0f);
        }
        return root.Add(
            new UIFlyDamage
            {
                _canvasGroup = root.Add<AlphaGroup>(),
                _labelDamage = AddNumber("Damage", "icons/param_health", Theme.Cream, -62f),
                _labelAmount = AddNumber("Lost", "icons/skull", Theme.Bad, 80f),
            }
        );
    }
}
