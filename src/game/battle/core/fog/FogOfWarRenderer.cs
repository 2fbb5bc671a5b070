namespace Hexhold.BattleCore;

/// <summary>
/// Draws the fog as one sprite over the field. A few times a second it paints the areas revealed since the last
/// time into a small map, fades what is no longer watched, and turns the map into the sprite's pixels.
/// </summary>
public sealed class FogOfWarRenderer : Component
{
    private const int _textureUpscale = 4;
    private const int _targetFPS = 10;

    /// <summary>The screen is a little wider than the grid, so the map reaches this many cells beyond it.</summary>
    private const int MarginCells = 2;

    /// <summary>An area is clear inside this share of its radius and thickens into fog up to the outer share.</summary>
    private const float ClearShare = 0.8f;
    private const float OuterShare = 1.25f;

    /// <summary>Ground stays fully lit until this share of its lifetime is left.</summary>
    private const float FadeShare = 0.2f;

    private const float HiddenOpacity = 0.9f;
    private const float DimmedOpacity = 0.45f;

    private static readonly Color FogDepths = Color.Hex("#232a4e");
    private static readonly Color FogCrests = Color.Hex("#5a689c");

    private readonly HashSet<(int X, int Y, int Radius)> _hashedCirclesForRender = [];
    private readonly List<CircleData> _currentActiveCircles = [];
    private MapTexel[] _fowMap = [];

    /// <summary>For each texel, the squared distance to the nearest new area's centre, in radii of that area.</summary>
    private float[] _nearest = [];
    private PixelTexture _fowViewTexture = null!;
    private int _width;
    private int _height;
    private float _agingValue;
    private float _savedDeltaTime;
    private bool _mustSkipFrame;

    public SpriteRenderer fowViewSprite { get; private set; } = null!;

    public void Init(bool isEnabledFogOfWar, FogOfWarGrid fowGrid, float visibleAreaLifetime)
    {
        Object.SetActive(isEnabledFogOfWar);
        if (!isEnabledFogOfWar)
            return;

        _agingValue = 1f / _targetFPS / visibleAreaLifetime;
        _width = (fowGrid.gridXY.SizeX + 2 * MarginCells) * _textureUpscale;
        _height = fowGrid.gridXY.SizeY * _textureUpscale;
        _fowMap = new MapTexel[_width * _height];
        _nearest = new float[_width * _height + Vector<float>.Count];
        _fowViewTexture = new PixelTexture(_width, _height);
        PaintBillows();
        fowViewSprite = Object
            .AddChild("FogView")
            .Add(
                new SparseSpriteRenderer
                {
                    Sprite = Sprite.FromTexture(_fowViewTexture, _textureUpscale),
                    SortingLayer = SortingLayer.Fog,
                }
            );

        // The very first frame renders, so the field never shows without its fog.
        _savedDeltaTime = 1f / _targetFPS;
        UpdateView();
    }

    public void AddCircle(Vector2 position, float radius, float aspectRatio)
    {
        var texel = position * _textureUpscale + new Vector2(_width, _height) / 2f;
        var size = new Vector2(radius, radius / aspectRatio) * _textureUpscale;
        if (_hashedCirclesForRender.Add(((int)texel.X, (int)texel.Y, (int)size.X)))
            _currentActiveCircles.Add(new CircleData(texel, size));
    }

    public void PrepareForRender(float deltaTime)
    {
        _savedDeltaTime += deltaTime;
        _mustSkipFrame = _savedDeltaTime < 1f / _targetFPS;
        if (!_mustSkipFrame)
            _savedDeltaTime -= 1f / _targetFPS;
    }

