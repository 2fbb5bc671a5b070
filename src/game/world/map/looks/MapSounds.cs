/*
 * OnCreate subscribes to the events of hexes, squads and buildings, and each handler picks a clip
 * by whose squad it is or which status changed. All of them end in Play, which decides whether the
 * clip is heard at all. Clips are held back one by one, so a march does not silence a delivery.
 */
namespace Hexhold.WorldMap;

/// <summary>Lets the player hear what happens in the realm: orders, deliveries and building work.</summary>
public sealed class MapSounds : Component
{
    /// <summary>A dozen caravans may set out together; one of them is heard.</summary>
    private const float RepeatSeconds = 0.6f;

    private readonly AudioClip _select = AudioClips.Get("building_select");
    private readonly AudioClip _march = AudioClips.Get("march");
    private readonly AudioClip _hooves = AudioClips.Get("hooves");
    private readonly AudioClip _delivery = AudioClips.Get("harvest");
    private readonly AudioClip _construction = AudioClips.Get("construction");
    private readonly AudioClip _completion = AudioClips.Get("construction_done");
    private readonly AudioClip _demolition = AudioClips.Get("demolish");
    private readonly Dictionary<AudioClip, float> _silentUntil = [];

    protected override void OnCreate()
    {
        HexEvents.HexSelected.Subscribe(OnHexSelected);
        SquadEvents.SquadMove.Subscribe(OnSquadMove);
        SquadEvents.SquadDestroy.Subscribe(OnSquadDestroy);
        BuildingEvents.BuildStatusChanged.Subscribe(OnBuildStatusChanged);
        BuildingEvents.BuildDestroy.Subscribe(OnBuildDestroy);
    }

    private void OnHexSelected() => Play(_select);

    private void OnBuildDestroy() => Play(_demolition);

    /// <summary>
    /// Squads of owners other than the player and the caravans set out in silence.
    /// </summary>
    private void OnSquadMove(Squad squad, Vector3 goal)
    {
        if (squad.data.playerID == Owners.Human)
            Play(_march);
        else if (squad.data.playerID == Owners.Caravan)
            Play(_hooves);
    }

    private void OnSquadDestroy(Squad squad)
    {
        if (squad.data.playerID == Owners.Caravan)
            Play(_delivery);
    }

    private void OnBuildStatusChanged(BuildMap building, BuildStatus previous)
    {
        // Entering the Building status sounds the start of work, and leaving it sounds completion.
        // Leaving it for Destroy is no completion, and demolition has its own event and clip.
        if (building.status == BuildStatus.Building)
            Play(_construction);
        else if (previous == BuildStatus.Building && building.status != BuildStatus.Destroy)
            Play(_completion);
    }

    private void Play(AudioClip clip)
    {
        // What happened while the player was away is not replayed.
        if (WorldStatic.instance is not { isInitialized: true } || TimeMachine.IsActive)
            return;
        // A clip not yet played has the default 0 and so passes. One played at 10.0 is held back
        // until about 10.6: a call at 10.3 is dropped and does not lengthen the wait. Unscaled
        // time keeps the gap the same whatever the game's speed.
        if (Time.Unscaled < _silentUntil.GetValueOrDefault(clip))
            return;
        _silentUntil[clip] = Time.Unscaled + RepeatSeconds;
        SoundManager.PlaySound(SoundTypes.UI, clip);
    }
}
