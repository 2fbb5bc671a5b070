namespace Hexhold.Tutoring;

/// <summary>A component made from a template, with an initialisation of its own that can fail.</summary>
public abstract class AbstractTemplate : Component
{
    public bool invokedInstanceInit { get; private set; }

    public string? templatePath { get; private set; }

    public virtual bool InstanceInit(string? path, bool dontDestroyOnLoad, bool reinitialize)
    {
        (invokedInstanceInit, templatePath) = (true, path);
        if (dontDestroyOnLoad && !reinitialize)
            Object.KeepAcrossScenes();
        return OnInstanceInit();
    }

    public virtual void DisableInstance()
    {
        Enabled = false;
        Object.Destroy();
    }

    protected virtual bool OnInstanceInit() => true;
}
