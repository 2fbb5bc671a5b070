/*
 * Checks the fog grid and the hiders that follow it. Reveal runs one full bake on the grid, after
 * which cells are Visible, Dimmed once their lifetime has passed, or Hidden if they were not seen.
 * The hider tests need no grid: they pass visibilities in by hand, through SetImmediately for an
 * object that has just arrived and through Change for one that was there before.
 */
using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.Tests.Battle;

public sealed class FogOfWarTests : EngineTest
{
    private readonly FogOfWarGrid _grid = new(1.4f);

    public FogOfWarTests() => _grid.Init(true, Player.Player1, null, visibleAreaLifetime: 3);

    [Fact]
    public void TheLargestAreaBakedInACellIsStampedAsAnEllipse()
    {
        // The three areas fall into one cell, and the largest, of radius 2, comes neither first
        // nor last, so order cannot decide. Its stamp is 5 cells wide and 3 high.
        Reveal(time: 10, (new(0.2f, 0.2f), 1), (new(0.8f, 0.8f), 2), (new(0.5f, 0.5f), 1.5f));
        var rows = Enumerable.Range(13, 5).Select(y => Enumerable.Range(0, 50).Count(x => _grid.IsCellVisible(x, y)));
        Assert.Equal([0, 3, 5, 3, 0], rows);
    }

    [Fact]
    public void AnAreaAtTheEdgeIsClippedAndDoesNotWrapRound()
    {
        Reveal(time: 10, (new(24.5f, 14.5f), 6), (new(40, 0), 30));
        Assert.True(_grid.IsCellVisible(44, 29));
        // A stamp that ran past the end of a row would reappear in column 0 of the next one.
        Assert.DoesNotContain(Enumerable.Range(0, 30), y => _grid.IsCellExplored(0, y));
        // This point is only 1.6 from the first centre, well within its radius of 6, and is Hidden
        // because it lies off the grid.
        Assert.Equal(Visibility.Hidden, _grid.GetCellVisibility(new Vector2(26, 14)));
    }

    [Theory]
    [InlineData(2.9f, Visibility.Visible)]
    [InlineData(3.1f, Visibility.Dimmed)]
    public void GroundDimsThreeSecondsAfterItWasLastSeen(float later, Visibility expected)
    {
        Reveal(time: 1, (Vector2.Zero, 2));
        // A bake without areas just moves the time on. Visibility is worked out per bake, so
        // without this call the ground would not dim.
        Reveal(1 + later);
        Assert.Equal(expected, _grid.GetCellVisibility(Vector2.Zero));
        Assert.Equal(Visibility.Hidden, _grid.GetCellVisibility(new Vector2(10, 0)));
    }

    [Theory]
    [InlineData(true, false, true, true)]
    [InlineData(false, true, true, false)]
    [InlineData(false, false, false, false)]
    public void ARendererHiderTreatsDimmedGroundAsItIsTold(
        bool asHidden,
        bool hideNew,
        bool hidesArrival,
        bool hidesStayer
    )
    {
        var root = SceneObject.Create("Unit");
        var body = root.AddChild("Body").Add<SpriteRenderer>().Object;
        // A layer other than the hidden one, so that showing the body proves that its own layer
        // came back.
        body.Layer = 5;
        var hider = root.Add(
            new ObjectHider_Renderers
            {
                _includeChildren = true,
                _treatDimmedAsHidden = asHidden,
                _hideNewObjectsInDimmedAreas = hideNew,
            }
        );
        hider.Init(isFirstTime: true);

        // Dimmed as the first state is the arrival, which either flag hides. The later change from
        // Visible is the stayer, which _treatDimmedAsHidden alone hides.
        hider.SetImmediately(Visibility.Dimmed);
        Assert.Equal(hidesArrival ? Camera.HiddenLayer : 5, body.Layer);
        hider.Change(Visibility.Dimmed, Visibility.Visible);
        Assert.Equal(5, body.Layer);
        hider.Change(Visibility.Visible, Visibility.Dimmed);
        Assert.Equal(hidesStayer ? Camera.HiddenLayer : 5, body.Layer);
    }

    [Theory]
    [InlineData(true, "hide show out in out in")]
    [InlineData(false, "dim show dimmed undimmed out in")]
    public void AHiderWithCallbacksMayTakeDimmedForHidden(bool treatDimmedAsHidden, string expected)
    {
        List<string> heard = [];
        var hider = new ObjectHider_Events
        {
            _treatDimmedAsHidden = treatDimmedAsHidden,
            _showImmediately = () => heard.Add("show"),
            _dimImmediately = () => heard.Add("dim"),
            _hideImmediately = () => heard.Add("hide"),
            _fromHiddenToVisible = () => heard.Add("in"),
            _fromDimmedToVisible = () => heard.Add("undimmed"),
            _fromVisibleToDimmed = () => heard.Add("dimmed"),
            _fromVisibleToHidden = () => heard.Add("out"),
        };
        hider.SetImmediately(Visibility.Dimmed);
        hider.SetImmediately(Visibility.Visible);
        // Goes from Visible to each state and back. When dimmed counts as hidden, both rounds
        // sound the same, "out in"; otherwise the first is "dimmed undimmed".
        foreach (var other in (Visibility[])[Visibility.Dimmed, Visibility.Hidden])
        {
            hider.Change(Visibility.Visible, other);
            hider.Change(other, Visibility.Visible);
        }
        Assert.Equal(expected, string.Join(' ', heard));
    }

    /// <summary>
    /// The order is fixed: set the time, bake the areas, then let EraseFog apply them to the cells.
    /// </summary>
    private void Reveal(float time, params (Vector2 Position, float Radius)[] areas)
    {
        _grid.PrepareForBake(time);
        foreach (var (position, radius) in areas)
            _grid.BakeEllipseArea(position, radius);
        _grid.EraseFog();
    }
}
