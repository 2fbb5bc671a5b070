namespace Hexhold.BattleInterface;

/// <summary>States the goal at the start of a battle, over the visible field.</summary>
public sealed class PopupForces : PopupBase
{
    public static readonly Template<PopupForces> Template = new(Build);

    private Label _missionGoalDescription = null!;

    /// <summary>The text that tells a goal. An authored battle says which way its clock runs; the goal's type does not.</summary>
    public static string Describe(MissionGoalType goal, string? sceneName) =>
        BattleScenes.Authored.GetValueOrDefault(sceneName ?? "") is { } battle
            ? BattleGoal.Describe(battle.goal, sceneName)
            : Texts.Get("Popup.Battle.MissionGoalType." + goal);

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = false;
        _attributes.DisableCameras = false;
    }

    public void Init(List<PlayerForcesModel> listPlayers, BattleMissionModel model, Action? onClosed)
    {
        OnCloseEnd.Subscribe(_ => onClosed?.Invoke());
        _missionGoalDescription.Text = model.mission?.missionBase is { } mission
            ? Describe(mission.goalType, mission.sceneName)
            : "No goal when running separate scene";
    }

    private static PopupForces Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupForces>("Battle.Goal", 900f, 430f);
        root.AddShade(0.25f);
        popup._missionGoalDescription = body.AddParagraph("Goal", "", TextStyle.Heading, 760f, 170f).Anchor(Align.Top);
        body.AddButton("Fight", "Battle.Fight", popup.Close).Anchor(Align.Bottom);
        return popup;
    }
}
