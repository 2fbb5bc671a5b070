/*
 * Opens and closes popups through PopupManager and checks the state they share: the stack, the one
 * background, the scene camera and the sound volumes. Opening changes that state at once. Close
 * gives it back at once too, but the popup itself lives on for a moment while it leaves, so tests
 * look both directly after Close and again after Seconds.
 */
namespace Hexhold.Tests.UI;

public sealed class PopupManagerTests : UiTest
{
    /// <summary>
    /// A point near the corner of the screen, clear of the windows.
    /// </summary>
    private static readonly Vector2 Outside = new(30f, 30f);

    public PopupManagerTests() =>
        Manager._popupsSettings.listPopups.Add(
            new Template<HudPanel>(() => PopupWindow.Panel<HudPanel>(600f, 200f).Popup)
        );

    private static float MusicVolume => SoundManager.GetSoundTypeVolume(SoundTypes.Music);
    private static float AmbientVolume => SoundManager.GetSoundTypeVolume(SoundTypes.Ambient);

    [Fact]
    public void APopupWithABackgroundCoversTheOnesBelowUntilItCloses()
    {
        var lower = PopupManager.ShowPopup<PopupMessage>();
        var upper = PopupManager.ShowPopup<PopupMessage>(createNewPopup: true);
        // Without createNewPopup the call returns an open popup of that type, here even the
        // covered one.
        Assert.Same(lower, PopupManager.ShowPopup<PopupMessage>());
        Assert.False(lower.Object.ActiveSelf);
        Assert.Equal(upper.Object.SiblingIndex - 1, Manager._background.Object.SiblingIndex);
        Assert.Equal((0.5f, false), (MusicVolume, SceneCamera.Enabled));

        // Kept so that its release can be checked after closing. Popups have pictures of their
        // own, and the background goes back to the lower one's.
        var upperTexture = upper.BackgroundTexture!;
        upper.Close();
        Assert.True(lower.Object.ActiveSelf);
        Assert.True(upperTexture.IsReleased);
        Assert.Same(lower.BackgroundTexture, Manager._background.Texture);
        Assert.Equal(lower.Object.SiblingIndex - 1, Manager._background.Object.SiblingIndex);

        lower.Close();
        Seconds(0.5f);
        Assert.False(lower.IsAlive());
        Assert.Equal((1f, true, false), (MusicVolume, SceneCamera.Enabled, PopupManager.camera!.Enabled));
    }

    [Fact]
    public void APopupOnItsWayOutStaysOutOfThePictureBehindTheNext()
    {
        int CornersBehindANewPopup()
        {
            // An empty collection turns capturing on and null turns it off. The first capture is
            // the picture taken for the new popup's background.
            Graphics.Captures = [];
            PopupManager.ShowPopup<PopupMessage>(createNewPopup: true);
            var corners = Graphics.Captures.Peek().List.Vertices.Length;
            Graphics.Captures = null;
            return corners;
        }

        var behindTheFirst = CornersBehindANewPopup();
        Seconds(0.5f);
        PopupManager.CloseLastPopup();

        // No time has passed, so the closed popup is still on its way out. If it got into the
        // picture, there would be more corners than the first time.
        Assert.Equal(behindTheFirst, CornersBehindANewPopup());
    }

    [Fact]
    public void ClosingAPopupThatWasOnlyLoadedLeavesBackgroundAndMusicAlone()
    {
        var shown = PopupManager.ShowPopup<PopupMessage>();
        var loaded = Manager.Load<PopupNotEnoughMoney>();

        loaded.Close();
        Seconds(0.5f);

        Assert.False(loaded.IsAlive());
        Assert.Equal(0.5f, MusicVolume);
        Assert.Same(shown.BackgroundTexture, Manager._background.Texture);
    }

    [Fact]
    public void TheSceneStaysVisibleWhenOnlyPanelsRemainAboveAClosedPopup()
    {
        var bottom = PopupManager.ShowPopup<PopupMessage>();
        // The panel leaves the cameras alone, so once the popup closes nothing keeps the scene
        // camera off.
        PopupManager.ShowPopup<HudPanel>();

        bottom.Close();

        Assert.True(SceneCamera.Enabled);
        Assert.False(PopupManager.IsAnyPopupOpen(includeHUDs: false));
        Assert.True(PopupManager.IsAnyPopupOpen(includeHUDs: true));
    }

    [Fact]
    public void ClosingWithParentsRunsFromTheChildUpwards()
    {
        var closed = new List<int>();
        var chain = Enumerable.Range(0, 3).Select(_ => PopupManager.ShowPopup<PopupMessage>(true)).ToList();
        (chain[2].Parent, chain[1].Parent) = (chain[1], chain[0]);
        chain.ForEach(popup => popup.OnCloseStart.Subscribe(closed.Add));

        chain[2].Close(withParent: true);

        Assert.Equal([chain[2].Id, chain[1].Id, chain[0].Id], closed);
    }

    [Theory]
    [InlineData("Accept", true)]
    [InlineData("Decline", false)]
    [InlineData("Close", false)]
    [InlineData("outside", false)]
    [InlineData("escape", false)]
    public void AConfirmationAnswersOnceItHasClosedEvenWhileTheGameIsPaused(string way, bool expected)
    {
        Time.Scale = 0f;
        var answers = new List<bool>();
        var popup = PopupManager.ShowPopup<PopupAcceptable>().Init("Sure?", "Yes", false, answers.Add);
        Seconds(0.5f);

        if (way == "escape")
        {
            Input.ReportKey(Key.Escape);
            Step(1);
        }
        else if (way == "outside")
            Click(Outside);
        else
            Click(popup, way);
        // The popup is only closing at this point; the answer comes once it has gone.
        Assert.Empty(answers);
        Seconds(0.5f);

        Assert.Equal([expected], answers);
    }

