/*
 * Loads the sprites and derives the colours of a building's display once, when the object is
 * constructed, and afterwards only looks them up. The side arrays follow the order of BySide and
 * are indexed by the numeric Player value, so a new Player value needs an entry there too.
 */
namespace Hexhold.BattleCore;

public sealed partial class BattleGraphicsRepository
{
    /// <summary>The graphics of the display over each building.</summary>
    public sealed class BuildingHUDGraphics
    {
        private const int LevelsPerGrade = 5;

        private readonly Sprite[] _gradeIcons =
        [
            Sprites.Get("icons/grade_1"),
            Sprites.Get("icons/grade_2"),
            Sprites.Get("icons/grade_3"),
        ];
        /// <summary>
        /// SideColors builds a new array at each read, so this copy is kept instead of asking again
        /// for each pennant.
        /// </summary>
        private readonly Color[] _pennantFillColors = SideColors;
        private readonly Color[] _pennantBackColors = Array.ConvertAll(
            SideColors,
            color => Color.Lerp(color, Theme.Outline, 0.45f)
        );
        private readonly Color[] _goalIndicatorColors = Array.ConvertAll(
            SideColors,
            color => Color.Lerp(color, Color.White, 0.25f)
        );
        private readonly Sprite[] _progressbarFillers = BySide(side => Sprites.Get($"ui/fill_{side}"));

        public Template<BuildingBattleHUD> hudTemplate => BuildingBattleHUD.Template;
        public Sprite progressbarBack { get; } = Sprites.Get("ui/bar");
        public Sprite progressbarUpgradeFiller { get; } = Sprites.Get("ui/fill_yellow");

        /// <summary>
        /// Levels 1 to 5 give the first icon, 6 to 10 the second and 11 upwards the third. The
        /// clamp keeps level 0 on the first icon and high levels on the last.
        /// </summary>
        public Sprite GetGradeIcon(int buildingLevel) =>
            _gradeIcons[Math.Clamp((buildingLevel - 1) / LevelsPerGrade, 0, _gradeIcons.Length - 1)];

        public Color GetPennantBackColor(Player player) => _pennantBackColors[(int)player];

        public Color GetPennantFillColor(Player player) => _pennantFillColors[(int)player];

        /// <summary>A neutral goal is marked in gold, as grey would be lost against its own walls.</summary>
        public Color GetGoalIndicatorColor(Player player) =>
            player == Player.Neutral ? Theme.Gold : _goalIndicatorColors[(int)player];

        public Sprite GetProgressbarFiller(Player player) => _progressbarFillers[(int)player];
    }
}
