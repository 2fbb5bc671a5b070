/*
 * Carries a scene object between jobs; clearing drops the reference, not the object.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_SceneObject : AbstractVar<SceneObject>;
