namespace Hexhold.Art;

/// <summary>The margins of a nine-slice sprite that do not stretch, in pixels. One number stands for all four.</summary>
public readonly record struct Border(int Left, int Top, int Right, int Bottom)
{
    public static implicit operator Border(int all) => new(all, all, all, all);
}
