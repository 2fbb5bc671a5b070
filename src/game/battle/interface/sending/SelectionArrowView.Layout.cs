/*
 * Assembles the arrow's canvas and wires its parts into the view and the controller. The live
 * arrow is a root at the start point with a body inside, which PointAt turns and stretches. A sent
 * arrow has the same shape, so PlaySelectAnimationAndHide can copy position, rotation and size
 * onto it. The animator turns the view's state integer into showing or hiding the live body.
 */
namespace Hexhold.BattleInterface;

public sealed partial class SelectionArrowView
{
    /// <summary>The canvas with the arrow and its controller.</summary>
    public static readonly Template<UISelectionArrowController> CanvasTemplate = new(Build);

    private const float ArrowWidth = 96f;
    private const float SentFadeTime = 0.6f;

    private static UISelectionArrowController Build()
    {
        var canvas = Canvas.Build("Arrow Direct Canvas", Camera.Main);
        canvas.SortingLayer = SortingLayer.UI;
        canvas.SortingOrder = -1;
        canvas.ReceivesInput = false;
        var view = canvas.Object.Add(new SelectionArrowView { prefArrow = new(BuildSentArrow) });

        view._targetRing = canvas.Rect.AddImage("TargetRing", "ui/target_ring").Hidden().Rect;
        view.root = canvas.Rect.AddRect("Root").Sized(0f, 0f);
        view.arrow = AddBody(view.root).Hidden();
        view.imageOn = view.arrow.AddImage("On", "ui/drag_arrow_blue").Stretch().Object;
        view.imageOff = view.arrow.AddImage("Off", "ui/drag_arrow_grey").Stretch().Hidden().Object;
        view.anim = view
            .root.Add<Animator>()
            .AddState("shown", () => Switch(view.arrow, true))
            .AddState("hidden", () => Switch(view.arrow, false))
            .OnInteger(ANIMATOR_STATE_INTEGER, (int)ArrowDirectState.Show, "shown")
            .OnInteger(ANIMATOR_STATE_INTEGER, (int)ArrowDirectState.Hide, "hidden");

        var notice = canvas.Rect.AddRect("NoStamina").Sized(0f, 0f).Hidden();
        var plate = notice.AddPanel("Plate", "ui/pill", 330f, 56f).At(0f, -50f);
        plate.AddIcon("Icon", "icons/stamina", 56f).Anchor(Align.Left).At(4f, 2f);
        plate.AddText("Text", "Battle.NoStamina", TextStyle.Light with { Color = Theme.Bad }, 250f).At(22f, 2f);
        view._textNotEnergy = notice;

        var selector = canvas.Object.AddChild("TipSelector");
        // The selector requires the agent on its own object from OnCreate on, so the agent is
        // added first.
        selector.Add<NavMeshAgent2D>();
        view._movablePositionSelector = selector.Add<MovablePositionSelector>();

        return canvas.Object.Add(
            new UISelectionArrowController
            {
                _selectionArrowView = view,
                fromClickAreaRadiusWorld = 2.6f,
                toClickAreaRadiusWorld = 2.8f,
            }
        );
    }

    private static RectObject BuildSentArrow()
    {
        var root = new RectObject("SentArrow").Sized(0f, 0f);
        // The body must stay the first child, since the view sizes the copy through Children[0].
        var image = AddBody(root).AddImage("Look", "ui/drag_arrow_blue").Stretch();
        // The default state fades the image and then destroys the whole copy, so the view keeps no
        // reference to it.
        root.Add(new Animator { DefaultState = "fade" })
            .AddState("fade", () => image.TweenAlpha(0f, SentFadeTime).OnComplete(() => root.Destroy()));
        return root;
    }

    /// <summary>
    /// The pivot at the middle of the bottom edge and a height of zero let PointAt lengthen the
    /// arrow from the start point towards the tip.
    /// </summary>
    private static RectObject AddBody(RectObject root) => root.AddRect("Body").Pivoted(0.5f, 0f).Sized(ArrowWidth, 0f);

    /// <summary>
    /// Switches at once and returns null, as there is no tween to play.
    /// </summary>
    private static Tween? Switch(SceneObject body, bool isOn)
    {
        body.SetActive(isOn);
        return null;
    }
}
