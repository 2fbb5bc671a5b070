namespace Hexhold.Rating;

/// <summary>The sign that turns once a second while an answer is awaited.</summary>
public sealed class RatingLoading : Component
{
    public static RatingLoading AddTo(RectObject parent, float size, Color? color = null)
    {
        var root = parent.AddRect("Loading").Sized(size, size);
        root.AddIcon("Sign", "ui/spinner", size)
            .Tinted(color ?? Color.White)
            .Object.Add(new Spinner { DegreesPerSecond = -360 });
        return root.Add<RatingLoading>();
    }
}
