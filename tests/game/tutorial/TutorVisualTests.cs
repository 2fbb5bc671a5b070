/*
 * Checks what the player sees and can click during a tutorial: the mask and its holes, the
 * pointing hand, the battle arrow, the projector and the camera lookup. The constructor starts the
 * engine anew for each test case with one step that ends on a click on the mask, so a completed
 * tutorial tells that the mask took the click. Cut shows the mask and opens a hole over a marked
 * element; frames must then be played before pixels or clicks are checked. Pixel checks read the
 * alpha byte of the mask's texture, which has one pixel for 4 screen pixels each way.
 */
namespace Hexhold.Tests.Tutoring;

public sealed class TutorVisualTests : TutorTest
{
    private static readonly Vector2 Middle = Screen.Rect.Center;

    public TutorVisualTests() =>
        Start(Waiting("10", setUp: step => step.CompleteParams.EventType = TutorEventTypes.TutorMaskClicked));

    [Fact]
    public void TheMaskFadesToHalfOnRealTimeAndHoldsClicksUntilItHasFadedOut()
    {
        Tutor.PauseGame();
        Tutor.activeStep!.ShowMask();
        // The game is paused, so only real time can move the fade. It reaches 0.5 in about 0.2
        // seconds, hence 0.25 after 0.1; fading out, the mask still holds input at that point.
        Seconds(0.1f);
        Assert.Equal(0.25f, Mask.currentMaskAlpha, 0.02f);
        Seconds(0.15f);
        Assert.Equal(0.5f, Mask.currentMaskAlpha);

        Tutor.activeStep.HideMask();
        Seconds(0.1f);
        Assert.True(Tutor.holdsInput);
        Seconds(0.15f);
        Assert.Equal((false, 0f), (Tutor.holdsInput, Mask.currentMaskAlpha));
    }

    [Theory]
    [InlineData(540, 90, false, true)]
    [InlineData(15, 90, false, true)]
    [InlineData(15, 110, false, false)]
    [InlineData(540, 0, true, false)]
    public void AClickGoesToTheGameInsideAnOpenHoleAndElseToTheMask(
        float cameraSize,
        float offset,
        bool isForbidden,
        bool reachesGame
    )
    {
        var clicks = 0;
        var plate = MarkedRect("Plate", 300, 0);
        // The button reaches 300 to each side of the plate's middle, beyond the largest offset of
        // 110, so a click that misses it was stopped by the mask.
        plate.AddRect("Button").Sized(600, 600).Add<Button>().Clicked += () => clicks++;
        Tutor.SetCameraSize(cameraSize);
        Cut("Plate").ForbidClickThroughHole = isForbidden;
        Step(2);

        // The hole takes clicks up to 100 from its middle and the light reaches 120. An offset of
        // 90 therefore reaches the game, while 110 looks open but still hits the mask. The camera
        // size must not matter.
        Click(Middle + new Vector2(300 + offset, 0));
        Assert.Equal((reachesGame ? 1 : 0, !reachesGame), (clicks, Tutor.IsTutorialCompleted()));
    }

    [Fact]
    public void AHoleIsClearWithASoftEdgeFollowsItsElementAndIsPaintedOnlyWhenItChanges()
    {
        var plate = MarkedRect("Plate");
        var texture = (PixelTexture)TutorScreenMaskRenderer.instance!.Picture!.Texture;
        byte DimAt(int x) => texture.Pixels[(texture.Height / 2 * texture.Width + (960 + x) / 4) * 4 + 3];
        Cut("Plate");
        Step(2);
        // The light ends 120 from the middle, so 0 is clear, 160 is fully dim and 130 lies on the
        // soft edge. Dim pixels read 255 although the mask's own alpha stops at 0.5, so the
        // texture holds the shape and not the fade.
        Assert.Equal((0, 255), (DimAt(0), DimAt(160)));
        Assert.InRange(DimAt(130), 40, 215);

        var version = texture.Version;
        Step(30);
        Assert.Equal(version, texture.Version);

        plate.At(400, 0);
        Step();
        Assert.Equal((255, 0), (DimAt(0), DimAt(400)));
        plate.SetActive(false);
        Step();
        Assert.Equal(255, DimAt(400));
    }

