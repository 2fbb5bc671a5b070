namespace Hexhold.Units;

public sealed partial class BossUIController
{
    /// <summary>Adds a health bar at a height above a character's feet.</summary>
    public static BossUIController AddTo(SceneObject character, float height)
    {
        var root = character.AddPivot("HealthBar", y: height);
        return root.Add(
            new BossUIController
            {
                barScale = root.AddWorldBar("ui/fill_red", FullWidth, 0.34f),
                healthText = root.AddNumber("Health", 0.42f),
            }
        );
    }
}
