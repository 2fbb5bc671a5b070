namespace Hexhold.Shopping;

/// <summary>The events that award avatars and frames. None is running yet.</summary>
public sealed class AwardEventSettings;
