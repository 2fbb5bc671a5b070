namespace Hexhold.Workbench;

/// <summary>Adds crowds to the scene, one at a time, and counts their units.</summary>
internal sealed class TestBattle : Component
{
    public required Template<TestCombi> _testCombi;
    public required Label _labelCount;
    public int countUnits;

    public void AddUnit()
    {
        var crowd = _testCombi.Instantiate(Object);
        crowd.Combi();
        countUnits += crowd.units.Count;
        _labelCount.Text = $"{countUnits}";
    }
}
