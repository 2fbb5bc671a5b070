/*
 * Lists a battle's spawn points for editing and tells the base table which cells and rows may
 * change. Merge matches rows to the battlefield by coords and alone turns editing on. The flag it
 * leaves on lost points locks their cells and lets them be deleted.
 */
namespace Hexhold.WorldMap;

/// <summary>The waves of a battle, one row per spawn point.</summary>
public sealed class SquadWaveTable(bool canBeEmpty) : ArrayAsTable<SquadWaveInfo>
{
    private static readonly string?[] Headers = [null, "Dir", null, null, "Units+"];
    private static readonly float[] ColumnWeights = [1.2f, 0.5f, 1.2f, 1.3f, 0.8f, 1.0f];
    private static readonly bool[] WholeRowReadOnly = [true, true, true, true, true, true];
    private static readonly bool[] PlaceReadOnly = [true, true];
    private static readonly string[] HiddenFields = [nameof(SquadWaveInfo.isObsolete)];

    public readonly bool canBeEmpty = canBeEmpty;
    private bool _isEditable;

    public override bool isEditable => _isEditable;
    public override bool showDeleteColumn => array.Exists(row => row.isObsolete);

    /// <summary>
    /// Obsolete rows count too: one with an owner but no warrior is an error until deleted.
    /// </summary>
    public override bool HasErrors() => (array.Count == 0 && !canBeEmpty) || array.Exists(row => row.LacksWarrior);

    public override string?[] GetHeaders() => Headers;

    public override float[] GetColumnWeights() => ColumnWeights;

    public override bool[] GetReadOnlyFieldMask(int row) => array[row].isObsolete ? WholeRowReadOnly : PlaceReadOnly;

    public override string[] GetHiddenFieldNames() => HiddenFields;

    public override bool IsErrorField(int row, string fieldName) =>
        fieldName == nameof(SquadWaveInfo.warrior) && array[row].LacksWarrior;

    public override bool CanDeleteRow(int row) => array[row].isObsolete;

    /// <summary>Follows the field's spawn points: new ones are copied in, lost ones turn obsolete.</summary>
    public void Merge(SquadWaveTable another)
    {
        // Marks all rows first, so those the loop doesn't clear are the lost ones: A and B merged
        // with B and C leave A obsolete and add C.
        array.ForEach(row => row.isObsolete = true);
        foreach (var source in another.array)
        {
            // A known row keeps its own values, direction included; a new one is cloned so that
            // edits here don't reach the source.
            if (array.Find(row => row.coords == source.coords) is { } known)
                known.isObsolete = false;
            else
                array.Add(source.Clone());
        }
        _isEditable = true;
    }
}
