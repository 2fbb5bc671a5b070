/*
 * Animates a pooled mark: SetMove sets its text, icon and colour and starts Rise, which moves and
 * fades it frame by frame and then returns it to its effector. Init must have supplied that
 * effector before the rise ends.
 */
namespace Hexhold.BattleCore;

/// <summary>One "-N" mark with an icon, rising and fading.</summary>
public sealed class ResourceEffect : Component
{
    public static readonly Template<ResourceEffect> Template = new(Build);

    /// <summary>Per frame.</summary>
    private const float _progressSpeed = 0.02f;
    private const float IconSize = 1.1f;

    private static readonly Vector2 _startOffset = new(0f, 1.5f);
    private static readonly Vector2 _offset = new(0f, 2f);

    private TextRenderer _count = null!;
    private SpriteRenderer _icon = null!;
    private BattleResourceEffector _effector = null!;

    public void Init(BattleResourceEffector effector) => _effector = effector;

    public void SetMove(Vector2 startPosition, Sprite icon, Color color, int count)
    {
        _count.Text = $"-{count}";
        _count.Color = color;
        _icon.Sprite = icon;
        // Scales the icon to a width of 1.1 whatever the sprite's size: a sprite 2.2 wide gets a
        // scale of 0.5.
        _icon.Object.LocalScale = new Vector3(IconSize / icon.WorldSize.X);
        StartRoutine(Rise(startPosition + _startOffset));
    }

    public void SetAlpha(float alpha)
    {
        _icon.Color = _icon.Color.WithAlpha(alpha);
        _count.Color = _count.Color.WithAlpha(alpha);
    }

    private static ResourceEffect Build()
    {
        var root = new SceneObject("ResourceEffect");
        var count = root.AddChild("Count")
            .Add(
                new TextRenderer
                {
                    FontSize = 0.9f,
                    Outline = 0.08f,
                    Align = Align.Right,
                    SortingLayer = SortingLayer.Overlay,
                }
            );
        var icon = root.AddChild("Icon").Add(new SpriteRenderer { SortingLayer = SortingLayer.Overlay });
        icon.Object.LocalPosition = new Vector3(IconSize * 0.6f, 0f, 0f);
        return root.Add(new ResourceEffect { _count = count, _icon = icon });
    }

    private IEnumerator Rise(Vector2 from)
    {
        // About fifty frames take progress from 0 to 1, so the duration depends on the frame rate.
        // A start at height 4 moves from 5.5 to about 7.5.
        for (var progress = 0f; progress <= 1f; progress += _progressSpeed)
        {
            Object.Position = (from + _offset * progress).ToVector3();
            // The first pass sets alpha to 1, which undoes the fade left from the mark's previous
            // use.
            SetAlpha(1f - progress);
            yield return null;
        }
        _effector.ReturnEffect(this);
    }
}
