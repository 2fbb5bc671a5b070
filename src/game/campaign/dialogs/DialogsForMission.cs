namespace Hexhold.Campaigns;

/// <summary>A mission's speeches, in their order.</summary>
public sealed record DialogsForMission(string Name, List<DialogItem> DialogItems);
