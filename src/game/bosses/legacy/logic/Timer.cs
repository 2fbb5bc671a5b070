namespace Hexhold.DataFlowGraph;

/// <summary>Fires after each period, and once more when the last is over.</summary>
public sealed class Timer : GraphNode
{
    /// <summary>The period. While its port is connected, the timer waits for a value there.</summary>
    public float time;

    /// <summary>The periods still to run; 0 repeats for ever.</summary>
    public float iteration;
    public float timer;
    public bool complete;
    public bool finish;

    private bool _active;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        timer = time;
        _active = !CheckConnection(nameof(time));
    }

    public override void ReceiveData(NodeData data, string fieldName)
    {
        if (fieldName == nameof(time))
        {
            timer = time = data.valueFloat;
            _active = true;
        }
        else if (fieldName == nameof(iteration))
            iteration = data.valueFloat;
    }

    public override void Update()
    {
        if (!_active || (timer -= Time.Delta) > 0)
            return;
        SendData(nameof(complete), new NodeData(complete = true));
        if (--iteration != 0)
            timer = time;
        else
        {
            (_active, timer) = (false, 0);
            SendData(nameof(finish), new NodeData(finish = true));
        }
        iteration = MathF.Max(iteration, 0);
    }
}
