/*
 * Keeps the zones and the groups around them, and changes their visibility and materials for the
 * bake jobs. Init validates the list and then caches each zone's sprite renderers. Materials and
 * bounds work through that cache, by zone index, while showing and hiding works on the scene
 * objects themselves.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>The map's zones, whose ids are their places in the list, and what lies under and over them.</summary>
public sealed class MapZoneList : AbstractComponent
{
    internal List<SceneObject?> _zoneList = [];
    internal List<SceneObject?> _bakeAsBackground = [];
    internal List<SceneObject?> _bakeAsOverlay = [];
    internal List<SceneObject?> _neverBake = [];

    /// <summary>
    /// Runs parallel to _zoneList. Index checks use the count of _zoneList, so the cache must be
    /// rebuilt after that list changes.
    /// </summary>
    private List<List<SpriteRenderer>> _zoneRenderers = [];

    public int Count => _zoneList.Count;

    public void Init()
    {
        // Must come first: caching dereferences every zone and relies on none being missing.
        CheckZoneListIntegrity();
        CacheZoneRenderers();
    }

    /// <summary>Logs every missing, repeated or nested zone, and then fails.</summary>
    public void CheckZoneListIntegrity()
    {
        if (Count == 0)
            ThrowException("Zone list is empty.");
        List<SceneObject> accepted = [];
        foreach (var (position, zone) in _zoneList.Index())
        {
            // The missing check leads because the later ones use the zone. A nested pair is logged
            // once, at its second member, since only accepted zones are compared.
            if (Helper.IsMissing(zone))
                LogError("Missing zone in list at position: " + position);
            else if (_zoneList.Count(other => other == zone) > 1)
                LogError("Duplicate zone in list: " + zone.Name);
            else if (accepted.Find(other => IsBelow(zone, other) || IsBelow(other, zone)) is { } relative)
                LogError($"Zones cannot be relatives: {zone.Name} <--> {relative.Name}");
            else
                accepted.Add(zone);
        }
        // Every logged zone stays out of the accepted ones. For A, B, B both B entries are logged,
        // and 1 accepted of 3 fails.
        if (accepted.Count < Count)
            ThrowException("Zone list has errors. See console log for details.");
    }

    /// <summary>Notes the sprites that each zone shows now; later changes go unseen.</summary>
    public void CacheZoneRenderers() =>
        _zoneRenderers = _zoneList.ConvertAll(zone =>
            zone!.GetAllInChildren<SpriteRenderer>().Where(renderer => renderer.Sprite is not null).ToList()
        );

    public void EnableAllZones(bool enable) => Helper.SetActive(_zoneList, enable);

    /// <summary>Shows these groups and hides the others.</summary>
    public void EnableBakingGroups(BakingGroups flags)
    {
        // The groups are set in this order, so an object listed in two of them ends in the state
        // of the later.
        Helper.SetActive(_bakeAsBackground, flags.HasFlag(BakingGroups.Background));
        EnableAllZones(flags.HasFlag(BakingGroups.Zones));
        Helper.SetActive(_bakeAsOverlay, flags.HasFlag(BakingGroups.Overlay));
        Helper.SetActive(_neverBake, flags.HasFlag(BakingGroups.NeverBake));
    }

    public void CheckZoneIndexValid(int index)
    {
        if (index < 0 || index >= Count)
            ThrowException("Invalid zone index: " + index);
    }

    public List<SpriteRenderer> GetZoneRenderers(int index)
    {
        CheckZoneIndexValid(index);
        return _zoneRenderers[index];
    }

    public void SetZoneMaterial(int index, Material? material) =>
        GetZoneRenderers(index).ForEach(renderer => renderer.Material = material);

    public void SetZoneMaterials(Func<int, Material?> materialOf)
    {
        for (var index = 0; index < Count; index++)
            SetZoneMaterial(index, materialOf(index));
    }

    public Bounds GetZoneBounds(int index) =>
        Helper.Enclose(GetZoneRenderers(index).Select(renderer => renderer.Bounds));

    /// <summary>
    /// Climbs parent by parent until it meets the other object or runs out of parents. An object
    /// does not count as below itself.
    /// </summary>
    private static bool IsBelow(SceneObject node, SceneObject above) =>
        node.Parent is { } parent && (parent == above || IsBelow(parent, above));
}
