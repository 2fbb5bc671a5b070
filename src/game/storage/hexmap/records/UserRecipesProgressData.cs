namespace Hexhold.Storage;

/// <summary>The recipes that the player knows and the buildings they have unlocked, as saved.</summary>
public sealed class UserRecipesProgressData
{
    public List<int> listBaseItemID = [];
    public List<int> listUnlockBuilds = [];

    public UserRecipesProgressData SetValues(IEnumerable<ItemBase?>? recipes, IEnumerable<int>? unlockBuilds)
    {
        listBaseItemID = [.. recipes?.OfType<ItemBase>().Select(recipe => recipe.ID) ?? []];
        listUnlockBuilds = [.. unlockBuilds ?? []];
        return this;
    }

    public UserRecipesProgressData Clear() => SetValues(null, null);
}
