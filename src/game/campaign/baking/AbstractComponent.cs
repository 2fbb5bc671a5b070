/*
 * Gives the nodes of a bake their logging, failing and reference checks. A failed check goes
 * through ThrowException, whose BakeException unwinds the running jobs until a Job_Wrapper catches
 * it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.CampaignMapBaking;

/// <summary>A node of a bake's graph. What it logs and throws names its class and its object.</summary>
public abstract class AbstractComponent : Component
{
    public virtual void Log(string msg) => Engine.Log.Info(Signed(msg));

    public virtual void LogError(string msg) => Engine.Log.Error(Signed(msg));

    /// <summary>
    /// The attribute lets the compiler treat a reference as not null after a check that ends here,
    /// so an override must throw too.
    /// </summary>
    [DoesNotReturn]
    public virtual void ThrowException(string msg) => throw new BakeException(Signed(msg));

    /// <summary>
    /// Goes by Helper.IsMissing, so a destroyed entity or a released texture fails just as null
    /// does.
    /// </summary>
    protected void CheckMissing([NotNull] object? reference, string name)
    {
        if (Helper.IsMissing(reference))
            ThrowException(name + " is missing (null).");
    }

    protected void CheckMissing([NotNull] string? text, string name)
    {
        if (string.IsNullOrEmpty(text))
            ThrowException(name + " is missing.");
    }

    protected void InitComponent<T>([NotNull] T? component, Action initializer)
        where T : Component
    {
        if (component is null)
            ThrowException($"{typeof(T).Name} component missing.");
        initializer();
    }

    private string Signed(string msg) => $"{GetType().Name}: {msg}\nObject: {Name}";
}
