namespace Hexhold.Shopping;

/// <summary>Bring a kind of building to a level. Only finished levels count.</summary>
public abstract class UpdateBuildingTask : TaskObject
{
    public BuildBase? _building;

    public BuildBase Building => _building ?? BuildBase.Missing;
    public override Sprite? Icon => Building.icon;

    public abstract int GetCurrentLevel();

    public abstract int GetTargetLevel();

    public override void CheckConfig()
    {
        base.CheckConfig();
        (_building is null).GameDesignException($"Missing Building in {this}");
    }

    protected override object[] _GetTitleValues() => [_building?.name ?? "null"];

    protected override void _OnEnterRun() =>
        (progressData.currentValue, progressData.targetValue) = (GetCurrentLevel(), GetTargetLevel());

    // The saved target stands: worked out anew, it would run ahead of an upgrade that was finished meanwhile.
    protected override void _OnProgressLoaded()
    {
        if (isRunning)
            RaiseCountTo(GetCurrentLevel());
    }

    protected override void Subscribe() => EventDispatcher.Subscribe(EventName.BuildStatusChanged, BuildStatusChanged);

    protected override void Unsubscribe() =>
        EventDispatcher.Unsubscribe(EventName.BuildStatusChanged, BuildStatusChanged);

    private void BuildStatusChanged(object[] args)
    {
        if (args.Length < 2)
            return;
        if (args is not [BuildMap building, BuildStatus previous, ..])
            Log.Exception(new InvalidCastException($"{this} cannot read {EventName.BuildStatusChanged}"));
        else if (previous == BuildStatus.Building && building.buildData.type == Building.type)
            RaiseCountTo(BuildTools.FinishedLevelOf(building));
    }
}
