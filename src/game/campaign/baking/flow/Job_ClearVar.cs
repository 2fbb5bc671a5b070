/*
 * Clears the variable it refers to, which for a TextureVar also releases the texture.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Clears one variable.</summary>
public sealed class Job_ClearVar : AbstractJob
{
    internal AbstractVar _var = null!;

    protected override void Init() => CheckMissing(_var, "Var");

    protected override void Do() => _var.Clear();
}
