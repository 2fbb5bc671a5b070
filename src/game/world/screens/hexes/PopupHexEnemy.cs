/*
 * Shows the battle that waits on an enemy hex and drives one button through walking, cancelling
 * and attacking. Init fills the figures for the current hero and runs again on each subscribed
 * squad or hero event. LateUpdate works out the step from the hero's position and movement every
 * frame, and repaints the button when the step changes. HeroAction works the step out anew at the
 * click, so it does not depend on what was last painted.
 */
namespace Hexhold.WorldScreens;

/// <summary>An enemy hex: the battle for it, and the button that walks the hero there and attacks.</summary>
public sealed partial class PopupHexEnemy : HexSheet
{
    private Label _labelEnemyAmount = null!;
    private Label _labelGoal = null!;
    private Label _labelBonus = null!;
    private Label _labelAdvice = null!;
    private UIListResources _listRewards = null!;
    private UIPanelHexHero _panelHexHero = null!;
    private UIButton _buttonAction = null!;
    private SceneObject _panelMove = null!;
    private UIHeroButtonController _heroButtonController = null!;
    private Squad? _squad;
    /// <summary>
    /// Null until the first paint, so the first LateUpdate with a living hero and hex always calls
    /// ShowStep.
    /// </summary>
    private Step? _shownStep;
    /// <summary>
    /// Text key set by Init and read by ShowStep, so Init has to run first when both are due.
    /// </summary>
    private string _attackAdvice = "";

    private enum Step
    {
        Walk,
        Cancel,
        Attack,
    }

    /// <summary>
    /// Opened as not own, so the ribbon and description speak of the terrain and not of a building.
    /// </summary>
    public void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Near, showStore, isOwn: false);
        Init();
    }

    /// <summary>Fills the popup for the current hero.</summary>
    public void Init()
    {
        // Without a current hero _squad becomes null, which also stops LateUpdate and HeroAction.
        _squad = User.CurrentHero.OrNull();
        if (_squad == null || !_hex.IsAlive())
            return;

        // May yield null, in which case the count shows 0 and the rewards are empty.
        var battle = WorldStatic.instance!.GenerateBattleData(_hex, _squad, out var guardian);
        _labelEnemyAmount.Text = Numerals.Of(battle?.ai_unit ?? 0);
        // Without a record the goal stays blank and the advice treats the hex as free of fog.
        DataManager.battleTilemap.TryGetHexData(_hex.position, out _, out var record);
        _labelGoal.Text = record is null ? "" : BattleGoal.Describe(record.winCondition, battle?.tile.sceneName);
        // A lair outranks a guardian, and a guardian outranks plain fog: a guarded lair in fog
        // gets the LairInFog text.
        _attackAdvice = AdviceAgainst(_hex, guardian != null, record is { enableFogOfWar: true });
        var rewards = battle?.GetLeastRewards() ?? [];
        // The last reward goes to the bonus label and the others to the list. Of three rewards the
        // list shows two; a single one appears only as the bonus, and with none both stay empty.
        _listRewards.Init([.. rewards.SkipLast(1)], false);
        _labelBonus.Text = rewards is [.., var bonus]
            ? Texts.Format("Map.Enemy.Bonus", bonus.itemInfo.name, bonus.amount)
            : "";
        _panelHexHero.Init(_squad);
        _heroButtonController.Init();
    }

    public void HeroAction()
    {
        // A double click would stop the hero before his first step.
        if (!_squad.IsAlive() || Pointer.IsDoubleClick)
            return;
        switch (NextStep(_squad))
        {
            case Step.Attack:
                // The hex info and this popup are closed before the battle load is sent.
                PopupManager.ClosePopups<HUDHexInfo>();
                CloseImmediately();
                WorldEvents.SceneBattleLoad.Send(_hex, _squad);
                break;
            case Step.Cancel:
                // Whoever has been clicking since "March" wants the hero there sooner.
                if (!Pointer.IsHurried)
                    _squad.MoveCancel();
                break;
            default:
                _squad.MoveToHex(_hex);
                Tutor.SendCustomMessage("Tutorial.PopupHexEnemy.HeroMoveStarted");
                break;
        }
    }

    protected override void OnCreate()
    {
        SquadEvents.SquadSelected.Subscribe(Init);

        // The hero's drop-down leads to the army and the equipment, which open over this popup.
        SquadEvents.SquadUnitAmountChanged.Subscribe(Init);
        HeroEvents.EquipUpdate.Subscribe(Init);
        HeroEvents.HeroLevelChanged.Subscribe(Init);
    }

    protected override void LateUpdate()
    {
        if (!_hex.IsAlive() || !_squad.IsAlive())
            return;
        _panelMove.SetActive(_squad.isMoved && !IsMainPageCovered);

        // When a march ends, Init runs before ShowStep, so that the attack advice matches the
        // guardian found now.
        var step = NextStep(_squad);
        if (step != _shownStep)
        {
            // Guardians roam, and one may have come or gone during the march.
            if (_shownStep == Step.Cancel)
                Init();
            ShowStep(step);
        }
        if (step == Step.Attack)
            Tutor.SendCustomMessage("Tutorial.PopupHexEnemy.ButtonAttackActive");
        else if (step == Step.Walk)
            Tutor.SendCustomMessage("Tutorial.PopupHexEnemy.ButtonMoveActive");
    }

    /// <summary>Warns of what the count of warriors does not tell.</summary>
    private static string AdviceAgainst(Hex hex, bool isGuarded, bool isFoggy) =>
        (IsLair: hex.hexBase.type >= HexType.BossGiant, isGuarded, isFoggy) switch
        {
            (true, _, true) => "Map.Enemy.Attack.LairInFog",
            (true, _, false) => "Map.Enemy.Attack.Lair",
            (_, true, true) => "Map.Enemy.Attack.GuardianInFog",
            (_, true, false) => "Map.Enemy.Attack.Guardian",
            (_, false, true) => "Map.Enemy.Attack.Fog",
            _ => "Map.Enemy.Attack",
        };

    /// <summary>
    /// Position is tested first, so a hero on the hex may attack even if he still counts as moving.
    /// One who marches towards another hex gets Cancel, since the target is not looked at.
    /// </summary>
    private Step NextStep(Squad squad) =>
        squad.position == _hex.position ? Step.Attack
        : squad.isMoved ? Step.Cancel
        : Step.Walk;

    private void ShowStep(Step step)
    {
        _shownStep = step;
        var (caption, advice) = step switch
        {
            Step.Attack => ("Popup.55", _attackAdvice),
            Step.Cancel => ("Popup.53", "Map.Enemy.Walking"),
            _ => ("Popup.52", "Map.Enemy.Walk"),
        };
        _buttonAction.color = step == Step.Cancel ? UIColor.Red : UIColor.Green;
        _buttonAction.text = Texts.Get(caption);
        _labelAdvice.Key = advice;
    }
}
