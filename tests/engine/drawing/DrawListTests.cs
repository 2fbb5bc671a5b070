/*
 * Draws small scenes into a DrawList and checks what ends up in it: quads outside the camera's
 * view are left out, and the leading backdrop pictures get a batch of their own.
 */
namespace Hexhold.Engine.Tests;

public sealed class DrawListTests : EngineTest
{
    private readonly DrawList _list = new();

    /// <summary>
    /// The square in the middle gives four vertices, and the second adds four if it is kept. At
    /// distance 10 a square from 10 to 12 still reaches into the view and one from 11 to 13 does
    /// not, but at distance 20 the view is wide enough for it. With a reach of 100 all corners lie
    /// outside, yet the square covers the view.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 10, true)]
    [InlineData(0, 100, 10, true)]
    [InlineData(11, 1, 10, true)]
    [InlineData(12, 1, 10, false)]
    [InlineData(-12, 1, 10, false)]
    [InlineData(12, 1, 20, true)]
    public void OnlyQuadsThatReachIntoTheViewAreKept(float x, float reach, float distance, bool isDrawn)
    {
        SceneObject.Create("camera").Add<Camera>();
        var quads = SceneObject.Create("quads").Add<QuadRenderer>();
        AddSquare(new Vector3(0, 0, 10), 1);
        AddSquare(new Vector3(x, 0, distance), reach);

        Graphics.Draw(_list);

        Assert.Equal(isDrawn ? 8 : 4, _list.Vertices.Length);

        void AddSquare(Vector3 at, float half) =>
            quads.AddQuad(
                Sprites.White,
                at + new Vector3(-half, -half, 0),
                at + new Vector3(-half, half, 0),
                at + new Vector3(half, half, 0),
                at + new Vector3(half, -half, 0)
            );
    }

    [Fact]
    public void TheBackdropEndsAtTheFirstThingThatIsNone()
    {
        SceneObject.Create("camera").Add(new Camera { Orthographic = true });
        foreach (var (order, isBackdrop) in new[] { true, true, false, true }.Index())
            SceneObject
                .Create("picture")
                .Add(
                    new SpriteRenderer
                    {
                        Sprite = Sprites.White,
                        SortingOrder = order,
                        IsBackdrop = isBackdrop,
                    }
                );

        // The second drawing must replace the first, not add to it. Pictures 0 and 1 form the
        // backdrop; picture 3 is marked too, but comes after 2 and joins its batch.
        Graphics.Draw(_list);
        Graphics.Draw(_list);

        Assert.Equal(1, _list.BackdropBatches);
        Assert.Equal([2, 2], _list.Batches.ToArray().Select(batch => batch.QuadCount));
    }
}
