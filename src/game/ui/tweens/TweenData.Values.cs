/*
 * Finds the property that a tween entry animates, reads, saves and restores its value, and builds
 * the tween. Values of every kind travel as a Vector4, so one path serves numbers, vectors and
 * colours. MultiTool looks up the target and runs one tool; CreateTween calls it again to save the
 * current value and set the initial one. Calls that pass false for findSceneObject rely on the
 * object left in _found by an earlier search.
 */
namespace Hexhold.UI;

// The entry's target and its end, initial and saved values.
public sealed partial class TweenData
{
    public enum Tools
    {
        CreateTween,
        GetCurrentValue,
        SaveCurrentValue,
        RestoreSavedValue,
        GetValueForInit,
        SetInitialValue,
    }

    /// <summary>
    /// Saved for a text in place of its present limit, so a restore shows it whole even if it was
    /// caught half revealed.
    /// </summary>
    private const float AllCharacters = 99999f;

    public float Float;
    public Vector2 Vector2;
    public Vector3 Vector3;
    public Color Color;

    /// <summary>Sets the initial value on the target before the tween starts.</summary>
    public bool UseInitialValue;
    public float InitialFloat;
    public Vector2 InitialVector2;
    public Vector3 InitialVector3;
    public Color InitialColor;

    private SceneObject? _found;
    private TweenProperty? _property;
    private Vector4? _saved;

    private bool IsText => TweenEffect == TweenEffects.Text_MaxCharacters;

    /// <summary>The values of a size tween are factors of the saved size.</summary>
    private bool IsSizeFactor => TweenEffect == TweenEffects.UI_Rect_SizeDeltaNorm;

    /// <summary>
    /// With a saved size of 200 by 50, factors of 1.5 and 2 give 300 by 100. Other effects are
    /// multiplied by one.
    /// </summary>
    private Vector4 ValueUnit => IsSizeFactor ? _saved ?? Vector4.One : Vector4.One;

    /// <summary>
    /// Clears the lower 16 bits, so an effect of (50 &lt;&lt; 16) + 3 gives UI_Rect.
    /// </summary>
    private TweenComponents ComponentKind => (TweenComponents)((int)TweenEffect & ~0xFFFF);

    public void ForgetSavedValue() => _saved = null;

    public SceneObject? FindSceneObject() =>
        _found = (UseMarkedObject ? MarkerRegistry.GetMarker(MarkedObject)?.SceneObject : SceneObject).OrNull();

    /// <summary>
    /// With checkExistingOnly the property found last is reused and no search is made; otherwise it
    /// is dropped and looked up anew.
    /// </summary>
    public bool FindTargetComponent(bool checkExistingOnly)
    {
        if (!checkExistingOnly)
            _property = null;
        if (!_found.IsAlive())
            return TweenWrapper.Error(
                (UseMarkedObject ? $"Unable to find MarkedObject \"{MarkedObject}\"" : "No scene object specified")
                    + " for tween: "
                    + Name
            );
        if (ComponentKind == TweenComponents.None || !Enum.IsDefined(ComponentKind))
            return TweenWrapper.Error($"Unsupported tween component: {ComponentKind}, tween: {Name}");
        if (checkExistingOnly)
            return _property != null;
        _property = TweenProperty.Find(TweenEffect, _found);
        return _property != null || TweenWrapper.Error("Target component not found for tween: " + Name);
    }

