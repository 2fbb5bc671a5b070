/*
 * Carries a sprite between jobs; clearing it does not release the sprite's texture.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_Sprite : AbstractVar<Sprite>;
