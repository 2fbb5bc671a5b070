namespace Hexhold.BattleInterface;

/// <summary>
/// A ring of choices around a building; it lives from one tap until a choice is made or the ring is dismissed.
/// </summary>
public abstract class RadialMenu : Component
{
    /// <summary>How far the items' labels reach past their centres.</summary>
    private static readonly Vector2 ItemReach = new(90f, 80f);

    /// <summary>The height of the bars along the screen's top and bottom, which a ring must leave free.</summary>
    private const float TopBars = 130f;
    private const float BottomBars = 172f;

    /// <summary>A ring is flattened like everything that lies on the ground, and so fits between the bars more often.</summary>
    private const float Flatness = 0.78f;

    protected RectObject _rootItems = null!;

    private float _radius;

    protected override void OnCreate() => BattleEvents.UIMenuClose.Subscribe(Dismiss);

    protected static T Build<T>(float radius)
        where T : RadialMenu, new()
    {
        var root = new RectObject(typeof(T).Name).Sized(0f, 0f);
        var items = root.AddRect("Items").Sized(0f, 0f);
        items.AddIcon("Shade", "ui/glow", radius * 3.6f).Tinted(Theme.Navy.WithAlpha(0.35f));
        var ring = items.AddIcon("Ring", "ui/target_ring", radius * 2.1f).Tinted(Color.White.WithAlpha(0.8f));
        ring.Object.LocalScale = new Vector3(1f, Flatness, 1f);

        // Unclickable until it has opened, so that the tap that opened it cannot choose.
        var group = items.Add(new AlphaGroup { Alpha = 0f, BlocksRaycasts = false });
        items.LocalScale = new Vector3(0.5f);
        root.Add(new Animator { DefaultState = "open", Unscaled = true })
            .AddState(
                "open",
                () =>
                    Tween
                        .Sequence()
                        .Append(items.TweenScale(Vector3.One, 0.16f).SetEase(Ease.OutBack))
                        .Join(group.TweenAlpha(1f, 0.1f))
                        .AppendCallback(() => group.BlocksRaycasts = true)
            );
        return root.Add(new T { _rootItems = items, _radius = radius });
    }

    /// <summary>How far from the ring's centre the item at an angle lies, clockwise from the top.</summary>
    internal static float DistanceAt(float angle, float radius) =>
        radius / (Maths.Direction(angle) * new Vector2(1f / Flatness, 1f)).Length();

    /// <summary>Centres the ring on a point of the HUD, as far as it then fits between the bars.</summary>
    protected void PlaceAt(Vector3 localPosition)
    {
        var limit = new Vector2(Screen.Width, Screen.Height) / 2f - new Vector2(1f, Flatness) * _radius - ItemReach;
        var centre = Vector2.Clamp(
            localPosition.XY,
            -limit + Vector2.UnitY * BottomBars,
            limit - Vector2.UnitY * TopBars
        );
        Object.LocalPosition = centre.ToVector3();
    }

    protected T AddItem<T>(string name)
        where T : RadialMenuItem, new() => RadialMenuItem.AddTo<T>(_rootItems, name, _radius);

    private void Dismiss()
    {
        HUDBattle.menuClosed = true;
        HUDBattle.Close(this);
    }
}
