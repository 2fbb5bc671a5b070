/*
 * Creates a new indicator under its own object on every Init call and passes the arguments on, so
 * a second call adds another indicator and leaves the first in place.
 */
namespace Hexhold.BattleInterface;

/// <summary>Makes an indicator for each point that sends waves.</summary>
public sealed class WaveSpawnPointManager : Component
{
    private readonly Template<WaveSpawnPointIndicator> _indicatorTemplate = WaveSpawnPointIndicator.Template;

    public void Init(
        Camera cam,
        SceneObject position,
        WarriorType type,
        Cooldown cooldown,
        PlayerController controller
    ) => _indicatorTemplate.Instantiate(Object).Init(cam, position, type, cooldown, controller);
}
