/*
 * Moves a crown between two depths: under the wings, behind the points plate, or under the plate's
 * own object, in front of it. The two Play methods share Hop for the movement and then set the
 * label's look and the shine. Build leaves the crown in its lost state, with its holder under the
 * wings.
 */
namespace Hexhold.BattleInterface;

/// <summary>A crown that hops in front of its plate when it is earned, and sinks behind it when it is lost.</summary>
public sealed class CrownView : Component
{
    public static readonly Template<CrownView> Template = new(Build);

    private const float ANIMATION_FIRST_PHASE_SEC = 0.4f;
    private const float ANIMATION_SECOND_PHASE_SEC = 0.4f;
    private const float ANIMATION_OFFSET_Y = 1.5f;
    private const float ANIMATION_SCALE_OFFSET = 1.4f;
    private const float ACTIVATED_COLOR_INTENSITY = 1.15f;

    private Image crown = null!;
    private ShineDecorator scaledShine = null!;
    private CrownPointsView pointsView = null!;
    private RectObject crownCanvas = null!;
    private RectObject wingsCanvas = null!;
    private RectObject labelBackCanvas = null!;
    /// <summary>
    /// Resting height of an earned crown, also used for the top of the hop; Build sets it to 64.
    /// </summary>
    private float ACTIVATE_Y;
    private float DEACTIVATE_Y;
    /// <summary>
    /// Supplies the x of the hop; its y is replaced in both phases.
    /// </summary>
    internal Vector2 position;

    public void SetPoints(int points) => pointsView.SetPoints(points);

    public void PlayActivateAnimation()
    {
        // The plate's object is drawn after the wings, so a crown beneath it in the tree appears
        // in front.
        Hop(labelBackCanvas, ACTIVATE_Y);
        pointsView.Activate();
        scaledShine.Focus(ACTIVATED_COLOR_INTENSITY);
    }

    public void PlayDeactivateAnimation()
    {
        Hop(wingsCanvas, DEACTIVATE_Y);
        pointsView.Deactivate();
        scaledShine.UnFocus();
    }

    private void Hop(RectObject newParent, float landingY)
    {
        // Runs beside the movement below: the scale peaks at 1.4 after 0.2 seconds and is back at
        // 1 after a full second, while the movement takes 0.8 seconds.
        Tween
            .Sequence()
            .Append(scaledShine.Object.TweenScale(new Vector3(ANIMATION_SCALE_OFFSET), 0.2f).SetEase(Ease.Linear))
            .Append(scaledShine.Object.TweenScale(Vector3.One, 0.8f).SetEase(Ease.Linear))
            .BindTo(this);
        // The crown rises to 64 * 1.5 = 96, changes parent there and then lands. At that height
        // the crown, 96 tall, has its lower edge at 48, above the plate's top at 26, so the change
        // of depth doesn't show.
        Tween
            .Sequence()
            .Append(
                crown.Rect.TweenAnchoredPosition(
                    position with
                    {
                        Y = ACTIVATE_Y * ANIMATION_OFFSET_Y,
                    },
                    ANIMATION_FIRST_PHASE_SEC
                )
            )
            .AppendCallback(() => crownCanvas.SetParent(newParent))
            .Append(crown.Rect.TweenAnchoredPosition(position with { Y = landingY }, ANIMATION_SECOND_PHASE_SEC))
            .BindTo(this);
    }

    private static CrownView Build()
    {
        var root = new RectObject("CrownView").Sized(200, 200);
        // The heights are set here because the crown is placed by DEACTIVATE_Y further down.
        var view = root.Add(new CrownView { ACTIVATE_Y = 64, DEACTIVATE_Y = 14 });
        // Made before the plate so that the wings, and a crown held by them, lie behind it.
        view.wingsCanvas = root.AddRect("Wings");
        view.wingsCanvas.AddImage("Ribbon", "ui/ribbon_gold").Sized(400, 130).Object.LocalScale = new Vector3(0.55f);
        view.labelBackCanvas = root.AddPanel("Plate", "ui/pill", 130, 52);
        view.pointsView = view
            .labelBackCanvas.AddValue("Points", "", TextStyle.Light, 110)
            .At(0, 2)
            .Object.Add<CrownPointsView>();
        // Matches the crown's starting place under the wings.
        view.pointsView.Deactivate();
        view.crownCanvas = view.wingsCanvas.AddRect("Holder");
        view.crown = view.crownCanvas.AddIcon("Crown", "icons/crown", 96).At(0, view.DEACTIVATE_Y);
        view.crown.Object.Add(new ImageMaterial { isIndenpendentMaterialInstance = true });
        view.scaledShine = view.crown.Object.Add<ShineDecorator>();
        return view;
    }
}
