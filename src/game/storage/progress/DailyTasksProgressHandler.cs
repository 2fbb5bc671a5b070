/*
 * Keeps the daily tasks as a JSON record and marks it dirty when SetNewProgress or AddSlot changes
 * its content.
 */
namespace Hexhold.Storage;

/// <summary>The daily tasks and their chest.</summary>
public sealed class DailyTasksProgressHandler : JsonProgressHandler<DailyTasksProgress>
{
    public DailyTasksProgress progress
    {
        get => Content;
        // Does not mark the record dirty, unlike SetNewProgress.
        set => Content = value;
    }

    public void SetNewProgress(DailyTasksProgress progress)
    {
        // Comparing the JSON before and after detects a change of content, not of object, so an
        // equal replacement causes no save.
        var before = Serialize();
        Content = progress;
        if (Serialize() != before)
            SetDirty();
    }

    public void AddSlot()
    {
        // At MaxSlots the clamp returns the present number and nothing is marked dirty.
        var slots = Math.Clamp(Content.numSlots + 1, Shopping.Const.MinSlots, Shopping.Const.MaxSlots);
        if (slots == Content.numSlots)
            return;
        Content.numSlots = slots;
        SetDirty();
    }
}
