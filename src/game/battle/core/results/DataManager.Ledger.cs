namespace Hexhold.App;

// What the player spends in a battle is counted in the preferences, where it outlives the battle and a crash, and is
// charged when the world loads again.
public static partial class DataManager
{
    /// <summary>Holds the type of the hero whose pocket squads were sent last.</summary>
    public const string HeroKey = "ge8rg3w2rw4";

    private static bool ChargesSpending =>
        GameManager.HasUser && !(Tutor.isTutorActive && TutorGameAgent.CanIgnoreUnitsSpentInBattle());

    public static string GetSpentAbilityKey(AbilityType abilityType) =>
        abilityType switch
        {
            AbilityType.Mercenaries => "7bawc7bt3z",
            AbilityType.Arrows => "2jzs8gvmr5",
            AbilityType.Dragon => "fjw1wsm9tu",
            _ => throw new NotImplementedException($"{abilityType} has no charges"),
        };

    public static string GetSpentWarriorsKey(WarriorType warriorType) =>
        warriorType switch
        {
            WarriorType.Archer => "f92qxstyahs",
            WarriorType.Swordsman => "4dkzsti7sew",
            WarriorType.Cavalry => "0emsaerfga6yu",
            _ => throw new NotImplementedException($"{warriorType} serves in no army"),
        };

    public static void SpendHumanAbilityInBattle(AbilityType abilityType)
    {
        if (abilityType != AbilityType.Hero)
            Count(GetSpentAbilityKey(abilityType), 1);
    }

    public static void SpendHumanWarriorsInBattle(HeroType heroType, WarriorType warriorType, int count)
    {
        Prefs.SetInt(HeroKey, (int)heroType);
        Count(GetSpentWarriorsKey(warriorType), count);
    }

    /// <summary>Charges the abilities used: free charges first, then those in the bag.</summary>
    public static void DecreaseHumanAbilitiesSpentInBattle()
    {
        foreach (var stock in AbilityStock.All)
        {
            var spent = ReadAndClear(GetSpentAbilityKey(stock.Ability));
            if (spent <= 0 || !ChargesSpending)
                continue;
            spent -= stock.OpenHome?.TakeItem(stock.FreeItem, spent)?.amount ?? 0;
            if (spent > 0)
                GameManager.User.TakeBagItem(stock.BoughtItem, spent);
        }
        Prefs.Save();
    }

    public static void DecreaseHumanWarriorsSpentInBattle()
    {
        var heroType = (HeroType)ReadAndClear(HeroKey);
        foreach (var kind in ArmyKinds)
        {
            var spent = ReadAndClear(GetSpentWarriorsKey(kind));
            if (heroType != HeroType.None && ChargesSpending)
                TakeUnitsType(heroType, kind, spent);
        }
        Prefs.Save();
    }

    /// <summary>Forgets what was spent without charging it.</summary>
    public static void ClearLedger()
    {
        Prefs.DeleteKey(HeroKey);
        AbilityStock.All.ForEach(stock => Prefs.DeleteKey(GetSpentAbilityKey(stock.Ability)));
        ArmyKinds.ForEach(kind => Prefs.DeleteKey(GetSpentWarriorsKey(kind)));
        Prefs.Save();
    }

    /// <summary>Takes warriors from a hero's army, down to none.</summary>
    public static void TakeUnitsType(HeroType heroType, WarriorType warrior, int amount)
    {
        if (amount > 0)
            GameManager
                .User.heroSquads.Find(squad => squad.hero.heroBase.heroType == heroType)
                ?.RemoveUnit(GetUnitID(warrior), amount);
    }

    private static void Count(string key, int amount)
    {
        Prefs.SetInt(key, Prefs.GetInt(key, 0) + amount);
        Prefs.Save();
    }

    private static int ReadAndClear(string key)
    {
        var value = Prefs.GetInt(key, 0);
        Prefs.SetInt(key, 0);
        return value;
    }
}
