/*
 * Builds the bear, the skeleton and the undead from one generic method, which differs between them
 * only in presenter, builder, behaviour tree and body radius. The finished templates fill the
 * pools of the den, the cemetery and the necromancer's attack.
 */
namespace Hexhold.Units;

/// <summary>The creatures that act on their own: bear, skeleton and undead.</summary>
public static class NpcTemplates
{
    public static readonly Template<BearPresenter> Bear = new(() =>
        Build<BearPresenter, BearBuilder>(WarriorType.Bear, CharacterTrees.Bear, radius: 0.6f)
    );
    public static readonly Template<SkeletonPresenter> Skeleton = new(() =>
        Build<SkeletonPresenter, SkeletonBuilder>(WarriorType.Skeleton, CharacterTrees.Skeleton, radius: 0.3f)
    );
    public static readonly Template<UndeadPresenter> Undead = new(() =>
        Build<UndeadPresenter, UndeadBuilder>(WarriorType.Undead, CharacterTrees.Undead, radius: 0.3f)
    );

    private static TPresenter Build<TPresenter, TBuilder>(WarriorType type, BehaviorTree tree, float radius)
        where TPresenter : NPCPresenter, new()
        where TBuilder : NPCBuilder, new()
    {
        var root = new SceneObject(type.ToString());
        var npc = root.Add(
            new TPresenter
            {
                _atlasAnimator = FigureTemplates.Warrior(root, type),
                _squadUITemplate = SquadUIController.Template,
                _pivotUI = root.AddPivot("Label", y: 2.2f),
            }
        );
        // The stopping distance grows with the body, so a larger creature halts further away: 0.6
        // + 1.5 = 2.1 for the bear and 1.8 for the other two.
        var (navigation, rotator, moveAgent) = root.AddLegs(radius, stoppingDistance: radius + 1.5f);
        var (variables, bridge, sight) = NpcBrain.Add(root, npc, moveAgent, rotator, tree);
        // The brain needs the presenter and the legs, so the presenter is made without a bridge
        // and receives it here. The builder comes last, because it shares the brain's variables
        // and field of view.
        npc._behaviorTreeBridge = bridge;
        npc._builder = root.Add(
            new TBuilder
            {
                _variables = variables,
                _damageKey = "Damage",
                _moveAgent = moveAgent,
                _rotator = rotator,
                _fieldOfView = sight._fieldOfView,
                _navMesh = navigation,
            }
        );
        root.Add(new NPCDeath { _deathAnimationName = UnitPresenter.DEATH_ANIMATION });
        root.AddDamageNumbers(height: 2.7f);
        root.AddFogHiding(npc);
        return npc;
    }
}
