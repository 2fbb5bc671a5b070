using System.Diagnostics.CodeAnalysis;

namespace Hexhold.App;

/// <summary>Throws a design-data exception when a condition holds.</summary>
public static class GameDesignExceptionExtension
{
    public static void GameDesignException([DoesNotReturnIf(true)] this bool isError, string message)
    {
        if (isError)
            throw new App.GameDesignException(message);
    }
}
