using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>The launches of the fault soak: two that make a realm, one on a failing disk, and a look at what is left.</summary>
internal sealed class FaultLaunches : SoakLaunch
{
    public const int FillLaunch = 0,
        DieLaunch = 1,
        PlayLaunch = 2,
        LookLaunch = 3;

    public const string TurnNote = "turn";

    /// <summary>The calls to a healthy disk in each phase.</summary>
    public const string CallsNote = "calls";

    /// <summary>The realm at the start and after each deed.</summary>
    public const string RealmsNote = "realms";

    /// <summary>How many deeds were done when the game last said that all is saved, and when it made its last spare copy.</summary>
    public const string SavedNote = "saved",
        SparedNote = "spared";

    /// <summary>The realm that a look finds, and what the player is told of it.</summary>
    public const string FoundNote = "found",
        ToldNote = "told";

    private static readonly (FaultPhase Phase, Action Act)[] Deeds =
    [
        (FaultPhase.Save, () => ShopEvents.BuyItem.Send(new ItemOrder(ItemIds.Stone, 30))),
        (FaultPhase.Save, () => CoreManager.Instance.ServerManager.ProfileController.SetCustomUsername("Berta")),
        (FaultPhase.Spare, SellAndCopy),
        (FaultPhase.Save, () => ShopEvents.BuyItem.Send(new ItemOrder(ItemIds.Dragon, 1))),
    ];

    protected override Action[] Launches => [LiveThroughSittings, PlayOnAndDie, Play, Look];

    private static void PlayOnAndDie()
    {
        Look();
        SaveVault.RequestSpare();
        WaitFrames();
        Crash();
    }

    private static void Play()
    {
        ExpectDamage();
        var turn = Recall<FaultTurn>(TurnNote);
        var disk = new FailingDisk(turn.Fault);
        Disk.Current = disk;
        List<string[]> realms = [];
        Remember(RealmsNote, realms);
        SaveVault.SpareRenewed += () => Remember(SparedNote, realms.Count);
        if (StartAndReachMap() == SaveCondition.Unavailable)
            return;
        Realm.Settle();
        realms.Add(Realm.Describe());
        foreach (var (phase, act) in Deeds)
        {
            disk.Enter(phase);
            act();
            WaitFrames();
            Realm.Settle();
            realms.Add(Realm.Describe());
            if (!SaveVault.HasChanges)
                Remember(SavedNote, realms.Count - 1);
            if (phase == FaultPhase.Spare)
                turn.Harm?.Do(DataDirectory);
        }
        Remember(RealmsNote, realms);
        if (turn.IsKilled)
            Crash();
        disk.Enter(FaultPhase.Quit);
        QuitGame();
        Remember(CallsNote, disk.CallsByPhase);
    }

    private static void SellAndCopy()
    {
        ShopEvents.SellItem.Send(ItemIds.Stone, 10);
        SaveVault.RequestSpare();
    }

    private static void Look()
    {
        ExpectDamage();
        Remember(ToldNote, StartAndReachMap());
        Realm.Settle();
        Remember(FoundNote, Realm.Describe());
    }
}
