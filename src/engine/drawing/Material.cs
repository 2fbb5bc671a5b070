namespace Hexhold.Engine;

/// <summary>A way of shading plus named values. "_Intensity", "_TintColor" and "_Progress" affect drawing.</summary>
public sealed class Material(Shading shading = Shading.Normal)
{
    private const int FirstTextureAlpha = 250;

    private readonly Dictionary<string, float> _floats = [];
    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, Texture?> _textures = [];
    private Dictionary<string, Vector4[]>? _vectors;

    /// <summary>The shared look of something disabled.</summary>
    public static Material Grey { get; } = new(Shading.Grey);

    /// <summary>The shared look of a glow.</summary>
    public static Material Additive { get; } = new(Shading.Additive);

    /// <summary>The textures of <see cref="Shading.MultiTexture"/>. Those that are set are numbered in this order.</summary>
    public static IReadOnlyList<string> NumberedTextureNames { get; } = ["_T0", "_T1", "_T2", "_T3", "_T4", "_T5"];

    public string Name { get; init; } = "";

    public Shading Shading { get; } = shading;

    /// <summary>Brightness; 1 is normal.</summary>
    internal float Intensity { get; private set; } = 1;

    /// <summary>The share of a clockwise turn that is shown.</summary>
    internal float Progress { get; private set; } = 1;

    internal Color Tint { get; private set; } = Color.White;

    /// <summary>The alpha that chooses one of the numbered textures.</summary>
    public static float AlphaOfTexture(int number) => (FirstTextureAlpha + number) / 255f;

    /// <summary>0 for a name that was never set.</summary>
    public float GetFloat(string name) =>
        name switch
        {
            "_Intensity" => Intensity,
            "_Progress" => Progress,
            _ => _floats.GetValueOrDefault(name),
        };

    public void SetFloat(string name, float value)
    {
        if (name == "_Intensity")
            Intensity = value;
        else if (name == "_Progress")
            Progress = value;
        else
            _floats[name] = value;
    }

    /// <summary>White for a name that was never set.</summary>
    public Color GetColor(string name) => name == "_TintColor" ? Tint : _colors.GetValueOrDefault(name, Color.White);

    public void SetColor(string name, Color value)
    {
        if (name == "_TintColor")
            Tint = value;
        else
            _colors[name] = value;
    }

    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? value) => _textures[name] = value;

    /// <summary>Empty for a name that was never set.</summary>
    public IReadOnlyList<Vector4> GetVectors(string name) => _vectors?.GetValueOrDefault(name) ?? [];

    /// <summary>Keeps a copy of the vectors. No shader reads any.</summary>
    public void SetVectors(string name, params ReadOnlySpan<Vector4> values) => (_vectors ??= [])[name] = [.. values];

    /// <summary>A copy whose values can change without touching this one's.</summary>
    public Material Clone()
    {
        var copy = new Material(Shading)
        {
            Name = Name,
            Intensity = Intensity,
            Progress = Progress,
            Tint = Tint,
            _vectors = _vectors?.ToDictionary(),
        };
        foreach (var (name, value) in _floats)
            copy._floats[name] = value;
        foreach (var (name, value) in _colors)
            copy._colors[name] = value;
        foreach (var (name, value) in _textures)
            copy._textures[name] = value;
        return copy;
    }

    /// <summary>The reverse of <see cref="AlphaOfTexture"/>; null when no texture has that number.</summary>
    internal Texture? TextureOfAlpha(float alpha)
    {
        var number = (int)MathF.Round(alpha * 255) - FirstTextureAlpha;
        for (var i = 0; i < NumberedTextureNames.Count; i++)
        {
            if (GetTexture(NumberedTextureNames[i]) is { } texture && number-- == 0)
                return texture;
        }
        return null;
    }
}
