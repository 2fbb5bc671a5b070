/*
 * Counts the uses of one ability, either across battles or within a single one. BattleAbilityUsed
 * raises the count, and BattleEnd calls ResetUnfinishedSeries, which acts only on the one-combat
 * kind. The same reset runs after loading, so a partial count saved in mid-battle is not carried
 * into another battle.
 */
namespace Hexhold.Shopping;

/// <summary>Use an ability some times, in any battles or within one.</summary>
public sealed class UseCombatAbilityTask : TaskObject
{
    private const int MostUses = 100;

    public TaskType _taskType;
    public AbilityType _abilityType;
    public int _useCount;

    public enum TaskType
    {
        JustUseAbilities = 0,
        UseAbilitiesInOneCombat = 1,
    }

    /// <summary>
    /// The sprite name comes from the enum member in lower case, so a new or renamed AbilityType
    /// needs a matching icon, and a text for the title as well.
    /// </summary>
    public override Sprite Icon => Sprites.Get($"icons/ability_{_abilityType.ToString().ToLowerInvariant()}");

    private bool IsInOneCombat => _taskType == TaskType.UseAbilitiesInOneCombat;

    public override void CheckConfig()
    {
        base.CheckConfig();
        (_useCount is < 1 or > MostUses).GameDesignException($"Invalid UseCount value {_useCount} in {this}");
    }

    protected override string _GetTitleKey() =>
        IsInOneCombat ? "DailyTask.UseCombatAbilitiesInOneCombat" : "DailyTask.UseCombatAbilities";

    protected override object[] _GetTitleValues() =>
        [Texts.Get($"AbilityType.{_abilityType}"), _useCount, Helper.LocalizePluralForm("occasion", _useCount)];

    protected override void _OnEnterRun() => (progressData.currentValue, progressData.targetValue) = (0, _useCount);

    protected override void _OnProgressLoaded()
    {
        if (!isRunning)
            return;
        progressData.targetValue = _useCount;
        ResetUnfinishedSeries();
    }

    protected override void Subscribe()
    {
        BattleEvents.BattleAbilityUsed.Subscribe(AbilityUsed);
        BattleEvents.BattleEnd.Subscribe(ResetUnfinishedSeries);
    }

    protected override void Unsubscribe()
    {
        BattleEvents.BattleAbilityUsed.Unsubscribe(AbilityUsed);
        BattleEvents.BattleEnd.Unsubscribe(ResetUnfinishedSeries);
    }

    private void AbilityUsed(AbilityType ability)
    {
        if (ability == _abilityType)
            progressData.currentValue++;
    }

    private void ResetUnfinishedSeries()
    {
        // A count that has reached _useCount is kept, so a full series outlasts the battle. With
        // _useCount at 5, ending on 3 gives 0, while ending on 5 leaves 5.
        if (IsInOneCombat && progressData.currentValue < _useCount)
            progressData.currentValue = 0;
    }
}
