/*
 * Shows a number that floats up from a point and then goes back to its factory. Create picks a
 * free starting place, registers the view in the shared _inFlight list and starts its animation;
 * the setters then chain to fill in prefix, colour and value. The animation's end calls Dispose,
 * and OnDisable takes the view off the list.
 */
namespace Hexhold.Units;

/// <summary>A pooled floating number; its animation gives it back when it ends.</summary>
public sealed partial class AddedValueView : Component, IDisposable
{
    private static readonly Dictionary<(string Prefix, int Value), string> _texts = [];
    private static readonly List<AddedValueView> _inFlight = [];

    /// <summary>What a number of three digits takes up, in world units.</summary>
    private static readonly Vector2 Room = new(2.1f, 0.9f);

    /// <summary>Where else a number may start, in rooms. None lies to the left, where a building has its shield.</summary>
    private static readonly Vector2[] Places = [new(0, 0), new(1, 0), new(0, -1), new(1, -1), new(0, 2), new(1, 2)];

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
        // The place is sought before the view joins _inFlight, so it can't block itself.
        var view = factory.MakeObject(FindRoom(position), parent);
        _inFlight.Add(view);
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
        // Takes effect at the next SetValue, so call it first; a reused view keeps its former
        // prefix.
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

    protected override void OnDisable() => _inFlight.Remove(this);

    private static Vector2 FindRoom(Vector2 wanted)
    {
        // With one number still at the wanted point, the next starts 2.1 to its right; when all
        // the places are taken it overlaps at the wanted point.
        foreach (var place in Places)
            if (IsFree(wanted + place * Room))
                return wanted + place * Room;
        return wanted;
    }

    private static bool IsFree(Vector2 point)
    {
        foreach (var other in _inFlight)
        {
            // Measures to where the label has risen by now, so a place frees up during the flight.
            // The 0.99 lets neighbours exactly one room apart pass despite rounding: 2.1 against a
            // limit of 2.079.
            var apart = Vector2.Abs(other._valueText.Position.XY - point);
            if (apart.X < Room.X * 0.99f && apart.Y < Room.Y * 0.99f)
                return false;
        }
        return true;
    }
}
