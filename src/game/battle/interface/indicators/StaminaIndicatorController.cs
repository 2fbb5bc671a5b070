/*
 * Shows the stamina of Player1 as a row of places, with a halo and a tinted lightning icon for the
 * extremes. AddTo builds the frame, and Init adds one place per point and subscribes to both the
 * stamina and its refill progress. A change of stamina redraws the whole row through
 * ChangeActiveStamina, while progress touches just the place being refilled.
 */
namespace Hexhold.BattleInterface;

/// <summary>The row of stamina points, each of which pays for one send.</summary>
public sealed class StaminaIndicatorController : Component
{
    private const float PlateWidth = 320f;
    private const float PlaceGap = 5f;

    private readonly List<StaminaPlaceView> _indicators = [];
    private RectObject _root = null!;
    private Image _lightning = null!;
    private SceneObject _criticalIndicator = null!;
    private SceneObject _maxIndicator = null!;
    private PlayerModel _model = null!;

    /// <summary>Only the human's stamina is shown.</summary>
    public void Init(PlayerModel model)
    {
        // For other players this returns before _model is set or anything is subscribed, so the
        // hidden row gets no updates.
        if (model.player != Player.Player1)
        {
            Object.SetActive(false);
            return;
        }
        _model = model;
        var places = model.staminaSettings.maxStamina;
        // Adding one gap to the width lets the last place end flush with the row. With a width of
        // 236 and 10 places the pitch is 24.1, and each place is 19.1 wide.
        var pitch = (_root.SizeDelta.X + PlaceGap) / places;
        for (var i = 0; i < places; i++)
            _indicators.Add(StaminaPlaceView.AddTo(_root, pitch - PlaceGap).Anchor(Align.Left).At(i * pitch, 0f));
        // Subscribed after the places exist, since both handlers work on _indicators.
        model.stamina.Subscribe(_ => ChangeActiveStamina()).AddTo(this);
        model.staminaProduceProgress.Subscribe(SetStaminaProgress).AddTo(this);
    }

    public void ChangeActiveStamina()
    {
        var stamina = _model.stamina.Value;
        // With 3 points, places 0 to 2 are full, place 3 shows the current progress and the rest
        // are empty.
        for (var i = 0; i < _indicators.Count; i++)
            _indicators[i].SetIndicator(i < stamina, i == stamina ? _model.staminaProduceProgress.Value : 0f);
        _maxIndicator.SetActive(stamina >= _indicators.Count);
        _criticalIndicator.SetActive(stamina < 1);
        _lightning.Color = stamina < 1 ? Theme.Bad : Color.White;
    }

    public void SetStaminaProgress(float progress)
    {
        // The stamina value is also the index of the refilling place. At full stamina there is no
        // such place, and the check keeps the index inside the list.
        if (_model.stamina.Value < _indicators.Count)
            _indicators[_model.stamina.Value].SetProgress(progress);
    }

    internal static StaminaIndicatorController AddTo(RectObject hud)
    {
        var root = hud.AddRect("Stamina")
            .Sized(PlateWidth, 56f)
            .Anchor(Align.TopLeft)
            .At(212f, -22f)
            .WithHint("Battle.Hint.Stamina");
        SceneObject AddHalo(string name, Color color) =>
            root.AddImage(name, "ui/rounded").Tinted(color.WithAlpha(0.6f)).Stretch(-2f, -5f, -2f, -1f).Hidden().Object;

        // The halos are made before the plate, so they lie behind it and show around its edge.
        var (critical, full) = (AddHalo("Critical", Theme.Bad), AddHalo("Full", Theme.Gold));
        root.AddImage("Plate", "ui/pill").Stretch();
        return root.Add(
            new StaminaIndicatorController
            {
                _criticalIndicator = critical,
                _maxIndicator = full,
                _root = root.AddRect("Places").Sized(PlateWidth - 84f, 26f).Anchor(Align.Left).At(62f, 2f),
                _lightning = root.AddIcon("Lightning", "icons/stamina", 68f).Anchor(Align.Left).At(-12f, 2f),
            }
        );
    }
}
