namespace Hexhold.Items;

/// <summary>The anvils and builders that can be bought.</summary>
public sealed class ForgeSettings
{
    public const int MaxAnvils = 8;

    public List<ForgeAnvil> anvils = [];
    public List<ForgeAnvil> builders = [];
}