    [Theory]
    [InlineData("Ok", 1)]
    [InlineData("outside", 0)]
    public void ADoubleClickActsOnceAndDoesNotReachThePopupBelow(string way, int answers)
    {
        var below = PopupManager.ShowPopup<PopupMessage>();
        var popup = PopupManager.ShowPopup<PopupMessage>(true);
        var calls = 0;
        popup.Init("Hello", callback: () => calls++);
        Seconds(0.5f);

        // Worked out before the first click, because the second has to hit the same spot while the
        // popup is closing. The popup below is of the same type, so a click that went through
        // could close it as well.
        var place = way == "Ok" ? ((RectObject)popup.Object.FindDeep(way)!).ScreenRect.Center : Outside;
        Click(place);
        Click(place);
        Seconds(0.5f);

        Assert.Equal((answers, false), (calls, popup.IsAlive()));
        Assert.True(PopupManager.IsPopupOpen(below));
    }

    [Fact]
    public void AClickOutsideClosesTheWindowEvenWhenAPanelOpenedBehindItSince()
    {
        var window = PopupManager.ShowPopup<PopupMessage>();
        var panel = PopupManager.ShowPopup<HudPanel>();
        Step();
        Click(Outside);
        // The panel was opened last, yet the click has to close the window and leave the panel
        // alone.
        Assert.Equal((true, false), (window.IsClosing, panel.IsClosing));
    }

    [Fact]
    public void TheWaitPopupIgnoresAClickOutside()
    {
        PopupManager.ShowPopup<PopupWait>();
        Step(1);
        Click(Outside);
        Assert.True(PopupManager.IsPopupOpen<PopupWait>());
    }

    [Fact]
    public void ATypeWithoutATemplateIsNamedInTheError() =>
        Assert.Contains(
            nameof(PopupBase),
            Assert.Throws<InvalidOperationException>(() => PopupManager.ShowPopup<PopupBase>()).Message
        );

    [Fact]
    public void TheToastStaysOutsideTheStackAndLeavesByItself()
    {
        PopupFacebook? toast = null;
        Manager.ShowFacebook(shown => toast = shown);
        // The toast is still there after 2.5 s and gone after 3.2 s.
        Seconds(2.5f);
        Assert.True(toast.IsAlive());
        Assert.False(PopupManager.IsAnyPopupOpen(includeHUDs: true));
        Seconds(0.7f);
        Assert.False(toast.IsAlive());
    }

    [Fact]
    public void TheAmbientVolumeReturnsInWhateverOrderAndWayPopupsClose()
    {
        var first = PopupManager.ShowPopup<PopupMessage>();
        var second = PopupManager.ShowPopup<PopupMessage>(true);
        // An open popup halves this volume, so two give 0.5 * 0.5 = 0.25, whereas the music stays
        // at 0.5 with two open.
        Assert.Equal(0.25f, AmbientVolume);

        first.Close();
        Assert.Equal(0.5f, AmbientVolume);
        second.CloseImmediately();
        Step(1);

        Assert.Equal(1f, AmbientVolume);
    }

    [Theory]
    [InlineData(-700f, -400f)]
    [InlineData(700f, -400f)]
    [InlineData(-700f, 400f)]
    [InlineData(700f, 400f)]
    public void AHintOpensTowardsTheMiddleOfTheScreenAndLeavesAfterFiveSeconds(float x, float y)
    {
        var control = NewCanvas().AddRect("Control").At(x, y).WithHint("Popup.SignIn.Reminder");
        Step(1);
        Click(control.ScreenRect.Center);
        var hint = PopupManager.GetPopup<UIHint>()!;
        var bubble = ((RectObject)hint.GetInChildren<Label>()!.Object.Parent!).ScreenRect;

        // A negative y lies in the lower half, where the bubble has to open above the control; in
        // the upper half it opens below.
        Assert.True(y < 0f ? bubble.YMin > control.ScreenRect.YMax : bubble.YMax < control.ScreenRect.YMin);
        Assert.True(bubble.XMin > 0f && bubble.XMax < Screen.Width);
        // 4.8 s is just short of the five seconds, and 5.4 s is past them.
        Seconds(4.8f);
        Assert.True(hint.IsAlive());
        Seconds(0.6f);
        Assert.False(hint.IsAlive());
    }

    [Fact]
    public void AHintThatAPopupCoveredDoesNotComeBack()
    {
        var hint = PopupManager.ShowPopup<UIHint>();
        hint.Init(NewCanvas().AddRect("Control"), "Text");
        // Covering the hint ends it for good, so closing this popup leaves nothing open and gives
        // back sound and camera.
        var popup = PopupManager.ShowPopup<PopupMessage>();
        Step(2);
        Assert.False(SceneCamera.Enabled);

        popup.Close();

        Assert.Equal((false, false), (hint.IsAlive(), PopupManager.IsAnyPopupOpen(includeHUDs: true)));
        Assert.Equal((1f, true), (MusicVolume, SceneCamera.Enabled));
    }

    /// <summary>
    /// A panel that takes no background picture and leaves the cameras on. As a HUD it counts in
    /// IsAnyPopupOpen only when includeHUDs is true.
    /// </summary>
    private sealed class HudPanel : PopupBase
    {
        protected override void OnCreate() =>
            _attributes = new()
            {
                IsHUD = true,
                SetNewBackground = false,
                DisableCameras = false,
            };
    }
}
