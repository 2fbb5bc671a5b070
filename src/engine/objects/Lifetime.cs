using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Engine;

/// <summary>Treats destroyed objects and components as absent.</summary>
public static class Lifetime
{
    /// <summary>Whether the reference is neither null nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this Entity? entity) => entity is { IsDestroyed: false };

    /// <summary>The reference, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? entity)
        where T : Entity => entity.IsAlive() ? entity : null;

    /// <summary>Whether any reference, such as a delegate's target, is a destroyed object or component.</summary>
    public static bool IsDestroyed(object? reference) => reference is Entity { IsDestroyed: true };

    /// <summary>Disposes of the subscription when its owner is destroyed.</summary>
    public static T AddTo<T>(this T disposable, Entity owner)
        where T : IDisposable
    {
        owner.Own(disposable);
        return disposable;
    }
}
