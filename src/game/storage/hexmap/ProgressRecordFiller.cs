/*
 * Copies the state of live items, hexes, squads and enemy heroes into plain records that can be
 * serialized. Each Fill overload hands out the same instance on every call, so a result must be
 * written out before that overload is called again. Nested item, unit and task records come from
 * pools: filling a hex or squad first gives back those of the previous result, then clears the
 * record and rents anew. Nothing here locks, so calls must not overlap.
 */
namespace Hexhold.Storage;

/// <summary>Fills reused records from the game's objects. A record is valid until the next one is asked for.</summary>
internal sealed class ProgressRecordFiller
{
    private readonly HexProgressData _hex = new();
    private readonly SquadProgressData _squad = new();
    private readonly ItemProgressData _item = new();
    private readonly EnemyHeroProgressData _enemyHero = new();
    /// <summary>
    /// Clearing on release matters because FillItemProgressData appends to the parameter lists.
    /// Units and tasks need no such step, as their SetValues overwrites all fields.
    /// </summary>
    private readonly TemplatePool<ItemProgressData> _items = new(128, actionOnRelease: item => item.Clear());
    private readonly TemplatePool<UnitProgressData> _units = new(64);
    private readonly TemplatePool<SquadTaskProgressData> _tasks = new(16);

    public ItemProgressData Fill(ItemData item) => FillItemProgressData(_item.Clear(), item);

    public HexProgressData Fill(HexData hex)
    {
        // Pooled items go back before Clear, which would empty the lists and lose the references
        // to them.
        Release(_items, _hex.store);
        Release(_items, _hex.build.items);
        _hex.Clear().SetValues(hex.posX, hex.posY, hex.type, hex.variant, hex.playerID, hex.time, hex.isWait);
        if (hex.buildData is { } build)
        {
            _hex.build.SetValues(
                build.status,
                build.type,
                build.level,
                build.indexRecipe,
                build.itemProduceBaseID,
                build.timer
            );
            // SetValues does not take the cycle timer, so it is copied on its own.
            _hex.build.cycleTimer = build.cycleTimer;
            AddGoods(_hex.build.items, build.store);
        }
        AddGoods(_hex.store, hex.store);
        return _hex;
    }

    public SquadProgressData Fill(Squad squad)
    {
        Release(_items, _squad.items);
        Release(_items, _squad.heroData.equipment);
        Release(_units, _squad.units);
        Release(_tasks, _squad.tasks);

        var data = squad.data;
        _squad.Clear().SetValues(data.isActive, data.ID, data.indexMap, data.posX, data.posY, data.playerID);
        if (data.heroData is { } hero)
        {
            _squad.heroData.SetValues(hero.ID, hero.baseID, hero.level, hero.experience);
            foreach (var item in squad.hero.equipments)
                _squad.heroData.equipment.Add(Rent(item.data));
        }
        foreach (var unit in data.units)
            _squad.units.Add(_units.Get().SetValues(unit.ID, unit.baseID, unit.level, unit.amount));
        // The unit records above come from the squad's data, while its live units are kept only as
        // a definition and an amount, and those of amount 0 or less are left out.
        foreach (var unit in squad.units)
            if (unit.amount > 0)
                _squad.pocketUnits.Add(new(unit.baseID, unit.amount));
        foreach (var item in data.items)
            _squad.items.Add(Rent(item));
        // The current task goes in first, since only its place in the list marks it out.
        AddTask(squad.CurrentTask);
        foreach (var task in squad.tasks)
            AddTask(task);
        return _squad;
    }

    public EnemyHeroProgressData Fill(EnemyHero enemy)
    {
        var root = enemy.RootHex.data;
        var squad = enemy.HeroSquad.data;
        // No Clear is needed here, because SetValues overwrites all five fields.
        return _enemyHero.SetValues(root.posX, root.posY, squad.posX, squad.posY, squad.ID);
    }

    private static ItemProgressData FillItemProgressData(ItemProgressData record, ItemData item)
    {
        record.SetValues(item.ID, item.baseID, item.GetAmount(), item.isNew);
        foreach (var parameter in item.listParams)
        {
            record.paramType.Add(parameter.paramType);
            record.paramValue.Add(parameter.valueFloat);
            record.paramIsPercent.Add(parameter.isPercent);
        }
        return record;
    }

    private static void Release<T>(TemplatePool<T> pool, List<T> records)
    {
        foreach (var record in records)
            pool.Release(record);
        // Emptying the list keeps the next Fill from releasing the same records twice.
        records.Clear();
    }

    private ItemProgressData Rent(ItemData item) => FillItemProgressData(_items.Get(), item);

    private void AddGoods(List<ItemProgressData> records, List<ItemData> store)
    {
        // Stacks of amount 0 are not saved: amounts 5, 0 and 2 give two records.
        foreach (var item in store)
            if (item.GetAmount() != 0)
                records.Add(Rent(item));
    }

    private void AddTask(SquadTask? task)
    {
        if (task is null || task.type == 0)
            return;
        var target = task.hexTarget;
        _squad.tasks.Add(
            _tasks
                .Get()
                .SetValues(
                    task.type,
                    task.itemBaseID,
                    task.amount,
                    target?.indexMap ?? -1,
                    target?.data.position ?? default
                )
        );
    }
}
