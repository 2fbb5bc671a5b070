namespace Hexhold.UI;

/// <summary>The sorting order of a text in the scene.</summary>
public sealed class SortingOrderSceneText : RendererSortingOrder
{
    protected override Renderer FindTarget() => Object.Require<TextRenderer>();
}
