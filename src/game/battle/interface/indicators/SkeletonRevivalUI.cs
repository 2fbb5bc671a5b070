/*
 * Shows a fractional number of souls as a row of skulls that fill up one after another. Build
 * makes the plate and an empty row, then Init sizes it, adds the skulls and subscribes to the
 * count, which ChangeSoulsCount turns into opacity.
 */
namespace Hexhold.BattleInterface;

/// <summary>The souls that a cemetery has gathered towards its next skeletons.</summary>
public sealed class SkeletonRevivalUI : Component
{
    public static readonly Template<SkeletonRevivalUI> Template = new(Build);

    private const float SoulSize = 30f;

    private RectObject _soulsIndicator = null!;
    private Image[] _indicators = [];

    public void Init(Vector2 position, Observable<float> souls, SkeletonSpawnSettings settings)
    {
        Object.Position = position.ToVector3(Position.Z);
        // Five souls need 5 * 30 + 24 = 174 units, the 24 being room beyond the skulls.
        Rect.SizeDelta = Rect.SizeDelta with { X = settings.maxSoulsCount * SoulSize + 24f };
        _indicators = [.. Enumerable.Range(0, settings.maxSoulsCount).Select(AddSoul)];
        // The skulls start transparent, so the row is right before the first value arrives.
        ChangeSoulsCount(0f);
        souls.Subscribe(ChangeSoulsCount).AddTo(this);
    }

    public void ChangeSoulsCount(float souls)
    {
        // With 2.4 souls the differences are 2.4, 1.4, 0.4 and -0.6, which clamp to opacities of
        // 1, 1, 0.4 and 0.
        for (var i = 0; i < _indicators.Length; i++)
            SetAlphaToImage(_indicators[i], souls - i);
    }

    public static void SetAlphaToImage(Image image, float alpha) =>
        image.Color = image.Color.WithAlpha(Maths.Clamp01(alpha));

    private Image AddSoul(int index)
    {
        // The dark skull is the parent and keeps its own tint, so an empty place still shows.
        var place = _soulsIndicator
            .AddIcon($"Place{index}", "icons/skull", SoulSize)
            .Tinted(Color.Black.WithAlpha(0.35f));
        return place.Rect.AddIcon("Soul", "icons/skull", SoulSize);
    }

    private static SkeletonRevivalUI Build()
    {
        var root = new RectObject("Souls").Sized(120f, 42f);
        root.AddImage("Plate", "ui/pill_dark").Stretch();
        return root.Add(new SkeletonRevivalUI { _soulsIndicator = root.AddRow("Row", 0f, SoulSize) });
    }
}
