namespace Hexhold.Animation;

/// <summary>The root of a hero's model: dresses it, and turns the game's requests into its animators' parameters.</summary>
public abstract class CharacterAnimatorBase : Component
{
    public enum AnimationState
    {
        Idle,
        Move,
        Attack,
        Attack2,
        Spawn,
        Die,
    }

    /// <summary>A pivot's child of this name is the look of the empty slot.</summary>
    public const string DefaultSceneObjectName = "default";

    private const int GloveKinds = 3;

    protected static readonly (SlotType Slot, string Pivot)[] SlotNames =
    [
        (SlotType.RightHand, ModelParameters.RightHandPivot),
        (SlotType.LeftHand, ModelParameters.LeftHandPivot),
        (SlotType.Chest, ModelParameters.ChestPivot),
        (SlotType.Feet, ModelParameters.FeetPivot),
        (SlotType.Head, ModelParameters.HeadPivot),
    ];

    internal HeroType _heroType;
    internal ModelAnimator _baseAnimator = null!;

    protected readonly List<Renderer> _meshRenderers = [];

    private readonly Dictionary<SlotType, SceneObject> _pivots = [];
    private ModelAnimator[] _animators = [];

    public AnimationState currentState { get; private set; }

    public void SetupGearPivots()
    {
        _pivots.Clear();
        foreach (var (slot, name) in SlotNames)
            if (Lib.FindChildRecursive(_baseAnimator.Object, name) is { } pivot)
                _pivots[slot] = pivot;
    }

    /// <summary>Replaces what a slot shows; without a template its default look returns.</summary>
    public void ToGearClothing(SlotType slot, Template? template)
    {
        if (!_pivots.TryGetValue(slot, out var pivot))
            return;
        foreach (var child in pivot.Children.ToArray())
        {
            if (child.Name == DefaultSceneObjectName)
                child.SetActive(template == null);
            else
                child.DestroyNow();
        }
        if (template != null)
            Lib.AddObject(template, pivot, active: false);
    }

    public virtual void SetupAnimators() => _animators = GetAllInChildren<ModelAnimator>(includeInactive: true);

    public void SetupRenderers()
    {
        _meshRenderers.Clear();
        GetAllInChildren(_meshRenderers);
    }

    public void SetAnimationState(AnimationState state)
    {
        currentState = state;
        if (state == AnimationState.Spawn)
            return;
        AnimatorSetBool(ModelParameters.Move, state == AnimationState.Move);
        var trigger = state switch
        {
            AnimationState.Attack => ModelParameters.Attack,
            AnimationState.Attack2 => ModelParameters.Attack2,
            AnimationState.Die => ModelParameters.Die,
            _ => null,
        };
        if (trigger != null)
            AnimatorSetTrigger(trigger);
    }

    public void AnimatorSetBool(string id, bool value)
    {
        foreach (var animator in _animators)
            animator.SetBool(id, value);
    }

    public void AnimatorSetTrigger(string id)
    {
        foreach (var animator in _animators)
            animator.SetTrigger(id);
    }

    public void AnimatorSetFloat(string id, float value)
    {
        foreach (var animator in _animators)
            animator.SetFloat(id, value);
    }

    public void SetMoveSpeed(float speed) => AnimatorSetFloat(ModelParameters.MoveSpeed, speed);

    public void SetAttackSpeed(float speed) => AnimatorSetFloat(ModelParameters.AttackSpeed, speed);

    /// <summary>Shows the gloves that go with the warrior's chest armour.</summary>
    public void ChangeWarriorGloves(int itemBaseID)
    {
        var worn = itemBaseID switch
        {
            1408 or 1708 => 3,
            1208 or 1308 or 1608 => 2,
            _ => 1,
        };
        for (var kind = 1; kind <= GloveKinds; kind++)
            Lib.FindChildRecursive(_baseAnimator.Object, "gloves" + kind)?.SetActive(kind == worn);
    }

    /// <summary>Tells materials where the ground is, for those that hide what lies below it.</summary>
    internal static void SetPlanePosition(List<Renderer> renderers, Vector3 position)
    {
        foreach (var renderer in renderers)
            if (renderer.Object.IsActive)
                renderer.Material?.SetColor(ModelParameters.PlanePosition, new(position.X, position.Y, position.Z, 0));
    }

    /// <summary>A model plays "IDLE2" followed by "IDLE" as one long attack. Null while it waits for the second.</summary>
    internal static string? ResolveIdle2(string name, ref bool prevIDLE2)
    {
        var wasIdle2 = prevIDLE2;
        prevIDLE2 = name == "IDLE2" && !wasIdle2;
        return prevIDLE2 ? null
            : wasIdle2 && name == "IDLE" ? "ATTACK_LONG"
            : name;
    }
}
