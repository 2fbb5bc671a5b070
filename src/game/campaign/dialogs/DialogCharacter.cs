namespace Hexhold.Campaigns;

/// <summary>Someone who speaks in dialogs.</summary>
public sealed record DialogCharacter(string id, Sprite? avatar, string nameKey);
