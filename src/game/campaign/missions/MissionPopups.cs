namespace Hexhold.Campaigns;

/// <summary>The popups that follow a mission's battle.</summary>
public static class MissionPopups
{
    public static IReadOnlyList<Template> Templates =>
        [
            PopupBattleEndLoot.Template,
            PopupBattleEndInfo.Template,
            PopupBattleEndRating.Template,
            PopupUnlockableFeature.Template,
        ];
}
