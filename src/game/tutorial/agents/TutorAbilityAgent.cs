/*
 * Links a lesson to one ability of the battle interface. OnCreate finds the ability's controller
 * through HumanSelector, gives it this agent and redirects the button marker to its object, then
 * takes the centre of the drop area from a marked object. IsPositionValid measures a drop against
 * that centre, and the On methods turn ability events into tutorial messages.
 */
namespace Hexhold.Tutoring;

/// <summary>Teaches one ability: marks its button, keeps the drop near a marked spot, and reports what happens.</summary>
public sealed class TutorAbilityAgent : Component
{
    /// <summary>Is pointed at the ability's button.</summary>
    public MarkedObject? SetupAbilityMarker;
    public AbilityType AbilityType;
    public string TargetAreaMarker = "";
    public float AreaRadius;

    /// <summary>How many times wider than high the area is.</summary>
    public float AreaAspectRatio = 1;

    /// <summary>
    /// Read once in OnCreate, so the area doesn't follow a target that moves later.
    /// </summary>
    private Vector3 areaPosition;

    /// <summary>
    /// Stretching the vertical offset turns the circle into an ellipse: with radius 2 and ratio 2,
    /// the offsets (2, 0) and (0, 1) just pass, while (0, 2) is measured as 4 and fails.
    /// </summary>
    public bool IsPositionValid(Vector2 position) =>
        !Tutor.isTutorActive
        || ((areaPosition.XY - position) * new Vector2(1, AreaAspectRatio)).Length() <= MathF.Abs(AreaRadius);

    public void OnAbilityIsReady(AbilityType type) => Tutor.SendCustomMessage($"Tutorial.AbilityIsReady.{type}");

    public void OnAbilitySelected(AbilityType type) => Tutor.SendCustomMessage($"Tutorial.AbilitySelected.{type}");

    public void OnAbilityReleased(AbilityType type, bool isAbilitySent) =>
        Tutor.SendCustomMessage($"Tutorial.{(isAbilitySent ? "AbilitySent" : "AbilityNotSent")}.{type}");

    protected override void OnCreate()
    {
        if (Scenes.Find<HumanSelector>()?.GetAbilityUIViewController(AbilityType) is not { } abilityController)
        {
            Log.Error($"{nameof(TutorAbilityAgent)}: Can't find {nameof(HumanSelector)}");
            return;
        }

        abilityController.SetTutorAbilityAgent(this);
        SetupAbilityMarker?.OverrideActualObject(abilityController.Object);
        if (TutorHelper.FindMarked(TargetAreaMarker) is { } target)
            areaPosition = target.Position;
        else
            Log.Error($"{nameof(TutorAbilityAgent)}: Can't find target marker {TargetAreaMarker}");
    }
}
