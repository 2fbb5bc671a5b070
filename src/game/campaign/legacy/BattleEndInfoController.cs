/*
 * Keeps three models of a finished battle, for its start, its end and what is shown now, and
 * pushes the last of these into a BattleEndInfoView. Init must come first, since it builds all
 * three from the battle. AnimateCrowns then advances the shown model alone, and as a routine it
 * does nothing until a caller runs it.
 */
namespace Hexhold.Campaigns;

/// <summary>An older presenter of what <see cref="PopupBattleEndInfo"/> shows. No screen of the game holds it.</summary>
public sealed class BattleEndInfoController : Component
{
    public static readonly Template<BattleEndInfoController> Template = new(Build);

    private const int LeastSteps = 50;
    private const int MostSteps = 300;

    public float crownDelay = 0.1f;

    private BattleEndInfoView _view = null!;
    private BattleEndInfoModel _model = new();

    public BattleEndInfoModel startModel { get; private set; } = new();
    public BattleEndInfoModel finalModel { get; private set; } = new();

    /// <summary>
    /// Counting starts from zero beside the stored best score, which is 0 when the mission has no
    /// battle result.
    /// </summary>
    public static BattleEndInfoModel GetStartModel(BattleMissionModel model) =>
        new() { mission = model.mission, scoreData = new(0, 0, model.mission?.battleResult?.bestScores ?? 0) };

    public static BattleEndInfoModel GetFinalModel(BattleMissionModel model, List<Item> listItems)
    {
        var final = PopupBattleEndInfo.GetFinalModel(model, listItems);
        // The popup's model brings level data along, which is dropped because experience is not
        // counted here.
        final.levelData = default;
        return final;
    }

    /// <summary>
    /// Keeps the steps of a count within 50 and 300: a value of 20 gives 50, 120 stays 120, and
    /// 1000 gives 300.
    /// </summary>
    public static int GetStepsFromMaxValue(int value) => Math.Clamp(value, LeastSteps, MostSteps);

    public static int GetDeltaExp(List<Item> listItems) => MissionRewards.ExperienceIn(listItems);

    /// <summary>
    /// The start model is built twice, so that crowns added to the shown one leave startModel as it
    /// was.
    /// </summary>
    public void Init(BattleMissionModel model, List<Item> listItems)
    {
        (startModel, _model, finalModel) = (
            GetStartModel(model),
            GetStartModel(model),
            GetFinalModel(model, listItems)
        );
        _view.SetModel(_model);
    }

    public IEnumerator AnimateCrowns(int crowns, float delay)
    {
        for (var i = 0; i < crowns; i++)
        {
            // The wait comes before each crown, the first included, so 3 crowns at a delay of 0.1
            // take about 0.3 seconds.
            yield return Wait.RealSeconds(delay);
            _model.activeCrowns++;
            _view.SetModel(_model);
        }
    }

    /// <summary>This presenter does not count experience; the step only takes its frame.</summary>
    public IEnumerator AnimateExp(LevelData oldData, LevelData newData)
    {
        yield return null;
    }

    private static BattleEndInfoController Build()
    {
        var root = new RectObject("BattleEndInfo").Stretch();
        return root.Add(new BattleEndInfoController { _view = BattleEndInfoView.AddTo(root) });
    }
}
