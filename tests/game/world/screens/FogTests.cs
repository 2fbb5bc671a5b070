/*
 * Checks that clearing a fog cell wipes one hexagon of the mask, in the right place.
 */
namespace Hexhold.Tests.WorldScreens;

public sealed class FogTests : EngineTest
{
    /// <summary>
    /// One column moves the hexagon 6 pixels right; one row moves it 6 up and, by half a cell, 3
    /// right.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 93, 94)]
    [InlineData(1, 0, 99, 94)]
    [InlineData(0, 1, 96, 100)]
    public void ACellClearsOneHexagonOfTheMask(int column, int row, int left, int bottom)
    {
        var fog = SceneObject.Create("Fog").Add<FogManager>();
        fog.Init(0);
        var mask = fog._texFogMap;

        FogManager.FogDraw(column, row, mask, Color.Clear);

        var cleared = Enumerable
            .Range(0, mask.Width * mask.Height)
            .Where(pixel => mask.Pixels[pixel * 4 + 3] == 0)
            .ToList();
        Assert.Equal(36, cleared.Count);
        Assert.Equal((left, bottom), (cleared.Min(pixel => pixel % mask.Width), cleared[0] / mask.Width));
    }
}
