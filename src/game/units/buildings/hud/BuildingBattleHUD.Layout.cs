/*
 * Assembles the badge's object tree in code and hands its parts to the private fields that the
 * rest of the class drives. The root bounces on clicks, the Pulse child swells while the garrison
 * is full, and the pennant below it reacts to gains and losses. The level plate hangs from the
 * root, so it follows the click bounce but not the other two.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

public sealed partial class BuildingBattleHUD
{
    public static readonly Template<BuildingBattleHUD> Template = new(Build);

    private static BuildingBattleHUD Build()
    {
        const float ShieldWidth = 1.75f;

        // Each shaker has an object of its own, so that their motions add up.
        var root = new SceneObject("BuildingBadge");
        var pulsing = root.AddChild("Pulse");
        var pennant = pulsing.AddChild("Pennant");
        pennant.AddPicture("Rim", "ui/shield_white", SortingLayer.UI, PlateOrder, ShieldWidth);
        var back = pennant.AddPicture("Back", "ui/shield_field", SortingLayer.UI, FillOrder, ShieldWidth);
        // Same shape and width as the back but one order higher, so the back shows through as the
        // fill's alpha drops.
        var fill = pennant.AddPicture("Fill", "ui/shield_field", SortingLayer.UI, FillOrder + 1, ShieldWidth);
        fill.Object.Add<ColorSpriteAdapter>();

        var level = root.AddPivot("Level", y: -1.12f);
        level.AddPlate("Plate", "ui/pill_dark", FillOrder + 2, new Vector2(1.4f, 0.66f), borderScale: 0.75f);

        var pulse = pulsing.AddBounce(swell: 1.1f, seconds: 0.9f);
        // Repeats until UpdateState calls Stop, when the garrison is no longer full.
        pulse._repeat = true;
        return root.Add(
            new BuildingBattleHUD
            {
                _battleGraphicsRepository = BattleGraphicsRepository.Default,
                _levelRoot = level,
                _levelNumber = level.AddNumber("Number", 0.5f, x: 0.26f),
                _gradeIcon = level
                    .AddPivot("Grade", x: -0.3f)
                    .AddPicture("Icon", "icons/grade_1", SortingLayer.UI, IconOrder, width: 0.56f),
                _warriorsAmount = pennant.AddNumber("Warriors", 0.8f, y: 0.1f),
                _pennantBack = back,
                _pennantFill = fill,
                _hudShaker = root.AddBounce(swell: 1.2f),
                _pennantShaker = pennant.AddBounce(swell: 1.14f, shrink: 0.86f, seconds: 0.2f),
                _maxAmountShaker = pulse,
                _flashingUI = root.Add(
                    new FlashingUI
                    {
                        flashingSprites = [fill.Object.Add(new FlashingRenderer { dontChangeAlpha = true })],
                        tweenDuration = 0.08f,
                        backDelay = 0,
                    }
                ),
            }
        );
    }
}
