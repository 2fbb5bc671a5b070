namespace Hexhold.Workbench;

/// <summary>How one deed went in an undisturbed run: its frames, the writes in them, and the realm it left.</summary>
internal sealed record Rehearsal(
    string Deed,
    int FirstFrame,
    int SafeFrame,
    int LastFrame,
    Dictionary<int, int> WritesByFrame,
    string[] Realm,
    int? ForfeitScore
);
