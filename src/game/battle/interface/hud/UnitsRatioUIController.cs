namespace Hexhold.BattleInterface;

/// <summary>The bar that weighs the sides' warriors against each other.</summary>
public sealed class UnitsRatioUIController : Component
{
    private const float BarWidth = 620f;

    /// <summary>Each side keeps enough of the bar for its number.</summary>
    private const float LeastShare = 0.14f;

    /// <summary>By the number of the side.</summary>
    private RatioProgressBarView[] progressBars = [];
    private PlayerModel[] models = [];
    private Image _humanPortrait = null!;
    private readonly int[] _counts = new int[2];
    private float _humanShare = 0.5f;

    protected override void Update()
    {
        var total = _counts[0] + _counts[1];
        var wanted = total == 0 ? 0.5f : Maths.Clamp((float)_counts[0] / total, LeastShare, 1f - LeastShare);
        if (_humanShare == wanted)
            return;
        _humanShare = Maths.MoveTowards(_humanShare, wanted, Time.Delta * 0.3f);
        progressBars[0].Rect.AnchorMax = new Vector2(_humanShare, 1f);
        progressBars[1].Rect.AnchorMin = new Vector2(_humanShare, 0f);
    }

    public void Init(PlayerModel playerModel, BattleRepository battleRepository)
    {
        models = [.. battleRepository.playerModels.Values.Where(model => model.player != Player.Neutral)];
        for (var i = 0; i < progressBars.Length; i++)
        {
            if (TryGetModel((Player)i) is { } model)
                InitProgressBar(model);
            else
                progressBars[i].Object.SetActive(false);
        }
        if (playerModel.armyConfig.heroTTX is { } hero)
            _humanPortrait.Sprite = BattleIcons.Of(hero.heroType);
    }

    public PlayerModel? TryGetModel(Player player) => Array.Find(models, model => model.player == player);

    public void InitProgressBar(PlayerModel model)
    {
        var side = (int)model.player;
        progressBars[side].SetUnitsCount(0);
        model.unitsCount.Subscribe(count => progressBars[side].SetUnitsCount(_counts[side] = count)).AddTo(this);
    }

    internal static UnitsRatioUIController AddTo(RectObject hud)
    {
        var plate = hud.AddPanel("Forces", "ui/pill", BarWidth + 90f, 58f).Anchor(Align.Top).At(0f, -20f);
        var track = plate.AddRect("Track").Sized(BarWidth, 34f).At(0f, 2f);
        var ratio = plate.Add(
            new UnitsRatioUIController
            {
                progressBars = [AddSide(track, "blue", Align.Left, 0f), AddSide(track, "red", Align.Right, 0.5f)],
            }
        );
        ratio._humanPortrait = AddPortrait(plate, "blue", "portraits/hero_warrior", -1f);
        AddPortrait(plate, "red", "portraits/enemy", 1f);
        return ratio;
    }

    private static RatioProgressBarView AddSide(RectObject track, string color, Align end, float from)
    {
        var bar = track.AddImage(color, "ui/fill_" + color).Stretch().Rect;
        bar.AnchorMin = new Vector2(from, 0f);
        bar.AnchorMax = new Vector2(from + 0.5f, 1f);
        var count = bar.AddValue("Count", "0", TextStyle.Light, 70f, end)
            .Anchor(end)
            .At(end == Align.Left ? 18f : -18f, 0f);
        return bar.Add(new RatioProgressBarView { pointsCount = count });
    }

    private static Image AddPortrait(RectObject plate, string color, string sprite, float side)
    {
        var medal = plate.AddIcon(color + "Medal", "ui/round_" + color, 88f).At(side * (BarWidth / 2f + 36f), 0f).Rect;
        var portrait = medal.AddIcon("Portrait", sprite, 74f);
        medal.AddIcon("Rim", "ui/round_rim", 88f);
        return portrait;
    }
}
