namespace Hexhold.Workbench;

/// <summary>A crowd of units that writes vectors to its material every second. No shader reads them.</summary>
internal sealed class TestCombi : Component
{
    public const int CrowdSize = 80;

    public readonly List<TestUnit> units = [];
    public required Template<TestUnit> _prefUnit;
    public required Renderer mesh;
    public Vector4[] posUnits = new Vector4[CrowdSize];

    /// <summary>Asks for one write ahead of the timer.</summary>
    public bool updateShader;
    public float timer;

    public void Combi()
    {
        for (var i = 0; i < CrowdSize; i++)
        {
            units.Add(_prefUnit.Instantiate(Object));
            units[^1].Object.LocalPosition = TestUnit.RandomPlace();
        }
    }

    protected override void Update()
    {
        timer -= Time.Delta;
        if (timer <= 0)
            (timer, posUnits[0].X, updateShader) = (1, Rng.Range(-5f, 5f), true);
        if (updateShader)
            mesh.Material?.SetVectors("_Directs", posUnits);
        updateShader = false;
    }
}
