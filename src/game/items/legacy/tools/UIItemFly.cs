namespace Hexhold.Items;

/// <summary>An item that flies with its amount from one point of the screen to another.</summary>
public sealed class UIItemFly : CellOverlay
{
    private const string Playing = "play";
    private const float FlightSeconds = 0.7f;
    private const float RestSeconds = 0.2f;

    /// <summary>The share of the way along each axis; the animation moves them.</summary>
    public float offsetX,
        offsetY;

    private Image _icon = null!;
    private Label _amount = null!;
    private SceneObject _effect = null!;
    private Animator _animator = null!;
    private Item? _item;
    private Vector3 _startPosition;

    public Vector3 direct { get; private set; }

    public static UIItemFly AddTo(RectObject layer)
    {
        var root = layer.AddRect("ItemFly").Hidden();
        var fly = root.Add(
            new UIItemFly
            {
                _effect = root.AddShine(220),
                _icon = root.AddIcon("Icon", null, 96),
                _amount = root.AddValue("Amount", "", TextStyle.Button, 140).At(0, -56),
            }
        );
        fly._animator = root.Add<Animator>().AddState("Flight", fly.Flight).OnBool(Playing, "Flight");
        return fly;
    }

    public void SetData(Item item, Vector3 startPosition, Vector3 endPosition)
    {
        Object.SetActive(true);
        (_item, _icon.Sprite, _amount.Text) = (item, item.itemInfo.icon, Numerals.Of(item.amount));
        (_startPosition, direct, offsetX, offsetY) = (startPosition, endPosition - startPosition, 0, 0);
        MoveTo(startPosition);
        _effect.SetActive(true);

        // Lowered first, so that a flight that cuts another short starts from its beginning.
        _animator.SetBool(Playing, false);
        _animator.SetBool(Playing, true);
    }

    public void FlyStop() => _effect.SetActive(false);

    public void FlyEnd()
    {
        _item = null;
        _animator.SetBool(Playing, false);
        Object.SetActive(false);
    }

    protected override void LateUpdate()
    {
        if (_item is not null)
            MoveTo(_startPosition + direct * new Vector3(offsetX, offsetY, 0));
    }

    // The axes ease differently, which bends the path.
    private Tween Flight() =>
        Tween
            .Sequence()
            .Append(Tween.Value(0, 1, FlightSeconds, share => offsetX = share).SetEase(Ease.InQuad))
            .Join(Tween.Value(0, 1, FlightSeconds, share => offsetY = share).SetEase(Ease.OutQuad))
            .AppendCallback(FlyStop)
            .AppendInterval(RestSeconds)
            .OnComplete(FlyEnd);
}
