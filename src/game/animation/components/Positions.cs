namespace Hexhold.Animation;

/// <summary>A part's points for one view direction: first its path, then its spawn points.</summary>
public sealed record Positions(params Vector3[] positions);
