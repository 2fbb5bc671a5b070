/*
 * Holds the field behind a waiting panel until RunCountdown is called, then counts down and hands
 * control back through the callback it was given. RunCountdown swaps the panel for the number and
 * starts the Count routine, which shows each beat through Strike. Count ends in
 * AnimCountdownCompleted, which closes the popup and invokes the callback, unless the popup is
 * closing already.
 */
namespace Hexhold.Rating;

/// <summary>Covers the field while a fight is registered, and then counts it in.</summary>
public sealed class PopupRatingFightCountdown : PopupBase
{
    public static readonly Template<PopupRatingFightCountdown> Template = new(Build);

    private const int Beats = 3;
    private const float CallSeconds = 0.6f;

    private SceneObject _waitingObject = null!;
    private Label _count = null!;
    private Sounds.SoundPlayer _beatSound = null!;
    private Sounds.SoundPlayer _callSound = null!;
    private Action? _onCompleted;

    public void RunCountdown(Action onCompleted)
    {
        _onCompleted = onCompleted;
        _waitingObject.SetActive(false);
        _count.Object.SetActive(true);
        StartRoutine(Count());
    }

    public void AnimCountdownCompleted()
    {
        // An interrupted fight has closed this popup, and must stay stopped.
        if (IsClosing)
            return;
        // Closed before the callback runs, so whatever the callback starts no longer finds the
        // countdown on screen.
        CloseImmediately();
        _onCompleted?.Invoke();
    }

    protected override void OnCreate() =>
        _attributes.IsCloseByTap = _attributes.SetNewBackground = _attributes.DisableCameras = false;

    private static PopupRatingFightCountdown Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupRatingFightCountdown>(silent: true);

        // Light, because these seconds are for finding one's own buildings.
        root.AddShade(0.15f);
        var waiting = root.AddPanel("Waiting", "ui/navy", 620, 130);
        RatingLoading.AddTo(waiting, 80).Anchor(Align.Left).At(30, 0);
        waiting.AddText("Text", "RatingFights.Waiting", TextStyle.Light, 460).At(46, 0);
        popup._waitingObject = waiting;
        popup._count = root.AddValue("Count", "", new TextStyle(190, Theme.Gold, 10), 1100).Hidden();
        (popup._beatSound, popup._callSound) = (root.AddSound("anvil"), root.AddSound("sword_clash"));
        return popup;
    }

    private IEnumerator Count()
    {
        // No beat is spent behind the splash screen; the count waits here until it has gone.
        yield return Wait.Until(() => !SceneLoader.IsActiveSplachScreen());
        // With three beats it shows 3, 2 and 1 for a second each, then the call for 0.6 seconds,
        // so the callback comes about 3.6 seconds after the splash screen has gone.
        for (var left = Beats; left > 0; left--)
        {
            Strike($"{left}", _beatSound);
            yield return Wait.RealSeconds(1);
        }
        Strike(Texts.Get("RatingFights.Go"), _callSound);
        yield return Wait.RealSeconds(CallSeconds);
        AnimCountdownCompleted();
    }

    private void Strike(string text, Sounds.SoundPlayer sound)
    {
        _count.Text = text;
        _count.Object.PopIn();
        sound.Play();
    }
}
