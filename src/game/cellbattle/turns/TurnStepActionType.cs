/*
 * Names the kinds of event by which a TurnStepAction is told apart, also in its text form.
 */
namespace Hexhold.CellBattle;

/// <summary>What can happen in a turn.</summary>
public enum TurnStepActionType
{
    None = 0,
    AttackSide = 1,
    GetUnit = 2,
    SetWall = 3,
    SetTrap = 4,
    SetTower = 5,
    SetTrebuchet = 6,
    Move = 7,
    Attack = 8,
    Damage = 9,
    ReturnUnitToArmy = 10,
    RemoveUnit = 11,
    BattleEnd = 12,
}
