namespace Hexhold.Animation;

/// <summary>A hero's model in battle, driven by the hero's <see cref="AtlasAnimator"/>.</summary>
public sealed class CharacterAnimatorCombat : CharacterAnimatorBase
{
    private const float FacingViewer = 180;

    internal bool _undergroundCutout;

    private HeroTTX? _heroTTX;
    private float _angle;
    private SceneObject? _model;
    private bool _prevIDLE2;

    public void Setup(HeroTTX heroTTX)
    {
        _heroTTX = heroTTX;
        SetupGearPivots();
        // Dressed from the skin outward: of equal sprites the newer is drawn on top.
        ToGearClothing(SlotType.Feet, heroTTX.feetEquipTemplate);
        ToGearClothing(SlotType.Chest, heroTTX.chestEquipTemplate);
        ToGearClothing(SlotType.Head, heroTTX.headEquipTemplate);
        ToGearClothing(SlotType.LeftHand, heroTTX.leftHandWeaponTemplate);
        ToGearClothing(SlotType.RightHand, heroTTX.rightHandWeaponTemplate);
        if (heroTTX.heroType == HeroType.Warrior)
            ChangeWarriorGloves(heroTTX.chestItemBaseID);
        SetupAnimators();
        SetupRenderers();
        ResetVariables();
    }

    /// <summary>Sets up the models that have no stats and no gear: buildings and bosses.</summary>
    public void Setup()
    {
        if (_heroType is not (HeroType.Building or HeroType.Boss))
            return;
        base.SetupAnimators();
        ResetVariables();
    }

    public override void SetupAnimators()
    {
        base.SetupAnimators();
        if (_heroTTX is { attackInterval: > 0 })
            SetAttackSpeed(ModelAnimator.AttackClipLength / _heroTTX.attackInterval);
        if (_heroTTX is { moveSpeed: > 0 })
            SetMoveSpeed(_heroTTX.moveSpeed);
    }

    /// <summary>Turns the model to an animator's angle.</summary>
    public void SetAngle(float value) => _angle = FacingViewer - value;

    public void PlayAnimation(string animationName)
    {
        if ((_heroType == HeroType.Boss ? ResolveIdle2(animationName, ref _prevIDLE2) : animationName) is not { } name)
            return;
        AnimationState? state = name switch
        {
            "IDLE" or "IDLE2" => AnimationState.Idle,
            "MOVE" or "IDLE_ANGLE" => AnimationState.Move,
            "ATTACK" or "ATTACK_1" => AnimationState.Attack,
            "ATTACK_2" or "ATTACK_3" or "ATTACK_LONG" => AnimationState.Attack2,
            "DEAD" or "IDLE_fadeout" => AnimationState.Die,
            _ => null,
        };
        if (state == null)
            Log.Error($"[CharacterAnimatorCombat] Animation state '{name}' not implemented.");
        else
            SetAnimationState(state.Value);
    }

    protected override void LateUpdate() => _model?.Rotation = Maths.Euler(0, _angle, 0);

    protected override void FixedUpdate()
    {
        if (_undergroundCutout)
            SetPlanePosition(_meshRenderers, Position);
    }

    private void ResetVariables()
    {
        _model = Object.Children.FirstOrDefault();
        _angle = FacingViewer;
        _prevIDLE2 = false;
    }
}
