namespace Hexhold.Animation;

/// <summary>A self-contained model animator that sets itself up on first use and is played by state name.</summary>
public class CharacterAnimator : Component
{
    private const float TurnRate = 10;
    private const float SnapBelowDelta = 0.01f;

    public bool isHero;
    public float angle;
    public SceneObject rootModel = null!;
    internal ModelAnimator _baseAnimator = null!;

    protected ModelAnimator[] _animators = [];

    private readonly Dictionary<string, SceneObject?> _pivots = [];
    private readonly List<Renderer> _meshRenderers = [];
    private bool _initialized;
    private bool prevIDLE2;
    private HeroTTX? _heroTTX;

    public void Init(HeroTTX heroTTX)
    {
        _heroTTX = heroTTX;
        Init();
    }

    public void Init()
    {
        if (_initialized)
            return;
        _initialized = true;
        SetupGearPivots();
        SetupGear();
        SetupAnimators();
        _meshRenderers.Clear();
        GetAllInChildren(_meshRenderers);
        if (!isHero)
            ChangeWeapon(0);
    }

    public virtual void Play(string animName)
    {
        Init();
        switch (CharacterAnimatorBase.ResolveIdle2(animName, ref prevIDLE2))
        {
            case "ATTACK":
                SetIsMoving(false);
                Attack();
                break;
            case "ATTACK_1" or "ATTACK_2" or "ATTACK_3":
                ChangeWeapon(animName == "ATTACK_1" ? 0 : 1);
                Attack();
                break;
            case "ATTACK_LONG":
                SetIsMoving(false);
                AttackLong();
                break;
            case "DEAD":
                SetIsMoving(false);
                Die();
                break;
            case "IDLE":
                SetIsMoving(false);
                break;
            case "MOVE" or "IDLE_ANGLE":
                SetIsMoving(true);
                break;
        }
    }

    public virtual void Stop() { }

    public virtual void Attack() => Trigger(ModelParameters.Attack);

    public virtual void AttackLong() => Trigger(ModelParameters.AttackLong);

    public virtual void Die() => Trigger(ModelParameters.Die);

    public virtual void SetIsMoving(bool isMoving)
    {
        foreach (var animator in _animators)
            animator.SetBool(ModelParameters.Move, isMoving);
    }

    public void SetAttackInterval(float interval) => _baseAnimator.SetFloat(ModelParameters.AttackSpeed, 1 / interval);

    public void SetAngle(float value) => angle = -180 - value;

    /// <summary>Eases the model round to its heading.</summary>
    public virtual void AnimationUpdate(float deltaTime)
    {
        var share = MathF.Abs(deltaTime) < SnapBelowDelta ? 1 : Maths.Clamp01(deltaTime * TurnRate);
        rootModel.Rotation = Quaternion.Lerp(rootModel.Rotation, Maths.Euler(0, angle, 0), share);
    }

    protected virtual void SetupGearPivots()
    {
        foreach (var (pivot, _) in Gear())
            _pivots[pivot] = Lib.FindChildRecursive(_baseAnimator.Object, pivot);
    }

    protected virtual void SetupGear()
    {
        foreach (var (name, template) in Gear())
        {
            if (template == null || _pivots[name] is not { } pivot)
                continue;
            Lib.RemoveObjects(pivot);
            Lib.AddObject(template, pivot);
        }
    }

    protected virtual void SetupAnimators()
    {
        _animators = GetAllInChildren<ModelAnimator>();
        if (_heroTTX is { attackInterval: > 0 })
            foreach (var animator in _animators)
                animator.SetFloat(
                    ModelParameters.AttackSpeed,
                    ModelAnimator.AttackClipLength / _heroTTX.attackInterval
                );
        Trigger(ModelParameters.WeaponChange);
    }

    protected virtual void OnFixedUpdate() { }

    protected void CutOffBelowGround() => CharacterAnimatorBase.SetPlanePosition(_meshRenderers, Position);

    protected override void FixedUpdate() => OnFixedUpdate();

    protected override void OnDisable() => _initialized = false;

    private (string Pivot, Template? Template)[] Gear() =>
        [
            (ModelParameters.RightHandPivot, _heroTTX?.rightHandWeaponTemplate),
            (ModelParameters.LeftHandPivot, _heroTTX?.leftHandWeaponTemplate),
            (ModelParameters.HeadPivot, _heroTTX?.headEquipTemplate),
            (ModelParameters.FeetPivot, _heroTTX?.feetEquipTemplate),
            (ModelParameters.ChestPivot, _heroTTX?.chestEquipTemplate),
            (ModelParameters.HandsPivot, _heroTTX?.handsEquipTemplate),
        ];

    private void Trigger(string name)
    {
        foreach (var animator in _animators)
            animator.SetTrigger(name);
    }

    private void ChangeWeapon(int weapon)
    {
        _baseAnimator.SetInteger(ModelParameters.Weapon, weapon);
        _baseAnimator.SetTrigger(ModelParameters.WeaponChange);
    }
}
