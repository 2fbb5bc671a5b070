namespace Hexhold.CampaignMapBaking;

/// <summary>Ends a bake. The nearest <see cref="Job_Wrapper"/> catches it.</summary>
public sealed class BakeException(string message) : Exception(message);
