/*
 * Listens for spending events and shows a floating mark for those of its own side. Marks come from
 * a queue filled at start: SetEffect takes one out and sets it moving, and the mark hands itself
 * back through ReturnEffect when its rise ends.
 */
namespace Hexhold.BattleCore;

/// <summary>Floats a mark over the place where its side spends stamina, food or an ability.</summary>
public sealed class BattleResourceEffector : Component
{
    public Player player = Player.Player1;
    public int _poolCount = 4;

    private readonly Queue<ResourceEffect> _pool = new();
    private readonly Look _stamina = new(Sprites.Get("icons/stamina"), Theme.Cream);
    private readonly Look _corn = new(Sprites.Get("icons/food"), Theme.Gold);
    private readonly Look _mercenary = new(Sprites.Get("icons/ability_mercenaries"), Theme.Cream);
    private readonly Look _rafale = new(Sprites.Get("icons/ability_arrows"), Theme.Cream);
    private readonly Look _dragon = new(Sprites.Get("icons/ability_dragon"), Theme.Cream);

    public void ReturnEffect(ResourceEffect effect)
    {
        // A mark queued twice could be handed to two events at once, the second overwriting the
        // first.
        if (!_pool.Contains(effect))
            _pool.Enqueue(effect);
        effect.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        for (var i = 0; i < _poolCount; i++)
            _pool.Enqueue(CreateEffect());
        BattleEvents.OnBattleResourceRemove.Subscribe(SetEffect);
    }

    private ResourceEffect CreateEffect()
    {
        var effect = ResourceEffect.Template.InstantiateInactive(Object);
        effect.Init(this);
        return effect;
    }

    private void SetEffect(ResourceEffectInfo info)
    {
        if (info.player != player)
            return;

        // Chosen before a mark leaves the pool, so an unsupported pair, such as Ability with Hero,
        // throws without losing one.
        var look = (info.resource, info.ability) switch
        {
            (BattleResource.Stamina, _) => _stamina,
            (BattleResource.Corn, _) => _corn,
            (BattleResource.Ability, AbilityType.Mercenaries) => _mercenary,
            (BattleResource.Ability, AbilityType.Arrows) => _rafale,
            (BattleResource.Ability, AbilityType.Dragon) => _dragon,
            _ => throw new InvalidOperationException("Unknown Battle Resource type!!!"),
        };
        // An empty pool grows: with four marks in the air a fifth is created, and it joins the
        // queue when it returns.
        var effect = _pool.Count > 0 ? _pool.Dequeue() : CreateEffect();
        effect.Object.SetActive(true);
        effect.SetMove(info.position, look.Icon, look.Color, info.count);
    }

    private readonly record struct Look(Sprite Icon, Color Color);
}
