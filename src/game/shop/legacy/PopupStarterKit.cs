namespace Hexhold.Shopping;

/// <summary>What is left of the starter kit's popup: the signal to its cards.</summary>
public static class PopupStarterKit
{
    /// <summary>Opens every <see cref="UICard"/> at once, whatever its delay.</summary>
    public static Action? OpenCards { get; set; }
}
