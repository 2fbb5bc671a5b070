/*
 * Draws a battle's result on three panels, for the mission with its crowns, the experience and the
 * score. AddTo builds them hidden and fills the fields, and SetModel then rewrites every text and
 * crown from the model it gets. The view keeps no model of its own, so a caller that changes one
 * must pass it again.
 */
namespace Hexhold.Campaigns;

/// <summary>A plain view of a mission's crowns, experience and score.</summary>
public sealed class BattleEndInfoView : Component
{
    private const float Width = 800;

    private SceneObject _missionPanel = null!;
    private Label _missionName = null!;
    private List<SceneObject> _crowns = [];
    private SceneObject _expPanel = null!;
    private Label _expChanges = null!;
    private UIProgressBar_Old _expBar = null!;
    private SceneObject _scorePanel = null!;
    private Label _levelText = null!;
    private Label _score = null!;
    private Label _scoreChanges = null!;
    private Label _bestScore = null!;

    public void SetModel(BattleEndInfoModel model)
    {
        SetCrowns(model.activeCrowns);
        SetMissionInfo(model.mission);
        SetExpData(model.isActiveExpPanel, model.levelData);
        SetScoreData(model.isActiveScorePanel, model.scoreData);
    }

    /// <summary>
    /// The fields stay null until they are set here, so a view has to be made through this method
    /// before SetModel is called.
    /// </summary>
    internal static BattleEndInfoView AddTo(RectObject root)
    {
        var mission = root.AddPanel("Mission", "ui/navy", Width, 220).At(0, 180).Hidden();
        var exp = root.AddPanel("Experience", "ui/navy", Width, 120).Hidden();
        var score = root.AddPanel("Score", "ui/navy", Width, 120).At(0, -130).Hidden();
        // The crowns stand at (i - 1) * 130, which puts the first three at -130, 0 and 130. The
        // row is centred for three, and another MaxCrowns would need another offset.
        return root.Add(
            new BattleEndInfoView
            {
                _missionPanel = mission,
                _missionName = mission.AddValue("Name", "", TextStyle.Title, 720).At(0, 64),
                _crowns =
                [
                    .. Enumerable
                        .Range(0, MissionModel.MaxCrowns)
                        .Select(i => mission.AddIcon("Crown", "icons/crown", 110).At((i - 1) * 130, -30).Object),
                ],
                _expPanel = exp,
                _levelText = exp.AddValue("Level", "", TextStyle.Title, 100).At(-320, 0),
                _expBar = exp.AddBar("Bar", UIColor.Green, 480, 48),
                _expChanges = exp.AddValue("Gain", "", TextStyle.Gold, 120).At(320, 0),
                _scorePanel = score,
                _score = score.AddValue("Total", "", TextStyle.Title, 120).At(-320, 0),
                _bestScore = score.AddValue("Best", "", TextStyle.Light, 480),
                _scoreChanges = score.AddValue("Gain", "", TextStyle.Gold, 120).At(320, 0),
            }
        );
    }

    private void SetCrowns(int count)
    {
        // A count of 2 shows crowns 0 and 1, a count of 0 hides them all, and one beyond the row's
        // length shows them all.
        foreach (var (i, crown) in _crowns.Index())
            crown.SetActive(i < count);
    }

    private void SetMissionInfo(MissionModelObject? mission)
    {
        _missionPanel.SetActive(true);
        // A model without a mission, or a mission without its base, leaves the name blank.
        _missionName.Text = mission?.missionBase?.GetLocalizedMissionName() ?? "";
    }

    private void SetExpData(bool show, LevelData level)
    {
        // The flag only opens the panel. False leaves it as it is, while the texts below are
        // written either way.
        if (show)
            _expPanel.SetActive(true);
        _expChanges.Text = $"+{level.expChanges}";
        _expBar.SetData(level.barExpValue, level.barExpMax);
        _levelText.Text = $"{level.level}";
    }

    private void SetScoreData(bool show, ScoreData score)
    {
        // Opens the panel in the same one-way manner as the experience.
        if (show)
            _scorePanel.SetActive(true);
        _score.Text = $"{score.currentScore}";
        // A result below the best is no gain: a change of -30 reads +0, and one of 45 reads +45.
        _scoreChanges.Text = $"+{Math.Max(0, score.changesScore)}";
        _bestScore.Text = $"{Texts.Get("BattleEndInfo.BestResult")} {score.bestScore}";
    }
}
