namespace Hexhold.Animation;

/// <summary>A piece of equipment that is painted frame for frame over the model that wears it.</summary>
public sealed class EquipmentOverlay(string piece) : SpriteRenderer
{
    private ModelAnimator? _wearer;
    private FigureSheet _sheet = null!;

    public override void Draw(DrawList list, Camera camera)
    {
        if (_wearer == null)
            return;
        // Copied at the last moment, whatever has posed or tinted the body this frame.
        var body = _wearer.Body;
        Sprite = _sheet.Table(_wearer.Clip)[_wearer.Pose];
        (FlipX, Billboard, Color, Material) = (body.FlipX, body.Billboard, body.Color, body.Material);
        base.Draw(list, camera);
    }

    protected override void OnEnable()
    {
        _wearer = GetInParent<ModelAnimator>();
        if (_wearer != null)
            _sheet = FigureSheet.Of($"{_wearer.Kind}_{piece}");
    }

    protected override void LateUpdate()
    {
        if (_wearer != null)
            (SortingLayer, SortingOrder) = (_wearer.Body.SortingLayer, _wearer.Body.SortingOrder);
    }
}
