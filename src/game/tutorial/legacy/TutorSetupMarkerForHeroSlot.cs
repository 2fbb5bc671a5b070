namespace Hexhold.Tutoring;

/// <summary>Checks that the panel of a hero's slots is there. It marks nothing.</summary>
public sealed class TutorSetupMarkerForHeroSlot : Component
{
    public MarkedObject? SetupMarkedObject;
    public SlotType SlotType;

    protected override void OnCreate()
    {
        if (Scenes.Find<UIPanelItems>() is null)
            Log.Error($"{nameof(TutorSetupMarkerForHeroSlot)}: Can't find UIPanelHero");
    }
}