    public void Render()
    {
        if (_mustSkipFrame)
            return;

        Array.Fill(_nearest, OuterShare * OuterShare);
        foreach (var circle in _currentActiveCircles)
            Paint(circle);
        for (var i = 0; i < _fowMap.Length; i++)
        {
            ref var texel = ref _fowMap[i];
            texel.freshness = MathF.Max(0f, texel.freshness - _agingValue);
            if (_nearest[i] >= OuterShare * OuterShare)
                continue;
            var clearness = Maths.InverseLerp(OuterShare * OuterShare, ClearShare * ClearShare, _nearest[i]);
            texel.Reveal(clearness * clearness * (3f - 2f * clearness));
        }
        _currentActiveCircles.Clear();
        _hashedCirclesForRender.Clear();
        UpdateView();
    }

    /// <summary>How much the fog covers the ground at a place, from 0 to 1.</summary>
    public float GetOpacity(Vector2 position)
    {
        var x = Math.Clamp((int)(position.X * _textureUpscale + _width / 2f), 0, _width - 1);
        var y = Math.Clamp((int)(position.Y * _textureUpscale + _height / 2f), 0, _height - 1);
        return _fowMap[x + y * _width].Opacity;
    }

    private void Paint(CircleData circle)
    {
        var min = Vector2.Max(Vector2.Zero, circle.centre - circle.size * OuterShare);
        var max = Vector2.Min(new Vector2(_width - 1, _height - 1), circle.centre + circle.size * OuterShare);
        for (var x = (int)min.X; x <= (int)max.X; x += Vector<float>.Count)
        {
            var columns = Vector.CreateSequence(x + 0.5f, 1f);
            var across = (columns - Vector.Create(circle.centre.X)) / circle.size.X;
            across = Vector.ConditionalSelect(
                Vector.LessThan(columns, Vector.Create((float)_width)),
                across * across,
                Vector.Create(float.PositiveInfinity)
            );
            for (var y = (int)min.Y; y <= (int)max.Y; y++)
            {
                var along = (y + 0.5f - circle.centre.Y) / circle.size.Y;
                var texels = _nearest.AsSpan(x + y * _width);
                Vector.MinNative(across + Vector.Create(along * along), new Vector<float>(texels)).CopyTo(texels);
            }
        }
    }

    /// <summary>Colours the fog once and for all: waves that bend each other read as banks of mist.</summary>
    private void PaintBillows()
    {
        static float Wave(float x, float y) =>
            MathF.Sin(x + 1.4f * MathF.Sin(y * 0.8f)) * MathF.Sin(y + 1.2f * MathF.Sin(x * 0.7f + 2f));

        var pixels = _fowViewTexture.Pixels;
        for (var i = 0; i < _fowMap.Length; i++)
        {
            var (x, y) = (i % _width * 0.045f, i / _width * 0.09f);
            var height = Wave(x, y) + 0.5f * Wave(x * 2.3f + 5f, y * 2.1f) + 0.2f * Wave(x * 5.1f, y * 4.7f + 3f);
            var color = Color.Lerp(FogDepths, FogCrests, 0.45f + 0.3f * height);
            pixels[i * 4] = (byte)(color.R * byte.MaxValue);
            pixels[i * 4 + 1] = (byte)(color.G * byte.MaxValue);
            pixels[i * 4 + 2] = (byte)(color.B * byte.MaxValue);
        }
    }

    private void UpdateView()
    {
        var pixels = _fowViewTexture.Pixels;
        for (var i = 0; i < _fowMap.Length; i++)
            pixels[i * 4 + 3] = (byte)(_fowMap[i].Opacity * byte.MaxValue);
        _fowViewTexture.Apply();
    }

    /// <summary>A revealed ellipse in texels of the map.</summary>
    private readonly record struct CircleData(Vector2 centre, Vector2 size);

    private struct MapTexel
    {
        /// <summary>Falls from 1 to 0 over the lifetime of a visible area.</summary>
        public float freshness;

        private float _light;
        private float _explored;

        public readonly float Opacity => float.Lerp(HiddenOpacity, DimmedOpacity, _explored) * (1f - Light);

        private readonly float Light => _light * MathF.Min(1f, freshness / FadeShare);

        public void Reveal(float clearness)
        {
            _explored = MathF.Max(_explored, clearness);
            if (clearness >= Light)
                (_light, freshness) = (clearness, 1f);
        }
    }
}
