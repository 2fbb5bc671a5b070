namespace Hexhold.Engine;

/// <summary>Places as numbers.</summary>
public static class AlignExtensions
{
    extension(Align align)
    {
        /// <summary>The place as shares of the width and height, from the bottom-left corner.</summary>
        public Vector2 Share =>
            new(
                align switch
                {
                    Align.TopLeft or Align.Left or Align.BottomLeft => 0,
                    Align.TopRight or Align.Right or Align.BottomRight => 1,
                    _ => 0.5f,
                },
                align switch
                {
                    Align.BottomLeft or Align.Bottom or Align.BottomRight => 0,
                    Align.TopLeft or Align.Top or Align.TopRight => 1,
                    _ => 0.5f,
                }
            );
    }
}
