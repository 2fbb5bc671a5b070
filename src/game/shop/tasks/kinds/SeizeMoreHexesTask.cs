namespace Hexhold.Shopping;

/// <summary>Win some hexes on top of those held when the task starts.</summary>
public sealed class SeizeMoreHexesTask : TaskObject
{
    private const int MostHexes = 10;

    public int AdditionalHexCount;

    public override Sprite Icon => Sprites.Get("icons/hexes");

    public override void CheckConfig()
    {
        base.CheckConfig();
        (AdditionalHexCount is < 1 or > MostHexes).GameDesignException(
            $"Invalid AdditionalHexCount value {AdditionalHexCount} in {this}"
        );
    }

    protected override string _GetTitleKey() => "DailyTask.SeizeMoreHexes";

    protected override object[] _GetTitleValues() =>
        [AdditionalHexCount, Helper.LocalizePluralForm("hex", AdditionalHexCount)];

    protected override bool _IsReadyToAppear() =>
        base._IsReadyToAppear() && HexTools.GetLeftHexCount() >= AdditionalHexCount;

    protected override void _OnEnterRun()
    {
        CountHexes();
        progressData.targetValue = progressData.currentValue + AdditionalHexCount;
    }

    protected override void _OnProgressLoaded()
    {
        if (!isRunning)
            return;
        CountHexes();

        // The tasks stay with the device, while a sign-in may have brought a smaller realm. Earlier versions also asked
        // for more hexes than were left.
        var mostHexes = Math.Min(AdditionalHexCount, HexTools.GetLeftHexCount());
        progressData.targetValue = Math.Min(progressData.targetValue, progressData.currentValue + mostHexes);
    }

    protected override void Subscribe() => HexEvents.HexSeized.Subscribe(CountHexes);

    protected override void Unsubscribe() => HexEvents.HexSeized.Unsubscribe(CountHexes);

    // Counted rather than added up: after a quit on the victory screen, the hex is announced when it is held already.
    private void CountHexes() => progressData.currentValue = HexTools.GetSeizedHexCount();
}
