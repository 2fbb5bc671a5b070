using System.Reflection;

namespace Hexhold.Engine;

/// <summary>The components that take one callback, in order of enabling. They may come and go while it runs.</summary>
internal sealed class PhaseList(FramePhase phase, string callbackName)
{
    private readonly List<Component?> _components = [];
    private readonly Dictionary<Type, bool> _overrides = [];
    private bool _hasGaps;

    /// <summary>Lists the component if its class has the callback, so idle ones cost nothing per frame.</summary>
    public void Add(Component component)
    {
        var type = component.GetType();
        if (!_overrides.TryGetValue(type, out var takesPart))
        {
            var method = type.GetMethod(callbackName, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes);
            _overrides[type] = takesPart = method?.DeclaringType != typeof(Component);
        }
        if (!takesPart)
            return;
        _components.Add(component);
        component.Slots[(int)phase] = _components.Count;
    }

    public void Remove(Component component)
    {
        ref var slot = ref component.Slots[(int)phase];
        if (slot == 0)
            return;
        _components[slot - 1] = null;
        slot = 0;
        _hasGaps = true;
    }

    /// <summary>Calls the components listed now; those that join meanwhile wait for the next run.</summary>
    public void Run()
    {
        if (_hasGaps)
            CloseGaps();
        for (int i = 0, count = _components.Count; i < count; i++)
            Call(_components[i]);
    }

    /// <summary>Calls and removes every component, also those that join meanwhile.</summary>
    public void Drain()
    {
        for (var i = 0; i < _components.Count; i++)
        {
            if (_components[i] is not { } component)
                continue;
            Remove(component);
            Call(component);
        }
        _components.Clear();
    }

    private void Call(Component? component)
    {
        try
        {
            component?.Run(phase);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private void CloseGaps()
    {
        _components.RemoveAll(static component => component is null);
        for (var i = 0; i < _components.Count; i++)
            _components[i]!.Slots[(int)phase] = i + 1;
        _hasGaps = false;
    }
}
