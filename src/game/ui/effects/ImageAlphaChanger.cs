/*
 * Shows a list of sprites in turn with two stacked images, the main view fading out while the back
 * view fades in. Update calls NextSprite once the delay has passed, and callers may step either
 * way themselves. Each step restarts the timer and replaces any running CrossFade, which ends in
 * Settle with the new sprite opaque on the main view.
 */
namespace Hexhold.UI;

/// <summary>Cross-fades an image through a list of sprites.</summary>
public sealed class ImageAlphaChanger : Component
{
    private const string NoSpritesError = "Game design exception!!! Забыли вставить картинки зданий.";

    internal Image _mainView = null!;
    internal Image _backView = null!;

    /// <summary>The change of alpha in each frame.</summary>
    internal float _alphaSpeed = 0.05f;
    internal float _delayTime = 2f;

    private IReadOnlyList<Sprite>? _sprites;
    private float currentTimer;
    private int currentIndex;

    protected override void Update()
    {
        if (_sprites is not { Count: > 0 })
            return;
        if (currentTimer > _delayTime)
            NextSprite();
        currentTimer += Time.Delta;
    }

    public void Init(IReadOnlyList<Sprite>? sprites)
    {
        _sprites = sprites;
        currentIndex = 0;
        // A fade left running would go on to show sprites of the previous list.
        StopAllRoutines();
        if (sprites == null)
            Log.Error(NoSpritesError);
        else if (sprites.Count > 0)
            Settle(sprites[0]);
    }

    public void NextSprite() => Step(1);

    public void PrevSprite() => Step(-1);

    private void Step(int direction)
    {
        if (_sprites is not { Count: > 0 } sprites)
        {
            Log.Error(NoSpritesError);
            return;
        }
        var old = sprites[currentIndex];
        // Adding the count keeps a backward step from going negative: from index 0 of 4 sprites,
        // (0 - 1 + 4) % 4 gives 3.
        currentIndex = (currentIndex + direction + sprites.Count) % sprites.Count;
        currentTimer = 0f;
        StopAllRoutines();
        StartRoutine(CrossFade(old, sprites[currentIndex]));
    }

    private IEnumerator CrossFade(Sprite from, Sprite to)
    {
        _mainView.Sprite = from;
        _backView.Sprite = to;
        // Begins at 0 after a settled sprite, but an interrupted fade that left the main view at
        // alpha 0.7 makes the next begin at 0.3.
        for (var progress = 1f - _mainView.Color.A; progress <= 1f; progress += _alphaSpeed)
        {
            Blend(progress);
            yield return null;
        }
        _backView.Sprite = from;
        Settle(to);
    }

    private void Settle(Sprite sprite)
    {
        _mainView.Sprite = sprite;
        Blend(0f);
    }

    private void Blend(float progress)
    {
        _mainView.Color = Color.White.WithAlpha(1f - progress);
        _backView.Color = Color.White.WithAlpha(progress);
    }
}