    [Fact]
    public void AHoleMayTakeTheShapeOfItsElementsPicture()
    {
        var corner = new PixelTexture(2, 2);
        // Only the pixel at column 0, row 1 is opaque, so just that quarter of the plate may open.
        // Being a fifth larger, the light reaches 120 by 60 from the middle, which puts the three
        // points checked below inside its outline.
        corner.Pixels[2 * 4 + 3] = byte.MaxValue;
        var plate = MarkedRect("Screen").AddRect("Plate").Stretch();
        plate.Add(new Image { Sprite = Sprite.FromTexture(corner) });
        plate.Add(new MarkedObject { UniqueName = "Plate" });
        Cut("Plate").AutoSprite = true;
        Step(2);

        var texture = (PixelTexture)TutorScreenMaskRenderer.instance!.Picture!.Texture;
        byte DimAt(int x, int y) => texture.Pixels[((540 + y) / 4 * texture.Width + (960 + x) / 4) * 4 + 3];
        Assert.Equal((0, 255, 255), (DimAt(-100, 50), DimAt(100, 50), DimAt(-100, -50)));
    }

    [Fact]
    public void AColliderHoleIsJudgedByItsOwnCameraAndClosesWithItsObject()
    {
        var (field, asking) = (BattleCamera(), MarkedRect("Plate").Canvas!.Camera);
        var tower = MarkedThing("Tower", 10, 0);
        tower.Add(new CircleCollider2D { Radius = 2 });
        var hole = Director.Object.Add(new TutorMaskHoleCollider2D { MarkedObject = "Tower" });
        // The question comes with the canvas's camera, but the point is made with the battle
        // camera, through which the hole must judge it.
        bool Passes(float x) => Tutor.IsRaycastAllowed(field.WorldToScreenPoint(new Vector3(x, 0, 0)).XY, asking);
        Tutor.activeStep!.ShowMask();
        Step();
        // The tower stands at 10 with a radius of 2, so the hole ends at 12.
        Assert.Equal((true, false), (Passes(11.9f), Passes(12.1f)));

        hole.DrawHoleGeometry(Color.Green, Color.Red);
        Assert.Equal(Color.Green, Scenes.Find<LineRenderer>()!.Color);
        tower.SetActive(false);
        Step();
        Assert.False(Passes(10));
        Assert.Null(Scenes.Find<LineRenderer>());
    }

    [Fact]
    public void AHandHiddenBetweenTwoRepeatsStaysHidden()
    {
        var agent = Director.Object.Add(new TutorHandAgent { RepeatDelay = 1 });
        var plays = 0;
        agent.hand._executeBeforePlay += () => plays++;
        agent.Play_DoubleClick();
        // This is long enough for two plays but not for a third, so disabling the agent now must
        // also cancel the repeat that is still due.
        Seconds(3.2f);
        Assert.Equal(2, plays);

        agent.Enabled = false;
        Seconds(3);
        Assert.Equal((2, false), (plays, agent.hand.IsPlaying));
    }

    [Fact]
    public void AHandToldToClickInTheMiddleOfADragStopsMoving()
    {
        var agent = Director.Object.Add<TutorHandAgent>();
        agent.hand.SetFromToPositions(Vector3.Zero, new Vector3(400, 0, 0));
        agent.Play_ShowMoveHide();
        Until(() => agent.hand.Position.X > 100);

        // The click belongs at the position where the drag began. If the move were still running,
        // it would carry the hand away from there.
        agent.Play_Click();
        Seconds(0.5f);
        AssertNear(Vector2.Zero, agent.hand.Position.XY);
    }

    [Theory]
    [InlineData(10, 0, 9, 1)]
    [InlineData(10, 3, 3, 1)]
    [InlineData(2, 0, 1, 0.5f)]
    public void TheArrowReachesFromItsOffsetTowardsTheTargetAndShrinksAway(
        float distance,
        float maxLength,
        float length,
        float alpha
    )
    {
        BattleCamera();
        var arrow = TutorBattleArrowView.Template.Instantiate();
        var body = arrow.GetInChildren<SpriteRenderer>()!;
        (arrow.inertia, arrow.startArrowOffset, arrow.maxArrowLength) = (false, 1, maxLength);
        arrow.SetStartPosition(new Vector3(5, 5, 0)).SetEndPosition(new Vector3(5 - distance, 5, 0));
        // The offset of 1 puts the near end at 4. A target 10 away leaves a length of 9, or 3 when
        // limited, and a limit of 0 means none. At 2 away the length is 1 and the arrow is half
        // transparent. Without inertia no frame is needed.
        AssertNear(new Vector2(4 - length, 4), new Vector2(body.Bounds.Min.X, body.Bounds.Max.X));
        Assert.Equal(alpha, body.Alpha, 0.01f);

        arrow.HideToStart();
        Seconds(0.5f);
        Assert.False(body.Enabled);
    }

