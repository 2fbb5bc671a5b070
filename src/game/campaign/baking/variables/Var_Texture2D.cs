namespace Hexhold.CampaignMapBaking;

/// <summary>A finished picture.</summary>
public sealed class Var_Texture2D : TextureVar;
