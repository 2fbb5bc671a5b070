/*
 * Carries the id of the current zone from a loop to the jobs and conditions that read it, and
 * forwards the list and camera of the main context.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>The zone that is being worked on.</summary>
public sealed class Context_Zone : AbstractContext
{
    internal Context_Main _mainContext = null!;
    internal string _textureNamePrefix = "";

    public int ZoneId { get; set; }
    public MapZoneList MapZoneList => _mainContext.MapZoneList;
    public MapZoneCamera MapZoneCamera => _mainContext.MapZoneCamera;
    public string TextureName => _textureNamePrefix + ZoneId;

    public override void Init()
    {
        CheckMissing(_mainContext, "MainContext");
        CheckMissing(_textureNamePrefix, "TextureNamePrefix");
        _textureNamePrefix = _textureNamePrefix.Trim();
        // Both "Zone" and " Zone_ " end as "Zone_", so zone 7 gets the name "Zone_7".
        if (!_textureNamePrefix.EndsWith('_'))
            _textureNamePrefix += '_';
    }
}
