/*
 * Turns an authored pool and a loaded record into the work pool. ValidateProgress has to run
 * first, since ClonePool looks up leftover records with indexers that throw on an unknown id.
 * ClonePool takes each record out of the existing progress as a copy claims it, and lists the
 * record of each copy in the new progress. Copy and new progress share the same record object, so
 * what a copy changes in its record shows in the progress too.
 */
namespace Hexhold.Shopping;

/// <summary>Joins the authored pool with the saved progress into the pool that runs.</summary>
public static class DataCloner
{
    /// <summary>Drops from a loaded record what the pool does not know, and brings its figures into range.</summary>
    public static void ValidateProgress(PoolObject pool, DailyTasksProgress progress)
    {
        if (progress.taskReplacementDT.ticks > ServerTime.now.Ticks)
            progress.taskReplacementDT = ServerTime.now;
        progress.tasks.ForEach(entry => entry.ClampStateTime());
        progress.numCompletedChestTasks = Math.Clamp(progress.numCompletedChestTasks, 0, Const.MaxChestTasks);

        // Version 1.0 saved no slots at all.
        progress.numSlots = Math.Clamp(progress.numSlots, Const.MinSlots, Const.MaxSlots);

        HashSet<int> categories = [];
        HashSet<int> tasks = [];
        // Add returns false for an id already seen, so of two records with id 7 the first stays
        // and the second goes.
        progress.categories.RemoveAll(entry => !pool.dicCategories.ContainsKey(entry.id) || !categories.Add(entry.id));
        // Generated tasks may repeat an id. They never enter the set, so they do not push out the
        // plain record of the same id either.
        progress.tasks.RemoveAll(entry =>
            !pool.dicTasks.ContainsKey(entry.id) || (!entry.isGeneratedTask && !tasks.Add(entry.id))
        );
    }

    /// <summary>Builds the work pool, moving the records that it uses from the existing progress to the new one.</summary>
    public static PoolObject ClonePool(
        PoolObject sourcePool,
        DailyTasksProgress existingProgress,
        DailyTasksProgress newProgress,
        Action? onProgressBecameDirty
    )
    {
        var pool = sourcePool.Clone();
        CloneCategories(sourcePool.sortedPool, pool.sortedPool, isSortedPool: true);
        CloneCategories(sourcePool.randomPool, pool.randomPool, isSortedPool: false);
        // Has to come before the leftovers are added: the loop below needs dicTaskIdToCategory,
        // and a second copy of a task in the lists would be logged as a duplicate id.
        pool.TryBuildDictionaries();

        // What is left are further instances of tasks.
        foreach (var record in Enumerable.Reverse(existingProgress.tasks))
            CloneTask(sourcePool.dicTasks[record.id], record, pool.dicTaskIdToCategory[record.id], isSortedPool: false);
        existingProgress.tasks.Clear();
        return pool;

        void CloneCategories(List<CategoryObject> sources, List<CategoryObject> copies, bool isSortedPool)
        {
            foreach (var source in sources)
            {
                var record = Take(existingProgress.categories, entry => entry.id == source.id);
                if (source.CloneUsingProgress(record, isSortedPool) is not { } copy)
                    continue;
                // Read before Add, or the copy would become its own predecessor. The first copy of
                // a list gets null.
                copy.previous = copies.LastOrDefault();
                copies.Add(copy);
                newProgress.categories.Add(copy.progressData);
                CloneTasks(source, copy);
            }
        }

        void CloneTasks(CategoryObject source, CategoryObject copy)
        {
            foreach (var task in source.tasks)
                CloneTask(task, Take(existingProgress.tasks, entry => entry.id == task.id), copy, copy.isSortedPool);
        }

        void CloneTask(TaskObject source, TaskProgressData? record, CategoryObject category, bool isSortedPool)
        {
            if (source.CloneUsingProgress(record, category, onProgressBecameDirty) is not { } copy)
                return;
            // Can only clear the flag: with isSortedPool true the copy is not reusable, with false
            // it keeps its own setting.
            copy.canReuseTask &= !isSortedPool;
            category.tasks.Add(copy);
            newProgress.tasks.Add(copy.progressData);
        }
    }

    private static T? Take<T>(List<T> records, Predicate<T> matches)
        where T : class
    {
        var record = records.Find(matches);
        if (record is not null)
            records.Remove(record);
        return record;
    }
}
