/*
 * Holds one component per type argument, together with its configuration, in statics that each
 * closed type has to itself. CreateSingleton loads the configured template, activates the copy,
 * registers its component and calls InstanceInit, whose result becomes isAvailable. A component
 * also registers itself in OnCreate, once InstanceConfig has filled the statics. The template path
 * must be set before CreateSingleton is called, because Load returns null for a null path.
 */
namespace Hexhold.Tutoring;

/// <summary>The one instance of <typeparamref name="T"/>, made on demand from the template that the class configures.</summary>
public abstract class AbstractTemplateSingleton<T> : AbstractTemplate
    where T : AbstractTemplateSingleton<T>, new()
{
    private const float CloneLifetime = 0.01f;

    private static T? _instance;

    /// <summary>
    /// A destroyed component counts as none, so another can take its place without the field being
    /// cleared first.
    /// </summary>
    public static T? instance => _instance.OrNull();

    /// <summary>The instance has initialised.</summary>
    public static bool isAvailable { get; private set; }

    protected static string? staticConfig_templatePath { get; set; }
    protected static bool staticConfig_dontDestroyOnLoad { get; set; } = true;
    protected static bool staticConfig_killCloneSceneObjects { get; set; } = true;
    protected static string staticConfig_logClassName { get; set; } = typeof(T).Name;

    /// <summary>Makes and initialises the instance, unless there is one. A failure is not logged.</summary>
    public static bool CreateSingleton()
    {
        // An existing instance is enough here, even one that has not initialised; isAvailable
        // tells the two apart.
        if (instance is not null)
            return true;
        if (TemplateResources.Load(staticConfig_templatePath)?.InstantiateObject() is not { } made)
            return false;

        made.SetActive(true);
        // The component's own OnCreate may have registered it by now; otherwise it is found or
        // added here.
        if (instance is null)
            SetAsSingleton(made.GetOrAdd<T>());
        if (instance!.InstanceInit(staticConfig_templatePath, staticConfig_dontDestroyOnLoad, reinitialize: false))
            return true;

        instance?.DisableInstance();
        return false;
    }

    /// <summary>Registers the component, or removes it as a duplicate.</summary>
    public static bool SetAsSingleton(T component)
    {
        // Registering the same component twice succeeds, so OnCreate and CreateSingleton can both
        // do it.
        if (instance is not { } existing || existing == component)
        {
            _instance = component;
            if (staticConfig_dontDestroyOnLoad)
                component.Object.KeepAcrossScenes();
            return true;
        }

        var duplicate = $"Another {typeof(T).Name} on '{component.Name}' ({component.Object.Id})";
        // If both sit on one object, destroying that object would take the instance with it, so
        // only the component goes.
        if (staticConfig_killCloneSceneObjects && component.Object != existing.Object)
        {
            LogWarning($"{duplicate} is destroyed with its object; the instance is on {existing.Object.Id}.");
            component.Object.Destroy(CloneLifetime);
        }
        else
        {
            LogWarning($"{duplicate} is destroyed.");
            component.DestroyNow();
        }
        return false;
    }

    public static void ResetStaticVariables()
    {
        (staticConfig_templatePath, staticConfig_logClassName) = (null, typeof(T).Name);
        staticConfig_dontDestroyOnLoad = staticConfig_killCloneSceneObjects = true;
        isAvailable = false;
    }

    /// <summary>A failure that only the caller hears of; the text tells the reader of the code what went wrong.</summary>
    public static bool Error(string text) => false;

    public static string FormatLogMsg(string text) => $"[{staticConfig_logClassName}] {text}";

    public static void LogMessage(string text) => Log.Info(FormatLogMsg(text));

    public static void LogWarning(string text) => Log.Warning(FormatLogMsg(text));

    public static void LogError(string text) => Log.Error(FormatLogMsg(text));

    public override bool InstanceInit(string? path, bool dontDestroyOnLoad, bool reinitialize) =>
        isAvailable = base.InstanceInit(path, dontDestroyOnLoad, reinitialize);

    /// <summary>
    /// The field is cleared before the object is destroyed, so OnDestroy no longer recognises
    /// itself as the instance and leaves the static configuration for the next CreateSingleton.
    /// </summary>
    public override void DisableInstance()
    {
        (isAvailable, _instance) = (false, null);
        base.DisableInstance();
    }

    /// <summary>Sets the class's static configuration.</summary>
    protected abstract void InstanceConfig();

    protected override void OnCreate()
    {
        InstanceConfig();
        SetAsSingleton((T)this);
    }

    protected override void OnDestroy()
    {
        // A duplicate on its way out must not wipe the configuration of the registered instance.
        if (_instance == this)
            ResetStaticVariables();
    }
}
