namespace Hexhold.Engine;

/// <summary>A texture that the game writes itself.</summary>
public sealed class PixelTexture(int width, int height) : Texture(width, height)
{
    /// <summary>RGBA bytes with straight alpha, the bottom row first.</summary>
    public byte[] Pixels { get; } = new byte[width * height * 4];

    /// <summary>Counts the calls of <see cref="Apply"/>.</summary>
    public int Version { get; private set; }

    public bool IsReleased { get; private set; }

    /// <summary>Shows the changes made to <see cref="Pixels"/>.</summary>
    public void Apply() => Version++;

    /// <summary>Lets the host free its copy.</summary>
    public void Release() => IsReleased = true;
}
