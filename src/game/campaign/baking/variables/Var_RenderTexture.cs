namespace Hexhold.CampaignMapBaking;

/// <summary>A picture that jobs draw into.</summary>
public sealed class Var_RenderTexture : TextureVar;
