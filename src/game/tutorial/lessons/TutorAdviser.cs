/*
 * Builds the steward's panel and brings it into line with TutorCue.Current in LateUpdate. There
 * the time without a cue is counted, Say starts a changed speech, KeepClearOf picks the place that
 * hides least, and the panel's alpha moves towards shown or hidden. Say has to come before
 * KeepClearOf: it reads the alpha to tell whether he was out of sight and may start over from the
 * best place, and KeepClearOf searches from there and may set the alpha to 0.
 */
namespace Hexhold.Tutoring;

/// <summary>The steward and his speech. He says what the present cue says, and keeps clear of whatever it shows.</summary>
public sealed class TutorAdviser : Component
{
    private const float Margin = 20;
    /// <summary>
    /// Alpha gained or lost per second: a full fade takes 1/6 of a second, for the panel and for a
    /// new speech alike.
    /// </summary>
    private const float FadePerSecond = 6;

    /// <summary>Bridges the moment between two cues, so that he does not blink at every click.</summary>
    private const float LingerSeconds = 0.45f;

    private static readonly Vector2 Size = new(940, 262);

    /// <summary>Where he may stand, the best first.</summary>
    private static readonly Align[] Places =
    [
        Align.Bottom,
        Align.BottomLeft,
        Align.BottomRight,
        Align.Top,
        Align.TopLeft,
        Align.TopRight,
        Align.Left,
        Align.Right,
    ];

    private AlphaGroup _group = null!;
    private Label _speech = null!;
    private SceneObject _prompt = null!;
    private Sounds.SoundPlayer _sound = null!;
    /// <summary>
    /// Starts at the limit and not at 0, so that he stays hidden until the first cue comes.
    /// </summary>
    private float _silentSeconds = LingerSeconds;
    private int _place;

    public bool IsSpeaking => _group.Alpha > 0;

    internal static TutorAdviser AddTo(RectObject screen)
    {
        var root = screen.AddRect("Adviser").Sized(Size);
        var plate = root.AddPanel("Plate", "ui/window_small", 800, 206).Anchor(Align.BottomRight);
        root.AddImage("Steward", "portraits/adviser").Sized(230, 262).Anchor(Align.BottomLeft);
        plate
            .AddPanel("Title", "ui/pill", 330, 54)
            .Anchor(Align.TopLeft)
            .At(84, 30)
            .AddText("Name", "Tutor.Adviser", TextStyle.Gold with { Size = 25 }, 296)
            .At(0, 3);
        var prompt = plate.AddPanel("Prompt", "ui/pill_dark", 410, 42).Anchor(Align.BottomRight).At(-34, -12);
        prompt.AddText("Text", "Tutor.Continue", TextStyle.Light with { Size = 23 }, 386).At(0, 1);
        return root.Add(
            new TutorAdviser
            {
                _group = root.Add(new AlphaGroup { Alpha = 0, BlocksRaycasts = false }),
                _speech = plate
                    .AddParagraph("Speech", "", TextStyle.Body with { Size = 31 }, 656, 140, Align.Left)
                    .At(40, -2),
                _prompt = prompt,
                _sound = root.AddSound("toggle"),
            }
        );
    }

    protected override void LateUpdate()
    {
        var cue = TutorCue.Current;
        _silentSeconds = cue is null ? _silentSeconds + Time.UnscaledDelta : 0;
        if (cue is not null)
        {
            // Cues that share a key, as the two of step 550 do, follow each other without a second
            // fade or sound.
            if (cue.SpeechKey != _speech.Key)
                Say(cue.SpeechKey);
            KeepClearOf(cue);
        }
        _prompt.SetActive(cue is { AsksForTap: true });
        var alpha = _silentSeconds < LingerSeconds ? 1 : 0;
        _group.Alpha = Maths.MoveTowards(_group.Alpha, alpha, FadePerSecond * Time.UnscaledDelta);
    }

    /// <summary>
    /// The margins come off both sides before the share is applied: a share of 0 leaves 20 at the
    /// near edge, a share of 1 leaves 20 at the far one.
    /// </summary>
    private static Rect AreaAt(int place) =>
        new(new Vector2(Margin) + (Screen.Size - Size - new Vector2(2 * Margin)) * Places[place].Share, Size);

    private static float Overlap(Rect a, Rect b) => a.Intersection(b) is var shared ? shared.Width * shared.Height : 0;

    /// <summary>How much of the holes, the hand and its way a panel in this area would hide.</summary>
    private static float Hidden(Rect area, TutorCue cue)
    {
        var hidden = 0f;
        for (var i = 0; i < TutorMaskCutout.All.Count; i++)
        {
            if (TutorMaskCutout.All[i] is { Strength: > 0 } cutout)
                hidden += Overlap(area, cutout.ScreenRect.Grown(Margin));
        }
        return cue.Hand is { } hand ? hidden + Overlap(area, hand.SweptArea) : hidden;
    }

    private void Say(string key)
    {
        if (!IsSpeaking)
            _place = 0;
        _speech.Key = key;
        _speech.Alpha = 0;
        // Unscaled, because a lesson may pause the game while he speaks.
        _speech.TweenAlpha(1, 1 / FadePerSecond).SetUnscaled();
        _sound.Play();
    }

    /// <summary>He stays where he is for as long as he hides nothing there.</summary>
    private void KeepClearOf(TutorCue cue)
    {
        // The present place is measured first and only a strictly smaller value replaces it, so he
        // does not wander between equals.
        var (best, least) = (_place, Hidden(AreaAt(_place), cue));
        for (var place = 0; place < Places.Length && least > 0; place++)
        {
            if (Hidden(AreaAt(place), cue) is var hidden && hidden < least)
                (best, least) = (place, hidden);
        }
        // He fades in at the new place instead of jumping there in full view.
        if (best != _place)
            _group.Alpha = 0;
        this.At(AreaAt(_place = best).Center - Screen.Size / 2);
    }
}
