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

    protected override void Subscribe() => BuildingEvents.BuildStatusChanged.Subscribe(BuildStatusChanged);

    protected override void Unsubscribe() => BuildingEvents.BuildStatusChanged.Unsubscribe(BuildStatusChanged);

    private void BuildStatusChanged(BuildMap building, BuildStatus previous)
    {
        if (previous == BuildStatus.Building && building.buildData.type == Building.type)
            RaiseCountTo(BuildTools.FinishedLevelOf(building));
    }
}
