/*
 * Keeps the owner chosen for each building while the battlefield itself changes. Merge brings the
 * list in line with the field's, and the counts then skip the entries it marked obsolete.
 */
namespace Hexhold.WorldMap;

/// <summary>A list of a battlefield's buildings with their owners.</summary>
public sealed class BattleBuildInfoContainer(bool canBeEmpty)
{
    public readonly bool canBeEmpty = canBeEmpty;
    public List<BattleBuildInfo> array = [];

    public bool isEditable { get; private set; }

    /// <summary>
    /// The owner check covers obsolete entries too.
    /// </summary>
    public bool HasErrors() => (array.Count == 0 && !canBeEmpty) || array.Exists(entry => entry.owner == Player.None);

    public int GetBuildCount(Player owner) => array.Count(entry => !entry.isObsolete && entry.owner == owner);

    public int GetBuildCount(BuildType buildType) =>
        array.Count(entry => !entry.isObsolete && entry.buildType == buildType);

    public int GetBuildCount(BuildType buildType, Player owner) =>
        array.Count(entry => !entry.isObsolete && entry.buildType == buildType && entry.owner == owner);

    /// <summary>Follows the field's list: known buildings keep their owners, new ones have none, lost ones turn obsolete.</summary>
    public void Merge(BattleBuildInfoContainer another)
    {
        // Entries start as obsolete and are revived when found. With Barracks at (3, 4) and a
        // Stable at (5, 5) known, a field of Barracks (3, 4) and Archery (5, 5) keeps the first,
        // leaves the Stable obsolete and adds the Archery. Obsolete entries stay listed, so a
        // building that returns gets its owner back.
        array.ForEach(entry => entry.isObsolete = true);
        foreach (var source in another.array)
        {
            if (array.Find(entry => entry.buildType == source.buildType && entry.coords == source.coords) is { } known)
            {
                known.isObsolete = false;
                continue;
            }
            var added = source.Clone();
            added.owner = Player.None;
            array.Add(added);
        }
        isEditable = true;
    }
}
