/*
 * Shows a two-coloured bar split by the share of warriors on side 0 and side 1, with a count at
 * each end. AddTo builds the parts with the split in the middle, and Init must follow to take the
 * models and subscribe to their unit counts. A change of count goes to _counts and to its label,
 * and Update reads _counts to slide the split towards the new share. Fills, labels and counts
 * share one index, the numeric value of Player.
 */
namespace Hexhold.BattleInterface;

/// <summary>The bar that weighs the sides' warriors against each other.</summary>
public sealed class UnitsRatioUIController : Component
{
    private const float BarWidth = 620f;

    /// <summary>A side with any warriors at all keeps enough of the bar to be seen.</summary>
    private const float LeastShare = 0.04f;

    /// <summary>By the number of the side.</summary>
    private RatioProgressBarView[] progressBars = [];
    private Image[] _fills = [];
    private PlayerModel[] models = [];
    private Image _humanPortrait = null!;
    /// <summary>
    /// Written by the subscriptions of InitProgressBar and read by Update. A side with no model
    /// stays at 0 and so counts as having no warriors.
    /// </summary>
    private readonly int[] _counts = new int[2];
    private float _humanShare = 0.5f;

    protected override void Update()
    {
        // The zero cases come first, so the division has a total above 0. Own 30 against 10 gives
        // 0.75; own 1 against 99 gives 0.01, which is raised to 0.04.
        var wanted = (_counts[0], _counts[1]) switch
        {
            (0, 0) => 0.5f,
            (0, _) => 0f,
            (_, 0) => 1f,
            var (own, enemy) => Maths.Clamp((float)own / (own + enemy), LeastShare, 1f - LeastShare),
        };
        if (_humanShare == wanted)
            return;
        // Moves at most 0.3 of the bar per second, so going from 0.5 to 0.8 takes one second
        // however often the counts change.
        _humanShare = Maths.MoveTowards(_humanShare, wanted, Time.Delta * 0.3f);
        // Both fills meet at the same x, so these two anchors must change together or a gap or an
        // overlap appears.
        _fills[0].Rect.AnchorMax = new Vector2(_humanShare, 1f);
        _fills[1].Rect.AnchorMin = new Vector2(_humanShare, 0f);
        (_fills[0].Enabled, _fills[1].Enabled) = (_humanShare > 0f, _humanShare < 1f);
    }

    public void Init(PlayerModel playerModel, BattleRepository battleRepository)
    {
        models = [.. battleRepository.playerModels.Values.Where(model => model.player != Player.Neutral)];
        for (var i = 0; i < progressBars.Length; i++)
        {
            // A side absent from the battle loses both its label and its fill.
            if (TryGetModel((Player)i) is { } model)
                InitProgressBar(model);
            else
            {
                progressBars[i].Object.SetActive(false);
                _fills[i].Object.SetActive(false);
            }
        }
        // Without a hero the portrait keeps the warrior picture given in AddTo.
        if (playerModel.armyConfig.heroTTX is { } hero)
            _humanPortrait.Sprite = BattleIcons.Of(hero.heroType);
    }

    public PlayerModel? TryGetModel(Player player) => Array.Find(models, model => model.player == player);

    public void InitProgressBar(PlayerModel model)
    {
        var side = (int)model.player;
        progressBars[side].SetUnitsCount(0);
        // The assignment inside the call stores the count for Update and passes the same number to
        // the label.
        model.unitsCount.Subscribe(count => progressBars[side].SetUnitsCount(_counts[side] = count)).AddTo(this);
    }

    internal static UnitsRatioUIController AddTo(RectObject hud)
    {
        var plate = hud.AddPanel("Forces", "ui/pill", BarWidth + 90f, 58f).Anchor(Align.Top).At(0f, -20f);
        var track = plate.AddRect("Track").Sized(BarWidth, 34f).At(0f, 2f);
        var ratio = plate.Add(
            new UnitsRatioUIController
            {
                _fills = [AddFill(track, "blue", 0f), AddFill(track, "red", 0.5f)],
                progressBars = [AddCount(track, "blue", Align.Left), AddCount(track, "red", Align.Right)],
            }
        );
        // Only this portrait is kept, because Init may change its picture; the enemy's stays as
        // built.
        ratio._humanPortrait = AddPortrait(plate, "blue", "portraits/hero_warrior", -1f);
        AddPortrait(plate, "red", "portraits/enemy", 1f);
        return ratio;
    }

    private static Image AddFill(RectObject track, string color, float from)
    {
        var fill = track.AddImage(color + "Fill", "ui/fill_" + color).Stretch();
        fill.Rect.AnchorMin = new Vector2(from, 0f);
        // Blue spans 0 to 0.5 and red 0.5 to 1, which matches the starting value of _humanShare.
        fill.Rect.AnchorMax = new Vector2(from + 0.5f, 1f);
        return fill;
    }

    /// <summary>Lies over both fills, since its own may be too short for it.</summary>
    private static RatioProgressBarView AddCount(RectObject track, string color, Align end)
    {
        var side = track.AddRect(color).Stretch();
        var count = side.AddValue("Count", "0", TextStyle.Light, 70f, end)
            .Anchor(end)
            .At(end == Align.Left ? 18f : -18f, 0f);
        return side.Add(new RatioProgressBarView { pointsCount = count });
    }

    private static Image AddPortrait(RectObject plate, string color, string sprite, float side)
    {
        // A side of -1 puts the medal at x = -(310 + 36) = -346, and 1 mirrors it to 346.
        var medal = plate.AddIcon(color + "Medal", "ui/round_" + color, 88f).At(side * (BarWidth / 2f + 36f), 0f).Rect;
        var portrait = medal.AddIcon("Portrait", sprite, 74f);
        medal.AddIcon("Rim", "ui/round_rim", 88f);
        return portrait;
    }
}
