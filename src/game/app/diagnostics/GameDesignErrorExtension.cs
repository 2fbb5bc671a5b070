namespace Hexhold.App;

/// <summary>Logs a design-data error when a condition holds.</summary>
public static class GameDesignErrorExtension
{
    public static void GameDesignError(this bool isError, string message)
    {
        if (isError)
            App.GameDesignError.Log(message);
    }
}
