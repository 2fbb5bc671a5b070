namespace Hexhold.CampaignMapBaking;

/// <summary>An object that is meant as a place or a parent.</summary>
public sealed class Var_Transform : AbstractVar<SceneObject>;
