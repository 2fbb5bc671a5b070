namespace Hexhold.Units;

/// <summary>The label that follows a unit: how many warriors it has, and the armour of the last.</summary>
public sealed partial class SquadUIController : Component
{
    public static readonly Vector2 DISABLE_POSITION = new(-100, 0);

    private Image colorFlag = null!;
    private Image colorLine = null!;
    private SliderProgressBar armorViewer = null!;
    private UINumberTweener numberTweener = null!;
    private SceneObject? _pivotUI;

    /// <summary>Makes a hidden label among the battle's other unit labels.</summary>
    public static SquadUIController CreateHidden(Template<SquadUIController> template)
    {
        var label = template.Instantiate(BattleManager.instance!.battleUIController.rootSquadUI);
        label.Object.SetActive(false);
        return label;
    }

    public void Init(
        SceneObject pivot,
        Observable<int> warriorsCount,
        Observable<int> armor,
        int armorPerWarrior,
        Color color,
        CompositeDisposable subscriptions
    )
    {
        _pivotUI = pivot;
        colorFlag.Color = colorLine.Color = color;
        if (armorPerWarrior == 0)
            armorViewer.SetProgress(0);
        else
            armor.Subscribe(left => armorViewer.SetProgress((float)left / armorPerWarrior)).AddTo(subscriptions);

        warriorsCount.Take(1).Subscribe(numberTweener.SetTo).AddTo(subscriptions);
        warriorsCount
            .Skip(1)
            .Subscribe(count => numberTweener.TweenFromCurrentTo(Math.Max(0, count)))
            .AddTo(subscriptions);
        Streams.EveryLateUpdate.Subscribe(_ => FollowPivot()).AddTo(subscriptions);
    }

    protected override void OnCreate() => MoveAway();

    protected override void OnDisable() => MoveAway();

    private void MoveAway() => Object.Position = DISABLE_POSITION.ToVector3();

    // A label is drawn on the interface, above the fog that hides its unit.
    private void FollowPivot()
    {
        if (_pivotUI is null || _pivotUI.Layer == Camera.HiddenLayer)
            MoveAway();
        else
            Object.Position = _pivotUI.Position;
    }
}
