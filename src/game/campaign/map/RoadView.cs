namespace Hexhold.Campaigns;

/// <summary>A road between two towers: a chain of dots, each with a lit twin over it.</summary>
public sealed class RoadView : Component
{
    private SpriteRenderer[] _roadSprites = [];
    private Color _openColor;
    private float _animationDurationSeconds;

    public required int outMissionIndex { get; init; }
    public required int inMissionIndex { get; init; }

    /// <summary>Adds the lit dots, unseen at first.</summary>
    public RoadView Init()
    {
        var look = Object.Parent!.Require<RoadSpriteRepository>();
        (_openColor, _animationDurationSeconds) = (look.openRoadColor, look.animationDurationSeconds);
        _roadSprites = Array.ConvertAll(
            GetAllInChildren<SpriteRenderer>(),
            segment =>
                segment
                    .Object.AddChild("Open")
                    .Add(
                        new SpriteRenderer
                        {
                            Sprite = look.openRoadSprite,
                            Color = _openColor.WithAlpha(0),
                            Material = look.openRoadMaterial,
                            SortingLayer = segment.SortingLayer,
                            SortingOrder = segment.SortingOrder + 1,
                        }
                    )
        );
        return this;
    }

    public void SetOpen() => _roadSprites.ForEach(sprite => sprite.Color = _openColor);

    /// <summary>Begins two frames from now: the bake hides the roads for a moment, which would end a routine.</summary>
    public void StartPathAnimation() =>
        Streams.EveryUpdate.Skip(1).Take(1).Subscribe(_ => StartRoutine(Sweep())).AddTo(this);

    /// <summary>Lights the dots one after another, puts them out the same way, and so on.</summary>
    private IEnumerator Sweep()
    {
        for (var sign = 1; ; sign = -sign)
        {
            foreach (var sprite in _roadSprites)
            {
                for (
                    var alpha = sprite.Alpha;
                    alpha is >= 0 and <= 1;
                    alpha += sign * Time.Delta / _animationDurationSeconds * _roadSprites.Length
                )
                {
                    sprite.Alpha = alpha;
                    yield return null;
                }

                // On a slow computer one step can be the whole way.
                sprite.Alpha = Math.Max(sign, 0);
            }
            yield return null;
        }
    }
}
