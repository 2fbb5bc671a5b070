/*
 * Builds the health bar's objects and hands them to the fields that the rest of the class uses.
 * Showing and hiding scales the root while the damage bounce works on the child, so a hit during
 * the appearance does not disturb it.
 */
namespace Hexhold.Units;

public sealed partial class BuildingBattleHealthbar
{
    public static readonly Template<BuildingBattleHealthbar> Template = new(Build);

    private static BuildingBattleHealthbar Build()
    {
        var root = new SceneObject("BuildingHealth");
        var bar = root.AddChild("Bar");
        return root.Add(
            new BuildingBattleHealthbar
            {
                _battleGraphicsRepository = BattleGraphicsRepository.Default,
                _filler = bar.AddWorldBar("ui/fill_blue", 2.6f, 0.3f),
                _showHideShaker = root.Add(
                    new ShowHideScaleShaker { _showEase = new(0.2f, Ease.OutBack), _hideEase = new(0.2f, Ease.InQuad) }
                ),
                _damageShaker = bar.AddBounce(swell: 1.15f, seconds: 0.15f),
            }
        );
    }
}
