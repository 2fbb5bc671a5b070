/*
 * Update counts frames and sums their time, and once more than a second has gathered it rewrites
 * the label. Battle figures are added only while a battle state exists; otherwise the frame count
 * stands alone.
 */
namespace Hexhold.BattleCore;

/// <summary>A development aid: frames per second, squads and path statistics, once a second.</summary>
public sealed class BattleDebugInfo : Component
{
    public static readonly Template<BattleDebugInfo> Template = new(Build);

    public Label text = null!;

    private int _counter;
    private float _timer;

    protected override void OnCreate() => text.Text = "";

    protected override void Update()
    {
        _counter++;
        _timer += Time.Delta;
        if (_timer <= 1f)
            return;

        text.Text = $"FPS: {_counter}" + (BattleManager.instance?.battleState is { } state ? Describe(state) : "");
        // Subtracting instead of zeroing carries the excess over: 1.02 seconds leaves 0.02 for the
        // next count.
        _timer -= 1f;
        _counter = 0;
    }

    private static string Describe(BattleState state)
    {
        var finder = BattleManager.pathfinder;
        // Takes one lookup per stored path as its first use: 10 hits on 4 paths give 6 reused. The
        // clamp covers paths that are stored but not yet fetched.
        var reused = Math.Max(0, NavMeshPathCache.usedPathsCount - NavMeshPathCache.cachedPathsCount);
        return $"\nUnits: {state.SquadsOnField.Count}\n\n- Paths -\nCached: {NavMeshPathCache.cachedPathsCount}\nReused: {reused}"
            + $"\nA.now: {finder.usedAgentsCount}, {finder.enqueuedCount}\nA.max: {finder.maxUsedAgents}, {finder.maxEnqueued}";
    }

    private static BattleDebugInfo Build()
    {
        var root = new RectObject("DebugInfo").Sized(300, 290);
        root.AddImage("Plate", "ui/navy").Stretch();
        return root.Add(
            new BattleDebugInfo { text = root.AddParagraph("Text", "", TextStyle.LightSmall, 260, 260, Align.TopLeft) }
        );
    }
}
