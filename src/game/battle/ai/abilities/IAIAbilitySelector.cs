namespace Hexhold.BattleAI;

/// <summary>Decides when and where the computer uses one ability.</summary>
public interface IAIAbilitySelector
{
    AbilityType abilityType { get; }

    bool TryUseAbility();
}
