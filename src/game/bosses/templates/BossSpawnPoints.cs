/*
 * Builds a lair whose spawn point draws its boss from a pool of one. The stats are cloned and the
 * parameters copied, because BossDesign.All is cached and shared by all who read it.
 */
namespace Hexhold.Bosses;

/// <summary>Lets a battlefield hold a boss.</summary>
public static class BossSpawnPoints
{
    /// <summary>A detached spawn point, to be added to a battle scene.</summary>
    public static SceneObject Build(BossType type, Vector2 position, Player owner)
    {
        var design = BossDesign.All[type];
        var root = new SceneObject(type + " lair") { LocalPosition = position.ToVector3() };
        var parameters = root.Add<ParametersBlackboard>();
        // Each lair gets its own blackboard, so a value changed there leaves the design's
        // dictionary as it was.
        foreach (var (key, value) in design.parameters)
            parameters[key] = value;
        root.Add(
            new BossTemplateSpawnPoint
            {
                _player = owner,
                bossPool = root.AddPool("Pool", BossTemplates.For(type), capacity: 1),
                warriorsTypeIntoBoss = WarriorType.Swordsman,
                warriorsIntoBoss = design.warriors,
                parametersBlackboard = parameters,
                buildingTTX = design.stats.Clone(),
            }
        );
        return root;
    }
}
