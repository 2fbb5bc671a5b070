namespace Hexhold.BattleAI;

/// <summary>A development aid that shows, in thousands, how a data-flow graph rates a building.</summary>
public sealed class AIBuildInfo : Component
{
    public TextRenderer label = null!;

    private ObjData? _data;

    /// <summary>The hidden label of a battle's scene, which a graph's map copies for each building it hears of.</summary>
    public static AIBuildInfo Build()
    {
        var root = new SceneObject(nameof(AIBuildInfo)) { LocalPosition = new Vector3(-2.6f, 1.2f, 0f) };
        root.SetActive(false);
        var text = new TextRenderer
        {
            FontSize = 0.62f,
            Outline = 0.06f,
            Align = Align.Right,
            SortingLayer = SortingLayer.Overlay,
        };
        return root.Add(new AIBuildInfo { label = root.Add(text) });
    }

    public AIBuildInfo CopyUnder(SceneObject parent)
    {
        var copy = Build();
        copy.Object.LocalPosition = Object.LocalPosition;
        copy.Object.SetParent(parent, keepWorldPose: false);
        copy.Object.SetActive(true);
        return copy;
    }

    public void SetData(ObjData objData) => _data = objData;

    protected override void LateUpdate()
    {
        if (_data?.buildData is { } powers)
            label.Text =
                $"PiB: {Thousands(powers.PowerInBuilding)}\nDP: {Thousands(powers.DefensePower)}\n"
                + $"CP: {Thousands(powers.CounterattackPower)}\nFP: {Thousands(powers.FreePower)}\nOP: {Thousands(powers.OffencePower)}";
    }

    private static int Thousands(float power) => (int)(power / 1000f);
}
