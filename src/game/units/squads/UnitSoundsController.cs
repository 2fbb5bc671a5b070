/*
 * Plays a random one of a unit's clips when UnitPresenter reports that its warriors leave or reach
 * a building.
 */
namespace Hexhold.Units;

/// <summary>The sounds of warriors leaving and entering buildings.</summary>
public sealed class UnitSoundsController : Component
{
    internal AudioClip[] arriveToBuilding = [];
    internal AudioClip[] getOutOfBuilding = [];

    public void PlayGetOutOfBuilding() => SoundManager.PlayRandomSound(SoundTypes.MoveSFX, getOutOfBuilding);

    public void PlayArriveInBuilding() => SoundManager.PlayRandomSound(SoundTypes.MoveSFX, arriveToBuilding);

    protected override void OnCreate()
    {
        // An empty list brings only a warning, so a unit without clips is still created.
        if (arriveToBuilding.Length == 0)
            Log.Warning("arriveToBuilding audio clip was not assigned");
        if (getOutOfBuilding.Length == 0)
            Log.Warning("getOutOfBuilding audio clip was not assigned");
    }
}
