namespace Hexhold.BattleAI;

/// <summary>A development aid that shows, in thousands, how a data-flow graph rates a building.</summary>
public sealed class AIBuildInfo : Component
{
    public TextRenderer label = null!;

    private Figures? _data;

    public void SetData(Figures objData) => _data = objData;

    protected override void LateUpdate()
    {
        if (_data != null)
            label.Text =
                $"PiB: {Thousands(_data.PowerInBuilding)}\nDP: {Thousands(_data.DefensePower)}\n"
                + $"CP: {Thousands(_data.CounterattackPower)}\nFP: {Thousands(_data.FreePower)}\nOP: {Thousands(_data.OffencePower)}";
    }

    private static int Thousands(float power) => (int)(power / 1000f);

    public sealed class Figures
    {
        public float PowerInBuilding;
        public float DefensePower;
        public float CounterattackPower;
        public float FreePower;
        public float OffencePower;
    }
}
