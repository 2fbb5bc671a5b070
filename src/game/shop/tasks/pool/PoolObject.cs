/*
 * Holds the categories in two lists and finds them and their tasks by id through dictionaries. The
 * dictionaries are a snapshot: a change to the lists does not reach them until
 * TryBuildDictionaries runs again. UpdateTasks has to come before SelectNewTask, because the
 * selection relies on the numSelectableTasks that the update counts.
 */
namespace Hexhold.Shopping;

/// <summary>All tasks: the sorted categories, which are served first and in order, and those drawn by weight.</summary>
public sealed class PoolObject
{
    public string name = "";
    public List<CategoryObject> sortedPool = [];
    public List<CategoryObject> randomPool = [];
    public readonly Dictionary<int, CategoryObject> dicCategories = [];
    public readonly Dictionary<int, TaskObject> dicTasks = [];
    public readonly Dictionary<int, CategoryObject> dicTaskIdToCategory = [];

    private readonly List<CategoryObject> _tempCategoryList = [];
    private bool _isClone;

    /// <summary>
    /// Evaluated anew on each enumeration, so later changes to the lists are seen, but the lists
    /// must not be changed while looping over it.
    /// </summary>
    public IEnumerable<CategoryObject> Categories => sortedPool.Concat(randomPool);
    public IEnumerable<TaskObject> Tasks => Categories.SelectMany(category => category.tasks);

    /// <exception cref="GameDesignException">Names the first fault.</exception>
    public void CheckConfig()
    {
        (sortedPool.Count == 0).GameDesignException($"No categories in sorted pool in {this}");
        (randomPool.Count == 0).GameDesignException($"No categories in unsorted pool in {this}");
        foreach (var category in Categories)
            category.CheckConfig();
        (!TryBuildDictionaries()).GameDesignException("Non-unique identifier(s) found");
    }

    /// <summary>False when an id repeats; each such id is logged.</summary>
    public bool TryBuildDictionaries()
    {
        dicCategories.Clear();
        dicTasks.Clear();
        dicTaskIdToCategory.Clear();
        var areUnique = true;
        // A category whose id repeats is passed over together with its tasks, so clashes among
        // those tasks come to light only once its own id is unique.
        foreach (var category in Categories)
            if (Enter(dicCategories, category, "category"))
                foreach (var task in category.tasks)
                    if (Enter(dicTasks, task, "task"))
                        dicTaskIdToCategory[task.id] = category;
        return areUnique;

        bool Enter<T>(Dictionary<int, T> known, T entry, string kind)
            where T : WeightedObject
        {
            if (known.TryAdd(entry.id, entry))
                return true;
            GameDesignError.Log($"Duplicate {kind} id={entry.id} in:\n\t {entry}\n\t {known[entry.id]}");
            return areUnique = false;
        }
    }

    /// <summary>A copy without categories.</summary>
    public PoolObject Clone() => new() { name = name, _isClone = true };

    public void UpdateTasks()
    {
        sortedPool.ForEach(static category => category.UpdateTasks());
        randomPool.ForEach(static category => category.UpdateTasks());
    }

    public TaskObject? SelectNewTask()
    {
        // A sorted category with nothing to hand out returns null and the next one is asked; the
        // random pool has its turn only after all of them.
        foreach (var category in sortedPool)
            if (category.SelectNewTask() is { } task)
                return task;

        _tempCategoryList.Clear();
        foreach (var category in randomPool)
            if (category.numSelectableTasks > 0)
                _tempCategoryList.Add(category);
        // Draw also changes the weights of the candidates. With weights 1 and 3 and a roll of 0.5,
        // it starts from 4 * 0.5 = 2; taking off 1 leaves 1, taking off 3 goes below zero, so the
        // second is picked. It falls back to its weightDefault, and the first grows by its
        // weightGrowth. An empty list gives null.
        return WeightedObject.Draw(_tempCategoryList, Rng.Value)?.SelectNewTask();
    }

    public override string ToString() => $"{(_isClone ? "Cloned-" : "")}Pool(asset={name})";
}
