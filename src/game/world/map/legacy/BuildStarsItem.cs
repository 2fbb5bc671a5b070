/*
 * Build loads the empty picture and one picture per tier, and SetData swaps them on the renderer
 * that Build put on the same object.
 */
namespace Hexhold.WorldMap;

/// <summary>One star of <see cref="BuildStars"/>.</summary>
public sealed class BuildStarsItem : Component
{
    public static readonly Template<BuildStarsItem> Template = new(Build);

    private Sprite _backStar = null!;
    private List<Sprite> _tierStars = [];

    /// <summary>
    /// The tier is an index into the three tier pictures, so it must be 0 to 2 when the star is
    /// lit; for an unlit star it is not read.
    /// </summary>
    public void SetData(int tier, bool show) =>
        Object.Require<SpriteRenderer>().Sprite = show ? _tierStars[tier] : _backStar;

    private static BuildStarsItem Build()
    {
        var root = new SceneObject("Star") { LocalScale = new Vector3(1.6f) };
        root.Add(new SpriteRenderer { SortingLayer = SortingLayer.UI });
        return root.Add(
            new BuildStarsItem
            {
                _backStar = Sprites.Get("icons/star_empty"),
                _tierStars = [Sprites.Get("icons/grade_1"), Sprites.Get("icons/grade_2"), Sprites.Get("icons/grade_3")],
            }
        );
    }
}
