namespace Hexhold.Units;

/// <summary>Base of every unit's scene object: building, squad, hero, boss, NPC, dragon.</summary>
public abstract class CombatUnitPresenter : Component, ICombatUnitPresenter
{
    private uint _liveID;

    /// <summary>Zero while pooled and new with every life, so that a kept reference can tell it has gone stale.</summary>
    public virtual uint liveID => _liveID;
    public SceneObject transform => Object;
    public virtual int sortingOrder { get; set; }
    public virtual bool canDrivePosition => false;
    public virtual CombatUnitToken token { get; set; } = null!;
    public abstract CombatUnitModel? model { get; }
    public abstract PlayerController controller { get; }
    public virtual float logicalAltitude => 0;
    public virtual float logicalRadius => token.radius;

    public virtual Vector3 logicalPosition
    {
        get => token.position.ToVector3();
        set { }
    }

    public static bool IsEnemy(Player attackerPlayer, ICombatUnitPresenter? target, bool checkIsDead = true) =>
        target.IsValidTarget(checkIsDead) && target.controller.player != attackerPlayer;

    public virtual bool IsEnemy(ICombatUnitPresenter? target, bool checkIsDead = true) =>
        IsEnemy(controller.player, target, checkIsDead);

    public virtual bool IsAlly(ICombatUnitPresenter? target, bool checkIsDead = true) =>
        target.IsValidTarget(checkIsDead) && target != this && target.controller == controller;

    public override string ToString() => Name;

    protected override void OnEnable() => _liveID = AATools.GetUniqueID();

    protected override void OnDisable() => _liveID = 0;

    /// <summary>Readies the token for a new life where the object now stands.</summary>
    protected void ResetToken(CombatUnitModel newModel, float radius)
    {
        token.SyncPositionToTransform();
        token.SetPlayer(controller.player);
        token.radius = radius;
        newModel.combatUnitToken = token;
    }
}

/// <summary>A unit whose model type is known.</summary>
public abstract class CombatUnitPresenter<T> : CombatUnitPresenter, ICombatUnitPresenter<T>
    where T : CombatUnitModel
{
    public abstract T? concreteModel { get; }
    public override CombatUnitModel? model => concreteModel;
}
