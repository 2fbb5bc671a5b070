/*
 * Prepares a creature for one life when NPCPresenter.Init calls it. It copies the model's speeds,
 * range and damage into the components and the tree's variables, injects the shared objects, and
 * only then starts the behaviours and the tree. The copies are taken once, so later changes to the
 * model do not reach them through here.
 */
namespace Hexhold.Units;

/// <summary>Hands a creature's components and behaviour tree what they need, then starts them.</summary>
public class NPCBuilder : Component
{
    // Only what the computer weighs the creature by; hits go to its last warrior's own armour.
    private const int ApparentArmor = 10000;

    internal VariableDictionary _variables = null!;
    internal string _damageKey = "";
    internal CharacterMoveAgent _moveAgent = null!;
    internal CharacterRotator _rotator = null!;
    internal EllipseArea _fieldOfView = null!;
    internal NavMeshAgent2D _navMesh = null!;

    public void Init(
        SquadModel model,
        NPCPresenter presenter,
        BehaviorTreeBridge behaviorTreeBridge,
        BattleState battleState,
        DamageManager damageManager,
        AtlasAnimator atlasAnimator,
        PlayerController controller,
        CompositeDisposable subscriptions,
        VariableDictionary spawnPointVariables
    )
    {
        model.armorPoints.ForceNotify(ApparentArmor);
        _moveAgent.SetSpeed(model.moveSpeed);
        _rotator.SetAngularSpeed(model.rotateSpeed);
        _fieldOfView.Radius = model.attackDistance;
        _variables.SetInt(_damageKey, model.damage);
        _variables.Merge(spawnPointVariables);
        // The bridge gets the variables only when the damage and the spawn point's values are in
        // them.
        behaviorTreeBridge.Assign(_variables);

        this.Inject(presenter);
        this.Inject<ICombatUnitPresenter>(presenter);
        this.Inject(behaviorTreeBridge);
        this.Inject(model);
        this.Inject(_navMesh);
        this.Inject(_moveAgent);
        this.Inject(_rotator);
        this.Inject(battleState);
        this.Inject(damageManager);
        this.Inject(atlasAnimator);
        this.Inject(controller);
        this.Inject(subscriptions);

        this.InitBehaviors();
        // Comes after the injections above, so that the tree starts with its surroundings
        // complete.
        behaviorTreeBridge.Inject(atlasAnimator).Initialize();
        // The component is optional; without it nothing is set up here.
        Get<DamageUIController>()?.Init(presenter, BattleManager.instance!.poolRepository, subscriptions);
    }
}
