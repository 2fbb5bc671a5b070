namespace Hexhold.UI;

/// <summary>The sorting order of a sprite.</summary>
public sealed class SpriteSortingOrder : RendererSortingOrder
{
    protected override Renderer FindTarget() => Object.Require<SpriteRenderer>();
}
