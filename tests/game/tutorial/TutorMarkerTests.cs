/*
 * Checks how scene objects are found by marker name and how components act on what they find:
 * telling states, forwarding clicks, switching, following, and locking lists and bag cells.
 * MarkedRect and MarkedThing put a named marker on an object, and the component under test looks
 * that name up in the shared registry. Some tests never call Start, because the behaviour must
 * hold without a running engine or, for tutorial markers, depends on its absence. Components that
 * act for a step are put on a "Step" object, whose destruction must undo their locks.
 */
using static Hexhold.Tutoring.MarkerStateTypes;

namespace Hexhold.Tests.Tutoring;

public sealed class TutorMarkerTests : TutorTest
{
    [Fact]
    public void AMarkerIsInTheStatesThatItsObjectIsIn()
    {
        // Each enum value is tried and the matches come in enum order, so a state that wrongly
        // holds fails the comparison as much as one that is missing.
        static MarkerStateTypes[] StatesOf(string name) =>
            [.. Enum.GetValues<MarkerStateTypes>().Where(state => TutorMarkerVerifier.VerifyState(state, name))];

        var rect = MarkedRect("Plate");
        Assert.Equal([Exists, Active, VisibleOnScreen, FullyVisibleOnScreen], StatesOf("Plate"));
        // The plate is 200 wide and the screen's right edge is 960 from the middle. At 960 the
        // plate spans 860 to 1060 and is cut by the edge; at 1100 it begins at 1000, wholly
        // outside.
        rect.At(960, 0);
        Assert.Equal([Exists, Active, VisibleOnScreen], StatesOf("Plate"));
        rect.At(1100, 0);
        Assert.Equal([Exists, Active], StatesOf("Plate"));
        rect.SetActive(false);
        Assert.Equal([Exists, ExistsButInactive, DoesntExistOrInactive], StatesOf("Plate"));
        rect.DestroyNow();
        Assert.Equal([DoesntExist, DoesntExistOrInactive], StatesOf("Plate"));
        // An orphan marker is a name without an object: it exists, but is neither active nor
        // inactive. The test takes it out by name afterwards.
        MarkerRegistry.RegisterOrphanMarker("Plate");
        Assert.Equal([Exists], StatesOf("Plate"));
        MarkerRegistry.ForgetMarker("Plate");
    }

    [Fact]
    public void OutsideTheTutorialItsMarkersLeaveNoTrace()
    {
        var element = MarkedRect("Plate");
        element.Add(new TutorMarkedObject { UniqueName = "Thing" });
        TutorMarkedUIObject.AddTo(element, "Button");
        // No engine was started, so within this frame both markers must be gone from the registry
        // and the added component from its element.
        Step();
        Assert.Null(MarkerRegistry.GetMarker("Thing") ?? MarkerRegistry.GetMarker("Button"));
        Assert.Null(element.Get<TutorMarkedUIObject>());
    }

