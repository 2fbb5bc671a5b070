/*
 * Turns a buff into a signed share, plus on adding and minus on removal, and passes it to the
 * subclass's Change with the unit's model.
 */
namespace Hexhold.Units;

/// <summary>An adapter whose removal takes back exactly the share that adding gave.</summary>
public abstract class BuffAdapter<TModel> : Component, IBuffAdapter
    where TModel : CombatUnitModel
{
    private CombatUnitPresenter _unit = null!;

    public abstract BuffType buffType { get; }

    public void AddBuff(Buff buff) => Change(buff.buffModifier);

    public void RemoveBuff(Buff buff) => Change(-buff.buffModifier);

    protected abstract void Change(TModel model, float share);

    protected override void OnCreate() => _unit = Object.Require<CombatUnitPresenter>();

    private void Change(float share)
    {
        // A unit whose model is not a TModel is left unchanged.
        if (_unit.model is TModel model)
            Change(model, share);
    }
}
