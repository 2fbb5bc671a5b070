namespace Hexhold.Animation;

/// <summary>Lets a hero's model stand in for its animator's sprite: at its height, in its order, with its tint.</summary>
public sealed class BattleModelLink(AtlasAnimator animator, ModelAnimator model) : Component
{
    private const int FadeOutMilliseconds = 800;

    protected override void LateUpdate()
    {
        if (animator.playingState is not { } state)
            return;
        var color = Color.White;
        if (state.Name == FigureTemplates.FadeOutState)
        {
            // A hero whose time is up is called away, not struck down.
            model.StandUp();
            color.A = 1 - Maths.InverseLerp(0, FadeOutMilliseconds, state.DurationComponent.Time);
        }
        model.Position = state.ActualObject.Position;
        model.Body.SortingOrder = animator.sortingOrder;
        animator.MaterialController.Paint(model.Body, color);
    }
}
