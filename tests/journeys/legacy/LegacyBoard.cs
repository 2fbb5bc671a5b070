namespace Hexhold.Journeys;

/// <summary>A window over the real world, for views that no screen holds.</summary>
internal static class LegacyBoard
{
    /// <summary>It lies over the HUD and under the popups.</summary>
    public static RectObject Open()
    {
        var board = Hands.WaitFor<HUDCanvas>().GetInParent<Canvas>()!.Rect.AddPanel("Board", "ui/window", 1800, 960);
        return board.Solid();
    }

    /// <summary>Shows views on a board of their own, and takes it away.</summary>
    public static void OnBoard(Action<RectObject> show)
    {
        var board = Open();
        show(board);
        board.DestroyNow();
    }

    /// <summary>The texts that are shown in a view, in order.</summary>
    public static List<string> TextsIn(Entity view) =>
        [.. view.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text.Length > 0)];

    /// <summary>A stock of free charges, whose next is <paramref name="secondsLeft"/> of a minute away.</summary>
    public static Item Charges(int itemID, int amount, int most, float secondsLeft)
    {
        var item = DataManager.CreateItem(itemID, amount)!;
        item.data.AddParam(ParamType.Max, most);
        item.data.AddParam(ParamType.Time, 60);
        item.data.AddParam(ParamType.Timer, secondsLeft);
        return item;
    }
}
