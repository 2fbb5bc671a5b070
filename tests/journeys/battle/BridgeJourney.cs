/*
 * Stages one attack over a bridge to see that halted archers do not block the swordsmen behind
 * them. The camp is filled and ordered to attack, then squads are counted by type and X position,
 * first the archers on the bridge and then the swordsmen beyond it.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Archers shoot at a castle from the bridge in front of it, and the swordsmen behind them still get there.</summary>
internal sealed class BridgeJourney : Journey
{
    private const int Swordsmen = 18;
    /// <summary>
    /// The X at which the bridge ends on the castle's side; the camp lies at -20 and the castle at
    /// 0.
    /// </summary>
    private const float FarBank = -4;

    public override string Name => "bridge";

    protected override Action[] Launches => [StormAcrossTheBridge];

    private static void StormAcrossTheBridge()
    {
        StartBattle(new BattlePlan("barren_delta") { Goal = WinCondition.SeizeCastleOrKillAll, EmptySites = true });
        Battle.DisableAI(true);
        var (camp, castle) = (BuildingAt(-20, -1), BuildingAt(0, 0));
        // A strong garrison keeps the castle standing while the column crosses.
        Reinforce(castle, 200);
        // Tops the camp up to 18: if it starts with 5 warriors, 13 are added.
        Reinforce(camp, Swordsmen - camp.warriorsAmount.Value);
        Reinforce(camp, 12, WarriorType.Archer);
        Assert.True(camp.TrySendSquadsTo(castle.clickableUnit, Player.Player1));

        // The last to be trained leave first.
        WaitUntil(() => ArchersOnTheBridge() >= 8, "the archers to halt on the bridge", 15);
        Picture("archers");
        // Half the swordsmen, nine squads, must be past the bridge at the same time.
        WaitUntil(() => SwordsmenAcross() >= Swordsmen / 2, "the swordsmen to get past them", 15);
        Picture("swordsmen");
    }

    private static int ArchersOnTheBridge() =>
        Own(WarriorType.Archer).Count(squad => squad.Position.X is > -10 and < FarBank);

    private static int SwordsmenAcross() => Own(WarriorType.Swordsman).Count(squad => squad.Position.X > FarBank);

    private static IEnumerable<SquadPresenter> Own(WarriorType type) =>
        SquadsOf(Player.Player1).Where(squad => squad.concreteModel?.warriorType == type);
}