    public void MultiTool(Tools tool, bool findSceneObject)
    {
        if (findSceneObject)
            FindSceneObject();
        var isRestoring = tool == Tools.RestoreSavedValue;
        // A restore with nothing saved ends before the lookup, so it reports no missing target.
        if ((isRestoring && _saved == null) || !FindTargetComponent(isRestoring) || _property is not { } property)
            return;

        switch (tool)
        {
            case Tools.CreateTween:
                Tweener = CreateTween(property);
                break;
            case Tools.SaveCurrentValue:
                // The first save holds until ForgetSavedValue, so a tween built again halfway
                // still restores the value from before the first.
                _saved ??= IsText ? new Vector4(AllCharacters) : property.Get();
                break;
            case Tools.RestoreSavedValue when _saved is { } saved:
                property.Set(saved);
                break;
            // A size tween's fields hold factors, so an actual size read into them would be taken
            // for a factor.
            case Tools.GetCurrentValue when !IsSizeFactor && ComponentKind != TweenComponents.UI_Scroll:
                (Float, Vector2, Vector3, Color) = Unpack(property.Get());
                break;
            case Tools.GetValueForInit when !IsSizeFactor && !IsText:
                (InitialFloat, InitialVector2, InitialVector3, InitialColor) = Unpack(property.Get());
                break;
            case Tools.SetInitialValue when !IsText:
                property.Set(Pick(property, InitialFloat, InitialVector2, InitialVector3, InitialColor));
                break;
        }
    }

    private Tween? CreateTween(TweenProperty property)
    {
        if (_wrapper == null)
            return null;
        // Saved before anything is written, so a restore brings back the untouched value. A size
        // tween also needs the saved size to turn its factors into sizes.
        MultiTool(Tools.SaveCurrentValue, false);
        if (UseInitialValue)
            MultiTool(Tools.SetInitialValue, false);

        var (from, to) = Way(property);
        // These tweens start away from the present value, so the start is written now and the old
        // value does not show until the first step.
        if (IsText || isFrom)
            property.Set(from);
        var snaps = property.Snaps && _wrapper.Snapping;
        // When speed-based, the wrapper's duration acts as a speed: a distance of 500 at 250 lasts
        // 2.
        var duration = isSpeedBased ? Vector4.Distance(from, to) / DurationIn(_wrapper) : DurationIn(_wrapper);
        return Tween.Value(
            0f,
            1f,
            duration,
            progress =>
            {
                var value = Vector4.Lerp(from, to, progress);
                property.Set(snaps ? Vector4.Round(value) : value);
            }
        );
    }

    private (Vector4 From, Vector4 To) Way(TweenProperty property)
    {
        if (IsText)
            return (Vector4.Zero, new Vector4(_found?.Get<Label>()?.CharacterCount ?? 0, 0f, 0f, 0f));

        var current = property.Get();
        var end = Pick(property, Float, Vector2, Vector3, Color);
        // A relative 30 on a current 100 ends at 130. An absolute rotation takes the short way
        // unless RotateBeyond360 is set: from 350 to 10 the difference is 20, so it ends at 370.
        if (isRelative)
            end += current;
        else if (TweenEffect is TweenEffects.Transform_Rotate or TweenEffects.Transform_LocalRotate && !RotateBeyond360)
            end =
                current
                + new Vector4(
                    Maths.DeltaAngle(current.X, end.X),
                    Maths.DeltaAngle(current.Y, end.Y),
                    Maths.DeltaAngle(current.Z, end.Z),
                    0f
                );
        // A from-tween swaps the ends, so it starts at the entered value and finishes at the
        // current one.
        return isFrom ? (end, current) : (current, end);
    }

    private Vector4 Pick(TweenProperty property, float number, Vector2 pair, Vector3 triple, Color color) =>
        ValueUnit
        * property.Kind switch
        {
            TweenProperty.Kinds.Float => new Vector4(number, 0f, 0f, 0f),
            TweenProperty.Kinds.Vector2 => pair.AsVector4(),
            TweenProperty.Kinds.Vector3 => triple.AsVector4(),
            _ => TweenProperty.Pack(color),
        };

    /// <summary>
    /// Gives the same numbers in all four shapes, so callers need not know which field the effect
    /// uses.
    /// </summary>
    private static (float, Vector2, Vector3, Color) Unpack(Vector4 value) =>
        (value.X, value.AsVector2(), value.AsVector3(), TweenProperty.ToColor(value));
}
