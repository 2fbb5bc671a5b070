namespace Hexhold.Campaigns;

/// <summary>A campaign's dialogs, by mission index.</summary>
public sealed record DialogsForCampaign(string Name, List<DialogsForMission> DialogsForMissions);
