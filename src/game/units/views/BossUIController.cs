namespace Hexhold.Units;

/// <summary>The health bar above a boss or a hero.</summary>
public sealed partial class BossUIController : Component
{
    /// <summary>Wide enough for the fill to show on both sides of a four-digit number.</summary>
    private const float FullWidth = 2.9f;

    internal SpriteRenderer barScale = null!;
    internal TextRenderer healthText = null!;
    private BuildingModel? _model;
    private int _shownHealth = -1;

    /// <summary>The share of health left.</summary>
    public float value { get; private set; } = 1;

    public void Init(BuildingModel model, CompositeDisposable? subscriptions = null)
    {
        _model = model;
        _shownHealth = -1;
    }

    protected override void FixedUpdate()
    {
        if (_model is null || _model.GetHealth() == _shownHealth)
            return;

        _shownHealth = _model.GetHealth();
        value = _model.Health01;
        healthText.Text = _shownHealth.ToString();
        barScale.FillBar(value, barScale.Size.WithX(FullWidth));
    }
}
