/*
 * Maps the channels of a colour onto separately named float properties of one material. It keeps
 * no colour itself: reading asks the material again.
 */
namespace Hexhold.UI;

/// <summary>Spreads a colour over four float properties of a material; a blank name leaves its channel out.</summary>
public sealed class ColorToMaterialPropertyAdapter : ColorAdapter
{
    internal Material? _material;
    internal string _rProperty = "";
    internal string _gProperty = "";
    internal string _bProperty = "";
    internal string _aProperty = "";

    public override Color color
    {
        get => new(Read(_rProperty), Read(_gProperty), Read(_bProperty), Read(_aProperty));
        set
        {
            Write(_rProperty, value.R);
            Write(_gProperty, value.G);
            Write(_bProperty, value.B);
            Write(_aProperty, value.A);
        }
    }

    /// <summary>
    /// Gives 0 for a blank name or a missing material. With just _aProperty named, writing (1, 1,
    /// 1, 0.5) reads back as (0, 0, 0, 0.5).
    /// </summary>
    private float Read(string property) =>
        string.IsNullOrWhiteSpace(property) ? 0f : _material?.GetFloat(property) ?? 0f;

    private void Write(string property, float value)
    {
        if (!string.IsNullOrWhiteSpace(property))
            _material?.SetFloat(property, value);
    }
}