    [Fact]
    public void AChildButtonIsMarkedOnceHoweverOftenItIsFoundAndReportsItsClicks()
    {
        Start(
            Waiting(
                "10",
                setUp: step =>
                    (step.CompleteParams.EventType, step.CompleteParams.EventName) = (
                        TutorEventTypes.UIPointerClick,
                        "Ok"
                    )
            )
        );
        var window = MarkedRect("Window");
        var finder = window.Add(
            new CreateMarkerForChildButton
            {
                FindMarker = "Window",
                CheckButtonName = "Confirm",
                MarkerForButton = "Ok",
                MarkerSendsPointerEvents = true,
            }
        );
        window.AddRect("Cancel").At(-300, 0).Add<Button>();
        // In this frame the window has only a Cancel button, so the finder must keep looking until
        // Confirm appears. ResetState then makes it search again, and the button must not get a
        // second marker.
        Step();
        var button = window.AddRect("Confirm").Add<Button>();
        Step();
        finder.ResetState();
        Step();

        Assert.Single(button.GetAll<MarkedObject>());
        Click(Screen.Rect.Center);
        Assert.True(Tutor.IsTutorialCompleted());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AMarkedElementKeepsClicksFromItsParentUnlessItAlwaysForwards(bool always, int expected)
    {
        Start();
        var (parent, clicks) = (MarkedRect("Parent"), 0);
        parent.Add<PointerRelay>().Click += _ => clicks++;
        parent
            .AddRect("Child")
            .Solid()
            .Add(new TutorMarkedUIObject { ForwardPointerEvents = true, AlwaysForwardEvents = always });
        // Both rows set ForwardPointerEvents, so that flag alone does not let the click through to
        // the parent; AlwaysForwardEvents makes the difference.
        Click(Screen.Rect.Center);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void ADependentSwitchesItsObjectAndTellsOfChangesOnly()
    {
        var (lamp, changes) = (SceneObject.Create("Lamp"), "");
        SceneObject
            .Create("Watcher")
            .Add(
                new TutorMarkerDependent
                {
                    DependentObject = DependentSceneObjectTypes.AnotherSceneObject,
                    AnotherSceneObject = lamp,
                    MarkerName = "Door",
                    MarkerState = Active,
                    CheckEveryUpdate = true,
                    ConditionIsTrue = TutorMarkerDependent.ActionTypes.Enable,
                    ConditionIsFalse = TutorMarkerDependent.ActionTypes.Disable,
                    OnConditionBecameTrue = () => changes += "+",
                    OnConditionBecameFalse = () => changes += "-",
                }
            );
        // The first check finds no Door and counts as a change to false, giving one "-". Later
        // frames with the same answer add nothing, so six frames yield "-+" and not "---+++".
        Step(3);
        Assert.False(lamp.ActiveSelf);
        MarkedThing("Door");
        Step(3);
        Assert.Equal((true, "-+"), (lamp.ActiveSelf, changes));
    }

    [Fact]
    public void AFollowerMeetsItsMarkerOnTheScreenWhateverTheirParentsAre()
    {
        Start();
        var target = MarkedRect("Holder", 300, 200).AddRect("Target").At(40, -20);
        target.Add(new MarkedObject { UniqueName = "Target" });
        var follower = Director.AddRect("Frame").At(-500, 100).AddRect("Follower");
        follower.Add(new TutorMarkerFollower { _markedObject = "Target", _resolveViaScreenSpace = true });
        // The new camera size gives the tutorial's canvas another scale than the game's, so local
        // or world positions cannot simply be copied. Only the centres on the screen can be
        // compared.
        Tutor.SetCameraSize(15);
        Step(2);
        AssertNear(target.ScreenRect.Center, follower.ScreenRect.Center);
    }

    [Fact]
    public void ListsCanBeHeldStillForAStep()
    {
        Start();
        var rect = MarkedRect("List");
        var list = rect.Add(new ScrollView { Content = rect.AddRect("Content").Sized(200, 5000) });
        var step = SceneObject.Create("Step");
        // The absent marker comes first to show that it is skipped and the list after it is still
        // handled. With inertia off, the velocity set below is dropped within one frame.
        step.Add(new TutorScrollRectInertia { Settings = [new("Absent", false), new("List", false)] }).Apply();
        list.Velocity = new Vector2(0, 900);
        Step();
        Assert.Equal(Vector2.Zero, list.Velocity);

        step.Add(
            new TutorMarkedObjectController
            {
                MarkerName = "List",
                ComponentType = TutorMarkedObjectController.ComponentTypes.ScrollRect,
                OnEnableAction = TutorMarkedObjectController.ActionTypes.Disable,
                OnDisableAction = TutorMarkedObjectController.ActionTypes.Enable,
            }
        );
        Assert.False(list.Enabled);
        // Enabling one list by name leaves a name that was not enabled forbidden.
        step.Add<TutorScrollViewToggle>().Enable("List");
        Assert.Equal(
            (false, true),
            (TutorScrollViewToggle.IsScrollForbidden("List"), TutorScrollViewToggle.IsScrollForbidden("Other"))
        );
        step.DestroyNow();
        Assert.True(list.Enabled);
    }

    [Fact]
    public void ABagCellIsMarkedAndLockedForTheLifeOfAStep()
    {
        var cell = new RectObject("Cell").Add<UIInventoryCell>();
        var step = SceneObject.Create("Step");
        // The bag must be in place before the setup component is added, because the marker is
        // looked up straight afterwards with no frame between. The marker sits on the step, yet
        // the search for it must return the cell.
        step.Add(new Bag(cell));
        step.Add(
            new TutorSetupMarkerForBagItem
            {
                SetupMarkedObject = step.Add(new MarkedObject { UniqueName = "Sword" }),
                InventoryItem = new ItemBase(),
                ForbidItemDragging = true,
            }
        );
        Assert.Same(cell.Object, TutorHelper.FindMarked("Sword"));
        Assert.Equal((false, true), (cell.isClickDisabledByTutorial, cell.isDragDisabledByTutorial));

        ExpectError("TutorSetupMarkerForHeroSlot: Can't find UIPanelHero");
        step.Add<TutorSetupMarkerForHeroSlot>();
        step.DestroyNow();
        Assert.False(cell.isDragDisabledByTutorial);
    }

    [Theory]
    [InlineData(1.4545455f, 2f)]
    [InlineData(1.45f, 1.4f)]
    public void AnElementShrinksOnANarrowScreen(float aspect, float scale)
    {
        var element = SceneObject.Create("Element");
        element.LocalScale = new Vector3(2);
        element.Add<SetUIScaleForScreenAspect>().SetScaleForAspect(aspect);
        // A scale of 2 makes the factor visible: at 1.45 the element gets 1.4, which is 0.7 of its
        // own scale, while at 1.4545455 it is left alone.
        Assert.Equal(scale, element.LocalScale.X);
    }

    private sealed class Bag(UIInventoryCell cell) : Component, IBagCells
    {
        public UIInventoryCell GetCellByItemBaseID(int baseID, RarenessType rareness) => cell;
    }
}
