namespace Hexhold.Animation;

/// <summary>A piece of equipment that is painted frame for frame over the model that wears it.</summary>
public sealed class EquipmentOverlay(string piece) : SpriteRenderer
{
    private ModelAnimator? _wearer;
    private FigureSheet _sheet = null!;

    protected override void OnEnable()
    {
        _wearer = GetInParent<ModelAnimator>();
        if (_wearer != null)
            _sheet = FigureSheet.Of($"{_wearer.Kind}_{piece}");
    }

    protected override void LateUpdate()
    {
        if (_wearer == null)
            return;
        var body = _wearer.Body;
        Sprite = _sheet.Table(_wearer.Clip)[_wearer.Pose];
        (FlipX, Billboard, Color, Material) = (body.FlipX, body.Billboard, body.Color, body.Material);
        (SortingLayer, SortingOrder) = (body.SortingLayer, body.SortingOrder);
    }
}
