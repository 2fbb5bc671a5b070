namespace Hexhold.Units;

/// <summary>Names the buildings of a field that its goal is about.</summary>
public sealed class GoalsLevelContainer : Component
{
    internal List<BuildingPresenterImplementation?> _goals = [];

    protected override void OnStart()
    {
        foreach (var goal in _goals)
        {
            if (goal is null)
            {
                Log.Error("GAMEDESIGN EXCEPTION!!!! ДОБАВЛЕНЫ ПУСТЫЕ ЭЛЕМЕНТЫ В GOAL CONTAINER");
                return;
            }
            goal.SetGoal();
        }
    }
}
