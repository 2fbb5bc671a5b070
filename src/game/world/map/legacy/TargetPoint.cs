/*
 * The arrow is a child that is switched on and off, while the object that carries this component
 * stays active. Battle events drive it: one brings a point to show, the other hides the arrow by
 * passing Nowhere.
 */
namespace Hexhold.WorldMap;

/// <summary>An arrow that points at a place on request.</summary>
public sealed class TargetPoint : Component
{
    public static readonly Template<TargetPoint> Template = new(Build);

    /// <summary>The point that stands for no point.</summary>
    public static readonly Vector3 Nowhere = Vector3.One;

    private SceneObject _arrow = null!;

    public void SetPoint(Vector3 point)
    {
        // The test must see the point as given: once its z is set to 0, Nowhere would no longer
        // equal itself. A real point at exactly (1, 1, 1) would hide the arrow too.
        _arrow.SetActive(point != Nowhere);
        Object.Position = point.WithZ(0);
    }

    protected override void OnCreate()
    {
        _arrow.SetActive(false);
        BattleEvents.BuildShowTarget.Subscribe(Show);
        BattleEvents.BuildUnSelect.Subscribe(Hide);
    }

    private void Show(Vector3 point) => SetPoint(point);

    private void Hide() => SetPoint(Nowhere);

    private static TargetPoint Build()
    {
        var root = new SceneObject("TargetPoint");
        var arrow = root.AddChild("Arrow").At(0, 1f);
        arrow.LocalScale = new Vector3(3);
        arrow.Add(new SpriteRenderer { Sprite = Sprites.Get("icons/arrow_down"), SortingLayer = SortingLayer.UI });
        return root.Add(new TargetPoint { _arrow = arrow });
    }
}
