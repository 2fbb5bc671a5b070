namespace Hexhold.Units;

/// <summary>A pooled floating number; its animation gives it back when it ends.</summary>
public sealed partial class AddedValueView : Component, IDisposable
{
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
        _valueText.text = _valuePrefix + value;
        return this;
    }

    public void Dispose() => _viewFactory?.DestroyObject(this);
}
