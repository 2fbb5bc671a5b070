namespace Hexhold.Items;

/// <summary>The family of an item, which decides where the player keeps it.</summary>
public enum ItemGroup
{
    None = 0,
    Equipment = 100,
    Materials = 200,
    Abilities = 300,
    Progress = 400,
    Avatars = 500,
    Frames = 600,
    Units = 700,
}
