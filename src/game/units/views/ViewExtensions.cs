namespace Hexhold.Units;

/// <summary>Small things that many unit views do.</summary>
public static class ViewExtensions
{
    /// <summary>Plays a pooled effect at a point and takes it back after a while.</summary>
    public static void PlayEffect(this SceneObjectPool pool, Vector3 position, float seconds) =>
        pool.Pop<BurstEffect>(position, TimeSpan.FromSeconds(seconds), null, static effect => effect.Clear()).Play();

    /// <summary>Draws a bar partly full, from the left end of its full size around its parent.</summary>
    public static void FillBar(this SpriteRenderer filler, float share, Vector2 fullSize)
    {
        filler.Size = fullSize.WithX(share * fullSize.X);
        filler.Object.LocalPosition = new Vector3((share - 1) * fullSize.X / 2, 0, 0);
    }
}
