namespace Hexhold.Units;

/// <summary>A pooled floating number; its animation gives it back when it ends.</summary>
public sealed partial class AddedValueView : Component, IDisposable
{
    private static readonly Dictionary<(string Prefix, int Value), string> _texts = [];

    private TextAdapter _valueText = null!;
    private Animator _animator = null!;
    private ColorAdapter _colorAdapter = null!;
    private string _animationName = "";
    private string _valuePrefix = "+";
    private ISceneObjectFactory<AddedValueView>? _viewFactory;

    public static AddedValueView Create(
        ISceneObjectFactory<AddedValueView> factory,
        Vector2 position,
        SceneObject? parent
    )
    {
        var view = factory.MakeObject(position, parent);
        view.Object.LocalScale = Vector3.One;
        view._viewFactory = factory;
        view._animator.Play(view._animationName);
        return view;
    }

    public AddedValueView SetColor(Color color)
    {
        _colorAdapter.color = color;
        return this;
    }

    public AddedValueView SetPrefix(string prefix)
    {
        _valuePrefix = prefix;
        return this;
    }

    public AddedValueView SetValue(int value)
    {
        if (!_texts.TryGetValue((_valuePrefix, value), out var text))
            _texts[(_valuePrefix, value)] = text = _valuePrefix + value;
        _valueText.text = text;
        return this;
    }

    public void Dispose() => _viewFactory?.DestroyObject(this);
}
