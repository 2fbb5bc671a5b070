namespace Hexhold.Workbench;

/// <summary>A journey that shows screens and takes their pictures, for ./dev shots. ./dev check runs it without a window.</summary>
public abstract class Gallery : Journey
{
    /// <summary>Lets what is opening come to rest, and takes its picture under the language's code.</summary>
    protected static void Shoot(string name, float afterSeconds = 0.8f)
    {
        WaitSeconds(afterSeconds);
        Picture($"{Texts.Language}-{name}");
    }

    /// <summary>Opens a popup, fills it and takes its picture. The popup stays open.</summary>
    protected static T ShootPopup<T>(Action<T>? fill = null, string variant = "")
        where T : PopupBase
    {
        var popup = PopupManager.ShowPopup<T>();
        fill?.Invoke(popup);
        Shoot(typeof(T).Name + variant);
        return popup;
    }

    /// <summary>Runs the steps once in each language.</summary>
    protected static void InEveryLanguage(Action show)
    {
        foreach (var language in Texts.Languages)
        {
            Texts.SetLanguage(Texts.DefaultLanguage = language.Code);
            UIEvents.LanguageChanged.Send();
            show();
        }
    }
}
