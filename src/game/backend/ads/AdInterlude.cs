/*
 * Covers the screen for a few seconds and then tells the caller how the wait ended. Play makes an
 * instance from the template and stores the callback; from then on Update fills the bar until the
 * time is up, unless the skip button ends the wait first. Both ways go through End, which hides
 * and destroys the screen and passes on Finished or Skipped.
 */
namespace Hexhold.Backend;

/// <summary>What the game shows in place of a rewarded video: a short wait that can be skipped.</summary>
public sealed class AdInterlude : Component
{
    public const float Seconds = 3;

    public static readonly Template<AdInterlude> Template = new(Build);

    /// <summary>Above every popup.</summary>
    private const int SortingOrder = 200;

    private Slider _bar = null!;
    private Action<ShowResult>? _onEnded;
    private float _elapsed;

    public static void Play(Action<ShowResult> onEnded)
    {
        var interlude = Template.Instantiate();
        interlude.Object.KeepAcrossScenes();
        interlude._onEnded = onEnded;
    }

    /// <summary>Long enough that videos never pay better than battles; a charge is worth the most.</summary>
    public static TimeSpan RestOf(string placementId) =>
        TimeSpan.FromMinutes(placementId.StartsWith("Receiving", StringComparison.Ordinal) ? 30 : 10);

    protected override void Update()
    {
        // Unscaled time keeps the wait running when the game's time scale is zero; after 1.5
        // seconds the bar stands at 1.5 / 3 = 0.5.
        _elapsed += Time.UnscaledDelta;
        _bar.Normalized = _elapsed / Seconds;
        if (_elapsed >= Seconds)
            End(ShowResult.Finished);
    }

    private static AdInterlude Build()
    {
        var screen = Canvas.Build(nameof(AdInterlude), null, SortingOrder).Rect.Solid();
        var interlude = screen.Add<AdInterlude>();
        screen.AddImage("Picture", "pictures/loading").Stretch().Tinted(Theme.Backdrop);
        screen.AddImage("Veil", "ui/white").Stretch().Tinted(Theme.Navy.WithAlpha(0.6f));
        screen.AddImage("Logo", "pictures/logo").At(0, 220);
        screen.AddText("Title", "Interlude.Title", TextStyle.Title, 1200).At(0, -40);
        interlude._bar = screen.AddPlainBar("Bar", UIColor.Green, 720, 44).At(0, -130);
        screen.AddText("Note", "Interlude.Note", TextStyle.Light, 1200).At(0, -210);
        screen.AddSkipButton(() => interlude.End(ShowResult.Skipped)).OnEscape();
        return interlude;
    }

    private void End(ShowResult result)
    {
        // The screen is hidden before the callback runs, so whatever a reward opens is not covered
        // by it.
        Object.SetActive(false);
        Object.Destroy();
        _onEnded?.Invoke(result);
    }
}
