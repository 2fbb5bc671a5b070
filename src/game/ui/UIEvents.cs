/*
 * Holds shared game events, each created once under its own event name.
 */
namespace Hexhold.UI;

/// <summary>Windows and the language.</summary>
public static class UIEvents
{
    public static readonly GameEvent LanguageChanged = new(EventName.LanguageChanged);
    public static readonly GameEvent PopupOpen = new(EventName.PopupOpen);
}
