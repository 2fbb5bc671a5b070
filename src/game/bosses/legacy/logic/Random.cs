/*
 * Holds a number that other nodes pull through GetValue; Update counts the timer down and redraws,
 * and nothing is pushed.
 */
namespace Hexhold.DataFlowGraph.Tools;

/// <summary>Offers a whole number from -100 to 99, drawn anew every second.</summary>
public sealed class Random : GraphNode
{
    private const int Spread = 100;
    private const float Period = 1;

    public float output;
    public float timer;
    public float value;

    public override void Update()
    {
        // Unless a recipe sets it, timer starts at 0, so the first update draws.
        if (timer <= 0)
        {
            timer = Period;
            value = output = Rng.Range(-Spread, Spread);
        }
        timer -= Time.Delta;
    }

    public override object? GetValue(NodePort port) => output = value;
}
