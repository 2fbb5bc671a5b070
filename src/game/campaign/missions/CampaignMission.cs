namespace Hexhold.Campaigns;

/// <summary>One mission of the campaign: what opens it, what it unlocks, and the battle that is fought.</summary>
public sealed class CampaignMission
{
    /// <summary>Its place in the saved progress.</summary>
    public required int Index { get; init; }

    /// <summary>The indices of the missions that open it: any one of them, or with <see cref="NeedsAll"/> each.</summary>
    public required List<int> After { get; init; }

    public bool NeedsAll { get; init; }

    /// <summary>Where its tower stands on the map.</summary>
    public Vector2 Place { get; init; }

    public UnlockableFeatureIds Feature { get; init; }
    public BossType? Boss { get; init; }

    /// <summary>Played once, before its first battle.</summary>
    public string? CutSceneName { get; init; }

    public required MissionModelObject Model { get; init; }
    public required AuthoredBattle Battle { get; init; }
    public HeroPreset? EnemyHero { get; init; }

    public MissionBaseObject Design => Model.missionBase!;

    /// <summary>What its tower shows; 0 for a boss.</summary>
    public int Number => Design.missionVisibleId;

    public int Zone => Design.zoneId;
}
