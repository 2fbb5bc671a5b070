namespace Hexhold.App;

/// <summary>Reports a fault in the design data that the game can play on with.</summary>
public static class GameDesignError
{
    public static void Log(string msg) => Engine.Log.Error("=== Game Design Error === " + msg);
}
