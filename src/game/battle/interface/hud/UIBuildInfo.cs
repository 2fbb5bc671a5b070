/*
 * Fades a panel in and out as BuildInfoMessage tells of a building gaining or losing focus. Show
 * ties the panel to one building: its name is written again when the level changes, and its
 * garrison is counted anew in each late update. Those subscriptions live in compositeDisposable,
 * which Show and Hide clear, while the ones to the broker and to the player's food last as long as
 * the component.
 */
namespace Hexhold.BattleInterface;

/// <summary>Names the building in focus and counts its garrison by kind.</summary>
public sealed class UIBuildInfo : Component
{
    private const float FadeTime = 0.5f;
    private const float ColumnWidth = 92f;

    private static readonly WarriorType[] Kinds =
    [
        WarriorType.Swordsman,
        WarriorType.Archer,
        WarriorType.Cavalry,
        WarriorType.Mercenaries,
    ];

    internal ImprovedButton? _buttonUpgrade;

    private readonly CompositeDisposable compositeDisposable = [];
    private Label _textBuildName = null!;

    /// <summary>In the order of <see cref="Kinds"/>.</summary>
    private RatioProgressBarView[] _unitCounts = [];
    private FadeDecorator fadeDecorator = null!;
    private BuildingModel? _model;
    private PlayerModel? _playerModel;

    protected override void OnCreate()
    {
        compositeDisposable.AddTo(this);
        MessageBroker.Receive<BuildInfoMessage>().Subscribe(OnMessage).AddTo(this);
        // A fade of zero length, so that the panel starts out of sight.
        fadeDecorator.FadeOut(0f);
    }

    public void Init(PlayerModel playerModel)
    {
        // Stored before subscribing, because a subscription may call back at once and
        // CheckUpgradeButton reads this field.
        _playerModel = playerModel;
        playerModel.food.Subscribe(_ => CheckUpgradeButton()).AddTo(this);
    }

    public void Show(BuildInfoMessage message)
    {
        // A message without a model leaves the panel and its subscriptions as they were.
        if (message.model is not { } model)
            return;
        _model = model;
        // Drops the former building's streams first; otherwise two buildings would write to the
        // same labels. Clear, unlike Dispose, leaves the collection usable.
        compositeDisposable.Clear();
        compositeDisposable.Add(
            model.currentLevel.Subscribe(_ =>
            {
                _textBuildName.Text = Texts.Get("BuildType." + model.buildingType);
                CheckUpgradeButton();
            })
        );
        compositeDisposable.Add(Streams.EveryLateUpdate.Subscribe(_ => CountUnits(model)));
        fadeDecorator.FadeIn(FadeTime);
    }

    public void Hide()
    {
        compositeDisposable.Clear();
        fadeDecorator.FadeOut(FadeTime);
    }

    /// <summary>Buildings cannot be upgraded during a battle.</summary>
    public void CheckUpgradeButton()
    {
        if (_playerModel != null && _model != null)
            _buttonUpgrade?.interactable = false;
    }

    internal static UIBuildInfo AddTo(RectObject hud)
    {
        // Four kinds give a width of 4 * 92 + 40 = 408, with columns starting at 20, 112, 204 and
        // 296.
        var panel = hud.AddPanel("BuildInfo", "ui/navy", Kinds.Length * ColumnWidth + 40f, 112f)
            .Anchor(Align.BottomLeft)
            .At(20f, 16f);
        panel.Add<AlphaGroup>();
        panel.Add<CanvasGroupAlphaAdapter>();
        // The fields are filled in the initialiser because OnCreate already uses fadeDecorator.
        return panel.Add(
            new UIBuildInfo
            {
                fadeDecorator = panel.Add<FadeDecorator>(),
                _textBuildName = panel
                    .AddValue("Name", "", TextStyle.Gold with { Size = 27f }, 340f)
                    .Anchor(Align.Top)
                    .At(0f, -10f),
                _unitCounts = [.. Kinds.Select((kind, i) => AddCount(panel, kind, 20f + i * ColumnWidth))],
            }
        );
    }

    private static RatioProgressBarView AddCount(RectObject panel, WarriorType kind, float x)
    {
        var column = panel.AddRect(kind.ToString()).Sized(ColumnWidth, 46f).Anchor(Align.BottomLeft).At(x, 18f);
        column.AddIcon("Icon", null, 44f).Anchor(Align.Left).Sprite = BattleIcons.Of(kind);
        return column.Add(
            new RatioProgressBarView
            {
                pointsCount = column
                    .AddValue("Count", "0", TextStyle.Light with { Size = 25f }, 46f, Align.Left)
                    .Anchor(Align.Right),
            }
        );
    }

    private void OnMessage(BuildInfoMessage message)
    {
        if (message.isShow)
            Show(message);
        else
            Hide();
    }

    private void CountUnits(BuildingModel model)
    {
        // Relies on _unitCounts holding one view per kind in the same order, as AddTo builds it.
        for (var i = 0; i < Kinds.Length; i++)
            _unitCounts[i].SetUnitsCount(model.GetUnitsAmount(Kinds[i]));
    }
}
