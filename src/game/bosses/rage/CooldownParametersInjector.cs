/*
 * Walks through the boss's cooldowns and sets the length of each from the parameter named by its
 * key plus a suffix. Both blackboards must be injected before InitBehavior runs.
 */
namespace Hexhold.Bosses;

/// <summary>Gives each of a boss's cooldowns its length from the design numbers.</summary>
public sealed class CooldownParametersInjector
    : Component,
        IDependencyReceiver<ParametersBlackboard>,
        IDependencyReceiver<CooldownsBlackboard>,
        IInitiableBehavior
{
    internal string _parameterSuffix = "_COOLDOWN";

    private ParametersBlackboard _parametersBlackboard = null!;
    private CooldownsBlackboard _cooldownsBlackboard = null!;

    public void Inject(ParametersBlackboard parameters) => _parametersBlackboard = parameters;

    public void Inject(CooldownsBlackboard cooldowns) => _cooldownsBlackboard = cooldowns;

    public void InitBehavior()
    {
        foreach (var (key, cooldown) in _cooldownsBlackboard)
        {
            // For a key "STOMP" the parameter is "STOMP_COOLDOWN", and a value of 3 means three
            // seconds. If it is missing, the error is logged, the cooldown keeps its own length
            // and the loop goes on.
            if (_parametersBlackboard.TryGet(key + _parameterSuffix, out var seconds))
                cooldown.SetCooldownTime(TimeSpan.FromSeconds(seconds));
            else
                Log.Error($"The key {key}{_parameterSuffix} wasn't found");
        }
    }
}
