namespace Hexhold.Campaigns;

/// <summary>The last screen of a mission: its score boards, and the ways back to the battle and to the map.</summary>
public sealed class PopupBattleEndRating : PopupBase
{
    public static readonly Template<PopupBattleEndRating> Template = new(Build);

    private RatingPresenter _ratingPresenter = null!;
    private CampaignBattleRunner? _battleRunner;

    public void Init(BattleMissionModel battleMissionModel)
    {
        _battleRunner = (CampaignBattleRunner)battleMissionModel.battleRunner;
        if (battleMissionModel.mission is { missionBase: not null } mission)
            _ratingPresenter.SetContent(mission, _battleRunner.campaignIndex, _battleRunner.missionIndex);
    }

    /// <summary>The old battle stays stopped behind the loading screen; the new one starts its own time.</summary>
    public void Replay()
    {
        if (_battleRunner is null)
            return;
        Close();
        _battleRunner.RestartBattle();
    }

    /// <summary>Leaves the battle whatever the popup was given, since nothing else on the screen does.</summary>
    public void GoToMap()
    {
        if (IsClosing)
            return;
        Close();
        CampaignCutScenes.GoToMap();
    }

    protected override void OnCreate() => _attributes.IsCloseByTap = false;

    private static PopupBattleEndRating Build()
    {
        var window = PopupWindow.Framed<PopupBattleEndRating>(
            "BattleEndRating.Title",
            1120,
            920,
            popup => popup.GoToMap()
        );
        var (popup, _, body) = window;
        popup._ratingPresenter = RatingPresenter.AddTo(body, 1000, 650).Anchor(Align.Top);
        body.AddButton("Replay", "BattleEndRating.Replay", popup.Replay, UIColor.Blue, 400)
            .Anchor(Align.Bottom)
            .At(-220, 0);
        body.AddButton("Map", "BattleEndRating.Map", popup.GoToMap, width: 400).Anchor(Align.Bottom).At(220, 0);
        return popup;
    }
}
