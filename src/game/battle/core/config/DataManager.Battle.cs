/*
 * Copies levelled game data into the stat blocks of a battle. Player1's building and unit levels
 * come from the town, while other sides use the level already in the block, so that must be set
 * beforehand. Building figures keep their configured value where a parameter is absent; hero
 * figures become 0 instead. The Try methods return false when a level record cannot be found, and
 * some of them log the reason through Fail.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.App;

// Filling a battle's stat blocks from building levels, unit levels and hero presets.
public static partial class DataManager
{
    private const int ChargesWithoutPlayer = 5;

    /// <summary>
    /// The building types that train or summon a warrior, worked out once for the reverse lookup in
    /// TryGetHomeBuildForWarrior.
    /// </summary>
    private static readonly BuildType[] Homes = Array.FindAll(
        Enum.GetValues<BuildType>(),
        type => WarriorOf(type) != null
    );

    /// <summary>The level record of a battle building. The human's level is that of the town's building.</summary>
    /// <param name="showError">The label under which a failure is logged; null keeps it quiet.</param>
    public static bool TryGetBuildLevel(
        Player player,
        BuildType buildType,
        ref int level,
        [NotNullWhen(true)] out BuildLevel? buildLevel,
        string? showError = null
    )
    {
        buildLevel = null;
        if (player == Player.Player1)
        {
            // For Player1 the level passed in is ignored and overwritten. It keeps the new value
            // even if the record lookup below then fails.
            if (WorldStatic.GetTownBuild(buildType) is not { } building)
                return Fail(showError, $"Building {buildType} not found in town");
            // A building under construction counts at the level it had before: level 3 in progress
            // fights as level 2.
            level = building.status == BuildStatus.Building ? building.level - 1 : building.level;
        }
        buildLevel = GetBuildingLevel(buildType, level);
        return buildLevel is not null || Fail(showError, $"Building {buildType} level={level} not found");
    }

    /// <summary>Writes a parameter into a field of the block; without the parameter the field stays.</summary>
    public static void FillBuildingParamValue(BuildLevel buildLevel, ParamType paramType, ref int target) =>
        target = (int?)buildLevel.GetParam(paramType)?.valueFloat ?? target;

    /// <summary>
    /// Keeps the fraction that the int overload cuts off: 1.75 stays 1.75 here and becomes 1 there.
    /// </summary>
    public static void FillBuildingParamValue(BuildLevel buildLevel, ParamType paramType, ref float target) =>
        target = buildLevel.GetParam(paramType)?.valueFloat ?? target;

    /// <summary>The level record of the warriors that a building trains.</summary>
    public static bool TryGetUnitLevel(
        Player player,
        BuildType buildType,
        int level,
        [NotNullWhen(true)] out UnitLevel? unitLevel,
        string? showError = null
    )
    {
        // Null at any step ends in false: a building without warriors, a warrior without base data
        // or a level without a record.
        unitLevel = WarriorOf(buildType) is { } warrior ? GetUnitBase(warrior)?.GetUnitLevel(level) : null;
        return unitLevel is not null;
    }

    public static bool TryGetHomeBuildForWarrior(
        WarriorType warriorType,
        out BuildType buildType,
        string? showError = null
    )
    {
        // Find returns the enum's default when nothing matches, so the test below works only while
        // BuildType.None is that default. If several homes fit, the first in enum order wins.
        buildType = Array.Find(Homes, home => WarriorOf(home) == warriorType);
        return buildType != BuildType.None || Fail(showError, $"Home building not found for warrior {warriorType}");
    }

    public static bool TryFillBuildingTTX(Player player, BuildingTTX buildingTTX)
    {
        // Ruins and mills count as filled without a lookup and keep their configured figures.
        if (buildingTTX.type is BuildType.Ruin or BuildType.Mill)
            return true;
        // The level goes in by reference, so for Player1 the block ends up with the town's level
        // as well as its figures.
        if (
            !TryGetBuildLevel(
                player,
                buildingTTX.type,
                ref buildingTTX.level,
                out var level,
                "Failed to fill BuildingTTX"
            )
        )
            return false;
        // Parameters the level record lacks leave the configured figure in place, so the
        // configuration serves as the fallback.
        FillBuildingParamValue(level, ParamType.Health, ref buildingTTX.health);
        FillBuildingParamValue(level, ParamType.Attack, ref buildingTTX.attackDamage);
        FillBuildingParamValue(level, ParamType.AttackInterval, ref buildingTTX.attackInterval);
        FillBuildingParamValue(level, ParamType.AttackDistance, ref buildingTTX.attackDistance);
        FillBuildingParamValue(level, ParamType.ProduceAmount, ref buildingTTX.produceAmount);
        FillBuildingParamValue(level, ParamType.ProduceInterval, ref buildingTTX.produceInterval);
        FillBuildingParamValue(level, ParamType.StoreCapacity, ref buildingTTX.unitsCapacity);
        FillBuildingParamValue(level, ParamType.CombatConstructionCost, ref buildingTTX.constructionCost);
        FillBuildingParamValue(level, ParamType.CombatUnitsReduceInterval, ref buildingTTX.unitsReduceInterval);
        return true;
    }

    public static bool TryFillUnitTTX(Player player, UnitTTX unitTTX)
    {
        if (GetUnitBase(unitTTX.type) is not { } unit)
            return false;
        // Must come before the level lookup. Other sides keep the level set earlier, for example
        // by SetUnitsTTXLevelsFromBuildings.
        if (player == Player.Player1)
            unitTTX.level = WorldStatic.GetLevelByWarriorType(unitTTX.type);
        // On failure the combat figures stay as they were, but Player1's level has already been
        // replaced.
        if (unit.GetUnitLevel(unitTTX.level) is not { } level)
            return false;
        // These figures are overwritten outright, without the per-parameter fallback used for
        // buildings. The casts cut off fractions.
        unitTTX.health = (int)level.GetParamValue(ParamType.Health);
        unitTTX.attackDamage = (int)level.GetParamValue(ParamType.Attack);
        unitTTX.attackInterval = level.GetParamValue(ParamType.AttackInterval);
        unitTTX.attackDistance = level.GetParamValue(ParamType.AttackDistance);
        unitTTX.moveSpeed = level.GetParamValue(ParamType.MoveSpeed);
        return true;
    }

    public static bool TryFillHeroTTX(HeroPreset preset, HeroTTX heroTTX)
    {
        var parameters = preset.GetHeroParams();
        // A parameter the preset does not have reads as 0, so it wipes the configured figure
        // instead of keeping it.
        float Value(ParamType type) => parameters.GetValueOrDefault(type)?.EffectiveValue ?? 0;

        heroTTX.level = preset.level;
        // Set before FillHeroGear, which picks the equipment templates by hero type.
        heroTTX.heroType = preset.heroBase?.heroType ?? HeroType.None;
        FillHeroFigures(heroTTX, Value);
        FillHeroGear(heroTTX, preset);

        // The order must match PocketSquads, which is indexed by the same kind: pikemen, archers,
        // cavalry.
        int[] squads = [preset.numPikeman, preset.numArcher, preset.numCavalry];
        for (var kind = 0; kind < squads.Length; kind++)
        {
            var pocket = heroTTX.PocketSquads[kind];
            // A squad has at least one warrior, even if SquadSize is missing and reads as 0.
            pocket.WarriorCount = Math.Max(1, (int)Value(ParamType.SquadSize));
            // SquadsMax caps each kind separately: with a cap of 2, a preset of 5, 1 and 0 gives
            // 2, 1 and 0 uses.
            pocket.UseCount = Math.Min((int)Value(ParamType.SquadsMax), squads[kind]);
            // Cut to a whole number and kept from going below zero: 7.8 becomes 7.
            pocket.Cooldown = Math.Max(0, (int)Value(ParamType.SquadRecoveryCooldown));
        }
        return true;
    }

    public static void FillAbilitiesTTX(Player player, AbilitiesTTX abilitiesTTX)
    {
        // Arrows and dragon are looked up independently: a missing arrow record leaves the
        // configured shot damage and the dragon is still filled.
        if (TryGetUnitLevel(Player.Player1, BuildType.Ballista, abilitiesTTX.arrowsLevel, out var arrows))
            abilitiesTTX.arrowsShotDamage = (int)arrows.GetParamValue(ParamType.Attack);
        // Without a dragon record its configured health and damage stay.
        if (!TryGetUnitLevel(Player.Player1, BuildType.DragonStone, abilitiesTTX.dragonLevel, out var dragon))
            return;
        abilitiesTTX.dragonHealth = (int)dragon.GetParamValue(ParamType.Health);
        abilitiesTTX.dragonDamage = (int)dragon.GetParamValue(ParamType.Attack);
    }

    public static (int mercenaries, int arrows, int dragons) GetNumAbilitiesForHuman()
    {
        // With a user the count is that user's sum for the ability; with none, each ability gets
        // the fixed number, giving 5, 5 and 5.
        static int Charges(AbilityType ability) =>
            GameManager.HasUser ? GameManager.User.GetSumAbilities(ability) : ChargesWithoutPlayer;
        return (Charges(AbilityType.Mercenaries), Charges(AbilityType.Arrows), Charges(AbilityType.Dragon));
    }

    private static void FillHeroFigures(HeroTTX hero, Func<ParamType, float> value)
    {
        // Each figure comes through the value function, so a parameter missing from the preset
        // sets 0. Casts to int cut off fractions: a Crit of 12.9 becomes 12.
        hero.health = (int)value(ParamType.Health);
        hero.attackDamage = (int)value(ParamType.Attack);
        hero.attackInterval = value(ParamType.AttackInterval);
        hero.attackSplash = value(ParamType.AttackSplash);
        hero.splashMeleeRadius = value(ParamType.AttackSplashRadius);
        hero.moveSpeed = value(ParamType.MoveSpeed);
        hero.lifeTime = value(ParamType.TimeActive);
        hero.cooldown = value(ParamType.TimeRecovering);
        hero.fowSightRadius = value(ParamType.FOWSightRadius);
        hero.fowRevealRadius = value(ParamType.FOWRevealRadius);
        hero.crit = (int)value(ParamType.Crit);
        hero.leech = (int)value(ParamType.VampyricLiferecovery);
        hero.stamina = new StaminaSettings((int)value(ParamType.StaminaMax), value(ParamType.StaminaRecovering));
        // One parameter drives both radii, so the bow and the sword reach equally far.
        hero.bowAttackRadius = hero.swordAttackRadius = value(ParamType.AttackDistance);
        hero.fireshotRadius = value(ParamType.FireshotRadius);
        hero.fireshotDamage = value(ParamType.FireshotDamage);
        hero.timeAbility = value(ParamType.TimeAbility);
        hero.resurrectionSkeleton = (int)value(ParamType.ResurrectionSkeleton);
        hero.resurrectionAttack = (int)value(ParamType.ResurrectionAttack);
        hero.resurrectionAttackInterval = value(ParamType.ResurrectionAttackInterval);
        hero.resurrectionTimeLife = value(ParamType.ResurrectionTimeLife);
    }

    private static void FillHeroGear(HeroTTX hero, HeroPreset preset)
    {
        // Gives null when the slot is empty or the item has no template set for this hero type, so
        // the assignments below also clear a template left in the block.
        Template? Look(SlotType slot) =>
            preset.GetItemBySlot(slot)?.baseObj.GetTemplateSet(hero.heroType)?.equipmentTemplate;

        hero.headEquipTemplate = Look(SlotType.Head);
        hero.feetEquipTemplate = Look(SlotType.Feet);
        hero.rightHandWeaponTemplate = Look(SlotType.RightHand);
        hero.leftHandWeaponTemplate = Look(SlotType.LeftHand);
        hero.chestEquipTemplate = Look(SlotType.Chest);
        // Here -1 marks a hero without a chest item.
        hero.chestItemBaseID = preset.GetItemBySlot(SlotType.Chest)?.baseID ?? -1;
    }

    /// <summary>
    /// Returns false in every case, so callers can end with it or put it after ||. Without a label
    /// the failure goes unlogged.
    /// </summary>
    private static bool Fail(string? label, string problem)
    {
        if (label is not null)
            Log.Error($"{label}: {problem}");
        return false;
    }

    /// <summary>
    /// Training takes precedence over summoning; null means that the building provides no warrior
    /// of either sort.
    /// </summary>
    private static WarriorType? WarriorOf(BuildType home) => home.Trains() ?? home.Summons();
}
