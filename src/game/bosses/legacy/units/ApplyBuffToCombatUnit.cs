/*
 * Stores the unit's buffable and the modifier as they arrive, then turns an arriving duration into
 * a timed buff and pushes the unit and the buff onward. A duration that comes while no buffable is
 * held does nothing.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Buffs a unit when the duration arrives, so the unit and the modifier must come first.</summary>
public sealed class ApplyBuffToCombatUnit : GraphNode
{
    public NodeData? unit;
    public NodeData? modifier;
    public NodeData? duration;
    public BuffType buffType;
    public NodeData? complete;
    public NodeData? buffOut;

    private IBuffable? _buffable;
    private float _modifier;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        switch (fieldName)
        {
            case nameof(unit):
                unit = data;
                // Data that holds no combat unit clears the held buffable, so durations after it
                // are ignored.
                _buffable = (data.value as ICombatUnitPresenter)?.token?.buffable_READONLY;
                break;
            case nameof(modifier):
                _modifier = (modifier = data).valueFloat;
                break;
            case nameof(duration) when _buffable != null:
                // The duration counts from now: 5 arriving at time 20 ends the buff at 25.
                var end = Time.Now + (duration = data).valueFloat;
                var buff = new Buff(Buff.NextID(), buffType, _modifier, isUserBuff: true, end);
                _buffable.Add(buff);
                SendData(nameof(complete), complete = unit!);
                SendData(nameof(buffOut), buffOut = new NodeData(buff));
                break;
        }
    }
}
