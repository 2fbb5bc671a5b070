/*
 * Steps through the pictures of a cut-scene and then tells its CutScene to finish. OnStart shows
 * page 0, and Update animates the current page and turns it when its time is up; clicks turn it
 * through the same TurnPage. An interlude may interrupt after the first page: the story disables
 * itself and waits for Resume.
 */
namespace Hexhold.Campaigns;

/// <summary>A cut-scene of pictures with captions, turned by a click or by time.</summary>
public partial class StoryPages : Component
{
    private const float PageSeconds = 7;
    private const float FadeSeconds = 0.6f;
    private const float LettersPerSecond = 55;

    /// <summary>How much a picture grows while it is shown.</summary>
    private const float Drift = 0.06f;

    private CutScene _cutScene = null!;
    private Image[] _pictures = null!;
    private Image[] _dots = null!;
    private Label _caption = null!;
    private SceneObject _footer = null!;
    private int _page;
    /// <summary>
    /// Seconds since the page was shown; fade, growth, caption and page turn all derive from it.
    /// </summary>
    private float _pageTime;

    /// <summary>Takes over after the first page, until it calls <see cref="Resume"/>.</summary>
    public Action? Interlude { get; set; }

    private int PageCount => _pictures.Length;

    public void Resume()
    {
        Enabled = true;
        _footer.SetActive(true);
        // The interlude leaves _page at 0, so this shows the second page, which must exist.
        ShowPage(_page + 1);
    }

    protected override void OnStart()
    {
        SoundManager.PlaySound(SoundTypes.Music, AudioClips.Get("music_map"), loop: true, maxPlayTime: -1);
        ShowPage(0);
    }

    protected override void Update()
    {
        _pageTime += Time.UnscaledDelta;
        var picture = _pictures[_page];
        picture.Color = Color.White.WithAlpha(Maths.Clamp01(_pageTime / FadeSeconds));
        // After 3.5 of 7 seconds the scale is 1.03, and the caption shows up to 192 letters.
        picture.Object.LocalScale = Vector3.One * (1 + Drift * _pageTime / PageSeconds);
        _caption.MaxVisibleCharacters = (int)(_pageTime * LettersPerSecond);
        // The last picture lies under the fading one and may go only once that is opaque.
        if (_page > 0 && _pageTime >= FadeSeconds)
            _pictures[_page - 1].Object.SetActive(false);

        if (Input.KeyDown(Key.Escape))
            Finish();
        else if (_pageTime >= PageSeconds)
            TurnPage();
    }

    private void TurnPage()
    {
        // Clicks can still arrive during the interlude or after the end; without this they could
        // finish the cut-scene twice.
        if (!Enabled)
            return;
        if (_page == 0 && Interlude is not null)
        {
            // Has to precede the Interlude call, which may fail and call Resume at once; disabling
            // afterwards would undo that.
            Enabled = false;
            _pictures[_page].Color = Color.White;
            _footer.SetActive(false);
            Interlude();
        }
        else if (_page + 1 < PageCount)
            ShowPage(_page + 1);
        else
            Finish();
    }

    private void Finish()
    {
        Enabled = false;
        _cutScene.OnCutSceneComplete();
    }

    /// <summary>The new picture fades in over the last, which must by then be whole.</summary>
    private void ShowPage(int page)
    {
        // A quick click can leave this picture half faded, and the background would shine through
        // it.
        _pictures[_page].Color = Color.White;
        (_page, _pageTime) = (page, 0);
        for (var i = 0; i < PageCount; i++)
        {
            _pictures[i].Object.SetActive(i == page || i == page - 1);
            _dots[i].Color = i == page ? Theme.Gold : Theme.Mist.WithAlpha(0.4f);
        }
        _pictures[page].Color = Color.White.WithAlpha(0);
        _caption.Key = $"{Object.Name}.Page{page + 1}";
        _caption.MaxVisibleCharacters = 0;
    }
}
