namespace Hexhold.App;

/// <summary>Hears the text messages of the <see cref="AppEventCenter"/>.</summary>
public interface IStringEventHandler
{
    void StringEvent(string message);
}
