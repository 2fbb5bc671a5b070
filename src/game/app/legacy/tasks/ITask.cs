namespace Hexhold.CallbackTasks;

/// <summary>Work that reports through callbacks, can be started later, and can be followed by many.</summary>
public interface ITask
{
    /// <summary>Starts the work now, or after a pause of game time. A pause outlasts scenes and cannot be called off.</summary>
    ITask Run(float pause = 0);

    /// <summary>Drops all callbacks: now, or from inside one of them when the delivery ends.</summary>
    ITask Unsubscribe();

    /// <summary>Drops all callbacks after the next success.</summary>
    ITask UnsubscribeOnSuccess();

    /// <summary>Drops all callbacks after the next error.</summary>
    ITask UnsubscribeOnError();
}
