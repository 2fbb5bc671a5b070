/*
 * Checks the fog of war in three separate battles. Scout follows the cell at the bridge from
 * hidden to visible to dimmed, comparing the grid's state with the opacity that the renderer
 * reports, and then watches an enemy building pass through the same states on its token.
 * ShellFromTheFog and FindTheCemetery check what the fog lets through: a projectile with its
 * shooter, and a counter whose alpha follows the ground beneath it. Every step waits on the game's
 * state or clock before it asserts, so the order of waits and checks is part of the test.
 */
using static Hexhold.Journeys.BattleSteps;
using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.Journeys;

/// <summary>A scout lights the ground, which dims behind him, and the building he saw stays as he saw it.</summary>
internal sealed class FogJourney : Journey
{
    private static readonly Vector2 Bridge = Vector2.Zero;

    public override string Name => "fog";

    protected override Action[] Launches => [Scout, ShellFromTheFog, FindTheCemetery];

    private static Visibility AtBridge => BattleManager.fogOfWarGrid.GetCellVisibility(Bridge);
    private static float OpacityAtBridge => Battle.fogOfWarRenderer.GetOpacity(Bridge);

    private static void Scout()
    {
        StartBattle(new BattlePlan { Fog = true, EmptySites = true });
        Battle.DisableAI(true);
        var (home, enemy) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        Reinforce(enemy, 8);
        WaitUntil(() => home.warriorsAmount.Value > 0, "a scout");
        Picture("unexplored");
        // Measured before anyone sets out, since the upper limit for the dimmed ground is taken
        // from it further down.
        var unexplored = OpacityAtBridge;
        Assert.Equal(Visibility.Hidden, AtBridge);
        Assert.Empty(DrawnNear(enemy));

        Drag(ScreenOf(home), ScreenOf(new Vector2(15, 0)));
        WaitUntil(() => AtBridge == Visibility.Visible, "the scout to see the bridge");
        WaitUntil(
            () => SquadsOf(Player.Player1).All(squad => squad.Position.X > 4.5f),
            "the scout to leave the bridge behind"
        );
        Picture("scouting");
        // The sight of the cell outlasts the scout: it must still be visible 1.5 seconds after he
        // has passed and be dimmed 2.5 seconds later, four seconds in all.
        WaitSeconds(1.5f);
        Assert.Equal(Visibility.Visible, AtBridge);
        Assert.InRange(OpacityAtBridge, 0, 0.1f);
        WaitSeconds(2.5f);
        Assert.Equal(Visibility.Dimmed, AtBridge);
        // Dimmed must differ clearly from both neighbours, lit ground (at most 0.1) and unexplored
        // ground. An unexplored opacity of 0.9, for instance, allows 0.2 to 0.7; one below 0.4
        // leaves no valid range and fails.
        Assert.InRange(OpacityAtBridge, 0.2f, unexplored - 0.2f);

        WaitUntil(() => enemy.token.visibilityForHuman == Visibility.Visible, "the scout to find the enemy");
        WaitSeconds(1);
        Picture("found");
        WaitUntil(() => enemy.token.visibilityForHuman == Visibility.Dimmed, "the scout's end");
        WaitFrames(2);
        var snapshot = enemy.token.fowBuildingClone!;
        // Taken before the garrison grows, so the clone has to hold on to the old number while the
        // real building already has a new one.
        var lastSeen = enemy.warriorsAmount.Value;
        Reinforce(enemy, 5);
        WaitSeconds(1);
        Picture("remembered");
        Assert.Equal(lastSeen, snapshot.lastWarriorsAmount);
        // Checked first because the check of all renderers below would also pass on an empty list.
        Assert.NotEmpty(DrawnNear(enemy));
        Assert.All(DrawnNear(enemy), renderer => Assert.Contains("Building Clone", renderer.Object.Path));
    }

    /// <summary>A trebuchet outranges its target's sight: its boulder shows all the way, and gives it away.</summary>
    private static void ShellFromTheFog()
    {
        StartBattle(
            new BattlePlan
            {
                Fog = true,
                EmptySites = true,
                Adjust = battle =>
                    battle.buildings.AddRange(
                        new(BuildType.Trebushet, new Vector2Int(-12, 6), Player.Player2),
                        new(BuildType.Ruin, new Vector2Int(-5, 8), Player.Player2)
                    ),
            }
        );
        Battle.DisableAI(true);
        var trebuchet = BuildingAt(-12, 6);
        Reinforce(trebuchet, 5);
        // Establishes that the trebuchet starts out unseen, so its later visibility must come from
        // the shot.
        Assert.Equal(Visibility.Hidden, trebuchet.token.visibilityForHuman);

        var boulder = WaitFor<FogOfWarProjectile>();
        WaitFrames(2);
        Assert.NotEqual(Camera.HiddenLayer, boulder.Object.Layer);
        Assert.Equal(Visibility.Visible, trebuchet.token.visibilityForHuman);
        Picture("shelled");
    }

    /// <summary>The counter of its souls lies over the fog.</summary>
    private static void FindTheCemetery()
    {
        StartBattle(new BattlePlan("old_cemetery") { Fog = true });
        var souls = Find("Souls/Plate").Parent!.Require<AlphaGroup>();
        Assert.Equal(0, souls.Alpha);
        // Uncovers the ground directly on the grid, without sending a unit, so the counter's alpha
        // can go from 0 to 1 through the fog alone.
        BattleManager.fogOfWarGrid.BakeEllipseArea(WaitFor<SkeletonSpawnPoint>().Position.XY, 1);
        WaitFrames(2);
        Assert.Equal(1, souls.Alpha);
    }

    /// <summary>
    /// Lists what would really be seen around a building. A renderer can be hidden by being
    /// disabled, by zero alpha or by its layer, and each of these rules it out, as does a distance
    /// of 4 or more from the building's position.
    /// </summary>
    private static List<Renderer> DrawnNear(Component building) =>
        [
            .. Scenes
                .FindAll<Renderer>()
                .Where(renderer =>
                    renderer.Enabled
                    && renderer.Color.A > 0
                    && renderer.Object.Layer != Camera.HiddenLayer
                    && Vector2.Distance(renderer.Position.XY, building.Position.XY) < 4
                ),
        ];
}
