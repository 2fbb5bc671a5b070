using static Hexhold.Art.BattleArt;

namespace Hexhold.Art;

/// <summary>
/// The near side of every battlefield's bridges. The ground shows it too; this one is laid over those who pass behind.
/// </summary>
internal sealed class Bridges : IPainter
{
    public IEnumerable<SpriteArt> Sprites() =>
        from field in FieldPlan.All
        from bridge in field.Bridges.Index()
        select BattleSprite(
            $"parapet_{field.Name}_{bridge.Index}",
            new Frame(-110, 0, 220, 72, (0, Bridge.NearLine(bridge.Item))),
            () => Bridge.Of(field, bridge.Item).NearSide()
        );
}
