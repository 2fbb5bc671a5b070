/*
 * Looks markers up by name and, through their RegId, finds where a marker was registered before.
 * RegisterMarker validates first, then clears whatever stands in the way, and only then writes
 * both dictionaries, so a refused registration changes neither. A refusal is logged and returns
 * false; registering a marker that already holds its name returns true at once.
 */
namespace Hexhold.UI;

/// <summary>Keeps one marker per name; a newer registration replaces the older.</summary>
public static class MarkerRegistry
{
    private const int _constCapacity = 64;

    private static readonly Dictionary<string, Marker> ByName = new(_constCapacity);
    private static readonly Dictionary<uint, Marker> ById = new(_constCapacity);
    private static uint _idCounter;

    public static uint CreateId() => ++_idCounter;

    public static Marker? GetMarker(string? name) => string.IsNullOrEmpty(name) ? null : ByName.GetValueOrDefault(name);

    public static bool RegisterOrphanMarker(string name) => RegisterMarker(new Marker { Name = name, IsOrphan = true });

    public static bool RegisterMarker(Marker? marker)
    {
        if (marker == null)
            return Refuse("Marker is null.");
        var isNameless = string.IsNullOrEmpty(marker.Name);
        if (!marker.IsOrphan && !marker.SceneObject.IsAlive())
            return Refuse("Scene object is missing for marker: " + (isNameless ? "<empty>" : marker.Name));
        if (isNameless)
            return Refuse(
                marker.IsOrphan
                    ? "Name not specified for orphan marker."
                    : "Name not specified for object: " + marker.SceneObject?.Name
            );

        var holder = GetMarker(marker.Name);
        if (holder == marker)
            return true;
        ForgetMarker(holder);
        // The same marker may still stand under an earlier name. Registered as "A" and renamed to
        // "B", it is found here by RegId, and its RegName "A" tells which name entry to drop; that
        // is why RegName is overwritten only afterwards.
        ForgetMarker(ById.GetValueOrDefault(marker.RegId));

        marker.RegName = marker.Name;
        ByName[marker.Name] = marker;
        ById[marker.RegId] = marker;
        return true;
    }

    public static void ForgetMarker(string? name) => ForgetMarker(GetMarker(name));

    public static void ForgetMarker(Marker? marker)
    {
        if (marker == null)
            return;
        ByName.Remove(marker.RegName);
        ById.Remove(marker.RegId);
    }

    private static bool Refuse(string reason)
    {
        Log.Error("Can't RegisterMarker: " + reason);
        return false;
    }
}
