/*
 * Keeps per-player totals of squads, buildings and their power in arrays indexed by the numeric
 * value of Player. Update clears and refills them from the battle state, and Info derives
 * comparisons between players from them. Info holds the analyzer itself rather than a copy, so a
 * kept Info shows the newer figures after the next Update.
 */
namespace Hexhold.BattleAI;

/// <summary>Sums up, each frame, how strong every side is on the field and in its buildings.</summary>
public sealed class BattleStateAnalyzer(BattleState battleState)
{
    /// <summary>
    /// The arrays and the loop in SumOverOthers rely on the Player values running from 0 without
    /// gaps. Neutral has a slot too.
    /// </summary>
    public static readonly int playersCount = Enum.GetNames<Player>().Length;

    private readonly int[] squadsOnFieldCounts = new int[playersCount];
    private readonly int[] buildingsCounts = new int[playersCount];
    private readonly float[] buildingsPowers = new float[playersCount];
    private readonly float[] squadsOnFieldPowers = new float[playersCount];
    private readonly float[] squadsInBuildingsPowers = new float[playersCount];

    public Info analyzeInfo => new(this);

    public void Update()
    {
        Array.Clear(squadsOnFieldCounts);
        Array.Clear(squadsOnFieldPowers);
        Array.Clear(squadsInBuildingsPowers);
        Array.Clear(buildingsCounts);
        Array.Clear(buildingsPowers);

        foreach (var squad in battleState.SquadsOnField)
        {
            squadsOnFieldCounts[(int)squad.controller.player]++;
            squadsOnFieldPowers[(int)squad.controller.player] += squad.concreteModel!.AttackPower();
        }

        foreach (var building in battleState.Buildings)
        {
            buildingsCounts[(int)building.controller.player]++;
            var garrison = building.concreteModel.squads;
            for (var i = 0; i < garrison.Count; i++)
            {
                var power = garrison[i].AttackPower();
                // The same power is booked twice: to the squad's owner here, and to the building's
                // owner on the next line. If the two differ, a squad of 10 gives 10 to each of
                // them.
                squadsInBuildingsPowers[(int)garrison[i].owner.Value.player] += power;
                buildingsPowers[(int)building.controller.player] += power;
            }
        }
    }

    /// <summary>Answers questions about the figures of the last frame.</summary>
    public readonly struct Info(BattleStateAnalyzer analyzer)
    {
        public const float DYNAMICS_MODIFIER = 0.5f;
        public const float BUILDING_POWER_MODIFIER = 8f;

        public int GetSquadsOnFieldCountFor(Player player) => analyzer.squadsOnFieldCounts[(int)player];

        /// <summary>
        /// Counts everyone but the given player, neutral squads included.
        /// </summary>
        public int GetEnemiesSquadsOnFieldCountFor(Player player) =>
            analyzer.squadsOnFieldCounts.Sum() - GetSquadsOnFieldCountFor(player);

        public float GetSquadOnFieldPowerFor(Player player) => analyzer.squadsOnFieldPowers[(int)player];

        public float GetEnemiesSquadOnFieldPowerFor(Player player) =>
            SumOverOthers(player, _ => true, GetSquadOnFieldPowerFor);

        public float GetPowerFor(Player player) =>
            GetSquadOnFieldPowerFor(player) + analyzer.squadsInBuildingsPowers[(int)player];

        public float GetBuildingsPowerFor(Player player) => analyzer.buildingsPowers[(int)player];

        /// <summary>
        /// Multiplying by the count favours many squads: three of power 10 give 30 * 3 = 90, while
        /// one of power 30 gives 30.
        /// </summary>
        public float GetDynamicsFor(Player player) =>
            GetSquadOnFieldPowerFor(player) * GetSquadsOnFieldCountFor(player);

        /// <summary>
        /// Positive when the user leads: 90 against 40 gives (90 - 40) * 0.5 = 25.
        /// </summary>
        public float GetBattleDynamicsFor(Player user, Predicate<Player> playerFilter) =>
            (GetDynamicsFor(user) - SumOverOthers(user, playerFilter, GetDynamicsFor)) * DYNAMICS_MODIFIER;

        /// <summary>The strength of the filtered sides divided by the user's: above 1 the user is behind.</summary>
        public float GetPositionFor(Player user, Predicate<Player> playerFilter) =>
            SumOverOthers(user, playerFilter, GetStrengthFor) / GetStrengthFor(user);

        /// <summary>
        /// The user is skipped before the filter is asked, so a filter need not exclude it.
        /// </summary>
        private static float SumOverOthers(Player user, Predicate<Player> playerFilter, Func<Player, float> figure)
        {
            var sum = 0f;
            for (Player player = 0; (int)player < playersCount; player++)
            {
                if (player != user && playerFilter(player))
                    sum += figure(player);
            }
            return sum;
        }

        /// <summary>
        /// Garrisons weigh heavily: 20 on the field and a garrison of 10 in an own building give 20
        /// + 10 + 8 * 10 = 110.
        /// </summary>
        private float GetStrengthFor(Player player) =>
            GetPowerFor(player) + BUILDING_POWER_MODIFIER * GetBuildingsPowerFor(player);
    }
}
