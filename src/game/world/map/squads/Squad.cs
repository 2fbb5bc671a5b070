namespace Hexhold.WorldMap;

/// <summary>A group that walks the map behind a hero: an army of the player or the enemy, or a caravan with its steps.</summary>
public sealed class Squad : Component
{
    public SquadData data = null!;
    public int ID;
    public int posX;
    public int posY;
    public float speedMove;
    public Hero hero = null!;

    /// <summary>One entry per kind; entries stay when their count drops to 0.</summary>
    public readonly List<Unit> units = [];

    /// <summary>The goods carried, one entry per kind; entries stay when their amount drops to 0.</summary>
    public readonly List<Item> items = [];
    public bool isMoved;
    private SquadMovement? _squadMovement;
    private bool _isVisible = true;

    /// <summary>The steps still to run.</summary>
    public readonly List<SquadTask> tasks = [];
    internal SquadTask? _currentTask;

    public Vector2Int position
    {
        get => new(posX, posY);
        set
        {
            data.posX = posX = value.X;
            data.posY = posY = value.Y;
        }
    }

    public SquadTask? CurrentTask => _currentTask;

    public int HeroBaseID => data.heroData?.baseID ?? 0;

    /// <summary>How many warriors make up one of the hero's battle squads; at least 1.</summary>
    public int SquadSize => Math.Max(1, (int)hero.GetHeroParamValue(ParamType.SquadSize));

    private SquadMovement Movement => _squadMovement ??= Object.GetOrAdd<SquadMovement>();

    /// <summary>The carried entry of a kind, which is made if need be.</summary>
    public Item GetItem(int itemBaseID)
    {
        if (items.WithBaseID(itemBaseID) is { } carried)
            return carried;
        var added = DataManager.CreateItem(itemBaseID, 0) ?? new Item();
        items.Add(added);
        data.items.Add(added.data);
        return added;
    }

    public Item AddItem(int itemBaseID, int amount)
    {
        var item = GetItem(itemBaseID);
        item.amount = Math.Max(0, item.amount + amount);
        return item;
    }

    public Item RemoveItem(int itemBaseID, int amount) => AddItem(itemBaseID, -amount);

    public Unit GetUnit(WarriorType warriorType) => GetUnit(DataManager.GetUnitID(warriorType));

    /// <summary>The group of a kind, which is made if need be.</summary>
    public Unit GetUnit(int unitBaseID)
    {
        if (units.Find(unit => unit.baseID == unitBaseID) is not { } group)
            units.Add(group = DataManager.CreateUnit(unitBaseID, 1));
        return group;
    }

    public Unit AddUnit(int unitBaseID, int level, int amount)
    {
        var unit = GetUnit(unitBaseID);
        unit.data.level = level;
        unit.SetData(unit.data);
        unit.amount += amount;
        return unit;
    }

    public Unit RemoveUnit(int unitBaseID, int amount)
    {
        var unit = GetUnit(unitBaseID);
        unit.amount = Math.Max(0, unit.amount - amount);
        return unit;
    }

    public void MoveToHex(Hex hex) => SquadEvents.SquadMove.Send(this, hex.Position);

    public void MoveToPosition(Vector2Int target) => SquadEvents.SquadMove.Send(this, MapHexBasis.GetPosition(target));

    public void MoveCancel() => Movement.Stop();

    public void ArriveWithin(double seconds) => Movement.ArriveWithin(seconds);

    public void SetMoveTarget(IReadOnlyList<Vector3> path) => Movement.SetMoveTarget(path);

    public void Teleport(Hex hex)
    {
        position = hex.position;
        Object.Position = hex.Position + SquadManager.SquadPositionOffset(data.playerID);
    }

    /// <summary>Asks the manager to remove the squad from the map and from the save.</summary>
    public void Destroy() => SquadEvents.SquadDestroy.Send(this);

    public void SetVisible(bool visible)
    {
        if (visible == _isVisible)
            return;
        _isVisible = visible;
        foreach (var renderer in Object.GetAllInChildren<Renderer>(includeInactive: true))
            renderer.Enabled = visible;
        GetInChildren<SphereCollider>(includeInactive: true)?.Enabled = visible;
    }

    public void NextTask()
    {
        _currentTask = tasks.FirstOrDefault();
        if (_currentTask is null)
            return;
        tasks.RemoveAt(0);
        _currentTask.Run(this);
    }

    /// <summary>Saves the squad as it stands after the current step, so that a restart does not run the step again.</summary>
    internal void SaveStepDone()
    {
        _currentTask = null;
        DataManager.HexMapStorage.SaveSquad(this);
    }

    protected override void OnStart()
    {
        var rune = GetInChildren<HeroSelectionRune>(includeInactive: true);
        if (HeroBaseID is HeroIds.Caravan or HeroIds.Unmarked)
        {
            rune?.Object.SetActive(false);
            return;
        }
        GetInChildren<HeroPennant>(includeInactive: true)?.Setup(data.playerID, hero);
        rune?.Setup(data);
    }
}
