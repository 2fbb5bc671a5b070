namespace Hexhold.Campaigns;

/// <summary>Counts a number up on a text and a bar, a step each frame, with ticking sounds.</summary>
public sealed class PointTextsMixer : Component
{
    /// <summary>Shows the number as a gain.</summary>
    public bool isColored;

    /// <summary>The wait before a count that asks for one.</summary>
    public float delay;

    /// <summary>About so many frames fill the whole bar.</summary>
    public int stepsCountToMax = 100;

    internal Label? _pointsText;
    internal Color _changeUpColor;
    internal UIProgressBar_Old? _progressBar;
    internal AudioClip? _soundExpPlayer;

    /// <summary>The most ticks that sound at once, and the least gap between two.</summary>
    internal int _soundCount = 3;
    internal float _soundDelay = 0.07f;

    private readonly Queue<uint> _sounds = [];
    private bool _isMax;

    public void Init(int points, int maxPoints)
    {
        if (!_isMax)
            _progressBar?.SetData(points, maxPoints);
        PointsToText(points);
    }

    public void PointsToText(int points) =>
        _pointsText?.Text = isColored ? Helper.TextToColor($"+{points}", _changeUpColor) : $"{points}";

    public Routine StartIncPoints(int points, int maxPoints, int changedPoints, Routine? lastAnim, bool withDelay) =>
        StartRoutine(IncPoints(points, maxPoints, changedPoints, lastAnim, withDelay));

    public Routine StartIncPoints(int changedPoints, Routine? lastAnim, bool withDelay) =>
        StartIncPoints(0, 0, changedPoints, lastAnim, withDelay);

    /// <summary>Breaks off any count and shows these figures.</summary>
    public void Finish(int points, int maxPoints)
    {
        StopAllRoutines();
        StopTicks();
        Init(points, maxPoints);
    }

    public void SetMaxLevel()
    {
        _isMax = true;
        _progressBar?.SetMax();
    }

    public float GetDelay() => delay;

    private IEnumerator IncPoints(int points, int maxPoints, int changedPoints, Routine? lastAnim, bool withDelay)
    {
        if (_isMax)
        {
            yield return null;
            yield break;
        }
        Init(points, maxPoints);
        if (lastAnim is not null)
            yield return lastAnim;
        if (withDelay && delay > 0)
            yield return Wait.RealSeconds(delay);

        var end = points + changedPoints;
        var step = Math.Max(1, maxPoints / Math.Max(1, stepsCountToMax));
        for (var sinceTick = float.MaxValue; points < end; sinceTick += Time.UnscaledDelta)
        {
            if (sinceTick > _soundDelay)
            {
                Tick();
                sinceTick = 0;
            }
            Init(points = Math.Min(end, points + step), maxPoints);
            yield return null;
        }
        StopTicks();
    }

    private void Tick()
    {
        if (_soundExpPlayer is null)
            return;
        if (_sounds.Count >= _soundCount && _sounds.TryDequeue(out var oldest))
            SoundManager.StopSound(oldest);
        _sounds.Enqueue(SoundManager.PlaySound(SoundTypes.UI, _soundExpPlayer));
    }

    private void StopTicks()
    {
        while (_sounds.TryDequeue(out var tick))
            SoundManager.StopSound(tick);
    }
}
