/*
 * Tests the town camera and the finger gestures that can steer it. The constructor builds a small
 * rig over a ground of 200 by 120, and the tests drag, pinch or tween it, let time pass and
 * compare the camera's state or the map point under a screen position. The gesture test needs no
 * rig: it feeds pointers in and records the events.
 */
namespace Hexhold.Tests.WorldScreens;

public sealed class TownCameraTests : EngineTest
{
    private readonly CameramanBase _rig;

    public TownCameraTests()
    {
        var root = new SceneObject("Town");
        var pitch = root.AddChild("Rig").AddChild("Pitch");
        var ground = root.AddChild("Ground")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.White,
                    DrawMode = SpriteDrawMode.Sliced,
                    Size = new(200, 120),
                }
            );
        _rig = pitch.Parent!.Add(
            new CameramanBase
            {
                _camera = pitch.AddChild("Camera").Add(new Camera { FieldOfView = 30 }),
                _cameraAnchor = root.AddChild("Anchor"),
                _params = new() { rotationTransform = pitch, boundingQuad = ground },
            }
        );
        root.SetParent(SceneObject.Create("Scene"));
        _rig.Init();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-20)]
    public void TheGrabbedPointFollowsThePointerAtAnyPitch(float pitch)
    {
        // The curve is set before the camera is placed, so that the starting position already uses
        // this pitch.
        _rig._params.pitchAngleCurve = Curve.Constant(pitch);
        _rig.SetInitialCameraPosition(Vector2.Zero);
        var (grabbed, dropped) = (new Vector2(800, 400), new Vector2(1100, 600));
        // The map point is noted before the drag; after the glide it must lie under the new
        // pointer position.
        var point = MapPointAt(grabbed);

        _rig.OnBeginDrag(grabbed);
        _rig.OnDrag(dropped, 0);
        Seconds(2);

        Assert.Equal(0, Vector3.Distance(point, MapPointAt(dropped)), 0.01f);
    }

    [Fact]
    public void APinchPastTheLimitOvershootsAndGlidesBackInsideTheMap()
    {
        _rig.OnBeginDrag(Vector2.Zero);
        _rig.OnDrag(Screen.Size, 0.5f);
        Seconds(2);
        // While the fingers are down, the camera may pass its limit of 120 a little; letting go
        // brings it back.
        Assert.InRange(_rig.cameraXYA.a, 121, 126.6f);

        _rig.OnEndDrag(Screen.Size, 0);
        Seconds(5);
        Assert.Equal(120, _rig.cameraXYA.a, 0.01f);
        // The ground is centred on the origin, so (-100, -60) is its corner, which must meet the
        // corner of the screen with nothing beyond it in view.
        Assert.Equal(0, Vector3.Distance(new(-100, -60, 0), MapPointAt(Vector2.Zero)), 0.05f);
    }

    [Fact]
    public void AMoveRefusesDragsAndReportsItsEndOnce()
    {
        var ends = 0;
        _rig.TweenCameraPosition(_rig.cameraXYA, new VectorXYA(10, 5, 50), 1, Ease.Linear, () => ends++);
        _rig.OnBeginDrag(Vector2.Zero);
        _rig.OnDrag(Screen.Size, 0);
        // Well past the one second of the move, so that a repeated callback would be counted.
        Seconds(3);

        Assert.True(_rig.cameraXYA == new VectorXYA(10, 5, 50));
        Assert.Equal(1, ends);
    }

    [Fact]
    public void AGestureReportsFingersJoiningClosingInAndLeaving()
    {
        var (gesture, heard) = (new PointerEventGesture(), new List<string>());
        gesture.onGestureStarted += g => heard.Add($"started {g.midpoint.X}");
        gesture.onGestureReformed += g => heard.Add($"reformed {g.midpoint.X}");
        gesture.onGestureUpdated += g => heard.Add(g.sizeDelta > 0 ? "closing" : "opening");
        gesture.onGestureFinished += g => heard.Add($"finished {g.midpoint.X}");
        static PointerEvent Finger(int id, float x) => new() { PointerId = id, Position = new(x, 0) };

        // Each entry is one frame. An update from unknown finger 1 makes it join, with the
        // midpoint at (100 + 500) / 2 = 300; moving it to 300 closes the gap. Removing unknown
        // finger 7 stays silent, and both fingers leaving in one frame give a single finish at
        // (100 + 300) / 2 = 200.
        Action[] frames =
        [
            () => gesture.AddPointer(Finger(0, 100)),
            () => gesture.UpdatePointer(Finger(1, 500)),
            () => gesture.UpdatePointer(Finger(1, 300)),
            () => gesture.RemovePointer(Finger(7, 0)),
            () => Array.ForEach([Finger(0, 100), Finger(1, 300)], gesture.RemovePointer),
        ];
        foreach (var frame in frames)
        {
            frame();
            gesture.RecalculateAndFireEvents();
        }

        Assert.Equal(["started 100", "reformed 300", "closing", "finished 200"], heard);
    }

    private Vector3 MapPointAt(Vector2 screenPoint) =>
        new CameramanMath(_rig._camera, _rig._params).GetScreenPointOnMap(screenPoint);
}
