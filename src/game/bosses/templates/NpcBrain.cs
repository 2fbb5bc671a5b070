/*
 * Equips a creature's root object with sight, a target processor, a melee blow and a tree bridge,
 * which meet in one variable dictionary under the keys of TreeParts. The bridge comes back neither
 * assigned to those variables nor started, so its Assign and Initialize are still to be called, in
 * that order.
 */
namespace Hexhold.Bosses;

/// <summary>Gives a creature's template its senses, its blow and its tree.</summary>
public static class NpcBrain
{
    /// <summary>
    /// Distance of the five patrol corners from the centre; AddPatrol also derives the path's edge
    /// radius from it, 3 / 4 = 0.75.
    /// </summary>
    private const float PatrolRadius = 3;
    private const float Leash = 5;

    /// <summary>The builder sets the range of the sight, and the damage among the variables.</summary>
    public static (VariableDictionary Variables, BehaviorTreeBridge Bridge, CombatUnitIdentifier Sight) Add(
        SceneObject root,
        CombatUnitPresenter presenter,
        CharacterMoveAgent moveAgent,
        CharacterRotator rotator,
        BehaviorTree tree
    )
    {
        var sight = root.AddSearchArea();
        var prey = root.AddEnemyFilter(UnitParts.Troops);
        var isSummoned = presenter is UndeadPresenter;
        UnitTargetProcessor processor = isSummoned
            ? new SummonerTargetProcessor()
            : new BossCombatUnitTargetProcessor();

        var variables = root.Add<VariableDictionary>();
        variables.Set(TreeParts.QueueKey, processor.Watching(presenter, sight, prey));
        variables.Set(TreeParts.MoveAgentKey, moveAgent);
        variables.Set(TreeParts.RotatorKey, rotator);
        variables.Set(TreeParts.AttackKey, root.Add<MeleeDamageDuringAnimation>());
        // Summoned undead get no path or leash variable, so TreeParts.Patrol, SpotIntruder and
        // Chase, which name those keys, belong only in the trees of other creatures.
        if (!isSummoned)
            variables.AddPatrol(PatrolRadius, Leash);
        return (variables, root.Add(new BehaviorTreeBridge { _treeAsset = tree }), sight);
    }
}
