/*
 * Lets the player shift warriors between one hero's squad and the forts on working copies, and
 * commits the result on closing. Init copies the squad's unit data, and UpdateUnits redraws rows
 * and totals from those copies whenever a store or squad change is announced. OnClose writes the
 * copies back to the squad, settles the difference with the fort and saves both. Kinds, _copies,
 * _all, _listUnits and the forts' counts share one index, so their order must stay the same.
 */
namespace Hexhold.Items;

/// <summary>Moves warriors between a hero and the forts in whole squads. Nothing changes until it closes.</summary>
public sealed class PopupHeroArmy : PopupBase
{
    public static readonly Template<PopupHeroArmy> Template = new(Build);

    /// <summary>The kinds in the order of the rows and of the forts' counts, with the item of each one's first level.</summary>
    private static readonly (WarriorType Type, int ItemID)[] Kinds =
    [
        (WarriorType.Swordsman, ItemIds.Pikeman),
        (WarriorType.Archer, ItemIds.Archer),
        (WarriorType.Cavalry, ItemIds.Cavalry),
    ];

    private readonly List<UIArmyUnit> _listUnits = [];
    private Label _labelHeroName = null!;
    private UIHeroAvatar _heroAvatar = null!;
    private Label _labelUnitsInSquad = null!;
    private Slider _progressSquads = null!;
    private Label _labelSquads = null!;
    private Squad _squad = null!;
    /// <summary>
    /// Warriors in one squad; kept at 1 or more, because UpdateUnits divides by it.
    /// </summary>
    private int _squadSize;
    private int _squadMax;
    /// <summary>
    /// Working amounts by index of Kinds. The squad's own units keep their old amounts until
    /// OnClose.
    /// </summary>
    private UnitData[] _copies = [];

    /// <summary>Of each kind, the squad's and the forts' warriors together, as last drawn.</summary>
    private int[] _all = [];

    public void Init(Squad squad)
    {
        _squad = squad;
        _squadSize = Math.Max(1, (int)squad.hero.GetHeroParamValue(ParamType.SquadSize));
        _squadMax = (int)squad.hero.GetHeroParamValue(ParamType.SquadsMax);
        _labelHeroName.Text = squad.hero.heroBase.info.name;
        _heroAvatar.Init(squad.hero);
        _copies = Array.ConvertAll(Kinds, kind => new UnitData(squad.GetUnit(kind.Type).data));
        _labelUnitsInSquad.Text =
            $"{Texts.Get("Popup.HeroArmy.Message1")}{_squadSize}\n{Texts.Get("Popup.HeroArmy.Message2")}";
        UpdateUnits();
    }

    public void UpdateUnits()
    {
        var forts = WorldStatic.GetUnitsInForts();
        // The total comes from the squad's real amount, not the copy, so it stays constant while
        // the player only edits copies.
        _all = [.. Kinds.Select((kind, i) => _squad.GetUnit(kind.Type).amount + forts[i])];
        // Whole squads are counted per kind and leftovers are not pooled: at size 20, 50 swordsmen
        // and 30 archers make 2 + 1 = 3 squads.
        var formed = _copies.Sum(copy => copy.amount / _squadSize);
        _progressSquads.Value = Numerals.Share(formed, _squadMax);
        _labelSquads.Text = $"{formed} / {_squadMax}";
        foreach (var (i, copy) in _copies.Index())
        {
            var available = _all[i] - copy.amount;
            // The flag is true only while a squad place is free and the forts could still supply
            // one full squad of this kind.
            _listUnits[i].Init(copy, available, formed < _squadMax && available >= _squadSize, _squadSize);
        }
        if (Tutor.isTutorActive && formed >= _squadMax)
            Tutor.SendCustomMessage("Tutorial.PopupHeroArmy.AddedMaxSquads");
    }

    public void OnClose()
    {
        // Moving the warriors announces changes of the stores, which must not redraw the counts half-way.
        HexEvents.HexStoreChanged.Unsubscribe(UpdateUnits);
        // Read once, before any warriors move, so that each kind is settled against the stock from
        // before this commit.
        var forts = WorldStatic.GetUnitsInForts();
        foreach (var (i, copy) in _copies.Index())
        {
            _squad.GetUnit(Kinds[i].Type).amount = copy.amount;
            // Positive goes back to the fort, negative is drawn from it. With 40 in the squad and
            // 60 in forts the total is 100: a copy of 20 gives 100 - (20 + 60) = 20 to return, a
            // copy of 60 gives -20, so 20 are taken.
            var returned = _all[i] - (copy.amount + forts[i]);
            if (returned >= 0)
                GlobalStoreController.PutItem(BuildType.Fort, Kinds[i].ItemID, returned);
            else
                TakeFromFort(Kinds[i].ItemID, -returned);
        }
        DataManager.HexMapStorage.SaveTown();
        DataManager.HexMapStorage.SaveSquad(_squad);
        SquadEvents.SquadUnitAmountChanged.Send();
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(UpdateUnits);
        SquadEvents.SquadUnitAmountChanged.Subscribe(UpdateUnits);
        // Committing hangs on the start of closing, so the Done button only has to close the
        // popup.
        OnCloseStart.Subscribe(_ => OnClose());
    }

    /// <summary>Takes warriors of a kind, of whichever levels the fort holds.</summary>
    private static void TakeFromFort(int kindItemID, int amount)
    {
        foreach (
            var entry in WorldStatic
                .GetGlobalFort()
                .FindAll(item => ItemIds.UnitBand(item.baseID) == ItemIds.UnitBand(kindItemID))
        )
        {
            // What each call hands over lowers the remainder, and a null result counts as 0. If 20
            // are wanted and the first entry yields 15, the next is asked for 5.
            if (amount > 0)
                amount -= GlobalStoreController.TakeItem(BuildType.Fort, entry.baseID, amount)?.amount ?? 0;
        }
    }

    private static PopupHeroArmy Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHeroArmy>("Popup.HeroArmy.Title", 1300, 900);
        popup._heroAvatar = UIHeroAvatar.AddTo(body, 170).Anchor(Align.TopLeft).At(14, 0);
        popup._labelHeroName = body.AddValue("Name", "", TextStyle.Heading with { Size = 40 }, 560, Align.Left)
            .Anchor(Align.TopLeft)
            .At(210, -4);
        popup._labelUnitsInSquad = body.AddParagraph(
                "Advice",
                "",
                TextStyle.Small with
                {
                    Size = 25,
                },
                590,
                106,
                Align.TopLeft
            )
            .Anchor(Align.TopLeft)
            .At(210, -64);
        body.AddText("SquadsTitle", "Popup.HeroArmy.Squads", TextStyle.Body, 340).Anchor(Align.TopRight).At(-14, -30);
        popup._progressSquads = body.AddPlainBar("Squads", UIColor.Blue, 340, 50).Anchor(Align.TopRight).At(-14, -78);
        popup._labelSquads = popup._progressSquads.Rect.AddValue("Count", "", TextStyle.Light, 300);

        var rows = body.AddRow("Units", 22, 450).At(0, -36);
        // Rows are added in the order of Kinds, because UpdateUnits pairs _listUnits[i] with
        // _copies[i].
        foreach (var kind in Kinds)
            popup._listUnits.Add(UIArmyUnit.AddTo(rows, kind.Type.ToString()));
        body.AddButton("Done", "Button.Ok", popup.Close).Anchor(Align.Bottom).At(0, 4);
        return popup;
    }
}
