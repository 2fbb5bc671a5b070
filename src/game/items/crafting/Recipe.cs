namespace Hexhold.Items;

/// <summary>The production cycle of one building: a countdown that pays a batch of the product.</summary>
public sealed class Recipe
{
    public bool isActive;
    public float time;
    public List<Item> inputItems = [];
    public List<Item> outputItems = [];

    /// <summary>Called with the product's base id and the amount made.</summary>
    public Action<int, int>? produceComplete;

    // The product's own Timer parameter, so that any view of the product shows the time left.
    private ItemParam? _timer;
    public List<ItemParam>? buffs;

    public Item itemProduce => outputItems[0];

    public float timer => _timer?.valueFloat ?? 0;

    /// <summary>The product of one cycle, with buffs.</summary>
    public int itemProduceAmount
    {
        get
        {
            if (buffs is null)
                return itemProduce.amount;
            float flat = itemProduce.amount;
            float percent = 0;
            foreach (var buff in buffs)
            {
                if (buff.paramType != ParamType.ProduceAmount)
                    continue;
                if (buff.isPercent)
                    percent += buff.valueFloat;
                else
                    flat += buff.valueFloat;
            }
            return (int)(flat * (1 + percent / 100));
        }
    }

    /// <summary>Scales the inputs to the buffed output: a larger batch needs more of everything.</summary>
    public void UpdateBuffs()
    {
        var ratio = (float)itemProduceAmount / itemProduce.amount;
        inputItems = itemProduce.baseObj.recipe.inputItems.ConvertAll(DataManager.CreateItem);
        foreach (var input in inputItems)
            input.amount = (int)(input.amount * ratio);
    }

    public void StartProduce(Action<int, int>? callback) => ResumeProduce(callback, time);

    /// <summary>Starts a cycle of which only some seconds are left.</summary>
    public void ResumeProduce(Action<int, int>? callback, float secondsLeft)
    {
        produceComplete = callback;
        _timer ??= itemProduce.GetParam(ParamType.Timer) ?? itemProduce.AddParam(ParamType.Timer);
        _timer.value = Math.Min(secondsLeft, time);
        isActive = true;
    }

    /// <summary>Counts down; a step that overshoots by whole cycles pays those too.</summary>
    public void UpdateTimer(float deltaTime)
    {
        if (!isActive || _timer is null)
            return;
        _timer.value -= deltaTime;
        if (_timer.value > 0)
            return;
        isActive = false;
        var cycles = (int)(-_timer.value / time) + 1;
        produceComplete?.Invoke(itemProduce.baseID, itemProduceAmount * cycles);
    }

    public float GetTimeProduce() => time;

    public Recipe Clone()
    {
        var copy = new Recipe
        {
            isActive = isActive,
            time = time,
            inputItems = inputItems.ConvertAll(DataManager.CreateItem),
            outputItems = outputItems.ConvertAll(DataManager.CreateItem),
            produceComplete = produceComplete,
            buffs = buffs?.ConvertAll(buff => new ItemParam(buff)),
        };
        copy._timer = _timer is null ? null : copy.itemProduce.GetParam(ParamType.Timer);
        return copy;
    }
}
