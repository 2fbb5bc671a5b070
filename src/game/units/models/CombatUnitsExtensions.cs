/*
 * Turns units into single numbers that can be compared, by multiplying armour by attack and
 * weighting the product by the kind of warrior. A building is worth the sum of its squads, and a
 * hero is asked through its model. The rest are small questions about buildings, answered from
 * their behaviour or type.
 */
namespace Hexhold.Units;

/// <summary>How strong the computer takes a unit to be.</summary>
public static class CombatUnitsExtensions
{
    public const float ARCHER_AI_COEFFICIENT = 20;
    public const float SWORDSMAN_AI_COEFFICIENT = 1;
    public const float CAVALRY_AI_COEFFICIENT = 1.6f;

    public static int SquadAttackPower(this UnitTTX unitTTX, int squadSize) =>
        squadSize * unitTTX.health * unitTTX.attackDamage;

    /// <summary>
    /// The product is made in long because armour times attack can pass the int range before the
    /// coefficient applies. An archer squad with 50 armour and 4 attack gives 50 * 4 * 20 = 4000.
    /// </summary>
    public static int SquadAttackPower(int armor, int attackPerWarrior, float coefficient) =>
        (int)((long)armor * attackPerWarrior * coefficient);

    public static int AttackPower(this SquadModel squad) =>
        SquadAttackPower(squad.armorPoints.Value, squad.attackPerWarrior, GetAICoefficient(squad.warriorType));

    public static int AttackPower(this BuildingModel building)
    {
        var power = 0;
        for (var i = 0; i < building.squads.Count; i++)
            power += building.squads[i].AttackPower();
        return power;
    }

    public static int AttackPower(this HeroPresenter hero) => hero.concreteModel.AttackPower();

    /// <summary>
    /// Armour plays no part here, so a wounded dragon counts as much as a whole one.
    /// </summary>
    public static int AttackPower(this DragonModel dragon) => dragon.damage;

    public static float GetAICoefficient(WarriorType warriorType) =>
        warriorType switch
        {
            WarriorType.Archer => ARCHER_AI_COEFFICIENT,
            WarriorType.Cavalry => CAVALRY_AI_COEFFICIENT,
            _ => SWORDSMAN_AI_COEFFICIENT,
        };

    /// <summary>How many warriors one order sends: the whole garrison.</summary>
    public static int GetPopWarriorsCount(int currentSquadsCount) => currentSquadsCount;

    public static bool IsUnitsProducer(this BuildingPresenterProxy building) =>
        building.behaviour is UnitsProducerBehaviour;

    public static bool IsDefenceBuilding(this BuildingPresenterProxy building) =>
        building.behaviour is DefenceBuildingBehaviour;

    /// <summary>Ruins, mills and castles are never razed: beaten down, they lie open to whoever walks in.</summary>
    public static bool IsLandmark(this BuildType type) => type is BuildType.Ruin or BuildType.Mill or BuildType.Castle;
}
