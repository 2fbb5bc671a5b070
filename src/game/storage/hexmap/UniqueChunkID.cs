namespace Hexhold.Storage;

/// <summary>The records of which the hex-map save has just one.</summary>
public enum UniqueChunkID
{
    UserInfo = 0,
    UserRecipes = 1,
}
