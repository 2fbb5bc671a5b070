namespace Hexhold.Campaigns;

/// <summary>What kind of thing a feature is.</summary>
public enum UnlockableFeatureCategories : byte
{
    Nothing = 0,
    Building = 1,
    Ability = 2,
}
