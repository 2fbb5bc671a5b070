namespace Hexhold.UI;

/// <summary>Where the game's own pages are. An address left empty hides the buttons that lead there.</summary>
public sealed record LinkSettings(string Site = "", string StorePage = "")
{
    public static LinkSettings Current =>
        field ??= Json.Read<LinkSettings>(Content.ReadText("data/links.json")) ?? new();
}
