/*
 * Counts rating fights towards _fightsNumber by the rule chosen in _taskType. A run starts at
 * zero, and RatingFightEvent, registered through AppEventCenter by Subscribe, moves the count.
 * After loading, a running task keeps its saved count while the target is set again from
 * _fightsNumber.
 */
namespace Hexhold.Shopping;

/// <summary>Play or win some rating fights.</summary>
public sealed class RatingFightsTask : TaskObject, IRatingFightEventHandler
{
    public TaskType _taskType;
    public int _fightsNumber;

    public enum TaskType
    {
        PlayNFights = 0,
        WinNFights = 1,
        WinNFightsInARow = 2,
    }

    public override Sprite Icon => Sprites.Get("icons/crown");

    public override void CheckConfig()
    {
        base.CheckConfig();
        (_fightsNumber < 1).GameDesignException($"Invalid FightsNumber in {this}");
    }

    public void RatingFightEvent(RatingFightStats stats)
    {
        if (!isRunning)
            return;
        var isPlayed = stats.battleStateId == BattleStateIds.End;
        // A draw is no win, as the score has to be strictly higher: 3 to 3 breaks a row just as 2
        // to 3 does.
        var isWon = isPlayed && stats.player.earnedScore > stats.enemy.earnedScore;
        // For a row of wins, a fight that did not reach End also lands in the reset below: a count
        // of 2 drops to 0, while under WinNFights it would stay at 2.
        if (_taskType == TaskType.PlayNFights ? isPlayed : isWon)
            progressData.currentValue++;
        else if (_taskType == TaskType.WinNFightsInARow)
            progressData.currentValue = 0;
    }

    protected override bool _IsReadyToAppear() => CoreManager.Instance.RatingFightsManager.IsUnlocked();

    protected override string _GetTitleKey() =>
        _taskType switch
        {
            TaskType.PlayNFights => "DailyTask.PlayNRatingFights",
            TaskType.WinNFights => "DailyTask.WinNRatingFights",
            _ => "DailyTask.WinNRatingFightsInARow",
        };

    protected override object[] _GetTitleValues() =>
        [_fightsNumber, Helper.LocalizePluralForm("occasion", _fightsNumber)];

    protected override void _OnEnterRun() => (progressData.currentValue, progressData.targetValue) = (0, _fightsNumber);

    protected override void _OnProgressLoaded()
    {
        // A waiting task is left alone here even while rating fights are locked; one that has gone
        // further is cancelled.
        if (!isWaiting && !_IsReadyToAppear())
            Cancel();
        else if (isRunning)
            progressData.targetValue = _fightsNumber;
    }

    protected override void Subscribe() => AppEventCenter.AddEventHandler(this);

    protected override void Unsubscribe() => AppEventCenter.RemoveEventHandler(this);
}