    [Fact]
    public void TheSharedProjectorOutlivesItsBorrowersAndGoesWholeWhenReplaced()
    {
        static TutorProjectorAgent Create() =>
            SceneObject
                .Create("Step")
                .Add(
                    new TutorProjectorAgent
                    {
                        _projectorViewTemplate = TutorProjectorView.Template,
                        _createAsShared = true,
                    }
                );

        BattleCamera();
        MarkedThing("Mill", 8, -3);
        var creator = Create();
        creator.ShowImmediately();
        var view = Scenes.Find<TutorProjectorView>()!;
        creator.Object.DestroyNow();

        var borrower = SceneObject.Create("Step").Add(new TutorProjectorAgent { _useSharedProjector = true });
        // The borrower is destroyed right after it starts the move, so the view itself must carry
        // the move to its end.
        borrower.TweenPositionToMarkedObject("Mill");
        borrower.Object.DestroyNow();
        Seconds(1.1f);
        Assert.Equal(TutorProjectorView.States.Visible, view.State);
        AssertNear(new Vector2(8, -3), view.Position.XY);

        Create();
        Step();
        Assert.True(view.Object.IsDestroyed);
    }

    [Fact]
    public void AProjectorTakesItsExtrasAndEmittersAlong()
    {
        BattleCamera();
        var view = TutorProjectorView.Template.Instantiate();
        var glow = view.Object.Add(new MaterialColor { color = Color.White.WithAlpha(0.5f) });
        var motes = view.Object.Add(new ParticleSystem { Shape = new() { Scale = new Vector2(3, 1) } });
        (view._extraFadingObjects, view._preserveShapeAspect) = (
            view.Object.Add(new FadeColorAdapters { _colorAdapterList = [glow] }),
            [motes]
        );

        view.RunCommand(TutorProjectorView.Commands.ShowSmoothly, brightness: 0.5f, thickness: 2, -1, -1);
        Seconds(0.6f);

        // Brightness multiplies the glow's own alpha, 0.5 * 0.5 = 0.25. Thickness 2 stretches the
        // emitter's height from 1 to 2 and leaves its width at 3.
        Assert.Equal((0.25f, new Vector2(3, 2)), (glow.color.A, motes.Shape!.Value.Scale));
    }

    [Fact]
    public void ATaggedCameraIsLookedForAgainWhenTheFirstIsGone()
    {
        var selector = new CameraSelector(CameraSelector.CameraTypes.TaggedCamera) { CameraTag = Camera.MainTag };
        var first = BattleCamera();
        Assert.Same(first, selector.GetCamera());

        first.Object.DestroyNow();
        Assert.Null(selector.GetCamera());
        // Arguments are evaluated from left to right, so the new camera exists before the selector
        // looks again.
        Assert.Same(BattleCamera(), selector.GetCamera());
    }

    /// <summary>
    /// With a ratio of 2 a vertical distance weighs double: 0.6 upwards counts as 1.2 and is
    /// refused, while 0.6 sideways is accepted.
    /// </summary>
    [Theory]
    [InlineData(0.6f, 0, true)]
    [InlineData(0, 0.6f, false)]
    public void AnAbilityMayBeDroppedOnlyWithinAFlattenedEllipse(float x, float y, bool isValid) =>
        Assert.Equal(
            isValid,
            new TutorAbilityAgent { AreaRadius = -1, AreaAspectRatio = 2 }.IsPositionValid(new Vector2(x, y))
        );

    /// <summary>Dims the screen round a marked element; the light is a fifth larger than the hole that takes clicks.</summary>
    private static TutorMaskHoleSprite Cut(string marker)
    {
        // ScaleTuneX10 is in tenths, so 12 means 1.2, and TuneSpriteOnly keeps it from the click
        // area: a plate 200 wide gets a light of 240. Callers may still set options on the
        // returned hole before the next frame.
        Tutor.activeStep!.ShowMask();
        return TutorMaskCutout
            .AddTo(Director.Object, "Hole", isRound: false)
            .Object.Add(
                new TutorMaskHoleSprite
                {
                    MarkedObject = marker,
                    Tune = true,
                    ScaleTuneX10 = new Vector2(12),
                    TuneSpriteOnly = true,
                }
            );
    }
}
