namespace Hexhold.CellScrolling;

/// <summary>A stretch of a scroller's content along its axis.</summary>
public record struct UISpan(float min, float max)
{
    public readonly float size => max - min;

    /// <summary>Places the span so that the point at that share of it lies at the pivot.</summary>
    public void SetMinMax(float size, float pivot, float normalizedPivotOffset) =>
        SetMinMax(size, pivot, normalizedPivotOffset, false, 0, 0);

    /// <summary>The same, with the share taken over the span together with the spaces around it.</summary>
    public void SetMinMax(
        float size,
        float pivot,
        float normalizedPivotOffset,
        bool isVertical,
        float spaceBefore,
        float spaceAfter
    )
    {
        var lead = isVertical ? spaceAfter : spaceBefore;
        min = lead + pivot - (size + spaceBefore + spaceAfter) * normalizedPivotOffset;
        max = min + size;
    }

    public readonly float GetPivot(float normalizedPivotOffset) => min + size * normalizedPivotOffset;

    public readonly float GetPivot(float normalizedPivotOffset, bool isVertical, float spaceBefore, float spaceAfter) =>
        Padded(isVertical, spaceBefore, spaceAfter).GetPivot(normalizedPivotOffset);

    /// <summary>With its spaces. A column runs downwards, so there "before" lies at the high end.</summary>
    public readonly UISpan Padded(bool isVertical, float spaceBefore, float spaceAfter) =>
        isVertical ? new(min - spaceAfter, max + spaceBefore) : new(min - spaceBefore, max + spaceAfter);

    public readonly bool Intersects(UISpan span) => span.max >= min && span.min <= max;

    public void Move(float distance) => (min, max) = (min + distance, max + distance);
}
