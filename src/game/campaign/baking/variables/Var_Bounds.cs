namespace Hexhold.CampaignMapBaking;

/// <summary>The part of the map that a picture shows.</summary>
public sealed class Var_Bounds : AbstractVar<Bounds>;
